import { Bubble, Label } from "../../../../ui/kit"

export default (
  <Bubble width={420} height={94}>
    <Label name="txtName" size="name" color="violet" left={20} right={20} top={12} />
    <Label name="txtDesc" left={20} right={20} top={46} />
  </Bubble>
)
