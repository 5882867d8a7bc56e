/*
 * Lays out the page of blocked players, with a button in each row to unblock.
 */
import { Button, PersonRow } from "../../../../ui/kit"
import { details, FriendPage } from "./pages"

const row = (
  <PersonRow about={details} room={184}>
    <Button name="ok_btn" text="Unblock" look="quiet" small width={160} right={16} top={22} />
  </PersonRow>
)

export default <FriendPage row={row} />
