import { Badge, Label, List, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="pass" height={150} row pad={[12, 24]} gap={24} press>
    <Sprite name="imgPass" size={108} />
    <Label name="txtName" size="title" align="left" />
    <Badge right={8} top={8} />
  </Sheet>
)

export default (
  <Window title="Passes" height={600}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
