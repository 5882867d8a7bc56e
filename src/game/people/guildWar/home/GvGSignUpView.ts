/*
 * Fills the sign-up page from `GvGDataCache` and `GvGModel`. Opening writes what stays fixed, such
 * as the dates and the season, and then `#show` writes what depends on the step. Each
 * `GVG_INFO_UPDATE` runs `#show` again or closes the view, and a timer rewrites the remaining time
 * once a second.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GVG_LAST_STEP, GvGStep } from "../../../../config/contract/guildWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { GvGEventDefine } from "../GvGDefine"
import { showLeague, showSeason } from "../league"
import { warRules } from "../rules"

const { familybattle_signup_condition: NEEDED } = ConfigGlobal
/** The server step with which the war begins. */
const FIRST_STEP = 2
/**
 * Colours of the member count: this one if the guild has at least `NEEDED` members, the next one
 * if it has fewer.
 */
const MET = 0x4ba83d
const MISSING = 0xca1817

/** Shows the time of the next war and whether the guild can take part. It closes when the war begins. */
export class GvGSignUpView extends BaseView {
  override fullScreen = true
  readonly #data = ISN("GvGDataCache")
  readonly #model = ISN("GvGModel")

  override onInit(): void {
    this.onClick("btnHelp", () => uiMgr.openView("GvGRuleTips", warRules()))
    this.onClick("btnServer", () => uiMgr.openView("GvGJoinServerListView"))
    this.onClick("buttons/btnExchange", () => uiMgr.openView("GvGStoreView"))
    this.onClick("buttons/btnSeason", () => uiMgr.openView("GvGSeasonMainView"))
    this.onClick("buttons/btnGroup", () => uiMgr.openView("GvGGroupView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_INFO_UPDATE, () => {
      if (this.#isSignUpTime) this.#show()
      else this.close()
    })
    // A player who is no longer in a guild has nothing to sign up for, so the view closes.
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, () => {
      if (!ISN("RoleDataCache").HasGuild()) this.close()
    })
  }

  override onAfterOpen(): void {
    // The step may be a different one by the time the view opens. Returning here also keeps the
    // timer from being started.
    if (!this.#isSignUpTime) {
      this.close()
      return
    }
    // Stores today's date, which keeps the sign-up dot off until the date changes. In the matching
    // step there is no such dot to clear.
    if (this.#data.step === GvGStep.SignUp) this.#data.offSignUpRedPoint()
    this.#showPeriod()
    this.need("btnServer").active = this.#data.ifCross === 1
    showSeason(this.need("buttons/btnSeason"))
    showLeague(this, this.need("buttons/btnGroup"), this.#data.curRanking)
    this.#show()
    this.every(1, () => this.#showTime())
  }

  get #isSignUpTime(): boolean {
    return [GvGStep.SignUp, GvGStep.Matching].includes(this.#data.step)
  }

  #show(): void {
    const isSigningUp = this.#data.step === GvGStep.SignUp
    this.need("panel/txtPhase", Label).text = GetLanguage(isSigningUp ? Texts.SignUpPhase : Texts.MatchingPhase)
    this.need("panel/state/needs").active = isSigningUp
    this.need("panel/state/txtMatching").active = !isSigningUp
    // The count is compared on each call. If 10 members are needed and the guild has 8, the label
    // reads "(8/10)" in the colour for missing, with the cross beside it.
    const count = ISN("GuildDataCache").GetGuildInfo().member_num
    const isMet = count >= NEEDED
    const label = this.need("panel/state/needs/txtCount", Label)
    label.text = `(${count}/${NEEDED})`
    label.color = isMet ? MET : MISSING
    this.need("panel/state/needs/imgMet").active = isMet
    this.need("panel/state/needs/imgMissing").active = !isMet
    this.#showTime()
  }

  #showPeriod(): void {
    // The period runs from the start of the first war step to the end of the last one. Both come
    // from the server's list of times.
    const dates = [
      this.#model.getTimeInfoByStep(FIRST_STEP)?.start_time,
      this.#model.getTimeInfoByStep(GVG_LAST_STEP)?.end_time,
    ]
    // The list holds seconds, while the date is made from milliseconds. A step that isn't in the
    // list counts as time 0.
    const [from = "", to = ""] = dates.map((time = 0) =>
      TimeUtil.formatDate(TimeUtil.ServerDate(time * 1000), "yyyy/MM/dd hh:mm"),
    )
    this.need("panel/txtPeriod", Label).text =
      `${textWith(Texts.WarDates, from, to)} ${TimeUtil.GetServerTimeZoneStr()}`
  }

  #showTime(): void {
    // `getClock` never returns less than 0, so the label stays at zero until an update brings the
    // next step.
    this.need("panel/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(this.#model.getClock().left)
  }
}
