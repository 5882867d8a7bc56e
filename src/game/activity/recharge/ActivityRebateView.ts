/*
 * Runs the lucky cat's window: it shows the spins left, the cost of the next turn and the winners,
 * and plays the wheel. A tap on the turn button only sends a request; the server's reply arrives
 * as an event, is kept in `#reply`, and decides where the arrow stops. The reward appears when the
 * animation ends, when a tap cuts it short, or at once if the toggle is on. These paths meet in
 * `#showReward`, which clears the reply, and `leave` uses the reply to tell whether a reward is
 * still to be shown.
 */
import type { LuckyCatReport, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { decimal } from "../../../base/numbers"
import { ActivityType } from "../../../config/contract/activities"
import { HUNDREDTHS } from "../../../config/contract/bundles"
import { MathUtil } from "../../../core/util/MathUtil"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Toggle } from "../../../engine/components/Toggle"
import { NodeEvent } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { coloured } from "../../shared/colours"
import { runClock, timeLeftText } from "../common/clock"
import { momentText } from "../common/dates"
import { goShopping } from "../common/goShopping"
import { RechargeEventDefine } from "./RechargeDefine"
import { showSlot } from "./showSlot"

const SKIP_KEY = "SkipAcRebateAnim"
/**
 * Each slot covers 360 / 8 = 45 degrees, which is 22.5 to either side of its middle. The offset of
 * at most 15 therefore keeps the arrow clear of the borders.
 */
const SLOTS = 8
/** The largest distance between the arrow and the middle of its slot, in degrees. */
const MAX_OFFSET = 15
const SPIN_SECONDS = 3
const PAUSE = 0.5
const ROUNDS = 2
/** Seconds after which the next winner is shown, and for which the list scrolls to it. */
const REPORT_SECONDS = 1
const GREEN = 0x5aff42
const RED = 0xff6b5c

type SpinReply = Messages["act.act_lucky_cat_s2c"]

/** The lucky cat: purchases earn spins, and each spin returns a share of the price in diamonds. */
export class ActivityRebateView extends BaseView {
  override poolTime = 3000
  #spin?: Tween
  /** The reply to a spin whose reward isn't shown yet. */
  #reply?: SpinReply
  /** The index of the slot at which the arrow stops. */
  #slot = 0
  #reports!: UIList<ReportRow>
  /**
   * The line of the winners' list that was scrolled to last. It starts at 0 again with each
   * opening.
   */
  #reportIndex = 0

  override onInit(): void {
    this.#reports = this.addList("reports", ReportRow)
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(ActivityType.LuckyCat))
    this.onClick("btnRates", () => uiMgr.openView("ActivityRebateTipsView", ActivityType.LuckyCat))
    this.onClick("btnShop", () => goShopping(PanelTabType.Shop_Cash))
    this.onClick("wheel/btnTurn", () => this.#requestSpin())
    this.onClick("skip", () => this.#land())
    const toggle = this.need("toggle", Toggle)
    this.addComponentCallbackListener(toggle.node, NodeEvent.Toggle, () =>
      StorageUtil.set(SKIP_KEY, Number(toggle.isOn)),
    )
  }

  /** During a spin, the first tap only ends the animation and shows the reward. */
  override leave(): void {
    // `#reply` is set from the arrival of the result until the reward is shown, so a second call
    // finds it empty and closes the window.
    if (this.#reply) this.#land()
    else this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(RechargeEventDefine.OnActivityRebateInfoUpdate, this.#show)
    this.addEvent(RechargeEventDefine.OnActivityRebateLottery, reply => this.#play(reply))
  }

  override onAfterOpen(): void {
    // A reply left from an earlier opening would make the first `leave` show an old reward instead
    // of closing.
    this.#clearSpin()
    this.need("wheel/arrow").angle = 0
    this.need("toggle", Toggle).isOn = StorageUtil.isOn(SKIP_KEY)
    // The state and the winners are separate requests. Either reply updates the cache and triggers
    // `#show`, so the window is complete only after both.
    ISN("ActivityRechargeControl").send_24_82(ActivityType.LuckyCat)
    ISN("ActivityRechargeControl").send_24_84(ActivityType.LuckyCat)
    runClock(this, () => timeLeftText(ActivityType.LuckyCat))
    this.#reportIndex = 0
    this.every(REPORT_SECONDS, () => this.#showNextReport())
  }

  get #info() {
    return ISN("ActivityRechargeDataCache").getInfo(ActivityType.LuckyCat)
  }

  #show(): void {
    const { cat } = ISN("ActivityRechargeDataCache")
    const { last_count, use_count, need_process } = this.#info
    // The settings can be missing, in which case the total and the cost fall back to 0.
    const most = cat?.get_lucky_cat_count ?? 0
    this.need("txtTurns", Label).text = textWith(Texts.SpinsLeft, last_count)
    const steps = cat?.get_lucky_cat_cost ?? []
    // The steps are pairs of turn and cost. After two spins the pair for turn 3 is wanted; if no
    // pair names that turn, the last one applies, and without any steps the cost is 0.
    const [, cost = 0] = steps.find(([turn]) => turn === use_count + 1) ?? steps.at(-1) ?? []
    this.need("cost/txtCost", Label).text = textWith(Texts.Dollars, decimal(cost / HUNDREDTHS))
    const missing = textWith(Texts.AmountToTheNextSpin, decimal(need_process / HUNDREDTHS))
    // Spins not yet earned: of 10 in all, with 3 made and 2 ready, 5 remain.
    const unearned = textWith(Texts.SpinsToEarn, most - use_count - last_count)
    this.need("next/txtNext", RichText).text = need_process
      ? `${missing}<br/>${coloured(unearned, GREEN)}`
      : coloured(GetLanguage(Texts.AllSpinsEarned), RED)
    this.need("wheel/btnTurn/red").active = last_count > 0
    this.#showSlots()
    this.#reports.datas = this.#info.report_list
  }

  /** The wheel always shows the slots of the first spin. */
  #showSlots(): void {
    const slots = ISN("ActivityRechargeDataCache").slotsOf(1)
    for (let i = 0; i < SLOTS; i++) {
      const slot = slots[i]
      const node = this.need(`wheel/place${i}`)
      // The node is reused, so it must be switched on again as well as off when the number of
      // slots changes.
      node.active = !!slot
      if (!slot) continue
      showSlot(this, node, slot)
    }
  }

  /** Scrolls the winners on by one line. After the last one the list starts again. */
  #showNextReport(): void {
    const { length } = this.#info.report_list
    // Also keeps the modulo below from dividing by zero, which would turn the index into NaN.
    if (!length) return
    // With three winners the index runs 1, 2, 0, 1. The modulo also brings it back into range if
    // the list has become shorter.
    this.#reportIndex = (this.#reportIndex + 1) % length
    // The jump back to the first line takes no time, so the list doesn't roll backwards through
    // its lines.
    this.#reports.scrollTo(this.#reportIndex, this.#reportIndex ? REPORT_SECONDS : 0)
  }

  #requestSpin(): void {
    // The count isn't lowered here. It changes when the server sends new state.
    if (this.#info.last_count > 0) ISN("ActivityRechargeControl").send_24_83(ActivityType.LuckyCat)
    else tip(Texts.NoSpinsLeft)
  }

  #play(reply: SpinReply): void {
    // The control passes on each spin reply whatever its activity, so replies for others are
    // dropped here.
    if (reply.act_type !== ActivityType.LuckyCat) return
    // Has to be stored before either path below, since `#showReward` takes the reward list from
    // it.
    this.#reply = reply
    this.#findSlot(reply.reward_id)
    if (this.need("toggle", Toggle).isOn) {
      // The arrow stays where it is, and the `skip` node isn't needed.
      this.#showReward()
      return
    }
    audioMgr.playSound("common_zhuanpan")
    this.need("skip").active = true
    const arrow = this.need("wheel/arrow")
    // The target is drawn once, when the tween starts, and the movement begins at 0 and not at the
    // last stop. `PAUSE` leaves the arrow at rest for a moment before the reward covers it.
    this.#spin = this.addTween(0, this.#randomStopAngle(), SPIN_SECONDS, (_, angle) => {
      arrow.angle = angle
    })
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => this.#showReward(), PAUSE)
      .start()
  }

  /** Finds the slot of a reward. The rewards of later spins have the same places as those of the first. */
  #findSlot(reward: number): void {
    // The reward's own row tells which spin it belongs to. Its index among the slots of that spin
    // is its place on the wheel.
    const spin = configLucky_cat_reward.getDataByKey(reward)?.time ?? 0
    const slot = ISN("ActivityRechargeDataCache")
      .slotsOf(spin)
      .findIndex(({ id }) => id === reward)
    // If the reward isn't found, or lies beyond the eight places, the previous slot stays. This
    // affects just the arrow: the reward shown comes from the reply.
    if (slot >= 0 && slot < SLOTS) this.#slot = slot
  }

  #randomStopAngle(): number {
    // Negative, as the places are laid out clockwise. For slot 2 and an offset of 10 the result is
    // -(720 + 90 + 10) = -820: two full rounds and then 100 degrees.
    return -(360 * ROUNDS + (360 / SLOTS) * this.#slot + MathUtil.getRandomInt(-MAX_OFFSET, MAX_OFFSET))
  }

  /** Ends the animation and shows the reward. */
  #land(): void {
    // Comes first, because a running tween would go on setting the angle and would call
    // `#showReward` a second time.
    this.#spin?.stop()
    // Draws a new offset, so the arrow may stop elsewhere than the tween was heading, but within
    // the same slot.
    this.need("wheel/arrow").angle = this.#randomStopAngle()
    this.#showReward()
  }

  #showReward(): void {
    // Must be read before `#clearSpin` drops the reply.
    const { reward_list = [] } = this.#reply ?? {}
    this.#clearSpin()
    uiMgr.openView("GoodsGetView", reward_list)
  }

  #clearSpin(): void {
    this.#reply = undefined
    this.need("skip").active = false
  }
}

class ReportRow extends ListItem<LuckyCatReport> {
  override onRender({ time, target_name, value }: LuckyCatReport): void {
    const text = textWith(Texts.LuckyCatWinner, target_name, decimal(value / 10000))
    this.node.get(Label)!.text = `${momentText("server", time)} ${text}`
  }
}
