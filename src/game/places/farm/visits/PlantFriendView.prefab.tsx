/*
 * A window whose empty `list` node takes in the `FriendListView`.
 */
import { Node, Window } from "../../../../ui/kit"

export default (
  <Window title="Ask friends" width={684}>
    <Node name="list" width={652} height={992} />
  </Window>
)
