/*
 * Builds the parts that the seven-day pages have in common. `Days` stacks the remaining time, a
 * strip with the days and the final reward, and two pages of which the first holds a list of
 * `task` rows and the second a list of packs. The nodes that depend on state mostly start
 * inactive, and view code has to find them by name and switch them on, so a renamed node needs the
 * same change there.
 */
import {
  Badge,
  Bar,
  Button,
  Chosen,
  Countdown,
  type Element,
  GoodsSlot,
  Label,
  List,
  type Look,
  Node,
  RewardRow,
  Sheet,
  Sprite,
  Well,
} from "../../../ui/kit"
import { PackList } from "../../trade/payment/public/parts"

/**
 * Shared by the two marks of a task, which therefore lie on exactly the same spot.
 */
const mark = { width: 64, height: 64, right: 48, top: 48 }

/**
 * The row template of the task list. Its two buttons and two marks overlap at the right edge, so
 * whoever shows one of them must hide the others. Until then the hourglass is the active one.
 */
const task = (
  <Sheet name="task" height={168} pad={0}>
    <Label name="txtDesc" bold align="left" left={20} right={180} top={14} height={34} />
    <RewardRow count={4} size={84} gap={8} justify="start" width={360} left={20} bottom={18} />
    <Button name="btnGet" text="Claim" small width={140} right={16} top={48} active={false} />
    <Button name="btnGo" text="Go" look="sky" small width={140} right={16} top={48} active={false} />
    <Sprite name="imgReceived" {...mark} picture="kit/token-64/go/tick" active={false} />
    <Sprite name="imgUndone" {...mark} picture="kit/token-64/disabled/hourglass" />
  </Sheet>
)

/** The button of a day, drawn as a calendar page. */
const dayButton = (day: number, look: Look) => (
  <Node name={`day${day}`} width={68} height={92} left={(day - 1) * 73} top={4} press={4}>
    <Chosen name="chosen" width={78} height={98} radius={18} />
    <Sheet width={68} height={88} look="white" radius={14} />
    <Sprite width={68} height={24} top={0} picture={`kit/plain-12/${look}`} />
    <Label text={String(day)} size="title" color="text" width={60} y={-8} />
    <Sprite name="done" size={38} right={-6} bottom={2} picture="kit/token-38/go/tick" active={false} />
    <Sprite name="lock" size={40} y={-10} picture="kit/token-40/disabled/padlock" active={false} />
    <Badge right={-6} top={-6} active={false} />
  </Node>
)

/**
 * Seven day buttons, their progress bar, the final reward, and the lists of tasks and packs. Used by `DaysView`. With
 * `titled`, there is room for a title beside the remaining time.
 */
export function Days({ look, height, titled }: { look: Look; height: number; titled?: boolean }): Element[] {
  // The 200 units kept back hold the strip of days, 132 high, the remaining time and the gaps. A
  // height of 900 leaves 700 for the pages.
  const room = height - 200
  return [
    <Countdown width={380} x={titled ? 126 : 0} />,
    <Node name="days" width={632} height={132}>
      {[1, 2, 3, 4, 5, 6, 7].map(day => dayButton(day, look))}
      <Bar height={20} width={506} left={0} bottom={4} />
      <Node name="prize" width={112} height={124} right={0} top={0}>
        <Sprite name="canGet" size={112} picture="kit/ring-18/go" active={false} />
        <GoodsSlot size={100} />
      </Node>
    </Node>,
    <Node name="pages" width={632} height={room}>
      <Well name="page0" width={632} height={room}>
        <List name="scroll" row={task} />
      </Well>
      <Well name="page1" width={632} height={room} active={false}>
        <PackList />
      </Well>
    </Node>,
  ]
}
