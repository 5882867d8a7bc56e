import { Texts } from "../../../build/generated/texts"

const numerals = ["", "Ⅰ", "Ⅱ", "Ⅲ", "Ⅳ", "Ⅴ", "Ⅵ", "Ⅶ", "Ⅷ", "Ⅸ", "Ⅹ"]

/** The first level of each stage, its name, and whether the levels have a numeral. */
const stages: readonly [first: number, text: Texts, counted: boolean][] = [
  [41, Texts.EdgeOfThePage, true],
  [31, Texts.InkSea, true],
  [21, Texts.HangingGardens, true],
  [11, Texts.MoonlessWood, true],
  [7, Texts.EmberReach, true],
  [4, Texts.GlassPass, true],
  [3, Texts.QuietShore, false],
  [2, Texts.LanternHills, false],
  [1, Texts.WillowRoad, false],
]

/** Returns the name of a level of the main chapter, 1 to 50; "" for other levels. */
export function stageName(level: number): string {
  const stage = level <= 50 && stages.find(([first]) => level >= first)
  if (!stage) return ""
  const [first, text, counted] = stage
  return GetLanguage_UI(text) + (counted ? numerals[level - first + 1] : "")
}
