/*
 * Shows one task of a pass with its progress, its reward in experience and the time left, and
 * claims it. The state from the server is joined with the task's table row, which gives the
 * description, the target and the period. The view that owns the list calls `showTime` each second
 * between renders.
 */
import type { PassTask } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { DAY } from "../../../base/seconds"
import { Renewal } from "../../../config/contract/malls"
import { PAID_TASK, PassTaskState, ROAD_PASS } from "../../../config/contract/tracks"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import { shareOf } from "../../shared/ladder/lineOf"
import { RowSlide } from "../../shared/widgets/RowSlide"
import type { BattlePassView } from "./BattlePassView"

/** How often a task can be done, by its column `reset`. Tasks with other values can be done once. */
const periods: Readonly<Record<number, Texts>> = {
  [Renewal.Daily]: Texts.EachDay,
  [Renewal.Weekly]: Texts.EachWeek,
}

/** A row with a task that gives experience for the pass. */
export class PassTaskRow extends ListItem<PassTask, BattlePassView> {
  readonly #slide = new RowSlide(this)
  /**
   * Kept from the last render, so that the update each second needs no table lookup.
   */
  #period = ""

  override onInit(): void {
    this.onClick("btnGet", () => this.#claim())
  }

  override onRender({ task_id, type, state, count, add_exp }: PassTask): void {
    const { pass } = this.view
    // The road pass has a table of tasks of its own. In both tables a task is found by its id and
    // type together.
    const rows = pass === ROAD_PASS ? configBattlepass_task : configWartoken_task
    const row = rows.getDataByKeys("task_id", task_id, "type", type)
    // The third value of the condition is the amount to reach. Without a table row it is 0.
    const target = row?.condition[2] ?? 0
    // Paid tasks need the first paid track; the second doesn't matter here. They also count as
    // locked when the pass has ended.
    const isLocked = type === PAID_TASK && !ISN("BattlePassDataCache").getPassInfo(pass)?.if_buy
    this.need("txtDesc", Label).text = row?.desc ?? ""
    this.need("exp/txtExp", Label).text = `+${add_exp}`
    this.need("ProgressBar", ProgressBar).progress = shareOf(count, target)
    this.need("ProgressBar/schedule", Label).text = `${count}/${target}`
    this.need("btnGet/Label", Label).text = `+${add_exp}`
    // A lock hides the button and the tick whatever the state is. An unlocked task that is still
    // in progress shows none of the three.
    this.need("btnGet").active = !isLocked && state === PassTaskState.Done
    this.need("done").active = !isLocked && state === PassTaskState.Claimed
    this.need("lock").active = isLocked
    this.need("lock/txtLock", Label).text = textWith(Texts.WithBundle, this.view.trackName(1))
    this.#period = GetLanguage(periods[row?.reset ?? 0] ?? Texts.Once)
    // Must come after the period is set, as the text begins with it.
    this.showTime()
  }

  /** Shows the time until the task ends or begins anew. */
  showTime(): void {
    const left = this.data.reset_time - TimeUtil.serverTime
    const [, , hours, days] = TimeUtil.getTimeData(left)
    // From a day on, days and hours are shown: 90000 seconds are 1 day and 1 hour. Shorter times
    // go to the formatter in seconds.
    const time = left >= DAY ? textWith(Texts.DaysHours, days, hours) : TimeUtil.formatTimeForSecond(left)
    this.need("txtTime", Label).text = `${this.#period} · ${GetLanguage(Texts.EndsIn)}${time}`
  }

  #claim(): void {
    // Taken before the slide, so the request names the tapped task even if the row gets other data
    // before it is sent.
    const { view, data } = this
    audioMgr.playSound("common_reward")
    this.#slide.start(() => ISN("BattlePassControl").send_40_4(view.pass, data.task_id))
  }
}
