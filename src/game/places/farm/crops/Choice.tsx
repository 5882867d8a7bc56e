import { Chosen, type Element, GoodsSlot, Label, Node, Sprite } from "../../../../ui/kit"

/** A selectable item. `chosen` is the ring around the selected one. */
export const Choice = ({ width, height }: { width: number; height: number }): Element => (
  <Node width={width} height={height} press>
    <Sprite width={width} height={height} picture="kit/sheet-24/white" />
    <Chosen name="chosen" width={width + 8} height={height + 8} radius={28} />
    <GoodsSlot name="item" size={100} top={16} still />
    <Label name="txtName" size="small" bold lines={2} width={width - 14} bottom={12} height={48} />
  </Node>
)
