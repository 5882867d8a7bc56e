/*
 * Lays out a small bubble with the item's slot beside its name and the description below.
 */
import { Bubble, GoodsSlot, Label, RichText } from "../../../ui/kit"

export default (
  <Bubble width={440} height={170}>
    <GoodsSlot name="item" size={72} left={16} top={14} />
    <Label name="txtName" size="name" align="left" left={104} right={20} top={32} />
    <RichText name="txtDesc" align="left" left={20} right={20} top={94} />
  </Bubble>
)
