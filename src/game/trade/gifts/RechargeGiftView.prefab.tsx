/*
 * Lays out the window that `RechargeGiftView` fills: a row of tabs, a scrolling list and a button
 * below it. Each list row holds two alternative sheets, `poster` and `gift`, of which the view
 * shows one at a time. The view finds nodes by path, such as `poster/texts/txtName`, so names and
 * nesting have to match its code.
 */
import {
  Badge,
  Button,
  type Element,
  Empty,
  Icon,
  InUse,
  Label,
  List,
  Node,
  plainOf,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Tab,
  Well,
  Window,
} from "../../../ui/kit"

/**
 * The parts of a poster fill this width exactly: 16 + 144 + 16 + 360 + 16 + 32 + 16 = 600.
 */
const WIDTH = 600

/**
 * The view repeats the sheet heights 193 and 167 to size the row, so change them together.
 */
const Line = (): Element => (
  <Node name="line" width={WIDTH} height={193}>
    <Sheet name="poster" width={WIDTH} height={193} row pad={[12, 16]} gap={16} press>
      <Sprite name="imgSign" size={144} />
      <Node name="texts" width={360} height={136}>
        <Label name="txtName" size="title" align="left" left={0} right={0} top={4} />
        <Label name="txtAbout" size="small" color="soft" align="left" left={0} right={0} top={54} />
        <Label name="txtState" bold align="left" left={0} right={0} bottom={4} />
      </Node>
      <Icon glyph="right" size={32} color="edge" />
      <Sprite
        name="done"
        width={WIDTH}
        height={193}
        top={0}
        picture={plainOf("ink", 24)}
        opacity={0.4}
        active={false}
      />
      <Badge right={4} top={4} active={false} />
    </Sheet>
    <Sheet name="gift" width={WIDTH} height={167} pad={0} active={false}>
      <Label text="A good morning" size="name" align="left" left={20} top={16} width={300} />
      <RewardRow count={4} size={72} justify="start" left={20} top={66} width={344} />
      <Label name="txtTime" size="small" color="soft" width={180} right={16} top={18} />
      <Button name="btnGet" text="Take it" small badge width={172} right={20} top={66} />
      <InUse text="Taken" width={160} right={24} top={76} />
    </Sheet>
  </Node>
)

/**
 * The digits in `tab0` to `tab2` are indices into the view's `#pages`, so both need the same
 * order.
 */
export default (
  <Window title="Bundles">
    <Row name="tabs" height={84} gap={8}>
      <Tab name="tab0" text="Passes" width={200}>
        <Badge right={4} top={8} active={false} />
      </Tab>
      <Tab name="tab1" text="Cards" width={200}>
        <Badge right={4} top={8} active={false} />
      </Tab>
      <Tab name="tab2" text="Gifts" width={200}>
        <Badge right={4} top={8} active={false} />
      </Tab>
    </Row>
    <Node name="body" live width={632} height={758}>
      <Well width={632} top={0} bottom={0} />
      <List name="scroll" width={616} top={8} bottom={8} row={<Line />} />
      <Empty text="Nothing on offer right now" glyph="present" />
    </Node>
    <Button name="btnAll" text="Take all" badge />
  </Window>
)
