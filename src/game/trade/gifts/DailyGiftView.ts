/*
 * Shows a chest that can be claimed for nothing and, below it, one group of daily bundles from
 * `configPay_mall`. `#show` picks and orders the bundles, and `Packs` draws them, asking back
 * through the callbacks given in `onInit` for goods, notes and exclusions. A payment update
 * redraws everything, while the timer refreshes only the countdown.
 */
import { Texts } from "../../../../build/generated/texts"
import { BundleReward, GiftBundle, GiftType } from "../../../config/contract/bundles"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { soldOutMark } from "../../activity/common/packs"
import { type Bundle, PayEventDefine } from "../payment/PayDefine"
import { Packs } from "../payment/public/Packs"

/** The `bundle_group` of the daily bundles. */
const GROUP = 19011

/** Shows the daily free chest and the daily bundles. Some bundles exclude each other. */
export class DailyGiftView extends BaseView {
  #packs!: Packs
  /** The id of the most expensive bundle. It is shown first, with its extra reward only. */
  #top = 0

  override onInit(): void {
    this.#packs = new Packs(this, {
      goods: bundle => (this.#isTop(bundle) ? bundle.extra_reward.slice(0, 1) : bundle.reward),
      isFeatured: bundle => this.#isTop(bundle),
      soldOut: soldOutMark,
      hidesSoldOutDiscount: true,
      note,
      opensOn,
    })
    // A click on a chest that is already claimed sends nothing.
    this.onClick("chest/btnChest", () => this.#isFull && ISN("PayControl").send_19_2(GiftBundle.Chest))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.every(1, () => this.#showTime())
  }

  override onAfterOpen(): void {
    this.#packs.open()
    this.#show()
  }

  /**
   * A missing record counts as not claimed, so the chest then shows as full.
   */
  get #isFull(): boolean {
    return ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Chest)?.rewardState !== BundleReward.Claimed
  }

  #isTop({ id }: Bundle): boolean {
    return id === this.#top
  }

  #show(): void {
    this.need("chest/btnChest/red").active = this.#isFull
    const frame = this.#isFull ? "mrth_ui_bukelingqu" : "mrth_ui_yilingqu"
    this.loadIcon(this.need("chest/btnChest/imgChest", Sprite), "mrth", frame)
    // `filter` makes a new array, so the sort doesn't reorder the list held by the table.
    const gifts = (configPay_mall.getDataByList("type", GiftType.Daily) ?? [])
      .filter(({ bundle_group }) => bundle_group === GROUP)
      .sort((a, b) => a.cost_level - b.cost_level)
    // Must be set before `#packs.show`, because the callbacks for goods and for the featured pack
    // compare with it. It is 0 when the group is empty.
    this.#top = gifts.at(-1)?.id ?? 0
    // Moves the most expensive bundle to the front and keeps the rest by rising price: levels 1, 2
    // and 5 are shown as 5, 1, 2.
    this.#packs.show([{ packs: [...gifts.slice(-1), ...gifts.slice(0, -1)] }])
    this.#showTime()
  }

  #showTime(): void {
    // Without a record the end time is 0, which makes `left` negative and the text empty.
    const left = (ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Chest)?.end_time ?? 0) - TimeUtil.serverTime
    const text = left > 0 ? textWith(Texts.NewDayIn, TimeUtil.formatTimeStringForSecond(left)) : ""
    this.need("chest/txtTime", Label).text = text
  }
}

/** Whether a bundle can't be bought any more because another one was bought. */
function isExcluded({ id, mutually_exclusive }: Bundle): boolean {
  const shop = ISN("PayDataCache")
  // A bundle that is itself sold out is not excluded, so it keeps its sold-out mark instead of the
  // hint about another bundle.
  return !shop.CheckSoldOut(id) && mutually_exclusive.some(other => shop.GetPayGiftInfo(other)?.bought_times)
}

function note({ id, buy_times }: Bundle): string {
  // With a limit of 3 and 1 bought, the note gets 2 and 3. A limit of 0 gives no note at all.
  const bought = ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times ?? 0
  return buy_times ? textWith(Texts.LeftOfLimit, buy_times - bought, buy_times) : ""
}

function opensOn(bundle?: Bundle): string {
  return bundle && isExcluded(bundle) ? GetLanguage(Texts.BoughtInOtherBundle) : ""
}
