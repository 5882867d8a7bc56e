/*
 * Runs the text components in a real node tree and checks language texts, mirroring, the length
 * limit of edit boxes and the queue of label updates. The UI starts once for all tests, while each
 * test gets a fresh `screen`, and `show` puts a text on it so that the component loads. Mirroring
 * needs both the global `uiMirror` and a negative scale above the text, so tests set the two
 * separately. The global is reset after each test because it would otherwise reach the next one.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest"
import { Node } from "../../engine/Node"
import { cloneNode, instantiate, type PrefabComponent } from "../../engine/Prefab"
import { findInScene } from "../../engine/scene"
import { startUi } from "../testing/uiStage"
import { UIEditBox } from "./UIEditBox"
import { UILabel } from "./UILabel"
import { UIRichText } from "./UIRichText"

beforeAll(() => {
  startUi()
  // Only number 7 has a row, so 8 takes the fallback of `textOf`.
  Object.assign(globalThis, {
    configLanguage_ui_en: { getDataByKey: (id: number) => (id === 7 ? { text: "Go" } : null) },
  })
})

let screen: Node

beforeEach(() => {
  screen = new Node("screen")
  findInScene("UIRoot/NormalView")!.addChild(screen)
})

afterEach(() => {
  _G("uiMirror", false)
})

function show(component: PrefabComponent): Node {
  // Anchor and scale differ from their mirrored values, so a flip is visible: 0.2 becomes 0.8 and
  // 2 becomes -2.
  const node = instantiate({ name: "text", anchorX: 0.2, scaleX: 2, components: [component] })
  screen.addChild(node)
  return node
}

function within(parent: Node): Node {
  const node = instantiate({ name: "text", scaleX: 2, components: [{ type: "UILabel", text: "x" }] })
  parent.addChild(node)
  return node
}

test("a label shows the text of its LanguageNo until code sets another; a copy shows the same text", () => {
  const label = show({ type: "UILabel", LanguageNo: 7 }).get(UILabel)!
  expect(label.text).toBe("Go")
  label.text = 12
  // The copy must also carry over that a text was set, or its loading would bring back "Go".
  const copy = cloneNode(label.node)
  screen.addChild(copy)
  expect(copy.get(UILabel)!.text).toBe("12")
  label.text = null
  expect(label.text).toBe("")
  expect(show({ type: "UIRichText", LanguageNo: 8 }).get(UIRichText)!.text).toBe("LanguageNoEmpty:8")
  expect(show({ type: "UIEditBox", LanguageNo: 7 }).get(UIEditBox)!.placeholder).toBe("Go")
})

test("in mirrored screens a text is mirrored back once, and its alignment is swapped", () => {
  _G("uiMirror", true)
  screen.setScale(-1, 1)
  const node = show({ type: "UILabel", text: "x", horizontalAlign: "left" })
  const label = node.get(UILabel)!
  expect([label.horizontalAlign, node.scaleX, node.anchorX, label.isMirror]).toEqual(["right", -2, 0.8, true])
  // The copy takes over `isMirror`, so loading doesn't flip it again to scale 2 and "left".
  const copy = cloneNode(node)
  screen.addChild(copy)
  expect([copy.get(UILabel)!.horizontalAlign, copy.scaleX]).toEqual(["right", -2])
  const ready = show({ type: "UILabel", text: "x", horizontalAlign: "left", isMirror: true })
  expect([ready.get(UILabel)!.horizontalAlign, ready.scaleX]).toEqual(["left", 2])
  const rich = show({ type: "UIRichText", text: "x", horizontalAlign: "left" }).get(UIRichText)!
  expect(rich.horizontalAlign).toBe("right")
  // After loading, the setter swaps each new value, so "right" is kept as "left".
  rich.horizontalAlign = "right"
  expect(rich.horizontalAlign).toBe("left")
  // Texts inside a text aren't mirrored again. An alignment that is set before a text loads is swapped once.
  expect(within(node).scaleX).toBe(2)
  // The inactive parent delays loading. `isMirror` is still false when "left" is set, so only the
  // load swaps it.
  const early = new Node("early")
  early.active = false
  screen.addChild(early)
  const late = within(early).get(UILabel)!
  late.horizontalAlign = "left"
  early.active = true
  expect(late.horizontalAlign).toBe("right")
  // `uiMirror` is still on, but without a negative scale above it the text stays as it is.
  screen.setScale(1, 1)
  expect(show({ type: "UILabel", text: "x" }).scaleX).toBe(2)
})

test("a right-to-left rich text starts on the right if the screens are mirrored", () => {
  const startsOf = (text: string) => {
    const { runs } = show({ type: "UIRichText", text }).get(UIRichText)!
    // Positions are relative to the first run, so a negative one lies to its left.
    return runs.map(({ x }) => x - runs[0]!.x)
  }
  const [arabic, english] = ["<b>Ada</b> فازت", "<b>Ada</b> wins"]
  expect(startsOf(arabic)[1]).toBeGreaterThan(0)
  _G("uiMirror", true)
  expect(startsOf(arabic)[1]).toBeLessThan(0)
  expect(startsOf(english)[1]).toBeGreaterThan(0)
  // Numbers keep their order: "3/5" is on the left of the word.
  for (const text of ["لديك <b>3</b>/5", "لديك <b>3</b>/5 مفاتيح"]) {
    const [, three = 0, five = 0] = startsOf(text)
    expect(three).toBeLessThan(five)
    expect(five).toBeLessThan(0)
  }
})

// Chinese characters count as 2 here: a limit of 4 keeps two, and 3 keeps one. The emoji is
// dropped whole, not split. 0 allows no text, and -1 means no limit.
test.each([
  [4, "中文字", "中文"],
  [3, "中文", "中"],
  [4, "abcdef", "abcd"],
  [3, "ab😀", "ab"],
  [0, "a", ""],
  [-1, "as long as you like", "as long as you like"],
])("an edit box with maxLength %i shortens '%s' to '%s'", (maxLength, text, kept) => {
  const box = show({ type: "UIEditBox", maxLength }).get(UIEditBox)!
  box.text = text
  expect(box.text).toBe(kept)
})

test("only the last queued update of a label runs, once, and none after remove", () => {
  const [a, b] = [new UILabel(), new UILabel()]
  const calls: string[] = []
  labelUpdate.add(a, () => calls.push("old"))
  labelUpdate.add(b, () => calls.push("b"))
  labelUpdate.add(a, () => calls.push("a"))
  labelUpdate.remove(b)
  labelUpdate.update()
  // The second call shows that an update leaves the queue once it has run.
  labelUpdate.update()
  expect(calls).toEqual(["a"])
})
