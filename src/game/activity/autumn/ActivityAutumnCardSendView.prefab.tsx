/*
 * Lays out the window for choosing a player: the card on top, then tabs, a search line and a
 * scrolling list with a placeholder. The row's button has no text here, because the view sets it
 * for giving or asking.
 */
import {
  Button,
  Edit,
  Empty,
  GoodsSlot,
  Label,
  List,
  Node,
  PersonRow,
  Row,
  Tab,
  Token,
  Well,
  Window,
} from "../../../ui/kit"

const row = (
  <PersonRow about="txtTime">
    <Button name="btnSend" small width={150} />
  </PersonRow>
)

/**
 * The numbers in the tab names match the values of the view's Tab enum, so a new order needs a
 * change in both places.
 */
export default (
  <Window title="" look="coral" height={1020}>
    <Row name="card" width={616} height={88} gap={16}>
      <GoodsSlot size={84} />
      <Label name="txtCard" size="name" align="left" lines={2} />
    </Row>
    <Row name="tabs" width={616} height={84} gap={4}>
      <Tab name="tab0" text="Others" width={200} />
      <Tab name="tab1" text="Friends" width={200} />
      <Tab name="tab2" text="Guild" width={200} />
    </Row>
    <Node name="search" width={616} height={68}>
      <Edit name="EditBox" placeholder="Name or number" max={20} left={0} right={80} />
      <Token name="btnSearch" glyph="magnifying-glass" look="sky" size={64} right={4} />
    </Node>
    <Node name="people" width={632} grow>
      <Well inset={0} />
      <List name="scroll" pad={4} row={row} inset={8} />
      <Empty text="Nobody here" glyph="three-friends" />
    </Node>
  </Window>
)
