import { type Element, Label, Node, Sprite } from "../../../../ui/kit"

/** A button that shows the selected value and opens the list of values. */
export function Choice({ width = 272 }: { width?: number }): Element {
  return (
    <Node
      width={width}
      height={64}
      components={[{ type: "Sprite", picture: "kit/sheet-20/night" }, { type: "Button" }]}
    >
      <Label name="txtName" bold color="paper" left={16} y={4} width={width - 70} />
      <Sprite name="imgArrow" size={28} right={14} y={4} picture="kit/glyph-28/gold/down" />
    </Node>
  )
}
