import { type Element, Icon, Label, Sprite } from "../../../../ui/kit"

/** A button that shows the selected value and opens the list of values. */
export function Choice({ width = 272 }: { width?: number }): Element {
  return (
    <Sprite width={width} height={64} picture="kit/sheet-20/night" press={5}>
      <Label name="txtName" bold color="paper" left={16} y={4} width={width - 70} />
      <Icon name="imgArrow" glyph="down" size={28} color="gold" right={14} y={4} />
    </Sprite>
  )
}
