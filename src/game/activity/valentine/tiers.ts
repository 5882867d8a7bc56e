import { Texts } from "../../../../build/generated/texts"
import { Tier } from "../../../config/contract/eventGames"
import { COUPLE_PASS, UnlockFor } from "../../../config/contract/tracks"
import type { Couple } from "./ValentineDefine"

const names = { [Tier.High]: Texts.Pavilion, [Tier.Middle]: Texts.Path }

export const nameOfTier = (tier: Tier) => GetLanguage(names[tier])

/** Returns the bundles that unlock tiers, by ascending price. */
function tierBundles(who: UnlockFor) {
  return configPay_mall.rows
    .filter(({ conditon: [kind, pass, of] }) => kind === "fairybattlepass" && pass === COUPLE_PASS && of === who)
    .sort((a, b) => a.price - b.price)
}

/** Returns the bundle with which players unlock a tier for themselves. */
export function ownBundle(tier: Tier, hasPartner: boolean) {
  if (tier === Tier.Middle) return tierBundles(UnlockFor.Self)[0]
  return hasPartner ? tierBundles(UnlockFor.SelfWithPartner)[0] : tierBundles(UnlockFor.Self)[1]
}

/** Returns the bundle that unlocks a tier for the partner. */
export const giftBundle = (tier: Tier) => tierBundles(UnlockFor.Partner)[tier === Tier.Middle ? 0 : 1]

/** Returns the tiers that the partner doesn't have. */
export function missingTiers({ ta_pay_status, ta_pay_status_2 }: Couple): Tier[] {
  return [...(ta_pay_status_2 ? [] : [Tier.Middle]), ...(ta_pay_status ? [] : [Tier.High])]
}
