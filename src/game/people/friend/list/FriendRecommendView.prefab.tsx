/*
 * Lays out the page of recommended players: a search field in the space kept above the list, a
 * refresh button below it, and one button in each row.
 */
import { Button, PersonRow } from "../../../../ui/kit"
import { SearchField } from "../../../shared/blocks"
import { details, FriendPage } from "./pages"

const row = (
  <PersonRow about={details} room={192}>
    <Button name="ok_btn" small width={168} right={16} top={22} />
  </PersonRow>
)

export default (
  <FriendPage row={row} above={112} below={104}>
    <SearchField width={636} placeholder="Name or number" left={8} top={28} />
    <Button name="refresh_btn" text="Others" icon="clockwise-rotation" look="sky" width={240} bottom={4} />
  </FriendPage>
)
