/*
 * Lays out the friend list, with an invite button in each row and a text for an empty list.
 * FriendInviteView looks up "friends/scroll" and "btnCall" by these names.
 */
import { Button, Empty, List, Medal, Node, PersonRow, Well, Window } from "../../../ui/kit"

const row = (
  <PersonRow about={["txtPower", "txtTime"]} before={<Medal />}>
    <Button name="btnCall" small width={150} />
  </PersonRow>
)

export default (
  <Window title="Invite friends" width={684} height={980}>
    <Node name="friends" width={652} grow>
      <Well inset={0} />
      <List name="scroll" pad={4} row={row} inset={8} />
      <Empty text="No friends yet. Find company in the room." glyph="three-friends" />
    </Node>
  </Window>
)
