import { Button, type Element, Label, Node, Plain, Sheet } from "../../../ui/kit"

const shade = (name: string) => <Plain name={name} width={1120} height={10} look="ink" radius={8} opacity={0.7} />

/** Darkens a window except for the part that a note explains. `BandGuide` moves it from part to part. */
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
      <Sheet name="note" width={600} height={224} radius={28}>
        <Label name="txtGuide" text={text} lines={3} width={550} top={14} />
        <Button name="btnNext" text="Next" small width={180} bottom={22} />
      </Sheet>
    </Node>
  )
}
