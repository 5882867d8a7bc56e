import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ChapterType } from "../../../battle/enums"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { flyEvents } from "../../shared/CommonDefine"
import { CLAIMABLE_EFFECT } from "../../shared/reward/claimableEffect"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { TaskEventDefine } from "../task/TaskDefine"

/** The current main task. A tap starts the task's guide, or claims the reward of a completed task. */
export class MainTaskLine extends BaseSubView {
  #reward!: ItemGrid
  #glow = 0
  /**
   * The id of the task whose reward was requested, or 0. When the next task arrives, this task's `force_guide` starts,
   * unless it would explain a next task that is already completed.
   */
  #claimed = 0

  override onInit(): void {
    this.#reward = new ItemGrid(this, this.need("reward"), () => this.#onTap())
    this.onClick(this.node, () => this.#onTap())
  }

  override registerUpdateHandler(): void {
    this.addEvent(TaskEventDefine.TASK_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  override onBeforeClose(): void {
    this.#glow = 0
  }

  #show(): void {
    const task = ISN("TaskDataCache").GetCurMainTask()
    const row = task && configMain_task.getDataByKey(task.task_id)
    this.node.opacity = row ? 1 : 0
    if (this.#claimed && this.#claimed !== row?.id) {
      const guide = configMain_task.getDataByKey(this.#claimed)?.force_guide ?? 0
      this.#claimed = 0
      if (task?.state !== TaskState.Complete || guide !== row?.guide) openGuide(guide)
    }
    if (!row) return
    const target = row.condition[2] ?? 1
    const isDone = task.state === TaskState.Complete
    this.need("txtTask", Label).text = format(row.desc_client, ...row.desc_parm)
    this.need("txtCount", Label).text = isDone
      ? GetLanguage(Texts.Claim)
      : `${StringUtil.GetNumString(Math.min(task.count, target))}/${StringUtil.GetNumString(target)}`
    const [gtid = 0, num = 0] = row.reward[0] ?? []
    if (gtid) this.#reward.SetItemId(gtid, num)
    if (isDone && !this.#glow)
      this.#glow = this.addUIEffect(CLAIMABLE_EFFECT, this.#reward.node, -1, { x: 0, y: 2 }, 0.5)
    else if (!isDone) this.#endGlow()
    this.need("mark/done").active = isDone
    this.need("mark/todo").active = !isDone
  }

  #endGlow(): void {
    this.removeUIEffect(this.#glow)
    this.#glow = 0
  }

  #onTap(): void {
    const task = ISN("TaskDataCache").GetCurMainTask()
    const row = task && configMain_task.getDataByKey(task.task_id)
    if (!row) return
    if (task.state !== TaskState.Complete) {
      if (row.trigger !== 1 || chapterDataCache.chapterType === ChapterType.Main) openGuide(row.guide)
      return
    }
    ISN("TaskControl").send_10_2(TaskType.Main, task.task_id)
    audioMgr.playSound("common_reward")
    const flight = flyEvents[row.reward[0]?.[0] ?? 0]
    if (flight) normalEvent.emit(flight, this.need("reward").toWorld({ x: 0, y: 0 }))
    this.#claimed = row.id
  }
}

/** Starts a guide, even if another one is running: the player asked for this one. */
function openGuide(id: number): void {
  if (!id) return
  uiMgr.isOpenGuide = false
  ISN("GuideModel").openGuide(id)
}
