const numerals = ["", "Ⅰ", "Ⅱ", "Ⅲ", "Ⅳ", "Ⅴ", "Ⅵ", "Ⅶ", "Ⅷ", "Ⅸ", "Ⅹ"]

/** First tier, text, and whether its tiers are counted. */
const stages: readonly [first: number, text: number, counted: boolean][] = [
  [41, 999000443, true],
  [31, 999000446, true],
  [21, 999000447, true],
  [11, 999000449, true],
  [7, 999000445, true],
  [4, 999000442, true],
  [3, 999000448, false],
  [2, 999000444, false],
  [1, 999000441, false],
]

/** What a tier of the main chapter, 1 to 50, is called; "" for any other. */
export function stageName(level: number): string {
  const stage = level <= 50 && stages.find(([first]) => level >= first)
  if (!stage) return ""
  const [first, text, counted] = stage
  return GetLanguage_UI(text) + (counted ? numerals[level - first + 1] : "")
}
