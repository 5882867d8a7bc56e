/*
 * Lays out the page of friend requests: a plain list whose rows each have a refuse and an accept
 * button.
 */
import { PersonRow, Token } from "../../../../ui/kit"
import { details, FriendPage } from "./pages"

const row = (
  <PersonRow about={details} room={184}>
    <Token name="cancel_btn" glyph="x" look="quiet" size={68} right={100} top={20} />
    <Token name="ok_btn" glyph="tick" look="go" size={68} right={16} top={20} />
  </PersonRow>
)

export default <FriendPage row={row} />
