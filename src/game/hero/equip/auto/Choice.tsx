import { type Element, Icon, Label, Node } from "../../../../ui/kit"

/** A button that shows the selected value and opens the list of values. */
export function Choice({ width = 272 }: { width?: number }): Element {
  return (
    <Node
      width={width}
      height={64}
      components={[{ type: "Sprite", picture: "kit/sheet-20/night" }, { type: "Button" }]}
    >
      <Label name="txtName" bold color="paper" left={16} y={4} width={width - 70} />
      <Icon name="imgArrow" glyph="down" size={28} color="gold" right={14} y={4} />
    </Node>
  )
}
