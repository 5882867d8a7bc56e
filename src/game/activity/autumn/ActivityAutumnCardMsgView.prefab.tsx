/*
 * Lays out the window for card messages: two tabs with badges above a scrolling list, and a
 * placeholder for an empty list. The title is blank here because the view sets it for each tab.
 */
import {
  Badge,
  Button,
  Empty,
  Icon,
  Label,
  List,
  Node,
  PersonRow,
  Row,
  Sprite,
  Tab,
  Well,
  Window,
} from "../../../ui/kit"

const note = (
  <Row name="note" live height={28} gap={4} justify="start">
    <Icon name="clock" glyph="hourglass" size={20} color="warm" />
    <Label name="txtTime" size="small" color="soft" width={284} hug />
  </Row>
)

/**
 * The claim button and the tick share one node. The view's row code switches each of them by the
 * state of the message, and does the same with the clock in the note.
 */
const row = (
  <PersonRow about={["txtCard", "txtSent"]} below={note} height={144}>
    <Node name="state" width={150} height={72}>
      <Button name="btnTake" text="Claim" small width={150} />
      <Sprite name="imgReceived" size={64} picture="kit/token-64/go/tick" />
    </Node>
  </PersonRow>
)

export default (
  <Window title="" look="coral" height={960}>
    <Row name="tabs" width={616} height={84} gap={4}>
      <Tab name="tab0" text="For you" width={260}>
        <Badge right={2} top={4} />
      </Tab>
      <Tab name="tab1" text="From you" width={260}>
        <Badge right={2} top={4} />
      </Tab>
    </Row>
    <Node name="messages" width={632} grow>
      <Well inset={0} />
      <List name="scroll" pad={4} row={row} inset={8} />
      <Empty text="No cards yet" glyph="card-pickup" />
    </Node>
  </Window>
)
