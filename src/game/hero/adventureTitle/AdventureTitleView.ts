/*
 * Drives the adventure title window in two independent parts. Rank and task events redraw the
 * badges, the upgrade button and the task list; role events redraw the job pictures, the hint and
 * the progress bar. Both parts write the red dot of `btnEvolve` from `evolveRed` in the data
 * cache, which also keeps the target level and the last announced transfer count. Claims and rank
 * upgrades are sent as requests, and the screen changes only when an update event arrives.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LAST_TRANSFER } from "../../../config/contract/character"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { TaskEventDefine } from "../../hub/task/TaskDefine"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { RoleEventDefine } from "../role/RoleDefine"
import { AdventureTitleEventDefine } from "./AdventureTitleDefine"
import { showBadge } from "./ranks"

/** The next job after 0 and 1 transfers. */
const firstJobs = [1002, 1111]
/** After more transfers, the next job's id is the current one's plus this. */
const STEP = 100
/** From this id on there is no next job. */
const LAST_JOB = 1600
/** If the next step needs a higher level than this, a tap on the button dismisses its red dot. */
const FAR = 100

/** Texts about the next job transfer, by state. */
const hints = {
  growing: Texts.NextJobAtLevel,
  due: Texts.NextJobAvailable,
  waiting: Texts.AwakeningAtLevel,
  awakening: Texts.ImprintsBeforeLastStep,
  done: Texts.LastTitleReached,
}

/** Shows the rank of the adventure title with its tasks, and the progress to the next job transfer. */
export class AdventureTitleView extends BaseView {
  /**
   * Shared state outside this view: `evolveRed` and `lastJobLevel` outlive its closing, so a
   * dismissed red dot stays dismissed when the window opens again.
   */
  readonly #data = ISN("AdventureTitleDataCache")
  /**
   * Set in `onInit`, which must run before `#showRank` fills the list.
   */
  #list!: UIList<TitleTaskRow>

  override onInit(): void {
    this.#list = this.addList("scroll", TitleTaskRow)
    this.onClick("title/badges/btnAttr", () => uiMgr.openView("AdventureTitleInfoView"))
    this.onClick("title/buttons/btnUpgrade", () => this.#upgrade())
    this.onClick("title/buttons/btnEvolve", () => this.#evolve())
  }

  /**
   * Task progress redraws the whole rank part, because it can change `canLevUp()` as well as the
   * rows.
   */
  override registerUpdateHandler(): void {
    this.addEvent(AdventureTitleEventDefine.OnAdventureTitleUpdate, this.#showRank)
    this.addEvent(TaskEventDefine.TASK_INFO_UPDATE, this.#showRank)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#showJob)
  }

  /**
   * Only the job part is drawn at once, from role data. The rank part is drawn when one of its
   * events arrives.
   */
  override onAfterOpen(): void {
    ISN("AdventureTitleControl").send_49_1()
    this.#showJob()
  }

  #showRank(): void {
    const { row } = this.#data
    // Stays undefined without a current rank and at the highest one, whose `next_id` is falsy.
    // That hides the arrow, the second badge and the upgrade button, and empties the list.
    const next = row?.next_id ? configAdventure_level.getDataByKey(row.next_id) : undefined
    const canUpgrade = this.#data.canLevUp()
    const upgrade = this.need("title/buttons/btnUpgrade")
    showBadge(this, this.need("title/badges/now"), row)
    showBadge(this, this.need("title/badges/next"), next)
    this.need("title/badges/imgArrow").active = !!next
    upgrade.active = !!next
    need(upgrade, "red").active = canUpgrade
    this.need("title/buttons/btnUpgrade", Button).grey = !canUpgrade
    this.need("title/buttons/btnEvolve/red").active = this.#data.evolveRed
    this.need("nodeEmpty").active = !next
    // A `next` implies a `row`, hence the `!`. Task ids without a config row become `[]`, which
    // `flatMap` drops, so the list gets no holes.
    this.#list.datas = next ? row!.task_group.flatMap(id => configAdventure_task.getDataByKey(id) ?? []) : []
  }

  #upgrade(): void {
    // The button is only greyed while tasks are unfinished, so the condition is checked again here
    // and a tap explains what is needed.
    if (!this.#data.canLevUp()) {
      tip(Texts.TasksFirst)
      return
    }
    uiMgr.openView("AdventureTitleUpgradeView")
    this.addUIEffect("prefab/ui-effect/Qx_tx_jinjietouxian", this.need("title/effect"), 1.5)
    ISN("AdventureTitleControl").send_49_2()
  }

  #showJob(): void {
    const role = ISN("RoleDataCache")
    const job = configJobs.getDataByKey(role.GetJob())
    // Without a row for the current job, everything in this part stays as it was.
    if (!job) return
    const times = job.change_times
    const level = role.GetLevel()
    const canTransfer = times < LAST_TRANSFER
    // The number of transfers made is the index of the level for the next one: after 0 transfers,
    // entry 0 applies. Once the last transfer is made, the awakening level takes over.
    const target = canTransfer ? ConfigGlobal.transfer_job_level[times]! : ConfigGlobal.jobs_wakeup_condition
    // Kept for `#evolve`, which compares it with `FAR`.
    this.#data.targetLevel = target
    // The table covers 0 and 1 transfers, giving 1002 and 1111. From 2 on the lookup is undefined
    // and the step applies: a job 1211 would lead to 1311.
    const next = firstJobs[times] ?? job.id + STEP
    this.#showJobPicture(this.need("job/jobs/now"), job.id)
    // An id of 0 stands for no next job. A current id of 1511 would give 1611, which isn't below
    // 1600, so no next job is shown.
    this.#showJobPicture(this.need("job/jobs/next"), next < LAST_JOB ? next : 0)
    this.need("job/jobs/imgArrow").active = next < LAST_JOB

    const isThere = level >= target
    // Below `LAST_TRANSFER` the level decides between `growing` and `due`, exactly at it between
    // `waiting` and `awakening`, and above it the level no longer matters.
    const stage = canTransfer
      ? isThere
        ? "due"
        : "growing"
      : times > LAST_TRANSFER
        ? "done"
        : isThere
          ? "awakening"
          : "waiting"
    const button = this.need("title/buttons/btnEvolve")
    this.need("job/txtHint", Label).text = textWith(hints[stage], target)
    this.need("job/bar").active = stage !== "done"
    this.need("job/bar", ProgressBar).progress = level / target
    // The text stops at the target: level 130 with a target of 100 reads 100/100.
    this.need("job/bar/txtLevel", Label).text = format("%s/%s", Math.min(level, target), target)
    button.active = stage === "due" || stage === "awakening"
    need(button, "due").active = stage === "due"
    need(button, "awakening").active = stage === "awakening"
    // Raises the dot once per transfer count. Without the check of `lastJobLevel`, each role
    // update would bring back a dot that the player has dismissed. At `LAST_TRANSFER` the count is
    // noted, but no dot is raised.
    if (isThere && times <= LAST_TRANSFER && this.#data.lastJobLevel !== times) {
      if (canTransfer) this.#data.evolveRed = true
      this.#data.lastJobLevel = times
    }
    // Must follow the block above, which may just have raised the dot.
    need(button, "red").active = this.#data.evolveRed
  }

  #showJobPicture(node: Node, id: number): void {
    const job = configJobs.getDataByKey(id)
    node.active = !!job
    if (!job) return
    this.loadIcon(need(node, "imgJob", Sprite), "icon_job", `job_${id}`, undefined, IconAseetType.ICON_SPRITE)
    need(node, "txtName", Label).text = job.name
  }

  #evolve(): void {
    // A target of exactly 100 keeps the dot; 101 clears it.
    if (this.#data.targetLevel > FAR) this.#data.evolveRed = false
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Role)
    this.close()
  }
}

/**
 * One task in the list. It combines the config row with the player's task record, which may be
 * missing: the row then shows a count of 0 and neither button, tick nor arrow.
 */
class TitleTaskRow extends ListItem<Row<"Adventure_task">, AdventureTitleView> {
  #reward!: ItemGrid

  override onInit(): void {
    this.#reward = new ItemGrid(this.view, this.need("reward"))
    this.onClick("btnGet", () => ISN("TaskControl").send_10_2(TaskType.AdventureTitle, this.data.id))
  }

  override onRender({ desc, reward, condition, guide }: Row<"Adventure_task">): void {
    // Only the first reward is shown.
    const [gtid = 0, count = 0] = reward[0] ?? []
    const target = condition[2] ?? 0
    const task = this.#task
    const isDone = !!task && task.state !== TaskState.Normal
    // A completed or claimed task shows the full target whatever its stored count. Otherwise the
    // count is capped: 7 of 5 reads 5/5.
    const reached = isDone ? target : Math.min(task?.count ?? 0, target)
    this.#reward.SetItemId(gtid, count)
    this.need("txtDesc", Label).text = desc
    // A target of 0 gives an empty bar instead of dividing by zero.
    this.need("bar", ProgressBar).progress = target ? reached / target : 0
    this.need("bar/txtCount", Label).text = format("%s/%s", reached, target)
    this.need("btnGet").active = task?.state === TaskState.Complete
    this.need("done").active = task?.state === TaskState.Received
    this.need("way").active = !!guide && task?.state === TaskState.Normal
  }

  override onTap(): void {
    const { guide } = this.data
    // The same condition that shows the `way` arrow, so only rows with the arrow react to a tap.
    if (!guide || this.#task?.state !== TaskState.Normal) return
    ISN("GuideModel").openGuide(guide)
    this.view.close()
  }

  /**
   * Looked up anew on each use, so a tap sees the current state and not the one at the last
   * render. It reads `this.data`, which must be set before `onRender` runs.
   */
  get #task() {
    return ISN("TaskDataCache").GetTaskItem(TaskType.AdventureTitle, this.data.id)
  }
}
