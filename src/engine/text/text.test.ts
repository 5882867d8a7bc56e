/*
 * Checks text layout at two levels: strings passed straight to `layOutText`, `shrinkText` and
 * `balanceText`, and nodes built by `instantiate` whose label or rich text must end up with
 * matching sizes and runs. Widths come from the advance tables instead of a device's font, so
 * exact line breaks can be expected. The price is that a change to those tables or to `lineHeight`
 * can move the expected breaks and heights.
 */
import { expect, test } from "vitest"
import { Label } from "../components/Label"
import { RichText } from "../components/RichText"
import { instantiate } from "../Prefab"
import { balanceText, layOutText, shrinkText } from "./TextBlock"

/**
 * Without a `lineHeight`, a line is 20 * 1.21 = 24.2 high, rounded up to 25. The heights of 50
 * expected further down are two such lines.
 */
const style = { fontSize: 20 }
const lines = (text: string, width: number) => layOutText(text, style, width).lines.map(line => line.text)

// Widths are divided by the font size before breaking. At 120 a line holds 6 ideographs, but the
// seventh character, "。", can't begin a line, so the break moves back to before "好".
test.each([
  ["wraps whole words", "one two three", 80, ["one two", "three"]],
  ["keeps line breaks and empty lines", "a\n\nb ", 80, ["a", "", "b"]],
  ["splits a long word", "abcdefghijklmnop", 60, ["abcde", "fghijkl", "mnop"]],
  ["breaks between ideographs, but not before closing punctuation", "今天天气很好。", 120, ["今天天气很", "好。"]],
  ["doesn't split surrogate pairs", "😀😀😀", 60, ["😀😀", "😀"]],
  ["keeps a number and its percent sign together", "up to 12 %", 90, ["up to", "12 %"]],
  ["keeps a detached exclamation mark with its word", "Non merci !", 100, ["Non", "merci !"]],
  ["doesn't begin a line with a small Japanese letter", "チョコレート", 80, ["チョコ", "レート"]],
  ["breaks after a hyphen, but not after a minus sign", "well-known -5", 60, ["well-", "known", "-5"]],
])("%s", (_, text, width, expected) => {
  expect(lines(text, width)).toEqual(expected)
})

test("letters that the font lacks are as wide as their base letters", () => {
  const width = (text: string) => layOutText(text, style).width
  expect(width("ğşİ")).toBe(width("gsI"))
  expect(width("好")).toBe(20)
  expect(layOutText("bold letters", { ...style, bold: true }).width).toBeGreaterThan(width("bold letters"))
})

test("shrinkText reduces the font size until the text fits without split words", () => {
  // At size 20 the long word would be split, so the size is halved in on until the bounds are at
  // most 0.5 apart. The lower bound of 90 below catches a search that stops too small.
  const block = shrinkText("Congratulations everybody", style, 100, 60)
  expect(block.lines.map(line => line.text)).toEqual(["Congratulations", "everybody"])
  expect(block.fontSize).toBeLessThan(20)
  expect(block.width).toBeGreaterThan(90)
})

test.each([
  ["evens out a short last line", "You can draw it once more for free", 300, ["You can draw it", "once more for free"]],
  [
    "breaks after a sentence",
    "Take it, it is yours. Nobody else wants it",
    300,
    ["Take it, it is yours.", "Nobody else wants it"],
  ],
  [
    "keeps an early comma in its line",
    "Well, everybody has already gone home now",
    320,
    ["Well, everybody has", "already gone home now"],
  ],
  [
    "moves a word to a single one at the end of a paragraph",
    "You can draw it once more for free\nor not",
    310,
    ["You can draw it once more", "for free", "or not"],
  ],
  ["leaves line breaks alone", "Everybody has already gone\nhome", 300, ["Everybody has already gone", "home"]],
])("balanceText %s", (_, text, width, expected) => {
  // Starts from the greedy lines, as balancing only applies to blocks of several lines. Texts with
  // a line break merely get single words joined: "free" receives "for", while "home" stays alone
  // because it follows the break itself.
  const block = balanceText(layOutText(text, style, width), text, style, width)
  expect(block.lines.map(line => line.text)).toEqual(expected)
})

test("the node of a label takes the size of its text immediately", () => {
  const node = instantiate({ name: "a", components: [{ type: "Label", text: "abc", fontSize: 20 }] })
  const { width } = node
  expect(width).toBe(layOutText("abc", style).width)
  const label = node.get(Label)!
  label.text = "abcabc"
  expect(node.width).toBeGreaterThan(width)
  label.overflow = "resizeHeight"
  node.width = width
  // The text has no space, so at the width of "abc" it is split inside the word.
  expect([label.block.lines.length, node.height]).toEqual([2, 50])
})

test("rich text places its styled parts and links", () => {
  const node = instantiate({
    name: "a",
    anchorX: 0,
    anchorY: 1,
    components: [
      {
        type: "RichText",
        fontSize: 20,
        text: "<b><outline width = 2 color=#00000>5<color=ff0000>/7</color></outline></b> &lt;a<br/><on click=Go param=https://a.example/b>terms</on> 1 < 2 <x>",
      },
    ],
  })
  const { runs } = node.get(RichText)!
  expect(runs.map(run => run.text)).toEqual(["5", "/7", " <a", "terms", " 1 < 2 <x>"])
  expect(runs[1]).toMatchObject({ bold: true, color: 0xff0000, outlineWidth: 2, outlineColor: 0, y: 0 })
  // Compares with the line's width, since the block's width is rounded up.
  expect(runs[1]!.x).toBeCloseTo(layOutText("5", { fontSize: 20, bold: true }).lines[0]!.width)
  expect(runs[3]).toMatchObject({ x: 0, y: 25, bold: false, link: { name: "Go", param: "https://a.example/b" } })
  expect(node.height).toBe(50)
})

test("rich text that shrinks stays on one line within its width", () => {
  const text = "<color=#ff0000>1234567</color>/12345678"
  const node = instantiate({
    name: "a",
    anchorX: 0,
    components: [{ type: "RichText", fontSize: 20, text, maxWidth: 100, shrinks: true }],
  })
  const richText = node.get(RichText)!
  const [done, goal] = richText.runs
  // `layOutText` rounds the width up, which can add almost one unit to the 100.
  expect(goal!.x + layOutText(goal!.text, goal!).width).toBeLessThanOrEqual(101)
  expect([done!.y, node.width]).toEqual([goal!.y, 100])
  // A short text must return to the full size, not keep the shrunken one.
  richText.text = "1/2"
  expect(richText.runs[0]!.fontSize).toBe(20)
})
