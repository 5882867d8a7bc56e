import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { tip } from "../../../../ui/text/tip"
import { type Bundle, GiftType } from "../PayDefine"
import type { ChoiceSlot } from "./PackCells"
import type { PackRules } from "./PackRow"

/** What is in a bundle without being chosen. */
export function regularGoodsOf({ id, reward }: Bundle): readonly (readonly number[])[] {
  return configCustom_mall.getDataByKey(id)?.regular_reward ?? reward
}

/** The places of a bundle that the player fills. `change` opens the choice for one of them, as long as it is on sale. */
export function choicesOf({ id }: Bundle, change: (slot: number) => void, times = 1): ChoiceSlot[] {
  const shop = ISN("PayDataCache")
  return (configCustom_mall.getDataByKey(id)?.custom_reward ?? []).map(([slot, options]) => {
    const chosen = shop.GetCustomInfoList(id)?.find(({ k }) => k === slot)?.v
    // What was chosen once may no longer be offered.
    const [gtid = 0, count = 0] = options.find(([option]) => option === chosen) ?? []
    return { gtid, count, change: () => !shop.CheckSoldOut(id, times) && change(slot) }
  })
}

/** The bundles of an activity's round, with what costs nothing; free ones that are taken come last of all. */
export function bundlesWithChoices(activity: number): Bundle[] {
  const { round = 0 } = ISN("ActivityDataCache").GetActivityInfo(activity) ?? {}
  const shop = ISN("PayDataCache")
  const orderOf = ({ id, price }: Bundle) => (shop.CheckSoldOut(id) ? (price ? 1 : 2) : 0)
  return [GiftType.Activity, GiftType.Custom]
    .flatMap(type => shop.GetAcivityGift(type, activity, round))
    .sort((a, b) => orderOf(a) - orderOf(b) || a.id - b.id)
}

/**
 * How a list sells bundles with choices. What goes into one is chosen in a `BundleChoiceView`. `times` tells how many times
 * as often as usual they can be bought.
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
    ),
  note: bundle => note(bundle, bundle.buy_times * times()),
  refuses,
  times,
})

/** "2/3 left" */
function note({ id, price }: Bundle, most: number): string {
  if (!price) return format(GetLanguage(Texts.CountLeft), most)
  const bought = ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times ?? 0
  return most ? format(GetLanguage(Texts.OfLeft), most - bought, most) : ""
}

function refuses({ id, price }: Bundle): boolean {
  const isMissing = price > 0 && !ISN("PayDataCache").IsCustomFinish(id)
  if (isMissing) tip(Texts.ChooseWhatGoesIntoItFirst)
  return isMissing
}
