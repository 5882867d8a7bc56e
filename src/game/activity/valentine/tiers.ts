import { Texts } from "../../../../build/generated/texts"
import { COUPLE_PASS, type Couple, Tier } from "./ValentineDefine"

const names = { [Tier.High]: Texts.Pavilion, [Tier.Middle]: Texts.Path }

export const nameOfTier = (tier: Tier) => GetLanguage(names[tier])

/** For whom a bundle of the couple's pass is. */
export enum For {
  Self = 0,
  /** The high tier, at the price for those who have a partner. */
  SelfInLove = 1,
  Partner = 2,
}

/** The bundles that unlock tiers, the cheapest first. */
function tierBundles(who: For) {
  return (configPay_mall.getDatas() ?? [])
    .filter(({ conditon: [kind, pass, of] }) => kind === "fairybattlepass" && pass === COUPLE_PASS && of === who)
    .sort((a, b) => a.price - b.price)
}

/** What the player pays for a tier. */
export function ownBundle(tier: Tier, hasPartner: boolean) {
  if (tier === Tier.Middle) return tierBundles(For.Self)[0]
  return hasPartner ? tierBundles(For.SelfInLove)[0] : tierBundles(For.Self)[1]
}

export const giftBundle = (tier: Tier) => tierBundles(For.Partner)[tier === Tier.Middle ? 0 : 1]

/** The tiers that the partner hasn't got. */
export function missingTiers({ ta_pay_status, ta_pay_status_2 }: Couple): Tier[] {
  return [...(ta_pay_status_2 ? [] : [Tier.Middle]), ...(ta_pay_status ? [] : [Tier.High])]
}
