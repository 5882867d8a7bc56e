/*
 * Runs the den's screen. Opening it asks the server for the current thief, and the event that
 * follows draws him from the cache, ready to be fought or searched. Starting a fight closes this
 * view and the hub; the result waits in the cache until the den opens again and is used up there.
 * Answers to a search drive the speech bubble, and the closing of the reward window leads to the
 * choice of tricks.
 */
import type { Messages } from "../../../../build/generated/messages"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { confirm } from "../../shared/message/confirm"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { AdEventDefine } from "../../trade/films/AdDefine"
import { leftOf, runClock } from "../common/clock"
import { ActivityType } from "../framework/ActivityDefine"
import { FILM, RobCaseEventDefine } from "./RobCaseDefine"

const [LOST, OVER, ASK_FOR_FILM] = [200500, 200026, 201237]
const [STILL_SOME, NO_MORE] = [204856, 204857]
/** Thieves stand twice as large as heroes on a podium. */
const SCALE = 4.4
const BUBBLE_SECONDS = 2
const DAY = 86_400

/** Five thieves stand between the player and the stolen sweets, a new band each day. */
export class RobCasePvpView extends BaseView {
  override fullScreen = true
  #prize!: ItemSlots
  /**
   * Handle of the model on show, 0 before the first. It is needed to remove the old model before a
   * new one is added, and again on closing.
   */
  #model = 0
  #bubble = 0
  /** Opened without a fight behind it: tricks that still wait for a choice are offered with the first answer. */
  #isFirst = false

  override onInit(): void {
    this.closesOn("btnClose")
    this.#prize = new ItemSlots(this, this.need("thief/prize/rewards"))
    this.onClick("btnAttr", () => uiMgr.openView("RobCasePvpAttrView"))
    this.onClick("thief/btnBattle", () => {
      // The screens close only if the fight was really requested; otherwise the player stays here.
      if (!ISN("RobCaseControl").send_24_68()) return
      this.close()
      uiMgr.close("RobCaseView")
    })
    this.onClick("thief/btnGet", () => ISN("RobCaseControl").send_24_70())
    this.onClick("btnAd", () => confirm(GetLanguage(ASK_FOR_FILM), () => ISN("AdModel").tryWatchAd(FILM)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(RobCaseEventDefine.OnRobCasePvpInfo, () => this.#show())
    this.addEvent(RobCaseEventDefine.OnRobCasePvpCandy, answer => this.#onCandy(answer))
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, () => this.#showFilm())
    // What a fight has brought is seen before the next trick is chosen.
    this.addEvent(ViewEvent.ViewClose, view => view === "GoodsGetView" && this.#offerTricks())
  }

  override onAfterOpen(): void {
    const cache = ISN("RobCaseDataCache")
    const { pvpResult } = cache
    // Taken out of the cache at once, so that the same result is not told again at the next
    // opening.
    cache.pvpResult = undefined
    // Thief, end text and bubble stay hidden until an answer says which of them belongs on the
    // screen.
    this.need("thief").active = false
    this.need("done").active = false
    this.need("bubble").active = false
    // After a won fight the closing of GoodsGetView offers the tricks instead, so the first answer
    // must not do it as well.
    this.#isFirst = !pvpResult
    if (pvpResult?.result) uiMgr.openView("GoodsGetView", pvpResult.reward)
    else if (pvpResult) tip(LOST)
    ISN("RobCaseControl").send_24_67()
    runClock(this, untilTomorrow)
    this.#showFilm()
  }

  override onBeforeClose(): void {
    this.removeUnitModel(this.#model)
  }

  #show(): void {
    const { chapter, def_data, can_candy } = ISN("RobCaseDataCache").pvpInfo
    // This stands before the early return below, because a choice may still wait when no thief is
    // left.
    if (this.#isFirst) this.#offerTricks()
    this.#isFirst = false
    this.removeUnitModel(this.#model)
    this.need("thief").active = !!def_data
    this.need("done").active = !def_data
    if (!def_data) return
    // Chapters count from 1 and the list from 0, so chapter 3 reads index 2. Without a row, the
    // title and the prize stay empty.
    const row = configTrick_or_treat_chapter.getDataByList("type", ActivityType.RobCasePvp)?.[chapter - 1]
    this.need("thief/txtTitle", Label).text = row?.name ?? ""
    this.need("thief/txtName", Label).text = def_data.name
    this.#prize.show(row?.reward ?? [])
    if (def_data.figure)
      this.#model = ISN("CommonModel").AddRoleModel(this, def_data.figure, this.need("thief/model"), undefined, SCALE)
    this.#showWay(can_candy === 1)
  }

  /** A thief is fought, or searched. */
  #showWay(isBeaten: boolean): void {
    this.need("thief/btnBattle").active = !isBeaten
    this.need("thief/prize").active = !isBeaten
    this.need("thief/btnGet").active = isBeaten
  }

  #onCandy({ can_candy, reward }: Messages["act.act_halloween_arena_trick_s2c"]): void {
    this.need("bubble").active = true
    this.need("bubble/txtSay", Label).text = GetLanguage(can_candy ? STILL_SOME : NO_MORE)
    // A second answer within the two seconds would otherwise have its bubble hidden early by the
    // first one's timer.
    this.removeTimer(this.#bubble)
    this.#bubble = this.addTimer(BUBBLE_SECONDS, 1, () => {
      this.need("bubble").active = false
      // Nothing is left: the next one steps forward.
      if (!can_candy) ISN("RobCaseControl").send_24_67()
    })
    if (can_candy) {
      this.#showWay(true)
      uiMgr.openView("GoodsGetView", reward)
    } else this.need("thief/btnGet").active = false
  }

  #offerTricks(): void {
    // Runs after every closing of GoodsGetView, so it has to do nothing when no trick is on offer.
    if (ISN("RobCaseDataCache").pvpInfo.choose_buff.length) uiMgr.openView("RobCasePvpTipsView")
  }

  #showFilm(): void {
    // The button goes as soon as the count reaches the limit: with a limit of 3 it shows at 2 and
    // is hidden at 3.
    this.need("btnAd").active = ISN("AdModel").getAdWatchCount(FILM) < ISN("AdModel").getAdLimit(FILM)
  }
}

function untilTomorrow(): string {
  // Whole days are dropped, which leaves the time to the next change of band. With 200,000 seconds
  // left, two days (172,800) fall away and 27,200 remain, which is 7 hours, 33 minutes and 20
  // seconds.
  const left = leftOf(ISN("ActivityDataCache").GetActivityInfo(ActivityType.RobCasePvp)) % DAY
  return left ? TimeUtil.formatTimeStringForSecond(left) : GetLanguage(OVER)
}
