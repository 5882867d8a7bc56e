/*
 * Draws the screen of a pass: its progress on top, two tabs, and below them the pages for rewards
 * and tasks. Both pages lie in the same place, and the view shows one at a time, so the tasks
 * start inactive. The view finds nodes by their paths, so a changed name or nesting here must be
 * changed there too.
 */
import {
  Bar,
  Button,
  CloseButton,
  Column,
  Icon,
  Label,
  List,
  Node,
  Page,
  Row,
  Sheet,
  Sprite,
  Tab,
  Title,
  Well,
} from "../../../ui/kit"
import { BoxSheet, LadderList, TrackHeads } from "../../shared/ladder/parts"

/**
 * The button, the tick and the padlock share one place at the right: the centre of each is 86 from
 * the edge (16 + 70, 54 + 32, 12 + 74). The row's code shows at most one of them. The texts and
 * the bar end 172 from the edge, which leaves 12 beside the padlock's node, the widest of the
 * three.
 */
const task = (
  <Sheet name="task" height={132} pad={0}>
    <Sprite name="exp" size={84} left={16} top={18} picture="kit/token-84/gold">
      <Label name="txtExp" size="name" on="gold" width={80} y={4} />
    </Sprite>
    <Label name="txtDesc" bold align="left" lines={2} lineHeight={25} left={116} right={172} top={12} />
    <Bar height={26} label="schedule" look="go" left={116} right={172} top={68} />
    <Label name="txtTime" size="small" color="soft" align="left" left={116} right={172} top={98} />
    <Button name="btnGet" small width={140} right={16} top={28} />
    <Sprite name="done" size={64} right={54} top={28} picture="kit/token-64/go/tick" />
    <Node name="lock" width={148} height={96} right={12} top={14}>
      <Icon glyph="padlock" size={40} color="quiet" top={0} />
      <Label name="txtLock" size="small" color="soft" lines={2} width={148} bottom={0} />
    </Node>
  </Sheet>
)

/**
 * The heads of the tracks take the upper 100 of the rewards page and the well the other 824, which
 * fills the 924 of the page. The row with the box is drawn beside the well, but the view gives it
 * to the ladder as its last row.
 */
export default (
  <Page background="scenery/meadow/page">
    <Sprite width={696} height={1256} picture="kit/sheet-40/paper" />
    <Column gap={8}>
      <Title />
      <Row name="progress" width={616} height={96} gap={12} pad={[0, 16]}>
        <Sprite name="imgBg" width={616} height={96} left={0} top={0} />
        <Sprite name="level" size={76} picture="kit/token-76/coral">
          <Label name="txtLevel" size="title" on="coral" width={70} y={5} />
        </Sprite>
        <Column gap={4}>
          <Bar height={30} label="txtExp" />
          <Row name="time" live height={26} gap={8}>
            <Icon glyph="hourglass" size={22} color="coral" />
            <Label text="It ends in" size="small" color="soft" width={160} hug />
            <Label name="txtTime" size="small" color="soft" width={200} hug />
          </Row>
        </Column>
      </Row>
      <Row name="tabs" height={84} gap={8}>
        <Tab name="tab0" text="Rewards" width={240} />
        <Tab name="tab1" text="Tasks" width={240} />
      </Row>
      <Node name="pages" width={632} height={924}>
        <Node name="rewards" width={632} height={924}>
          <TrackHeads top={0} />
          <Well width={632} height={824} top={100}>
            <LadderList rowHeight={112} />
          </Well>
          <Node name="boxRow" width={600} height={170} top={0}>
            <BoxSheet width={600} height={158} />
          </Node>
        </Node>
        <Well name="tasks" width={632} height={924} active={false}>
          <List name="scrollTasks" row={task} />
        </Well>
      </Node>
    </Column>
    {/* On the corner of the sheet, which doesn't grow with the screen. */}
    <CloseButton x={316} y={600} />
  </Page>
)
