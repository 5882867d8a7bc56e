/*
 * Lays out the screen of a race between players as a `RaceBoard` with four tabs, and adds a page
 * of tasks and a page of packs. Both pages start hidden. Node names matter here: `RaceTasks` looks
 * up `scroll` and the children of `stage` by path below `tasks`, so a renamed node has to be
 * renamed there too.
 */
import { Badge, Bar, Button, Label, List, Node, RewardRow, Sheet, Sprite, TitleBadge, Well } from "../../../ui/kit"
import { PackList } from "../../trade/payment/public/parts"
import { RaceBoard } from "./RaceBoard"

/**
 * The place that both marks of a stage share. Their middle is at 148 + 72 / 2 = 184, level with
 * the rewards at 118 + 132 / 2 = 184.
 */
const mark = { size: 72, right: 52, top: 148 }
const arrow = (name: string, glyph: string, place: { left?: number; right?: number }) => (
  <Sprite name={name} size={64} top={4} {...place} picture={`kit/token-64/teal/${glyph}`} press={5} />
)

/** A task with one reward, with the nodes of a `RichTaskRow`. Three rows fill the list: each stage has three tasks. */
const task = (
  <Sheet name="itemTask" height={164}>
    <RewardRow count={1} size={112} width={112} left={20} top={20} />
    <Label name="txtDesc" bold align="left" lines={2} left={152} right={180} top={28} />
    <Bar height={32} label="schedule" look="go" left={152} right={180} top={96} />
    <Button name="btnGet" text="Claim" small width={132} right={20} top={48} active={false} />
    <Button name="btnGo" text="Go" look="sky" small width={132} right={20} top={48} active={false} />
    <Sprite name="imgReceived" size={72} right={50} top={42} picture="kit/token-72/go/tick" active={false} />
    <Sprite name="imgUndone" size={72} right={50} top={42} picture="kit/token-72/disabled/hourglass" />
  </Sheet>
)

/**
 * The order of the tabs has to match `pages` and the `Tab` enum of the view, which go by index.
 * Four tabs are (600 - 4 * 3) / 4 = 147 wide each. On the task page, the stage and the list take
 * 330 + 544 of 890, which leaves a gap of 16.
 */
export default (
  <RaceBoard
    tabs={["Rewards", "Ranking", "Tasks", "Gifts"]}
    onTab={<Badge right={-4} top={4} active={false} />}
    onPodium={<TitleBadge width={132} />}
    titled
  >
    <Node name="tasks" width={652} height={890} top={168} active={false}>
      <Sheet name="stage" look="white" radius={32} width={652} height={330} top={0}>
        <Label name="txtPage" size="name" width={420} top={22} />
        {arrow("btnLeft", "left", { left: 16 })}
        {arrow("btnRight", "right", { right: 16 })}
        <Node name="prize" width={416} height={132} left={24} top={118}>
          <RewardRow count={3} size={128} justify="start" width={416} />
        </Node>
        <Button name="btnGet" text="Claim" width={168} right={16} top={142} active={false} />
        <Sprite name="imgReceived" {...mark} picture="kit/token-72/go/tick" active={false} />
        <Sprite name="imgUndone" {...mark} picture="kit/token-72/disabled/hourglass" />
        <Label name="txtNote" size="small" color="warm" width={600} bottom={14} />
      </Sheet>
      <Well width={652} height={544} bottom={0}>
        <List name="scroll" row={task} />
      </Well>
    </Node>
    <Node name="packs" width={652} height={424} top={634} active={false}>
      <Well inset={0} />
      <PackList width={652} height={404} />
    </Node>
  </RaceBoard>
)
