/*
 * Drives red dots through `RedPointMgr` on a simulated UI. Counts are set by path, or computed by
 * registered rules when `update` runs, and results are read from the dots' nodes or from
 * `activeCounts`. A dot's node appears and changes over frames, so tests run `frames` before
 * looking at it. The stage is built once, but each test gets its own manager and screen node.
 * Prefabs and rules are shared by the whole module.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest"
import { workClock } from "../../base/workClock"
import { GameState } from "../../core/MainGame"
import { Sprite } from "../../engine/components/Sprite"
import { Node } from "../../engine/Node"
import { findInScene } from "../../engine/scene"
import { frames, prefabs, startUi } from "../testing/uiStage"
import { UILabel } from "../text/UILabel"
import { BaseTabView } from "../view/BaseTabView"
import { PanelTabType } from "../view/PanelTabType"
import { ViewEvent } from "../view/ViewDefine"
import { countRed, redRules } from "./countRed"
import { RedPointMgr } from "./RedPointMgr"
import { RedPointType } from "./RedPointType"

let reds: RedPointMgr
let screen: Node

beforeAll(() => {
  // `shown` takes these children by position, so their order matters.
  prefabs["ui/module/common/RedPoint"] = {
    name: "RedPoint",
    children: [
      { name: "point", components: [{ type: "Sprite" }] },
      { name: "point1" },
      { name: "txtNum", components: [{ type: "UILabel" }] },
    ],
  }
  startUi()
})

// Several tests use the same paths, so a fresh manager keeps their counts apart.
beforeEach(() => {
  reds = new RedPointMgr()
  screen = new Node("screen")
  findInScene("UIRoot/NormalView")!.addChild(screen)
})

/** Returns the text of a dot, or "." for a dot without a number. "*" marks the wide dot. */
async function shown(dot: ReturnType<RedPointMgr["addRedPoint"]>): Promise<string> {
  await frames(3)
  const [point, point1, label] = dot!.node!.children
  if (!point!.active && !point1!.active) return ""
  return (label!.active ? label!.get(UILabel)!.text : ".") + (point1!.active ? "*" : "")
}

const add = (path: string, type = RedPointType.Num) => reds.addRedPoint(path, screen, { x: 1, y: 2 }, type)

// Setting "A/b" to 3 and the deeper path to 2 gives 5 at "A", although the levels between have no
// dots. Setting "A/b" back to 0 passes on a difference of -3, which leaves 2.
test("a dot shows its own count plus those of the paths below it", async () => {
  const [top, b] = [add("A"), add("A/b"), add("A/deep/down/c")]
  reds.changeValue("A/b", 3)
  reds.changeValue("A/deep/down/c", 2)
  expect(await shown(top)).toBe("5")
  expect(await shown(b)).toBe("3")
  reds.changeValue("A/b", 0)
  expect(await shown(top)).toBe("2")
  expect(await shown(b)).toBe("")
  expect(top!.node!.parent).toBe(screen)
})

test("a count that was set before its dot existed is shown after updateRed", async () => {
  reds.changeValue("A/b", 4)
  expect(reds.getRedNum("A/b")).toBe(4)
  const [top, b] = [add("A"), add("A/b")]
  expect(await shown(b)).toBe("")
  reds.updateRed("A/b")
  expect([await shown(b), await shown(top)]).toEqual(["4", "4"])
})

// While "A/b" isn't linked, its 2 doesn't reach "A". After linking, the change from 2 to 5 adds
// only the difference, so "A" shows 3 and not 5.
test("a path is linked to an ancestor that was added later when it gets its next dot", async () => {
  add("A/b")
  const top = add("A")
  reds.changeValue("A/b", 2)
  expect(await shown(top)).toBe("")
  add("A/b")
  reds.changeValue("A/b", 5)
  expect(await shown(top)).toBe("3")
})

// Numbers from 10 use the wide dot and stop at 99. The type `Dot` hides the number however large
// it is, and a negative count shows nothing.
test.each([
  [RedPointType.Num, 7, "7"],
  [RedPointType.NumDot, 10, "10*"],
  [RedPointType.Num, 150, "99*"],
  [RedPointType.Dot, 150, "."],
  [RedPointType.Num, -1, ""],
])("a dot of type %i shows %i as '%s'", async (type, count, text) => {
  const dot = add("x", type)
  reds.changeValue("x", count)
  expect(await shown(dot)).toBe(text)
})

test("a removed dot is reused for another path", async () => {
  const first = add("one")
  reds.changeValue("one", 1)
  await frames(3)
  reds.removeRedPoint("one", first!)
  await frames()
  const second = add("two", RedPointType.Dot)
  // `toBe` compares identity: the second path gets the same object, now with another type and
  // without the old count.
  expect(second).toBe(first)
  expect(await shown(second)).toBe("")
  expect(reds.addRedPoint("", screen, { x: 0, y: 0 })).toBeUndefined()
})

test("a removed dot that was on a grey button is red when it is reused", async () => {
  const dot = add("one")!
  const sprite = () => dot.node!.find("point")!.get(Sprite)!
  await frames(3)
  sprite().grey = true
  reds.removeRedPoint("one", dot)
  await frames()
  expect(add("two")).toBe(dot)
  expect(sprite().grey).toBe(false)
})

// Each count takes 3 ms of simulated time, which uses up the budget of one `update`.
test("a slow count continues in the next frames, then starts again if something has changed meanwhile", () => {
  vi.stubGlobal("mainGame", { state: GameState.Runing })
  vi.stubGlobal("netManager", { received: 1 })
  let [time, early, late] = [0, 0, 1]
  // `startUi` fixes this clock at 0, so without the mock the budget would never run out.
  const clock = vi.spyOn(workClock, "now").mockImplementation(() => time)
  const slowly = (count: () => number) => () => {
    time += 3
    return count()
  }
  countRed(
    "slow/early",
    slowly(() => early),
  )
  countRed(
    "slow/late",
    slowly(() => late),
  )
  const pathsWithCount = () => {
    reds.update()
    return [...reds.activeCounts.keys()]
  }
  // The first update only gets to "slow/early", whose count is 0. The second continues with
  // "slow/late" and finds 1.
  expect([pathsWithCount(), pathsWithCount()]).toEqual([[], ["slow/late"]])
  ;[early, late] = [1, 0]
  // Both counts have just been swapped. The event reports a change, so a new pass must find
  // "slow/early" and drop "slow/late".
  normalEvent.emit(ViewEvent.ViewOpen, "MainView")
  for (let i = 0; i < 5; i++) pathsWithCount()
  expect(pathsWithCount()).toEqual(["slow/early"])
  // The rules outlive the manager of this test, so they are removed here.
  redRules.length = 0
  clock.mockRestore()
  vi.unstubAllGlobals()
})

/**
 * `url` is the key under which the test below stores the prefab. The tabs have buttons but no
 * panels.
 */
class Tabs extends BaseTabView {
  override url = "test/tabs"
  override tabTypes = [PanelTabType.Friend_List, PanelTabType.Friend_Request]
  override getTabPanel(): undefined {}
}

test("a tab shows its red dot, even if the count was set before its button existed", async () => {
  const content = { name: "content", children: [{ name: "btn", width: 100, height: 40 }] }
  const scrollTab = { name: "scrollTab", components: [{ type: "ScrollView" as const }] }
  prefabs["test/tabs"] = {
    name: "tabs",
    children: [{ name: "tab", children: [{ ...scrollTab, children: [{ name: "view", children: [content] }] }] }],
  }
  Object.assign(ModuleInclude, { Tabs, FriendListView: Tabs, FriendRequestView: Tabs })
  const view = uiMgr.openView("Tabs") as Tabs
  // The buttons don't exist yet, so the view has to keep this count until they do.
  view.setRedPoint(PanelTabType.Friend_Request, 2)
  await frames(6)
  const dot = view.need(`tab/scrollTab/view/content/${PanelTabType.Friend_Request}/RedPoint`)
  // The dot sits at half the button's size: 100 by 40 gives 50 and 20.
  expect([dot.x, dot.y, dot.find("point")!.active]).toEqual([50, 20, true])
  view.setRedPoint(PanelTabType.Friend_Request, 0)
  await frames()
  expect(dot.find("point")!.active).toBe(false)
  view.destroy()
  expect(dot.parent).toBe(null)
})
