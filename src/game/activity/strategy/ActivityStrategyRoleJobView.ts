/*
 * Shows the character's job and decides from its number of changes which level the next one needs
 * and which buttons apply. `#show` stores whether the level is too low, and the tap on the job
 * button reads that later. A reset goes through a confirmation and then to the server, and
 * `OnStrategyJobUpdate` brings the new job onto the page.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { LAST_TRANSFER } from "../../../config/contract/character"
import { textWith } from "../../../core/util/textWith"
import { RichText } from "../../../engine/components/RichText"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { JobInfoPanel } from "../../hero/jobs/public/JobInfoPanel"
import { isFemale } from "../../hero/jobs/public/JobPicture"
import { BAD, colourCode, GOOD } from "../../shared/colours"
import { firstOf, owned } from "../../shared/prices"
import { ActivityStrategyEvent, JOB_DOT } from "./StrategyDefine"

/** The job of the event character, with buttons to change or reset it. */
export class ActivityStrategyRoleJobView extends BaseView {
  readonly #panel = new JobInfoPanel()
  /**
   * Set by each `#show`, so it is as old as the last redraw.
   */
  #isTooLow = false

  override onInit(): void {
    this.#panel.init(this.need("info"), this)
    this.onClick("buttons/btnTree", () => uiMgr.openView("JobTreeView"))
    this.onClick("buttons/btnReset", () => this.#reset())
    this.onClick("buttons/btnJob", () => {
      // The button stays usable below the needed level and explains itself with a tip.
      if (this.#isTooLow) tip(Texts.LevelTooLow)
      else uiMgr.openView("JobSelectView_4", ActivityType.Strategy)
    })
  }

  override registerUpdateHandler(): void {
    this.addRedPoint(JOB_DOT, this.need("buttons/btnJob"), { x: 90, y: 25 }, RedPointType.Dot)
    this.addEvent(ActivityStrategyEvent.OnStrategyJobUpdate, this.#show)
  }

  override onAfterOpen(): void {
    // The job is 0 until the server has sent it.
    if (ISN("ActivityStrategyDataCache").job) this.#show()
    else this.close()
  }

  #show(): void {
    const { job, level } = ISN("ActivityStrategyDataCache")
    const row = configJobs.getDataByKey(job)
    // A job without a row leaves the page and `#isTooLow` as they were.
    if (!row) return
    const times = row.change_times
    const isDone = times >= LAST_TRANSFER
    // The number of changes so far is the index of the next one's level: after 0 changes entry 0
    // counts. After the last transfer, or if the entry is missing, the wake-up level applies.
    const needed = (isDone ? undefined : ConfigGlobal.transfer_job_level[times]) ?? ConfigGlobal.jobs_wakeup_condition
    this.#isTooLow = level < needed
    this.#panel.show(row, isFemale(row), level)
    const progress = this.need("txtTip", RichText)
    // After the last transfer the line is hidden, though `needed` still guards the button.
    progress.node.active = !isDone
    progress.text = textWith(Texts.NextJobCondition, needed, colourCode(this.#isTooLow ? BAD : GOOD), level, needed)
    // At exactly `LAST_TRANSFER` changes the button is still there, for the step with the wake-up
    // level; beyond that it goes.
    this.need("buttons/btnJob").active = times <= LAST_TRANSFER
    // A job that was never changed has nothing to reset.
    this.need("buttons/btnReset").active = times > 0
  }

  #reset(): void {
    const [goodsId, num] = firstOf(ConfigGlobal.strategy_activity_reset_job_cost)
    const canPay = owned(goodsId) >= num
    uiMgr.openView("ActivityStrategyConfirmView", {
      desc1: GetLanguage(Texts.RestartCallingFor),
      goodsId,
      num,
      cb: answer => {
        // Declining ends here, without a request or a tip.
        if (!answer) return
        // The reset is a job request with 0. Nothing is redrawn here, as the page waits for the
        // job update.
        if (canPay) ISN("ActivityStrategyControl").reqActStrategyTabJob(0)
        else tip(Texts.NeedMore)
      },
    })
  }
}
