/*
 * Lays out a bubble with a name at the top and a description below it.
 */
import { Bubble, Label, RichText } from "../../../ui/kit"

export default (
  <Bubble width={420} height={190}>
    <Label name="txtName" size="name" left={20} right={20} top={16} />
    <RichText name="txtDesc" left={24} right={24} top={54} />
  </Bubble>
)
