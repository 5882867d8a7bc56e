import { Button, Label, RewardRow, Sheet, Sprite } from "../../../ui/kit"
import { TaskWindow } from "../common/parts"
import { pond } from "./skin"

const mark = { width: 64, height: 64, right: 48, top: 52 }

const task = (
  <Sheet name="itemTask" height={160}>
    <Label name="txtDesc" bold align="left" left={20} right={176} top={14} />
    <RewardRow count={3} size={84} justify="start" left={16} top={56} />
    <Button name="btnGet" text="Claim" small width={132} right={16} top={52} active={false} />
    <Sprite name="imgReceived" {...mark} picture="kit/token-64/go/tick" active={false} />
    <Sprite name="imgUndone" {...mark} picture="kit/token-64/disabled/hourglass" />
  </Sheet>
)

export default <TaskWindow title="Hammers to earn" thing="tasks_teal" row={task} {...pond} />
