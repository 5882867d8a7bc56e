/*
 * Lays out a bubble holding a violet name above a wider-set description line.
 */
import { Bubble, Label } from "../../../../ui/kit"

export default (
  <Bubble width={624} height={105}>
    <Label name="txtName" size="name" color="violet" left={20} right={20} top={16} />
    <Label name="txtDesc" left={20} right={20} top={50} />
  </Bubble>
)
