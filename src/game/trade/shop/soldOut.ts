import { Texts } from "../../../../build/generated/texts"

/** Marks sold-out bundles above their button, which keeps its price. See `PackRules`. */
export const soldOut = () => ({ note: GetLanguage(Texts.SoldOut), keepsPrice: true })
