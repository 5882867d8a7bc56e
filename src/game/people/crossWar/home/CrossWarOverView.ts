/*
 * Fills the overview and turns taps into war requests. #show draws from the war cache and the
 * activity's state: an open war shows the battle section, other states show the ready section with
 * the last record. Browsing jobs or servers changes local fields alone. Choosing a job or setting
 * out first passes a level check, and then a confirmation unless the player goes to their own
 * realm. Rank order decides which server a banner stands for, so #shownServers is renewed with the
 * banners and read at the moment of a tap.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../../config/contract/activities"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { WarSetting } from "../../../../config/contract/realmWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { confirm } from "../../../shared/message/confirm"
import { showRules } from "../../../shared/message/showRules"
import { isAboveItsRider } from "../../../shared/profile"
import { warPrice, warSetting } from "../CrossWarDataCache"
import { CrossWarEventDefine } from "../CrossWarDefine"
import { LineRow } from "../LineRow"
import { showBanners, sortByRank } from "./banners"

/**
 * These numbers are both keys of configCross_war_job and the endings of the btnJob names.
 */
const JOBS = [1, 2, 3]
/** The scale for mounts that are higher than their riders, such as balloons. */
const TALL_SCALE = 0.7
/**
 * The index of a name here is also the index into #shownServers.
 */
const BANNERS = ["server1", "server2", "server3", "server4"]
/**
 * A state that is missing here gives an empty title and no countdown.
 */
const states: Readonly<Partial<Record<ActivityState, number>>> = {
  [ActivityState.Preview]: Texts.TheWarBeginsSoon,
  [ActivityState.Open]: Texts.TheWarIsOn,
  [ActivityState.EndShow]: Texts.TheWarIsOver,
}

/** The state of the war. While it runs, the player chooses a job and a server here, and goes to its maps. */
export class CrossWarOverView extends BaseSubView {
  override poolTime = 3000
  readonly #war = ISN("CrossWarDataCache")
  /**
   * The job on display, which may differ from the job the player has taken in #war.job.
   */
  #jobShow = 1
  /** The selected server. 0: none. */
  #serverShow = 0
  /** The servers on the banners, in their order. */
  #shownServers: readonly number[] = []
  #jobEffects!: UIList<LineRow>
  #record!: UIList<LineRow>
  /**
   * Handle of the model on stage, kept so that the next #showModel can remove it. 0 before the
   * first one.
   */
  #model = 0

  override onInit(): void {
    this.#jobEffects = this.addList("battle/jobs/listDesc", LineRow)
    this.#record = this.addList("ready/record/listRecord", LineRow)
    this.onClick("head/btnHelp", () => showRules(Texts.RealmWarRules, Texts.Rules))
    for (const job of JOBS)
      this.onClick(`battle/jobs/buttons/btnJob${job}`, () => {
        this.#jobShow = job
        this.#showJob()
      })
    for (const button of ["btnChoose", "btnSwitch"])
      this.onClick(`battle/jobs/choice/${button}`, () => this.#chooseJob())
    this.onClick("battle/btnGo", () => this.#go())
    this.onClick("ready/record/btnShare", () => this.#share())
    for (const [i, name] of BANNERS.entries()) {
      this.onClick(`battle/servers/${name}`, () => {
        // The server is looked up on the tap, not when the handler is registered, because a redraw
        // may have put another server on this banner. A banner without a server selects 0, which
        // means none.
        this.#serverShow = this.#shownServers[i] ?? 0
        this.#showChosen()
      })
      for (const mark of this.need(`battle/servers/${name}/war/holy`).children)
        this.onClick(mark, () => this.#showHolyCount(this.#shownServers[i]))
    }
  }

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_INFO_CHANGE, this.#show)
    // A job change redraws the job part alone, so the model stays on stage and the job on display
    // is kept.
    this.addEvent(CrossWarEventDefine.CROSS_WAR_JOB_CHANGE, this.#showJob)
  }

  override onAfterOpen(): void {
    ISN("CrossWarControl").reqCrossWarInfo()
    // Draws what the cache holds already, without waiting for an answer to the request.
    this.#show()
    this.every(1, () => this.#showTime())
  }

  get #activity() {
    return ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
  }

  #show(): void {
    const activity = this.#activity
    // Without an activity nothing is touched, so on a first opening the sections stay hidden as
    // the prefab has them.
    if (!activity) return
    const isOpen = activity.state === ActivityState.Open
    this.need("battle").active = isOpen
    this.need("ready").active = !isOpen
    this.need("head").active = true
    const state = states[activity.state]
    // True before and during the war, when there is an end to count down to.
    const hasEnd = !!state && activity.state !== ActivityState.EndShow
    this.need("head/txtState", Label).text = state ? GetLanguage(state) : ""
    this.need("head/imgTime").active = hasEnd
    this.need("head/txtTime").active = hasEnd
    this.#showTime()
    const servers = sortByRank(this.#war.server_list)
    // Has to be set before #showChosen runs below, which compares these ids with the selected
    // server.
    this.#shownServers = servers.map(({ serv_id }) => serv_id)
    const part = isOpen ? "battle" : "ready"
    showBanners(
      this,
      BANNERS.map(name => this.need(`${part}/servers/${name}`)),
      servers,
    )
    if (isOpen) {
      // A full redraw returns to the job the player has taken, or to job 1 if there is none, and
      // so drops a job that was being browsed.
      this.#jobShow = this.#war.job || 1
      this.#showModel("battle/stage/nodeModel")
      this.#showJob()
      this.#showChosen()
    } else this.#showRecord()
  }

  #showTime(): void {
    const activity = this.#activity
    if (activity)
      this.need("head/txtTime", Label).text = TimeUtil.getTimeLeft(activity.end_time - TimeUtil.serverTime) ?? ""
  }

  #showJob(): void {
    const { job } = this.#war
    for (const each of JOBS) this.need(`battle/jobs/buttons/btnJob${each}/sel`).active = each === this.#jobShow
    const row = configCross_war_job.getDataByKey(this.#jobShow)
    this.need("battle/jobs/txtJob", Label).text = row?.name ?? ""
    // A job without a row leaves the name and the list empty.
    this.#jobEffects.datas = row?.desc.map(id => GetLanguage(id)) ?? []
    // One of the three is visible: the choose button while the player has no job, the mark when
    // the job on display is theirs, the switch button when it is another.
    this.need("battle/jobs/choice/btnChoose").active = !job
    this.need("battle/jobs/choice/imgUsed").active = !!job && job === this.#jobShow
    this.need("battle/jobs/choice/btnSwitch").active = !!job && job !== this.#jobShow
  }

  #showChosen(): void {
    for (const [i, name] of BANNERS.entries())
      this.need(`battle/servers/${name}/sel`).active = !!this.#serverShow && this.#shownServers[i] === this.#serverShow
  }

  #showRecord(): void {
    const { report_his } = this.#war
    // A missing report and a rank of 0 both count as no record.
    const hasRecord = !!report_his?.serv_rank
    this.need("ready/record").active = hasRecord
    this.need("ready/noRecord").active = !hasRecord
    if (!hasRecord) return
    const { serv_rank, self_rank, self_monster, self_point } = report_his
    const lines: [text: Texts, value: number][] = [
      [Texts.PlaceOfTheRealm, serv_rank],
      [Texts.YourPlace, self_rank],
      [Texts.MonstersDefeated, self_monster],
      [Texts.YourWarPoints, self_point],
    ]
    this.#record.datas = lines.map(([text, value]) => textWith(text, value))
    this.need("ready/record/stage/txtName", Label).text = ISN("RoleDataCache").GetRoleName()
    this.need("ready/record/stage/txtServer", Label).text = `[s${ISN("RoleDataCache").GetServerId()}]`
    this.#showModel("ready/record/stage/nodeModel")
  }

  #showModel(path: string): void {
    // Both stages share one handle, so changing between the sections also removes the model from
    // the other stage. Skipping this step would leave the old model beside the new one.
    this.removeUnitModel(this.#model)
    const look = { ...this.#look, parent: this.need(path) }
    this.#model = this.addUnitModel(look, undefined, isAboveItsRider(look.mount) ? TALL_SCALE : 1)
  }

  #showHolyCount(server: number | undefined): void {
    const { holy_num } = this.#war.server_list.find(({ serv_id }) => serv_id === server) ?? {}
    // An unknown server shows no box, while a count of 0 is still shown.
    if (holy_num === undefined) return
    const text = textWith(Texts.HolyObjectsInRealm, holy_num)
    ISN("MessageView").showBoxTip({ tip: text, title: GetLanguage(Texts.Note), btnCnt: 1 })
  }

  /**
   * Returns true if the player's level is too low, after telling them so, and the caller must then
   * stop. With a required level of 50, level 49 is refused and 50 passes.
   */
  #refuseLowLevel(): boolean {
    const level = warSetting(WarSetting.Level)
    if (ISN("RoleDataCache").GetLevel() >= level) return false
    tip(Texts.WarOpensAtLevel, level)
    return true
  }

  #chooseJob(): void {
    if (this.#refuseLowLevel()) return
    // Kept in a constant so that the request names the job in the question, even if #jobShow
    // changes while the dialog is open.
    const job = this.#jobShow
    // A first choice asks with the job's name, a change asks with its price.
    const question = this.#war.job
      ? textWith(Texts.ConfirmWarJobChange, warPrice(WarSetting.ChangeJob)[1])
      : textWith(Texts.ConfirmWarJob, configCross_war_job.getDataByKey(job)?.name ?? "")
    confirm(question, () => ISN("CrossWarControl").reqCrossWarJobSel(job))
  }

  #go(): void {
    if (this.#refuseLowLevel()) return
    const server = this.#serverShow
    const go = () => ISN("CrossWarControl").reqCrossWarSceneSelect(server)
    // The order matters: a server must be selected, then a job taken. The player's own server
    // needs no confirmation. For another one the dialog names the price, which is 0 while is_first
    // is set.
    if (!server) tip(Texts.ChooseARealmFirst)
    else if (!this.#war.job) tip(Texts.ChooseWarJobFirst)
    else if (server === ISN("RoleDataCache").GetServerId()) go()
    else confirm(textWith(Texts.ConfirmInvasion, this.#war.is_first ? 0 : warPrice(WarSetting.Invade)[1], server), go)
  }

  #share(): void {
    const { report_his } = this.#war
    if (!report_his) return
    const { serv_rank, self_rank, self_kill, self_point, self_monster } = report_his
    // Copies five fields, so the rest of the stored report does not go into the chat message.
    const report = { serv_rank, self_rank, self_kill, self_point, self_monster }
    ISN("ChatDataCache").SendShareData(ChatLinkType.CrossWarReport, { ...report, ...this.#look }, Channel.World)
  }

  /** The model parameters of the player's character, which has no wings here. */
  get #look() {
    // Taking wing out builds a new object and leaves the one from ownLook unchanged.
    const { wing: _, ...look } = ISN("CommonModel").ownLook()
    return look
  }
}
