/*
 * Shows the daily tasks, the activity points and the reward boxes from `TaskDataCache`, next to
 * the static config rows. Opening fills everything once, and afterwards the cache's events redraw
 * either the tasks or the boxes. Taps only send requests through `TaskControl`, so the display
 * changes when the reply has updated the cache. A claimed row also emits an event that lets a
 * diamond fly to the points.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { flyTo } from "../../../ui/widgets/flyTo"
import { CLAIMABLE_EFFECT } from "../../shared/reward/claimableEffect"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { RowSlide } from "../../shared/widgets/RowSlide"
import { DailyBoxState, TaskEventDefine } from "./TaskDefine"

/**
 * Ids of the boxes that have a node in the layout. Config rows with other ids are skipped when
 * boxes are filled or updated.
 */
const BOXES = [1, 2, 3, 4, 5]

/** Tab with the daily tasks, and the boxes that their activity points open. */
export class TaskInfoView extends BaseSubView {
  #maxPoint = 0
  #list!: UIList<TaskRow>
  readonly #boxes = new Map<number, ItemGrid>()
  /** The effects on claimable boxes, by box id. */
  readonly #glows = new Map<number, number>()

  override onInit(): void {
    this.#list = this.addList("tasks/scroll", TaskRow)
    for (const id of BOXES) {
      this.#boxes.set(id, new ItemGrid(this, this.need(`points/box${id}/itemGrid`), () => this.onClickItemBox(id)))
      // A box without a config row is hidden.
      this.need(`points/box${id}`).active = !!configDaily_task_reward.getDataByKey(id)
    }
    this.need("piggy").active = hasPiggyBank()
    this.onClick("piggy", () => uiMgr.openView("PiggyBankView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(TaskEventDefine.TASK_INFO_UPDATE, this.updateTaskInfo)
    this.addEvent(TaskEventDefine.TASK_DAILY_UPDATE, this.updateBoxInfo)
    this.addEvent(TaskEventDefine.Task_FLY_DIAMOND, this.flyDiamo)
  }

  override onAfterOpen(): void {
    const rows = configDaily_task_reward.rows
    // Takes the points of the last row as the full length of both bars, so the rows must be sorted
    // by ascending points.
    this.#maxPoint = rows.at(-1)?.point ?? 0
    for (const { box_id, point, reward } of rows) {
      // Only the first reward is displayed, as a pair of item id and amount.
      const [gtid = 0, num = 0] = reward[0] ?? []
      this.#boxes.get(box_id)?.SetItemId(gtid, num)
      if (this.#boxes.has(box_id)) this.need(`points/box${box_id}/txtPoint`, Label).text = String(point)
    }
    this.updateTaskInfo()
    this.updateBoxInfo()
  }

  override onBeforeClose(): void {
    // Forgets the effect ids, so that `#glow` adds the effects anew at the next opening. A
    // leftover id would make it skip the box.
    this.#glows.clear()
  }

  /** Shows the tasks: finished ones first, claimed ones last. */
  updateTaskInfo(): void {
    const rankOf = ({ id }: Row<"Daily_task">) => {
      const state = ISN("TaskDataCache").GetTaskItem(TaskType.Daily, id)?.state
      return state === TaskState.Complete ? 0 : state === TaskState.Received ? 2 : 1
    }
    // Sorts a copy, since `sort` works in place and the config rows are shared. If task 1 is
    // claimed, 2 is unfinished and 3 is finished, the order is 3, 2, 1.
    this.#list.datas = [...configDaily_task.rows].sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id)
  }

  updateBoxInfo(): void {
    const cache = ISN("TaskDataCache")
    const points = cache.GetDailyPoint()
    // Without config rows the maximum is 0, and the check avoids a division by zero. 60 of 100
    // points give 0.6.
    const share = this.#maxPoint ? points / this.#maxPoint : 0
    this.need("points/txtPoints", Label).text = String(points)
    this.need("points/pointBar", ProgressBar).progress = share
    this.need("piggy/bar", ProgressBar).progress = share
    this.need("piggy/bar/txtPoints", Label).text = `${points}/${this.#maxPoint}`
    this.need("piggy/empty").active = points < this.#maxPoint
    this.need("piggy/full").active = points >= this.#maxPoint
    for (const { box_id, point } of configDaily_task_reward.rows) {
      if (!this.#boxes.has(box_id)) continue
      const isReceived = cache.GetDailyBoxList().get(box_id) === DailyBoxState.Received
      for (const mark of ["mask", "received"]) this.need(`points/box${box_id}/itemGrid/${mark}`).active = isReceived
      this.#glow(box_id, cache.isBoxClaimable(box_id, point))
    }
  }

  onClickItemBox(id: number): void {
    const cache = ISN("TaskDataCache")
    const slot = this.#boxes.get(id)!
    // The request names no box: it claims all claimable ones, not just the tapped one. A box that
    // is neither claimable nor claimed shows its item instead.
    if (cache.isBoxClaimable(id, configDaily_task_reward.getDataByKey(id)?.point ?? 0)) ISN("TaskControl").send_10_6()
    else if (cache.GetDailyBoxList().get(id) === DailyBoxState.Received) tip(Texts.Claimed)
    else ISN("BagModel").OpenItemTips(slot.itemId, slot.node)
  }

  flyDiamo(from: Readonly<{ x: number; y: number }>): void {
    const onLanded = () => audioMgr.playSound("common_jinbitiao")
    // The view's own node is a column, in which the diamond would take up space.
    const over = this.need("tasks")
    flyTo(this, "ui/module/common/FlyDiamo", from, this.need("points/star"), { over, onLanded })
  }

  /**
   * Can be called on every update: an effect is added only if the box has none, and removed only
   * if it has one. The comparison with undefined also works for an effect id of 0.
   */
  #glow(id: number, on: boolean): void {
    const glow = this.#glows.get(id)
    if (on && glow === undefined) this.#glows.set(id, this.addUIEffect(CLAIMABLE_EFFECT, this.#boxes.get(id)!.node, -1))
    else if (!on && glow !== undefined) {
      this.removeUIEffect(glow)
      this.#glows.delete(id)
    }
  }
}

/**
 * Needs both a running activity, meaning a state other than 0, and an unlocked function, whose id
 * is the second value of `open`.
 */
function hasPiggyBank(): boolean {
  const [, id = 0] = configActicity_sheet.getDataByKey(1)?.open ?? []
  const isRunning = !!ISN("ActivityDataCache").GetActivityInfo(ActivityType.PiggyBank)?.state
  return isRunning && ISN("RoleDataCache").CheckFuncOpen(id)
}

class TaskRow extends ListItem<Row<"Daily_task">, TaskInfoView> {
  #reward!: ItemGrid
  readonly #slide = new RowSlide(this)

  override onInit(): void {
    this.#reward = new ItemGrid(this.view, this.need("itemGrid"))
    this.onClick("btnGet", () => this.#claim())
    this.onClick("btnGo", () => this.#go())
  }

  override onRender({ id, desc, value, condition, reward }: Row<"Daily_task">): void {
    const task = ISN("TaskDataCache").GetTaskItem(TaskType.Daily, id)
    // The third value of the condition is the target. Without one, a single step is enough.
    const target = condition[2] ?? 1
    // An unfinished task is capped at its target, so 7 of 5 reads 5/5. Finished and claimed tasks
    // show the full target whatever their count, and a task missing from the cache shows 0.
    const count = !task ? 0 : task.state === TaskState.Normal ? Math.min(task.count, target) : target
    const [gtid = 0, num = 0] = reward[0] ?? []
    this.#reward.SetItemId(gtid, num)
    this.need("txtDesc", Label).text = desc
    this.need("txtPoint", Label).text = textWith(Texts.PlusNumber, value)
    this.need("bar", ProgressBar).progress = count / target
    this.need("bar/schedule", Label).text = `${count}/${target}`
    // A task that the cache doesn't know counts as unfinished, so its row offers Go.
    this.need("btnGo").active = !task || task.state === TaskState.Normal
    this.need("btnGet").active = task?.state === TaskState.Complete
    this.need("received").active = task?.state === TaskState.Received
  }

  #claim(): void {
    // The diamond starts before the slide, while the reward is still at its usual place.
    normalEvent.emit(TaskEventDefine.Task_FLY_DIAMOND, this.#reward.node.toWorld({ x: 0, y: 0 }))
    // Reads the id before the slide, because an update may give this row another task before the
    // callback runs.
    const { id } = this.data
    this.#slide.start(() => {
      // The reply to an earlier tap may have arrived during the slide.
      if (ISN("TaskDataCache").GetTaskItem(TaskType.Daily, id)?.state === TaskState.Complete)
        ISN("TaskControl").send_10_2(TaskType.Daily, id)
    })
  }

  #go(): void {
    const { open_func, guide } = this.data
    // Tasks without an `open_func` skip the check. A locked function leaves the window open.
    if (open_func && !ISN("RoleDataCache").CheckFuncOpen(open_func)) {
      tip(Texts.NotOpenYet)
      return
    }
    ISN("GuideModel").openGuide(guide)
    // This view is only a page, so the window around it is closed.
    this.view.parentView?.close()
  }
}
