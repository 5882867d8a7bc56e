import { Button, type Element, Label, Node, Sprite } from "../../../ui/kit"

const shade = (name: string) => <Sprite name={name} width={1120} height={10} picture="kit/plain-8/ink" opacity={0.7} />

/** Darkens a window but for one part of it, which a note explains; `BandGuide` leads through them. */
export function BandMask({ text }: { text?: string }): Element {
  return (
    <Node
      name="guide"
      width={720}
      height={1280}
      active={false}
      components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }, { type: "BlockInput" }]}
    >
      {shade("above")}
      {shade("below")}
      <Node name="note" width={600} height={190} components={[{ type: "Sprite", picture: "kit/sheet-28/white" }]}>
        <Label name="txtGuide" text={text} lines={3} width={550} top={14} />
        <Button name="btnNext" text="Next" small width={180} bottom={22} />
      </Node>
    </Node>
  )
}
