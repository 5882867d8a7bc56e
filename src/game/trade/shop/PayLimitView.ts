import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { BundleReward, PayEventDefine } from "../payment/PayDefine"
import type { PackGroup } from "../payment/public/Packs"
import { Packs } from "../payment/public/Packs"

/** Tabs of `Pay_mall` and their titles: what can be had anew each day, and each week. */
const groups = [
  [2, Texts.OnlyToday],
  [3, Texts.OnlyThisWeek],
] as const

/** Bundles that are there for a day or a week. */
export class PayLimitView extends BaseSubView {
  #packs!: Packs

  override onInit(): void {
    this.#packs = new Packs(this, {}, "page/scroll")
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.#show())
    this.#packs.open()
    this.#show()
  }

  #show(): void {
    this.#packs.show(groups.flatMap(([tab, title]) => groupOf(tab, GetLanguage(title)) ?? []))
  }
}

function groupOf(tab: number, title: string): PackGroup | undefined {
  const shop = ISN("PayDataCache")
  const all = shop.GetGiftListByTabType(tab)
  if (!all.length) return undefined
  const ends = all.map(({ id }) => shop.GetPayGiftInfo(id)).find(info => info)?.end_time
  const isTaken = (id: number, price: number) => !price && shop.GetPayGiftInfo(id)?.rewardState === BundleReward.Claimed
  return {
    title,
    time: ends ? () => TimeUtil.formatENTimeStringForSecond(ends - TimeUtil.serverTime) : undefined,
    packs: all.filter(({ id, price }) => !isTaken(id, price)),
  }
}
