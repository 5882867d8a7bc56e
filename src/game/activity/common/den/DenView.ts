/*
 * Draws the current opponent of a den and sends the player's actions through `EventDens`, which
 * keeps the state while this view is closed for a fight. An opening after a fight shows the stored
 * result and draws at once; any other opening requests the opponent and draws when the reply is
 * announced. Searching a beaten opponent is answered by a separate event, which fills the speech
 * bubble and, after the last sweets, requests the next opponent. Subclasses supply only the rules.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../../config/contract/activities"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { ViewEvent } from "../../../../ui/view/ViewDefine"
import { confirm } from "../../../shared/message/confirm"
import { isAboveItsRider } from "../../../shared/profile"
import { showHead } from "../../../shared/widgets/heads"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { AdEventDefine } from "../../../trade/ads/AdDefine"
import { ActivityEventDefine } from "../../framework/ActivityDefine"
import { runClock, secondsLeft, timeLeftText } from "../clock"
import { isOpen } from "../gate"
import { type Den, DenEventDefine } from "./DenDefine"

/** The scale of opponents, twice that of heroes on a podium. */
const SCALE = 4.4
/** The scale for mounts that are higher than their riders, such as balloons. */
const TALL_SCALE = 2.2
/**
 * Also the delay before the next opponent is requested once the sweets are gone.
 */
const BUBBLE_SECONDS = 2

/** An event's den: players beat opponents, new ones each day, and take their sweets. Its prefab is a `DenPage`. */
export abstract class DenView extends BaseView {
  abstract readonly rules: Den
  override fullScreen = true
  /** The reward for a victory, if the prefab shows it. */
  prize?: ItemSlots
  /**
   * The handle of the opponent's model, needed to remove it again.
   */
  model = 0
  /**
   * The handle of the timer that hides the speech bubble.
   */
  bubble = 0
  /** Whether tricks are offered with the first reply: true if the view was not opened after a fight. */
  isFirst = false

  get #state() {
    return ISN("EventDens").stateOf(this.rules.type)
  }

  override onInit(): void {
    // `showTricks` is passed on detached from `rules`, so an implementation can't rely on `this`
    // being the rules.
    const { type, ad, back, showTricks } = this.rules
    // Optional in the prefab. Without it `prize` stays undefined, and the title, the reward and
    // the `empty` node are left alone.
    const prize = this.node.find("thief/prize/rewards")
    if (prize) this.prize = new ItemSlots(this, prize)
    this.onClick("btnAttr", showTricks)
    this.onClick("thief/btnBattle", () => {
      // The views close only if the fight was accepted; while another one is loading they stay
      // open.
      if (ISN("EventDens").send_24_68(type, back)) for (const [view] of back) uiMgr.close(view)
    })
    this.onClick("thief/btnGet", () => ISN("EventDens").send_24_70(type))
    this.onClick("btnAd", () => {
      const watch = () => ISN("AdModel").tryWatchAd(ad)
      const boxes = ISN("AdModel").getAdRewardValue(ad)
      // Asks for confirmation only if there are ads to watch.
      if (ISN("AdModel").hasAds) confirm(textWith(Texts.WatchAdForSnack, boxes), watch)
      else watch()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      // Requests fresh state instead of redrawing the old one; the reply then calls `show`.
      if (type === this.rules.type) ISN("EventDens").send_24_67(type)
    })
    this.addEvent(DenEventDefine.OnDenInfo, this.show)
    this.addEvent(DenEventDefine.OnDenCandy, answer => this.onCandy(answer))
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, this.showAdButton)
    // The next trick is offered after the rewards of a fight have been shown.
    this.addEvent(ViewEvent.ViewClose, view => view === "GoodsGetView" && this.offerTricks())
  }

  override onAfterOpen(): void {
    const { pvpResult } = this.#state
    // Taken out of the state, so that the next opening doesn't show the same result again.
    this.#state.pvpResult = undefined
    // Everything stays hidden until `show` has data, which may have to wait for the server.
    this.need("thief").active = false
    this.need("done").active = false
    this.need("bubble").active = false
    // Has to be set before `show` runs, which reads and clears it.
    this.isFirst = !pvpResult
    if (pvpResult?.result) uiMgr.openView("GoodsGetView", pvpResult.reward)
    else if (pvpResult) tip(Texts.YouWereBeatenThisTime)
    if (pvpResult) this.show()
    else ISN("EventDens").send_24_67(this.rules.type)
    if (this.node.find("time")) runClock(this, () => untilTomorrow(this.rules.type))
    this.showAdButton()
  }

  override onBeforeClose(): void {
    this.removeUnitModel(this.model)
  }

  show(): void {
    // Without a count no chapter is beyond the end, and only a missing opponent ends the den. With
    // a count of 8, chapter 9 shows `done` even if opponent data is there.
    const { type, count = Number.POSITIVE_INFINITY } = this.rules
    const { chapter, def_data, can_candy } = this.#state.pvpInfo
    if (this.isFirst) this.offerTricks()
    this.isFirst = false
    // `show` runs on every reply, so the previous model has to go first or the models would pile
    // up.
    this.removeUnitModel(this.model)
    const opponent = chapter <= count ? def_data : undefined
    this.need("thief").active = !!opponent
    this.need("done").active = !opponent
    this.need("done/txtNext").active = isOpen(type)
    this.need("done/txtOver").active = !isOpen(type)
    if (!opponent) {
      this.need("bubble").active = false
      return
    }
    const { name, head, figure } = opponent
    this.need("thief/txtName", Label).text = name
    showHead(this, this.need("thief/head"), head)
    if (this.prize) {
      // Chapters count from 1, so chapter 1 takes row 0.
      const row = configTrick_or_treat_chapter.getDataByList("type", type)?.[chapter - 1]
      this.need("thief/txtTitle", Label).text = row?.name ?? ""
      this.prize.show(row?.reward ?? [])
    }
    if (figure) {
      const mount = figure.mount_figure
      // A tall mount gives 2.2, any other mount 0.8 × 4.4 = 3.52, and an opponent on foot 4.4.
      const scale = isAboveItsRider(mount) ? TALL_SCALE : mount ? 0.8 * SCALE : SCALE
      this.model = ISN("CommonModel").AddRoleModel(this, figure, this.need("thief/model"), undefined, scale)
    }
    this.showButtons(can_candy === 1)
  }

  /** Shows the button that fights an opponent, or the one that searches a beaten one. */
  showButtons(isBeaten: boolean): void {
    this.need("thief/btnBattle").active = !isBeaten
    if (this.prize) {
      this.need("thief/prize").active = !isBeaten
      this.need("thief/empty").active = isBeaten
    }
    this.need("thief/btnGet").active = isBeaten
  }

  onCandy({ can_candy, reward }: Messages["act.act_halloween_arena_trick_s2c"]): void {
    const { type, says } = this.rules
    const [more, last] = says
    this.need("bubble").active = true
    this.need("bubble/txtSay", Label).text = GetLanguage(can_candy ? more : last)
    // Without this, an earlier timer would hide the new bubble too soon: with answers at 0 and 1.5
    // seconds it would vanish at 2 instead of 3.5.
    this.removeTimer(this.bubble)
    this.bubble = this.after(BUBBLE_SECONDS, () => {
      this.need("bubble").active = false
      // No sweets are left: requests the next opponent.
      if (!can_candy) ISN("EventDens").send_24_67(type)
    })
    // "Fight" appears with the next opponent.
    this.need("thief/btnGet").active = !!can_candy
    if (can_candy) uiMgr.openView("GoodsGetView", reward)
  }

  offerTricks(): void {
    // The list is empty when nothing is on offer, and is emptied again once the server confirms a
    // choice.
    if (this.#state.pvpInfo.choose_buff.length) this.rules.offerTricks()
  }

  showAdButton(): void {
    const { ad } = this.rules
    this.need("btnAd").active = ISN("AdModel").getAdWatchCount(ad) < ISN("AdModel").getAdLimit(ad)
  }
}

function untilTomorrow(type: ActivityType): string {
  const activity = ISN("ActivityDataCache").GetActivityInfo(type)
  if (!activity) return ""
  const left = secondsLeft(activity)
  if (!left || activity.state === ActivityState.EndShow) return GetLanguage(Texts.TimeIsUp)
  const today = TimeUtil.getNextDayTime() - TimeUtil.serverTime
  // Counts down to the new day only if the event lasts beyond it. With 30000 seconds left today,
  // 100000 seconds of event show the new day, while 20000 show the end of the event.
  return left > today ? textWith(Texts.NewDayIn, TimeUtil.formatTimeStringForSecond(today)) : timeLeftText(type)
}
