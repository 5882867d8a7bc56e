/*
 * Checks the helpers for lists and records, numbers, colours, base64, pixels, labels and nodes.
 * The tests need no common setup: they make their own data and compare the results mostly with
 * fixed values. One of them replaces `Math.random`, which the whole program shares, and restores
 * it before it ends. The tests for labels and nodes work on real engine nodes.
 */
import { describe, expect, it, vi } from "vitest"
import { Button } from "../../engine/components/Button"
import { Label } from "../../engine/components/Label"
import { Node } from "../../engine/Node"
import { Base64Util } from "./Base64Util"
import { ColorUtil } from "./ColorUtil"
import { ImageUtil } from "./ImageUtil"
import { LabelUtil } from "./LabelUtil"
import { MathUtil } from "./MathUtil"
import { NodeUtil } from "./NodeUtil"
import { ObjectUtil } from "./ObjectUtil"
import { ValidationUtil } from "./ValidationUtil"

describe("records and lists", () => {
  it.each([
    [undefined, true],
    [null, true],
    [[], true],
    [{}, true],
    [5, true],
    [[0], false],
    [{ a: undefined }, false],
  ])("%j is empty: %s", (value, empty) => {
    expect(ObjectUtil.isEmpty(value)).toBe(empty)
  })

  it("copies deeply and freezes deeply", () => {
    const list = [{ a: [1] }]
    const copy = ObjectUtil.clone(list)
    copy[0]!.a.push(2)
    expect(list).toEqual([{ a: [1] }])
    ObjectUtil.deepFreeze(list)
    expect(() => list[0]!.a.push(2)).toThrow()
  })

  it("removes items by index, and sorts without changing the order of equal items", () => {
    const list = ["a", "b", "c", "d"]
    // The last item moves into the gap, so the order changes. Index 9 is outside the list and
    // removes nothing.
    ObjectUtil.fastRemoveAt(list, 1)
    ObjectUtil.fastRemoveAt(list, 9)
    expect(list).toEqual(["a", "d", "c"])
    // The comparison returns a boolean, true if `a` belongs after `b`. By their last digit 31, 1
    // and 11 are equal, so they keep their order.
    expect(ObjectUtil.sort([31, 1, 2, 32, 11], (a, b) => a % 10 > b % 10)).toEqual([31, 1, 11, 2, 32])
  })

  it("converts arrays to records, without items whose key is 0, and back", () => {
    const items = [{ id: 1 }, { id: 0 }, { id: 2 }]
    const record = ObjectUtil.arrayToObject(items, "id")
    expect(Object.keys(record)).toEqual(["1", "2"])
    expect(ObjectUtil.objectToArray(record)).toEqual([{ id: 1 }, { id: 2 }])
    expect(ObjectUtil.objectToArray(null)).toEqual([])
    expect(ObjectUtil.difference([1, 2, 3], [2])).toEqual([1, 3])
    expect([ObjectUtil.getMin(["3", 2]), ObjectUtil.getMin([])]).toEqual([2, 0])
  })

  it("compares deeply", () => {
    expect(ValidationUtil.isEqual({ a: { b: 1 }, c: 2 }, { a: { b: 1 }, c: 2 })).toBe(true)
    expect(ValidationUtil.isEqual({ a: { b: 1 }, c: 2 }, { a: { b: 1 }, c: 3 })).toBe(false)
  })

  it.each<[unknown, number, boolean]>([
    ["01", 5, false],
    ["1", 5, true],
    [5, 5, false],
    [0, 5, true],
    [-1, 5, false],
    [0, 0, false],
  ])("isIndex(%j, %d) is %s", (value, length, expected) => {
    expect(ValidationUtil.isIndex(value, length)).toBe(expected)
  })
})

// At index 2 the list gives undefined too, but the index is outside its length, so the result is
// false. The record with the key 0 has no length, so a number isn't accepted as its index.
it.each<[unknown, unknown, unknown, boolean]>([
  ["b", 1, ["a", "b"], true],
  ["b", "1", ["a", "b"], true],
  ["b", 0, ["a", "b"], false],
  [undefined, 2, ["a", "b"], false],
  [Number.NaN, "n", { n: Number.NaN }, true],
  [1, 0, { 0: 1 }, false],
  [1, 0, null, false],
])("isIterateeCall(%j, %j, %j) is %s", (value, index, record, expected) => {
  expect(ValidationUtil.isIterateeCall(value, index, record)).toBe(expected)
})

describe("numbers", () => {
  it("draws random numbers by range, seed and weight", () => {
    expect(MathUtil.getRandomNFromM(3, 5).sort()).toEqual([0, 1, 2])
    expect(MathUtil.getPseudoRandomInt(0, 100)).toBe(22)
    const random = vi.spyOn(Math, "random")
    // With a total weight of 4, index 0 gets the draws below 0.25 and index 2 the rest. Index 1
    // has the weight 0 and gets no share.
    const drawn = [0, 0.24, 0.25, 0.99].map(value => {
      random.mockReturnValue(value)
      return MathUtil.getWeightRandIndex([1, 0, 3], 4)
    })
    expect(drawn).toEqual([0, 0, 2, 2])
    random.mockRestore()
    expect(MathUtil.simulationUUID()).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/)
  })

  // The change to K lies between 31622 and 31623, not at a round number. The quotient is cut, not
  // rounded: 31.623 gives 31K.
  it.each([
    [0, "0"],
    [31622, "31622"],
    [31623, "31K"],
    [5000000, "5000K"],
    [1e11, "100B"],
    [1e18, "1000000000B"],
  ])("formats a count of %d as %s", (value, text) => {
    expect(MathUtil.formatNum(value)).toBe(text)
  })

  it("adds decimals without rounding errors", () => {
    expect([MathUtil.addSafely(0.1, 0.2), MathUtil.addSafely(1, 2)]).toEqual([0.3, 3])
  })

  it("converts colours", () => {
    expect(ColorUtil.hexToRgba("#FF800000")).toEqual({ r: 255, g: 128, b: 0, a: 0 })
    expect(ColorUtil.hexToRgba("#GG0000")).toBeUndefined()
    expect(ColorUtil.rgbaToHex({ r: 255, g: 128, b: 0 })).toBe("#FF8000")
  })
})

it.each([
  ["Mabel", "TWFiZWw="],
  ["a\r\nb", "YQpi"],
  ["Mühle 磨坊", "TcO8aGxlIOejqOWdig=="],
])("encodes %j as base64 and decodes it", (text, code) => {
  // Encoding turns CR LF into LF, so the second text has three bytes and a code of four letters.
  expect(Base64Util.encodeString(text)).toBe(code)
  // Decoding ignores line breaks in the code.
  expect(Base64Util.decodeString(`${code.slice(0, 4)}\n${code.slice(4)}`)).toBe(text.replace("\r\n", "\n"))
})

it("finds the bounding box of visible pixels", () => {
  const pixels = new Uint8Array(4 * 3 * 4)
  // Sets the fourth byte of two pixels, their alpha. For the pixel at 2, 2 that is byte (2 * 4 +
  // 2) * 4 + 3 = 43.
  for (const [x, y] of [
    [1, 1],
    [2, 2],
  ] as const)
    pixels[(y * 4 + x) * 4 + 3] = 9
  // The maxima lie one past the last visible pixel, so maximum minus minimum is the size of the
  // box.
  expect(ImageUtil.getTrim(pixels, 4, 3)).toEqual({ minX: 1, maxX: 3, minY: 1, maxY: 3 })
  // Without a visible pixel the minima are the size of the image and the maxima 0, so a minimum
  // above its maximum means an empty box.
  expect(ImageUtil.getTrim(new Uint8Array(48), 4, 3)).toEqual({ minX: 4, maxX: 0, minY: 3, maxY: 0 })
})

it("measures a wrapped text as wide as its label, even if its lines are shorter", () => {
  const label = new Node("text").add(Label)
  label.overflow = "resizeHeight"
  label.node.width = 200
  const word = LabelUtil.measureSize(label, "Dragonfruit")
  // Ensures that a line with one word is narrower than the label, so the width of 200 below can't
  // come from the text itself.
  expect(word.width).toBeLessThan(180)
  expect(LabelUtil.measureSize(label, "Dragonfruit Dragonfruit")).toEqual({ width: 200, height: word.height * 2 })
})

it("finds nodes and components, and returns null for missing ones", () => {
  const root = new Node("root")
  const child = new Node("btn")
  root.addChild(child)
  const button = NodeUtil.addComponent(child, Button)
  expect(NodeUtil.addComponent(child, Button)).toBe(button)
  expect(NodeUtil.findChild(root, "")).toBe(root)
  expect(NodeUtil.findChildComponent(root, "btn", Button)).toBe(button)
  // The button sits on the child, and `findComponent` on the root doesn't look into children.
  expect([
    NodeUtil.findChild(null, "btn"),
    NodeUtil.findChildComponent(root, "none", Button),
    NodeUtil.findComponent(root, Button),
  ]).toEqual([null, null, null])
  // The variable still refers to the node after this, but its components are no longer found.
  child.destroy()
  expect(NodeUtil.findComponent(child, Button)).toBeNull()
})
