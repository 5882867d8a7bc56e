import { Texts } from "../../../../build/generated/texts"
import type { Bundle } from "../payment/PayDefine"

/** Marks sold-out and claimed bundles above their grey button, which keeps its price. See `PackRules`. */
export function soldOut({ price }: Bundle) {
  const label = price ? Texts.SoldOut : Texts.Claimed
  return { note: GetLanguage(label), label, keepsPrice: true }
}
