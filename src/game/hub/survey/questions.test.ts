/*
 * Tests the answer logic without any display: shuffling, the answer strings of choice and matrix
 * questions, and conditional visibility. Taps are replayed through `toggle`, and the results are
 * read from the getters.
 */
import { expect, it } from "vitest"
import { AnsweredQuestion, visibleQuestions } from "./questions"
import type { Question } from "./SurveyDefine"

/**
 * Keys run from "A", so `options(3)` has A, B and C. `marked` holds indexes counted from 0.
 */
const options = (count: number, marked: readonly number[] = []) =>
  Array.from({ length: count }, (_, i) => ({
    key: String.fromCharCode(65 + i),
    text: `${i}`,
    isOrder: marked.includes(i) ? "1" : "0",
  }))
/**
 * The default number 4 is the prefix of the links, so the three default options are 4_1 to 4_3.
 */
const create = (question: Partial<Question>, draw?: () => number) =>
  new AnsweredQuestion(
    { questionId: 1, number: 4, type: "radio", questionName: "?", options: options(3), ...question },
    draw,
  )

it("shuffles only the marked options", () => {
  const marked = [1, 4, 10]
  // With a draw of 0, each marked place swaps with the first one: K and B trade places, then E and
  // K. Places 1, 4 and 10 end up with E, K and B.
  const keys = create({ options: options(12, marked), outOrder: 1 }, () => 0).options.map(({ key }) => key)
  expect(keys.filter((_, i) => !marked.includes(i)).join("")).toBe("ACDFGHIJL")
  expect(marked.map(i => keys[i]).sort()).toEqual(["B", "E", "K"])
  expect(keys[1]).not.toBe("B")
})

it("builds the answer of each type of question, or null if a required one is missing", () => {
  const header = [
    { text: "a", key: "1" },
    { text: "b", key: "2" },
  ]
  // Each entry holds a question, its taps as row and column, and the expected value. Keys follow
  // the order of the options, not of the taps: C, A, B and B again give "AC". An unanswered
  // question gives "" if optional, but null if required.
  const rows: [Partial<Question>, [number, number?][], string | null][] = [
    [{ required: "1" }, [], null],
    [{}, [], ""],
    [{}, [[0], [2]], "C"],
    [{ type: "checkbox" }, [[2], [0], [1], [1]], "AC"],
    [{ type: "checkbox", maxChoice: 2 }, [[0], [1], [2]], "AB"],
    [
      { type: "matrix-radio", header },
      [
        [0, 0],
        [0, 1],
        [2, 0],
      ],
      "2;1;",
    ],
    [
      { type: "matrix-radio", header, required: 1 },
      [
        [0, 0],
        [2, 0],
      ],
      null,
    ],
    [
      { type: "matrix-checkbox", header },
      [
        [1, 1],
        [1, 0],
      ],
      "12;",
    ],
  ]
  for (const [question, taps, value] of rows) {
    const entry = create(question)
    for (const [row, column] of taps) entry.toggle(row, column)
    // Question and taps stand on both sides so that a failure shows which entry it belongs to.
    expect([question, taps, entry.answer?.value ?? null]).toEqual([question, taps, value])
  }
  expect(create({ type: "checkbox", maxChoice: 1 }).toggle(0)).toBeUndefined()
})

it("shows a conditional question while any linked option is checked", () => {
  const [first, second] = [create({ type: "checkbox" }), create({ questionId: 2, link: ["4_1", "4_3"] })]
  const isShown = () => visibleQuestions([first, second]).includes(second)
  // The third tap unchecks option 1, but 4_3 still holds. Only the fourth tap removes the last
  // link.
  const seen = [0, 2, 0, 2].map(option => {
    first.toggle(option)
    return isShown()
  })
  expect(seen).toEqual([true, true, true, false])
  const bare = create({ link: null, options: null, header: null, maxChoice: null })
  expect([visibleQuestions([bare]).length, bare.columns]).toEqual([1, []])
})
