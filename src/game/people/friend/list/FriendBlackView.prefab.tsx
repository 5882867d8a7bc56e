import { Button } from "../../../../ui/kit"
import { PersonRow } from "../../../shared/blocks"
import { FriendPage } from "./pages"

const row = (
  <PersonRow>
    <Button name="ok_btn" text="Unblock" look="quiet" small width={160} right={16} top={22} />
  </PersonRow>
)

export default <FriendPage row={row} />
