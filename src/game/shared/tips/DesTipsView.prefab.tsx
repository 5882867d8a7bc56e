import { Bubble, Label } from "../../../ui/kit"

export default (
  <Bubble width={420} height={190}>
    <Label name="txtName" size="name" left={20} right={20} top={16} />
    <Label name="txtDesc" wrap align="left" width={372} top={54} />
  </Bubble>
)
