/*
 * Lays out the handbook tab: two page buttons above a scrolling list of entries, each with its own
 * horizontal list of conditions. AchievementView fills the nodes by name, so renaming one here
 * means changing the lookup there.
 */
import { Button, Icon, Label, List, Node, Row, Sheet, Sprite, SubTab, Well } from "../../../ui/kit"
import { PetSlot } from "../../shared/blocks"

const WIDTH = 632

/**
 * Both slots lie in the same spot; ConditionCell activates the one that fits the kind of
 * condition.
 */
const condition = (
  <Node name="condition" width={92} height={104}>
    <PetSlot name="skill" size={76} top={0} />
    <PetSlot name="pet" size={76} top={0} active={false} />
    <Label name="txtNeeded" size="small" bold width={92} bottom={0} />
  </Node>
)

/**
 * The row is 632 - 16 = 616 wide. The button and the `full` tick share the right side, because
 * EntryRow hides the button exactly when it shows the tick.
 */
const entry = (
  <Sheet name="entry" width={WIDTH - 16} height={218} pad={0}>
    <Label name="txtName" size="name" align="left" left={20} width={390} top={12} />
    <Row name="bonus" live justify="start" gap={12} left={20} width={410} height={32} top={49}>
      <Label name="txtDesc" hug width={250} />
      <Icon name="imgArrow" glyph="right" size={24} color="go" />
      <Label name="txtNext" bold color="good" hug width={110} />
    </Row>
    <List name="conditions" row={condition} horizontal gap={8} pad={0} width={400} height={112} left={18} top={92} />
    <Sprite
      name="imgLocked"
      width={WIDTH - 16}
      height={210}
      top={0}
      picture="kit/plain-24/edge"
      opacity={0.5}
      active={false}
    />
    <Button name="btnRaise" text="" small width={160} right={16} top={76} badge />
    <Sprite name="full" size={72} right={60} top={70} picture="kit/token-72/go/tick" active={false} />
  </Sheet>
)

/**
 * The tabs are named by page index, counted from 0, as TabRow gets the keys of TABS.
 */
export default (
  <Node width={WIDTH} height={900}>
    <Row name="pages" width={WIDTH} height={64} top={0} gap={16} justify="center">
      <SubTab name="0" text="Skills" />
      <SubTab name="1" text="Pets" />
    </Row>
    <Well width={WIDTH} height={820} top={76} pad={0} />
    <List name="scroll" row={entry} gap={8} pad={[4, 8]} width={WIDTH} height={808} top={82} />
  </Node>
)
