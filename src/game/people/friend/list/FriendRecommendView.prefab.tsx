import { Button, Edit, Node, PersonRow, Token } from "../../../../ui/kit"
import { details, FriendPage } from "./pages"

const row = (
  <PersonRow about={details} room={192}>
    <Button name="ok_btn" small width={168} right={16} top={22} />
  </PersonRow>
)

export default (
  <FriendPage row={row} above={112} below={104}>
    <Node name="nodeSearch" width={636} height={68} left={8} top={28}>
      <Edit name="EditBox" placeholder="Name or number" max={20} left={0} right={80} />
      <Token name="btnClean" glyph="x" look="quiet" size={48} right={90} />
      <Token name="btnSearch" glyph="magnifying-glass" look="sky" size={64} right={4} />
    </Node>
    <Button name="refresh_btn" text="Others" icon="clockwise-rotation" look="sky" width={240} bottom={4} />
  </FriendPage>
)
