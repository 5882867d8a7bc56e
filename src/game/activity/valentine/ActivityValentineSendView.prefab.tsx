/*
 * Lays out the flower window: two purses, three tabs, and one area that holds both lists. The list
 * of players and the history overlap, and the history starts hidden, so the view must switch them
 * along with the search field.
 */
import { Button, Empty, Head, Icon, Label, List, Node, RichText, Row, Sheet, Sprite, Well } from "../../../ui/kit"
import { Purse, SearchField } from "../../shared/blocks"
import { EventWindow } from "../common/parts"
import { TabStrip } from "./parts"
import { garden } from "./skin"

/**
 * A row for a player who can get flowers. The partner's mark starts hidden and is turned on by the
 * row's code.
 */
const receiver = (
  <Sheet name="receiver" height={148} pad={0}>
    <Node name="stage" width={110} height={130} left={16} bottom={10}>
      <Node name="model" width={10} height={10} bottom={8} />
    </Node>
    <Label name="txtName" size="name" align="left" left={140} top={24} width={260} />
    <Icon name="icon" glyph="hearts" size={36} color="danger" left={140} top={72} />
    <Label name="txtScore" bold align="left" left={184} top={72} width={180} />
    <Sprite name="imgPartner" size={52} picture="kit/token-52/danger/hearts" left={348} top={44} active={false} />
    <Button name="btnSend" text="Give" small width={160} right={16} top={38} />
  </Sheet>
)

/**
 * A row of the history. Its button has no text here, because the wording depends on whether the
 * flower was sent or received.
 */
const flower = (
  <Sheet name="flower" height={132} pad={0}>
    <Head size={84} level left={16} top={20} />
    <Label name="txtName" bold align="left" left={116} top={14} width={290} />
    <RichText name="txtDesc" size="small" align="left" left={116} top={48} width={296} shrinks />
    <Label name="txtTime" size="small" color="soft" align="left" left={116} top={88} width={290} />
    <Button name="btnSend" small width={160} right={16} top={32} />
  </Sheet>
)

/**
 * The purses are numbered from 0 to match the indexes in the view, and the order of the tab texts
 * must match its tab numbers.
 */
export default (
  <EventWindow title="Flowers" thing="bouquet_danger" height={1168} {...garden}>
    <Row name="coins" width={632} height={64} gap={16} justify="end">
      <Purse name="coin0" width={176} plus={false} />
      <Purse name="coin1" width={176} plus={false} />
    </Row>
    <TabStrip texts={["Give", "Given", "Received"]} />
    <Node name="lists" width={632} grow>
      <Well inset={0} />
      <SearchField width={600} placeholder="Player's number" top={12} />
      <List name="people" row={receiver} left={8} right={8} top={88} bottom={8} />
      <List name="history" row={flower} inset={8} active={false} />
      <Empty text="No flowers yet" glyph="hearts" />
    </Node>
  </EventWindow>
)
