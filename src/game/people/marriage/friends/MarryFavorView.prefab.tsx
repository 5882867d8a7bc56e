/*
 * Lays out the window of friends and flowers: the list takes the free height, and a bar below
 * holds help, the number of roses and the button to buy more.
 */
import { Badge, Button, Empty, HelpButton, Label, List, Node, Row, Sprite, Token, Window } from "../../../../ui/kit"
import { FavorRow } from "./favorRow"

const row = (
  <FavorRow>
    <Token name="btnFlower" glyph="rose" look="coral" size={76} right={24} top={18}>
      <Badge active={false} right={-6} top={-6} />
    </Token>
  </FavorRow>
)

/**
 * The view shows either the list or the empty notice.
 */
export default (
  <Window title="Friends and flowers" height={1030}>
    <Node name="friends" width={640} grow>
      <List name="scroll" inset={0} row={row} />
      <Empty text="Make friends first" glyph="person" />
    </Node>
    <Row name="flowers" width={620} height={76} gap={16}>
      <HelpButton size={64} />
      <Sprite name="imgFlower" size={56} />
      <Label name="txtFlowers" size="name" align="left" />
      <Button name="btnBuy" text="Buy roses" look="gold" width={230} />
    </Row>
  </Window>
)
