import { Button, Empty, List, Medal, Node, PersonRow, Well, Window } from "../../../ui/kit"

const row = (
  <PersonRow about={["txtPower", "txtTime"]} before={<Medal />}>
    <Button name="btnCall" small width={150} />
  </PersonRow>
)

export default (
  <Window title="Invite friends" width={684} height={980}>
    <Node name="friends" width={652} grow>
      <Well left={0} right={0} top={0} bottom={0} />
      <List name="scroll" pad={4} row={row} left={8} right={8} top={8} bottom={8} />
      <Empty text="No friends yet. Find company in the room." glyph="three-friends" />
    </Node>
  </Window>
)
