import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { textWith } from "../../../core/util/textWith"

/** Cards of this quality and above can't be dismantled. */
export const LOWEST_KEPT_QUALITY = 5

/** Returns the label of a quality filter. 0 stands for all cards that can be dismantled. */
export function filterName(quality: number): string {
  const name = ConfigGlobal.fate_quality[quality - 1]?.[1]
  return name ? textWith(Texts.UpToQuality, GetLanguage(name)) : GetLanguage(Texts.All)
}
