/*
 * Lays out a popup with a horizontal row of goods slots.
 */
import { GoodsSlot, List, Popup } from "../../../../ui/kit"

export default (
  <Popup mask title="Found on the way">
    <List name="scroll" row={<GoodsSlot size={100} />} horizontal gap={12} width={520} height={124} />
  </Popup>
)
