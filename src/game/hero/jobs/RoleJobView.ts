/*
 * Keeps the hero's job page in step with the role data. Opening the page and the three role events
 * lead to `updateInfo`, which fills the panel, lets `#showCondition` compare the level and then
 * sets the buttons. `#isJobLimit` carries the result of that comparison to the grey state and to
 * `#open`. The model on the stage is replaced separately, on opening and if the job figure has
 * changed.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LAST_TRANSFER, SkinType } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { RichText } from "../../../engine/components/RichText"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { BAD, colourCode, GOOD } from "../../shared/colours"
import { confirm } from "../../shared/message/confirm"
import { shortageOf } from "../../shared/payOrBuy"
import { RoleEventDefine } from "../role/RoleDefine"
import { JobInfoPanel } from "./public/JobInfoPanel"
import { isFemale, type Job } from "./public/JobPicture"

/** The y position of the buttons if a hint is shown above them. */
const BELOW_WORDS = -31
/** The stage with the hero is only shown on screens that have this much space for it. */
const STAGE_HEIGHT = 200
const TRANSFER_DOT = "MainView/tab-1/tab-11/btnJob"

/** The hero's job with its skills, and the buttons for transfer, awakening and reset. */
export class RoleJobView extends BaseSubView {
  readonly #panel = new JobInfoPanel()
  /** Whether the hero's level is too low for the next transfer. */
  #isJobLimit = false
  /**
   * The handle of the model on the stage, needed to remove it again; 0 if none is shown.
   */
  #hero = 0
  /** The job figure of the shown hero. */
  #shownJob?: number

  override onInit(): void {
    this.#panel.init(this.need("info"), this)
    this.onClick("btnTree", () => uiMgr.openView("JobTreeView"))
    this.onClick("foot/buttons/btnJob", () => this.#open("JobSelectView_4"))
    this.onClick("foot/buttons/btnAwake", () => this.#open("JobSelectView_3"))
    this.onClick("foot/buttons/btnReset", () => this.onResetClick())
    this.addRedPoint(TRANSFER_DOT, this.need("foot/buttons/btnJob"), { x: 90, y: 25 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.updateInfo)
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.updateInfo)
    this.addEvent(RoleEventDefine.Awake_Info_Update, this.updateInfo)
  }

  override onAfterOpen(): void {
    // Comes first because it records `#shownJob`. Otherwise `updateInfo` could find a different
    // figure and build the model twice.
    this.#showHero()
    this.updateInfo()
    normalEvent.emit(ViewEvent.ViewOpen, this.name)
  }

  override onBeforeClose(): void {
    normalEvent.emit(ViewEvent.ViewClose, this.name)
  }

  updateInfo(): void {
    const role = ISN("RoleDataCache")
    const job = configJobs.getDataByKey(role.GetJob())
    if (!job) return
    const times = job.change_times
    const isDone = times >= LAST_TRANSFER
    const canAwake = role.CheckFuncOpen(OpenFunction.FUNC_JOBS_WAKEUP)
    if (role.GetTypeUsedSkin(SkinType.Job) !== this.#shownJob) this.#showHero()
    this.#panel.show(job, isFemale(job))
    // Has to run before the buttons turn grey, because it sets `#isJobLimit`.
    this.#showCondition(job, canAwake)
    this.need("foot/buttons/btnJob").active = !isDone
    for (const name of ["btnJob", "btnAwake"]) this.need(`foot/buttons/${name}`, Button).grey = this.#isJobLimit
    this.need("foot/buttons/btnReset").active = times > 0
    // After the last transfer the button stays even if all positions are awakened, because the
    // awakening itself is still to come. With a higher count it goes away once they are.
    this.need("foot/buttons/btnAwake").active = canAwake && (!role.awakeAllPos() || times === LAST_TRANSFER)
  }

  onResetClick(): void {
    const role = ISN("RoleDataCache")
    const times = configJobs.getDataByKey(role.GetJob())?.change_times ?? 0
    const more = times < LAST_TRANSFER ? "" : GetLanguage(Texts.ResetDisablesImprints)
    const [gtid, needed] = ConfigGlobal.reset_job
    const { total } = shortageOf(gtid, needed)
    // A total other than 0 is the price in diamonds for what is lacking, and the question names
    // it. With 0 the question is about the item alone.
    const question = total
      ? format(GetLanguage(Texts.ResetJobForDiamonds) + more, total)
      : GetLanguage(Texts.ResetJobForItem) + more
    confirm(question, () => {
      // Calculated again, because the player's stock can change while the question is open.
      if (shortageOf(gtid, needed).canPay) roleControl.send_3_6(ConfigGlobal.initial_job)
      else tip(Texts.CantAfford)
    })
  }

  /** Shows the hero between the skills and the buttons, where tall screens would be empty. */
  #showHero(): void {
    // The old model goes first, since `#hero` is overwritten below and its handle would be lost.
    this.removeUnitModel(this.#hero)
    const stage = this.need("stage")
    stage.active = stage.height >= STAGE_HEIGHT
    const look = ISN("CommonModel").ownLook()
    this.#shownJob = ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Job)
    this.#hero = stage.active ? this.addUnitModel({ ...look, parent: this.need("stage/hero") }, undefined, 1.6) : 0
  }

  #showCondition({ change_times }: Job, canAwake: boolean): void {
    const level = ISN("RoleDataCache").GetLevel()
    const isDone = change_times >= LAST_TRANSFER
    // The number of transfers made is also the index of the next one: a hero with 0 transfers
    // reads the first level.
    const needed = isDone ? ConfigGlobal.jobs_wakeup_condition : ConfigGlobal.transfer_job_level[change_times]!
    // Reaching the level is enough: 30 of 30 is no limit, 29 of 30 is.
    this.#isJobLimit = level < needed
    const colour = colourCode(this.#isJobLimit ? BAD : GOOD)
    const label = this.need("foot/txtTip", RichText)
    // Before the last transfer the hint is always shown. After it, the hint appears only while
    // awakening is open but the level is too low.
    label.node.active = !isDone || (this.#isJobLimit && canAwake)
    this.need("foot/buttons").y = label.node.active ? BELOW_WORDS : 0
    label.text = textWith(isDone ? Texts.AwakeningCondition : Texts.NextJobCondition, needed, colour, level, needed)
  }

  #open(view: "JobSelectView_3" | "JobSelectView_4"): void {
    // Covers both the transfer and the awakening button, which turn grey under the same condition.
    if (this.#isJobLimit) tip(Texts.LevelTooLow)
    else uiMgr.openView(view)
  }
}
