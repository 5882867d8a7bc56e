/*
 * Lays out the window in three parts: the rank with its two buttons, the list of tasks, and the
 * progress to the next job. The view's code looks nodes up by path, such as
 * `title/buttons/btnUpgrade`, so renaming or moving a named node breaks that lookup.
 */
import {
  Bar,
  Button,
  Empty,
  GoodsSlot,
  Icon,
  Label,
  List,
  Node,
  Row,
  Sheet,
  Sprite,
  Well,
  Window,
} from "../../../ui/kit"
import { Badge, BadgeArrow } from "./blocks"

/**
 * `btnGet`, `done` and `way` share one spot, each centred 82 from the right edge (16 + 132 / 2, 50
 * + 64 / 2, 62 + 40 / 2). They start inactive, and the row's code turns on at most one of them.
 */
const task = (
  <Sheet name="itemTask" width={612} height={116} press={2}>
    <GoodsSlot name="reward" size={84} left={14} top={12} />
    <Label name="txtDesc" bold align="left" lines={2} lineHeight={26} left={114} right={152} top={10} />
    <Bar name="bar" height={28} label="txtCount" look="go" left={114} right={170} top={70} />
    <Button name="btnGet" text="Claim" small width={132} right={16} top={22} active={false} />
    <Sprite name="done" size={64} right={50} top={22} picture="kit/token-64/go/tick" active={false} />
    <Icon name="way" glyph="right" size={40} color="edge" right={62} top={34} active={false} />
  </Sheet>
)

/**
 * `imgJob` and `txtName` are filled from a job's row. The whole node is hidden if the job has no
 * row.
 */
const Job = () => (
  <Node width={150} height={150}>
    <Sprite size={112} top={0} picture="kit/token-112/sky" />
    <Sprite name="imgJob" size={100} top={2} fill="disc" />
    <Label name="txtName" size="small" bold width={156} bottom={6} />
  </Node>
)

/**
 * The labels `due` and `awakening` lie on top of each other in `btnEvolve`, so the code must keep
 * at most one of them active.
 */
export default (
  <Window title="Adventure title" height={1088} gap={12}>
    <Sheet name="title" width={632} height={270} pad={[12, 16]} gap={8}>
      {/* The names make the badges' boxes wider than the badges. */}
      <Row name="badges" width={600} height={164} gap={8} x={-14} live>
        <Badge name="now" size={112} />
        <BadgeArrow size={112} />
        <Badge name="next" size={112} />
        <Button name="btnAttr" text="Effects" look="sky" small width={148} />
      </Row>
      <Row name="buttons" width={600} height={66} gap={16} live>
        <Button name="btnUpgrade" text="New title" look="gold" small width={220} badge />
        <Button name="btnEvolve" look="violet" small width={196} badge>
          <Label name="due" text="New calling" on="violet" width={180} y={4} />
          <Label name="awakening" text="Awaken" on="violet" width={180} y={4} />
        </Button>
      </Row>
      <Node name="effect" width={0} height={0} top={100} />
    </Sheet>
    <Well width={632} grow>
      <List name="scroll" row={task} />
      <Empty text="You bear the highest title" glyph="laurel-crown" top={108} />
    </Well>
    <Sheet name="job" width={632} height={258} pad={[12, 16]} gap={8}>
      <Row name="jobs" width={600} height={150} gap={16} live>
        <Job name="now" />
        <BadgeArrow size={112} />
        <Job name="next" />
      </Row>
      <Label name="txtHint" width={600} height={30} />
      <Bar name="bar" height={28} label="txtLevel" width={560} />
    </Sheet>
  </Window>
)
