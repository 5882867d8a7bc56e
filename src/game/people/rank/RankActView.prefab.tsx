/*
 * Lays out a window with only the `NoFriends` part in its well.
 */
import { Well, Window } from "../../../ui/kit"
import { NoFriends } from "./parts"

export default (
  <Window title="Your friends" container="content" height={560}>
    <Well grow>
      <NoFriends />
    </Well>
  </Window>
)
