import { Bubble, Label } from "../../../../ui/kit"

export default (
  <Bubble width={264} height={130}>
    <Label name="txtName" size="name" color="violet" left={20} right={20} top={16} />
    <Label name="txtDesc" lines={2} left={20} right={20} top={54} />
  </Bubble>
)
