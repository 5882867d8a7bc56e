import { Texts } from "../../../../../build/generated/texts"
import type { ActivityType } from "../../../../config/contract/activities"
import { GiftType } from "../../../../config/contract/bundles"
import type { Pairs } from "../../../../config/pairs"
import { textWith } from "../../../../core/util/textWith"
import { tip } from "../../../../ui/text/tip"
import type { Bundle } from "../PayDefine"
import type { ChoiceSlot } from "./PackCells"
import type { PackRules } from "./PackRow"

/** Returns the fixed contents of a bundle. */
export function regularGoodsOf({ id, reward }: Bundle): Pairs {
  return configCustom_mall.getDataByKey(id)?.regular_reward ?? reward
}

/**
 * Returns the slots whose contents the player chooses. `change` opens the choice for a slot; it isn't called for bundles
 * that are sold out. `times` is a factor for `buy_times`. With `keepsRemoved`, chosen goods that are no longer offered
 * are shown with the count 0. Otherwise their slot is empty.
 */
export function choicesOf(
  { id }: Bundle,
  change: (slot: number) => void,
  times = 1,
  keepsRemoved = false,
): ChoiceSlot[] {
  const shop = ISN("PayDataCache")
  return (configCustom_mall.getDataByKey(id)?.custom_reward ?? []).map(([slot, options]) => {
    const chosen = shop.GetCustomInfoList(id)?.find(({ k }) => k === slot)?.v ?? 0
    const [gtid = keepsRemoved ? chosen : 0, count = 0] = options.find(([option]) => option === chosen) ?? []
    return { gtid, count, change: () => !shop.CheckSoldOut(id, times) && change(slot) }
  })
}

/** Returns the bundles of an event's current round: those on sale, then sold-out ones, then claimed free ones. */
export function bundlesWithChoices(activity: ActivityType): Bundle[] {
  const { round = 0 } = ISN("ActivityDataCache").GetActivityInfo(activity) ?? {}
  const shop = ISN("PayDataCache")
  const orderOf = ({ id, price }: Bundle) => (shop.CheckSoldOut(id) ? (price ? 1 : 2) : 0)
  return [GiftType.Activity, GiftType.Custom]
    .flatMap(type => shop.GetAcivityGift(type, activity, round))
    .sort((a, b) => orderOf(a) - orderOf(b) || a.id - b.id)
}

/**
 * Returns the rules of a list of bundles with choices. `picker` is the `BundleChoiceView` to open. `times` returns a factor
 * for `buy_times`.
 */
export const choiceRules = (
  picker: "PayOptionalDetailView" | "ActivityValentineOptionalDetailView",
  times = () => 1,
): PackRules => ({
  goods: regularGoodsOf,
  choices: bundle =>
    choicesOf(
      bundle,
      slot => {
        const { id } = bundle
        const slots = configCustom_mall.getDataByKey(id)?.custom_reward ?? []
        uiMgr.openView(picker, slots, id, ISN("PayDataCache").GetCustomInfoList(id), slot)
      },
      times(),
      true,
    ),
  note: bundle => remainingText(bundle, bundle.buy_times * times()),
  refuses,
  times,
})

/** "2/3 left" */
function remainingText({ id, price }: Bundle, limit: number): string {
  if (!price) return textWith(Texts.CountLeft, limit)
  const bought = ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times ?? 0
  return limit ? textWith(Texts.LeftOfLimit, limit - bought, limit) : ""
}

function refuses({ id, price }: Bundle): boolean {
  const slots = configCustom_mall.getDataByKey(id)?.custom_reward ?? []
  // Only compares the number of choices. `Pay` checks the chosen goods.
  const isMissing = price > 0 && (ISN("PayDataCache").GetCustomInfoList(id)?.length ?? 0) !== slots.length
  if (isMissing) tip(Texts.ChooseWhatGoesIntoItFirst)
  return isMissing
}
