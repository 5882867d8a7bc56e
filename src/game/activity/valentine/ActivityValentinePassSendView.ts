/*
 * Lets the player pick one of the tiers the partner still lacks and pay for it as a gift. Opening
 * the view works out the missing tiers from the couple it was given, hides the others and selects
 * the first one. Each later choice goes through #choose, which keeps the tier that the buy button
 * charges for. A successful payment closes the view.
 */
import { Texts } from "../../../../build/generated/texts"
import { Tier } from "../../../config/contract/eventGames"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { giftBundle, missingTiers, nameOfTier } from "./tiers"
import type { Couple } from "./ValentineDefine"

const nodes = { [Tier.Middle]: "tiers/middle", [Tier.High]: "tiers/high" }
const tiers = [Tier.Middle, Tier.High] as const

/** Buys a tier of the couple pass for the partner. */
export class ActivityValentinePassSendView extends BaseView {
  declare openArgs: [couple: Couple]
  #chosen: Tier = Tier.Middle

  override onInit(): void {
    for (const tier of tiers) this.onClick(nodes[tier], () => this.#choose(tier))
    this.onClick("btnBuy", () => {
      const bundle = giftBundle(this.#chosen)
      if (bundle) ISN("PayDataCache").Pay(bundle.id)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.close())
  }

  override onAfterOpen(): void {
    // With only the high tier missing, the middle node is hidden and the high tier is chosen. With
    // nothing missing, the view closes at once.
    const missing = missingTiers(this.openArgs[0])
    for (const tier of tiers) {
      this.need(nodes[tier]).active = missing.includes(tier)
      this.need(`${nodes[tier]}/txtName`, Label).text = nameOfTier(tier)
      this.need(`${nodes[tier]}/txtPrice`, Label).text = priceOf(tier)
    }
    if (missing[0]) this.#choose(missing[0])
    else this.close()
  }

  #choose(chosen: Tier): void {
    this.#chosen = chosen
    for (const tier of tiers) this.need(`${nodes[tier]}/selected`).active = tier === chosen
    this.need("txtDesc", Label).text = textWith(Texts.UnlockForPartner, this.openArgs[0].ta_name, nameOfTier(chosen))
    this.need("btnBuy/Label", Label).text = priceOf(chosen)
  }
}

function priceOf(tier: Tier): string {
  // A tier without a gift bundle is priced as 0 instead of failing.
  return ISN("PayDataCache").GetPriceString(giftBundle(tier)?.cost_level ?? 0)
}
