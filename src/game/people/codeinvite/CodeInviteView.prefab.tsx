/*
 * Lays out the invite window: the player's code, a progress bar, the list of milestones and two
 * buttons. `CodeInviteView` finds these nodes by their path, so names and nesting must match it.
 */
import { Bar, Button, GoodsSlot, Icon, Label, List, Node, Sprite, Window } from "../../../ui/kit"
import { OwnCode } from "./OwnCode"

/**
 * Two columns of 304 and a gap of 8 take 616 of the list's 632 units. Five rows of 118 with four
 * gaps take 622 of 646, so ten milestones fit without scrolling.
 */
const size = { width: 304, height: 118 }

/**
 * `bg1` and `bg2` lie over each other, as do `imgTitle1` and `imgTitle2`. `MilestoneRow` shows one
 * of each pair.
 */
const row = (
  <Node name="itemMilestone" {...size} press>
    <Sprite name="bg1" {...size} picture="kit/sheet-20/white" />
    <Sprite name="bg2" {...size} picture="kit/sheet-20/FFFAEC" />
    <Sprite name="imgCanGet" {...size} picture="kit/ring-20/go" />
    <Sprite name="imgTitle1" size={64} left={16} picture="kit/token-64/sky" />
    <Sprite name="imgTitle2" size={64} left={16} picture="kit/token-64/gold" />
    <Label name="txtTitle" size="name" on="sky" width={60} left={18} />
    <GoodsSlot name="itemGrid" size={84} x={-4} still />
    <Label name="txtDesc" size="name" width={92} right={12} />
    <Node name="nodeMask" {...size}>
      <Icon glyph="check-mark" size={72} color="go" right={20} />
    </Node>
  </Node>
)

export default (
  <Window title="Bring a friend" height={1120} pad={[16, 16, 8, 16]}>
    <Node name="root" width={632} height={1000}>
      <Label
        text="Share your code. You get a present for each of the first ten who join."
        lines={2}
        width={580}
        top={0}
      />
      <OwnCode copies top={76} />
      <Node name="nodeInvite" width={560} height={48} top={172}>
        <Bar name="pbInvite" width={450} height={28} left={0} />
        <Label name="txtInviteNum" bold color="warm" align="right" width={96} right={0} />
      </Node>
      <List name="taskList" row={row} columns={2} gap={8} width={632} height={646} top={236} />
      <Button name="btnInputCode" text="I was invited" look="sky" width={300} x={158} y={-446} />
      <Button name="btnCreateCode" text="My code" width={300} x={-158} y={-446} />
    </Node>
  </Window>
)
