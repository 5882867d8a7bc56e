/*
 * Lays out the friend list with a medal in front of each person, and the button for all gifts
 * below the list. FriendListRow decides which of the row's controls are visible.
 */
import { Badge, Button, Empty, Icon, Label, Medal, Node, PersonRow, Sprite, Token } from "../../../../ui/kit"
import { details, FriendPage } from "./pages"

/**
 * The help button and its "Asked" label cover the area of the gift and farm buttons, so the two
 * sets must not be visible together.
 */
const row = (
  <PersonRow about={details} before={<Medal />} room={184}>
    <Node name="favor" width={90} height={32} right={186} top={42}>
      <Icon glyph="hearts" size={28} color="coral" left={0} />
      <Label name="txtFavor" bold align="left" left={34} right={0} />
    </Node>
    <Token name="btnGift" glyph="present" look="coral" size={68} right={16} top={20}>
      <Sprite name="status" size={30} right={-4} bottom={0} picture="kit/token-30/go/right" active={false} />
      <Badge active={false} right={-6} top={-6} />
    </Token>
    <Token name="btnFarm" glyph="barn" look="orange" size={68} right={100} top={20} />
    <Button name="btnHelp" text="Ask" small width={150} right={16} top={22} />
    <Label name="hasCallHelp" text="Asked" color="good" bold width={150} right={16} top={38} />
  </PersonRow>
)

/**
 * The space of 80 below the list makes room for the gift button.
 */
export default (
  <FriendPage row={row} above={12} below={80} live>
    <Empty text="No friends yet" glyph="person" />
    <Button name="get_btn" text="Send and claim all" width={400} bottom={-6} />
  </FriendPage>
)
