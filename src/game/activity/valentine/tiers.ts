import { Texts } from "../../../../build/generated/texts"
import { Tier } from "../../../config/contract/eventGames"
import { COUPLE_PASS, type Couple } from "./ValentineDefine"

const names = { [Tier.High]: Texts.Pavilion, [Tier.Middle]: Texts.Path }

export const nameOfTier = (tier: Tier) => GetLanguage(names[tier])

/** For whom a bundle of the couple pass unlocks a tier. */
export enum For {
  Self = 0,
  /** The high tier at the reduced price for players with a partner. */
  SelfWithPartner = 1,
  Partner = 2,
}

/** Returns the bundles that unlock tiers, by ascending price. */
function tierBundles(who: For) {
  return configPay_mall.rows
    .filter(({ conditon: [kind, pass, of] }) => kind === "fairybattlepass" && pass === COUPLE_PASS && of === who)
    .sort((a, b) => a.price - b.price)
}

/** Returns the bundle with which players unlock a tier for themselves. */
export function ownBundle(tier: Tier, hasPartner: boolean) {
  if (tier === Tier.Middle) return tierBundles(For.Self)[0]
  return hasPartner ? tierBundles(For.SelfWithPartner)[0] : tierBundles(For.Self)[1]
}

/** Returns the bundle that unlocks a tier for the partner. */
export const giftBundle = (tier: Tier) => tierBundles(For.Partner)[tier === Tier.Middle ? 0 : 1]

/** Returns the tiers that the partner doesn't have. */
export function missingTiers({ ta_pay_status, ta_pay_status_2 }: Couple): Tier[] {
  return [...(ta_pay_status_2 ? [] : [Tier.Middle]), ...(ta_pay_status ? [] : [Tier.High])]
}
