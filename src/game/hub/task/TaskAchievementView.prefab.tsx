/*
 * Lays out a window with two tabs above a container, in which two pages of equal size lie on top
 * of each other. The task page stacks the activity points, a piggy bank row and the task list,
 * while the collection page is an empty node here. The node names are part of the paths by which
 * the views find their parts, so renaming a node means changing those lookups too.
 */
import {
  Bar,
  Button,
  Column,
  GoodsSlot,
  Icon,
  Label,
  List,
  Milestones,
  Node,
  Row,
  Sheet,
  Sprite,
  Tab,
  Well,
  Window,
} from "../../../ui/kit"

const WIDE = 632

/**
 * The two buttons and the tick share the right edge and all start inactive. `TaskRow` activates
 * the one that fits the task's state when it renders.
 */
const row = (
  <Sheet name="itemTask" height={122}>
    <GoodsSlot name="itemGrid" size={88} left={14} top={12} />
    <Label name="txtDesc" bold align="left" left={118} right={230} top={16} />
    <Label name="txtPoint" bold color="warm" align="right" width={44} right={176} top={17} />
    <Sprite size={24} right={150} top={18} picture="kit/glyph-24/gold/star" />
    <Bar name="bar" height={28} label="schedule" look="go" left={118} right={150} top={62} />
    <Button name="btnGet" text="Claim" small width={124} right={14} top={24} active={false} />
    <Button name="btnGo" text="Go" look="sky" small width={124} right={14} top={24} active={false} />
    <Sprite name="received" size={60} right={46} top={24} picture="kit/token-60/go/tick" active={false} />
  </Sheet>
)

/**
 * The title is empty because `TaskAchievementView` writes it on each page change. The tabs are
 * named after the page indexes 0 and 1, which that view passes to its `TabRow`. The piggy row
 * starts inactive and is switched on by `TaskInfoView`.
 */
export default (
  <Window
    title=""
    height={1040}
    width={668}
    gap={8}
    tabs={
      <Row name="tabs" gap={8} justify="start">
        <Tab name="0" text="Tasks" />
        <Tab name="1" text="Collection" />
      </Row>
    }
  >
    <Node name="container" width={WIDE} height={900}>
      <Column name="TaskInfoView" width={WIDE} height={900} gap={12} live>
        <Node name="points" width={WIDE} height={192}>
          <Sprite size={84} left={16} top={20} name="star" picture="kit/token-84/gold/star" />
          <Label name="txtPoints" size="title" width={96} left={10} top={106} />
          <Milestones left={112} right={8} top={8} />
        </Node>
        <Node name="piggy" width={WIDE} height={72} active={false} press={5}>
          <Sheet width={WIDE} height={72} />
          <Icon name="empty" glyph="piggy-bank" size={52} color="pink" left={20} />
          <Icon name="full" glyph="piggy-bank" size={52} color="gold" left={20} active={false} />
          <Bar name="bar" height={28} label="txtPoints" left={90} right={24} />
        </Node>
        <Node name="tasks" live width={WIDE} height={592} components={[{ type: "LayoutItem", grow: 1 }]}>
          <Well name="bg" inset={0} />
          <List name="scroll" row={row} inset={6} />
        </Node>
      </Column>
      <Node name="AchievementView" width={WIDE} height={900} />
    </Node>
  </Window>
)
