import { Texts } from "../../../../build/generated/texts"
import { BundleReward } from "../../../config/contract/bundles"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { ScrollView } from "../../../engine/components/ScrollView"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { PayEventDefine } from "../payment/PayDefine"
import { type PackGroup, Packs } from "../payment/public/Packs"
import { soldOut } from "./soldOut"

/** The groups by `tab_id` of `Pay_mall`, with their titles. */
const groups = [
  [2, Texts.OnlyToday],
  [3, Texts.OnlyThisWeek],
] as const

/** The shop's page for bundles that are renewed every day or every week. */
export class PayLimitView extends BaseSubView {
  #packs!: Packs

  override onInit(): void {
    this.#packs = new Packs(
      this,
      { goods: ({ reward }) => reward, soldOut, hidesTags: true, entranceStep: 0.08 },
      "page/scroll",
    )
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.#packs.open()
    this.need("page/scroll", ScrollView).scrollToTop()
    this.#show()
  }

  #show(): void {
    this.#packs.show(groups.flatMap(([tab, title]) => groupOf(tab, GetLanguage(title)) ?? []))
  }
}

/** Returns undefined if the tab has no bundles. Claimed free bundles are left out. */
function groupOf(tab: number, title: string): PackGroup | undefined {
  const shop = ISN("PayDataCache")
  const bundles = shop.GetGiftListByTabType(tab)
  if (!bundles.length) return undefined
  const end = bundles.map(({ id }) => shop.GetPayGiftInfo(id)).find(info => info)?.end_time
  const isClaimed = (id: number) => shop.GetPayGiftInfo(id)?.rewardState === BundleReward.Claimed
  return {
    title,
    time: end ? () => TimeUtil.formatENTimeStringForSecond(end - TimeUtil.serverTime) : undefined,
    packs: bundles.filter(({ id, price }) => price || !isClaimed(id)),
  }
}
