import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { decimal } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { Toggle } from "../../../engine/components/Toggle"
import { NodeEvent } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { wheelStopAngle } from "../../shared/wheelStopAngle"
import { runClock, timeLeftText } from "../common/clock"
import { momentText } from "../common/dates"
import { goShopping } from "../common/goShopping"
import { ActivityType } from "../framework/ActivityDefine"
import { RechargeEventDefine } from "./RechargeDefine"
import { showShare } from "./showShare"

const SKIP_KEY = "SkipAcRebateAnim"
const PLACES = 8
/** How many degrees off a place's middle the arrow may rest, and still clearly point at it. */
const OFF_MIDDLE = 15
const [SPIN_SECONDS, PAUSE, ROUNDS] = [3, 0.5, 2]
/** Where the server counts money in hundredths, and shares in parts of ten thousand. */
const [HUNDREDTHS, WHOLE] = [100, 10_000]

type Answer = Messages["act.act_lucky_cat_s2c"]

/** Whoever buys something may turn the lucky cat's arrow, which gives a part of the price back, or more than all of it. */
export class ActivityRebateView extends BaseView {
  override poolTime = 3000
  #spin?: Tween
  /** The prize is decided, and its place not shown yet. */
  #answer?: Answer
  #place = 0
  #reported = 0

  override onInit(): void {
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(ActivityType.LuckyCat))
    this.onClick("btnRates", () => uiMgr.openView("ActivityRebateTipsView", ActivityType.LuckyCat))
    this.onClick("btnShop", () => goShopping(PanelTabType.Shop_Cash))
    this.onClick("wheel/btnTurn", () => this.#turn())
    this.onClick("skip", () => this.#land())
    const toggle = this.need("toggle", Toggle)
    this.addComponentCallbackListener(toggle.node, NodeEvent.Toggle, () =>
      StorageUtil.set(SKIP_KEY, Number(toggle.isOn)),
    )
  }

  /** What the turn has brought is seen first. */
  override leave(): void {
    if (this.#answer) this.#land()
    else this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(RechargeEventDefine.OnActivityRebateInfoUpdate, () => this.#show())
    this.addEvent(RechargeEventDefine.OnActivityRebateLottery, answer => this.#play(answer))
  }

  override onAfterOpen(): void {
    this.#rest()
    this.need("wheel/arrow").angle = 0
    this.need("toggle", Toggle).isOn = StorageUtil.get(SKIP_KEY) === 1
    ISN("ActivityRechargeControl").send_24_82(ActivityType.LuckyCat)
    ISN("ActivityRechargeControl").send_24_84(ActivityType.LuckyCat)
    runClock(this, () => timeLeftText(ActivityType.LuckyCat))
    this.#reported = 0
    this.addTimer(2, -1, () => {
      this.#reported++
      this.#showReport()
    })
    this.#show()
  }

  get #info() {
    return ISN("ActivityRechargeDataCache").getInfo(ActivityType.LuckyCat)
  }

  #show(): void {
    const { cat } = ISN("ActivityRechargeDataCache")
    const { last_count, use_count, need_process } = this.#info
    const most = cat?.get_lucky_cat_count ?? 0
    this.need("txtTurns", Label).text = format(GetLanguage(Texts.TurnsLeft), last_count)
    const steps = cat?.get_lucky_cat_cost ?? []
    const [, cost = 0] = steps.find(([turn]) => turn === use_count + 1) ?? steps.at(-1) ?? []
    this.need("cost/txtCost", Label).text = decimal(cost / HUNDREDTHS)
    this.need("txtNext", Label).text = need_process
      ? `${format(GetLanguage(Texts.SpendUSMoreForAnotherTurn), decimal(need_process / HUNDREDTHS))}\n${format(GetLanguage(Texts.CanStillBeEarned), most - use_count - last_count)}`
      : GetLanguage(Texts.EveryTurnIsEarned)
    this.need("wheel/btnTurn/red").active = last_count > 0
    // The arrow still points at what the last turn has brought.
    if (!this.#answer) this.#showPlaces(ISN("ActivityRechargeDataCache").places)
    this.#showReport()
  }

  /** What a turn may bring. */
  #showPlaces(places: readonly Row<"Lucky_cat_reward">[]): void {
    for (let i = 0; i < PLACES; i++) {
      const place = places[i]
      const node = this.need(`wheel/place${i}`)
      node.active = !!place
      if (!place) continue
      this.loadIcon(this.need(`wheel/place${i}/imgIcon`, Sprite), "act_rebate", place.icon_picture)
      showShare(this, this.need(`wheel/place${i}`), place)
    }
  }

  #showReport(): void {
    const { report_list } = this.#info
    const report = report_list.at(-1 - (this.#reported % Math.max(report_list.length, 1)))
    this.need("txtReport", Label).text = report
      ? `${momentText("server", report.time)} ${format(GetLanguage(Texts.GotTimesThePriceBack), report.target_name, decimal(report.value / WHOLE))}`
      : ""
  }

  #turn(): void {
    if (this.#answer) return
    if (this.#info.last_count > 0) ISN("ActivityRechargeControl").send_24_83(ActivityType.LuckyCat)
    else tip(Texts.ThereIsNoTurnLeft)
  }

  #play(answer: Answer): void {
    if (answer.act_type !== ActivityType.LuckyCat) return
    this.#answer = answer
    this.#find(answer.reward_id)
    if (this.need("toggle", Toggle).isOn) {
      this.#reward()
      return
    }
    audioMgr.playSound("common_zhuanpan")
    this.need("skip").active = true
    const arrow = this.need("wheel/arrow")
    this.#spin = this.addTween(0, this.#restsAt, SPIN_SECONDS, (_, angle) => {
      arrow.angle = angle
    })
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => this.#reward(), PAUSE)
      .start()
  }

  /** A prize lies among the places of its own turn; the server may have told of the next one already. */
  #find(reward: number): void {
    const turn = configLucky_cat_reward.getDataByKey(reward)?.time ?? 0
    const places = ISN("ActivityRechargeDataCache").placesOf(turn)
    const place = places.findIndex(({ id }) => id === reward)
    if (place < 0) return
    this.#place = place
    this.#showPlaces(places)
  }

  get #restsAt(): number {
    return -wheelStopAngle(this.#place, PLACES, ROUNDS, OFF_MIDDLE)
  }

  #land(): void {
    this.#spin?.stop()
    this.need("wheel/arrow").angle = this.#restsAt
    this.#reward()
  }

  #reward(): void {
    const { reward_list = [] } = this.#answer ?? {}
    this.#rest()
    uiMgr.openView("GoodsGetView", reward_list)
    this.#show()
  }

  #rest(): void {
    this.#answer = undefined
    this.need("skip").active = false
  }
}
