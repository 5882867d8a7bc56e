/*
 * Drives the view manager without a screen, on a clock and a resource loader that the tests
 * control. Views log their hooks in `calls`; a test opens and closes views, runs frames with
 * `step`, and compares the log or the active nodes. Loads wait in `loads` until `step` answers
 * them, so views can be closed or opened while a load is pending. The manager and the fakes are
 * shared by all tests: `beforeEach` destroys the remaining views and requires that their
 * references are released. A test that uses `tips` or `opensAtClose` must reset them itself.
 */
import { beforeAll, beforeEach, expect, test } from "vitest"
import { event } from "../../base/event"
import { cameraMgr } from "../../core/cameraMgr"
import { setUp } from "../../core/setUp"
import { PrefabAsset } from "../../engine/assets/Asset"
import { buildScene } from "../../engine/buildScene"
import { frame } from "../../engine/frame"
import { input, tap } from "../../engine/input"
import { laterScripts } from "../../engine/laterScripts"
import { NodeEvent } from "../../engine/Node"
import { nodePlatform } from "../../engine/node/nodePlatform"
import type { PrefabNode } from "../../engine/Prefab"
import { setPlatform } from "../../engine/platform"
import { findInScene } from "../../engine/scene"
import "../red/RedPointMgr"
import { ResItem } from "../res/ResItem"
import { ResourceMgr } from "../res/ResourceMgr"
import { BasePopupView } from "./BasePopupView"
import { BaseTabView } from "./BaseTabView"
import { BaseView } from "./BaseView"
import { registerLateView } from "./lateViews"
import { PanelTabType } from "./PanelTabType"
import { UIMgr } from "./UIMgr"
import { UIViewState, ViewEventType } from "./ViewDefine"

const testEvent = event<[text: string]>("testEvent")

declare global {
  interface TestViews {
    A: unknown[]
    B: unknown[]
    C: unknown[]
    Gone: unknown[]
    Late: unknown[]
    Popup: unknown[]
    Tabs: unknown[]
  }
}

/**
 * Hook calls in order, as the view's name and the hook. Tests skip the entries they have already
 * checked with `slice` or `splice`.
 */
const calls: string[] = []
/** Hooks that throw an error or close the view, such as "A init". */
const faults = new Set<string>()
/**
 * The tabs that `canShowType` turns down.
 */
const hiddenTabs = new Set<PanelTabType>()
/**
 * Maps a closing view to the one that its `onBeforeClose` opens.
 */
const opensAtClose: Partial<Record<string, "A" | "B">> = {}
const tips: string[] = []
/**
 * Requests that wait for an answer. The callback identifies a request when it is cancelled.
 */
let loads: { callback: unknown; answer: () => void }[] = []
/** Prefabs that fail to load. */
const missing = new Set<string>()
/** The path of each reference that views hold. */
const held: string[] = []
/**
 * Milliseconds, as the platform's `now` returns them. The clock isn't set back between tests.
 */
let time = 0

/**
 * Hooks log first and fail afterwards, so an entry shows that a hook has run even if it threw an
 * error. `faults` is read at each call, so a test can switch a failure on and off between two
 * openings.
 */
class LoggingView extends BaseView {
  override url = "ui/plain"
  override onInit(): void {
    calls.push(`${this.name} init`)
    if (faults.has(`${this.name} init`)) throw new Error("onInit failed")
    this.onClick(this.node, () => {
      throw new Error("the click handler failed")
    })
  }
  override registerUpdateHandler(): void {
    this.addEvent(testEvent, text => calls.push(`${this.name} hears ${text}`))
  }
  override onAfterOpen(): void {
    calls.push(`${this.name} open ${JSON.stringify(this.openArgs)}`)
    // Open for 11 frames, a view logs one tick. Ticks after the closing would show that the timer
    // still runs.
    this.addTimer(1, -1, () => calls.push(`${this.name} ticks`))
    if (faults.has(`${this.name} open`)) this.close()
  }
  override onUpdate(): void {
    if (faults.has(`${this.name} update`)) throw new Error("onUpdate failed")
  }
  override onBeforeClose(): void {
    calls.push(`${this.name} close`)
    if (faults.has(`${this.name} close`)) throw new Error("onBeforeClose failed")
    // The view opened here may itself be waiting to close in the same frame.
    if (opensAtClose[this.name]) uiMgr.openView(opensAtClose[this.name]!)
  }
  override onDestroy(): void {
    calls.push(`${this.name} destroy`)
    if (faults.has(`${this.name} destroy`)) throw new Error("onDestroy failed")
  }
}

class Tabs extends BaseTabView {
  override url = "ui/tabs"
  override tabTypes = [PanelTabType.Friend_List, PanelTabType.Friend_Request, PanelTabType.Friend_Black]
  override canShowType(tab: PanelTabType): boolean {
    return !hiddenTabs.has(tab)
  }
}

class Popup extends BasePopupView {
  override url = "ui/plain"
}

/**
 * The container has a node named FriendListView, so that panel ends up at
 * container/FriendListView/FriendListView. There is no such node for FriendRequestView, which is
 * found directly under the view.
 */
const tabs: PrefabNode = {
  name: "tabs",
  width: 600,
  height: 800,
  children: [
    {
      name: "tab",
      children: [
        {
          name: "scrollTab",
          components: [{ type: "ScrollView" }],
          children: [{ name: "view", children: [{ name: "content", children: [{ name: "btn" }] }] }],
        },
      ],
    },
    { name: "container", children: [{ name: "FriendListView" }] },
  ],
}

beforeAll(() => {
  // Time passes only in `step`, so pool times and tap intervals don't depend on the speed of the
  // machine.
  setPlatform({ ...nodePlatform(), now: () => time })
  buildScene()
  cameraMgr.init()
  setUp({ ResourceMgr })
  _G("audioMgr", { playSound() {}, endMusic() {} } as unknown as typeof audioMgr)
  // Turns a text's id into its digits, which is why the expected tip is "200420".
  _G("GetLanguage", String)
  // The outcome is settled at the request: a path that is taken out of `missing` later still fails
  // for a load that is already waiting. A successful load holds its reference from here on, before
  // its callback runs.
  resourceMgr.loadRes = (path, _, callback) => {
    const tree = path === "ui/tabs" ? tabs : { name: "plain", width: 400, height: 300 }
    const result = missing.has(path) ? {} : { item: new ResItem(path, new PrefabAsset(path, tree)) }
    if (result.item) held.push(path)
    loads.push({ callback, answer: () => callback(result as never) })
  }
  resourceMgr.cancelLoadRes = (path, callback) => {
    // Only a load that is still waiting gives its reference back here. After the answer, whoever
    // received the item has to release it.
    if (loads.some(load => load.callback === callback)) resourceMgr.releaseResRef(path)
    loads = loads.filter(load => load.callback !== callback)
  }
  resourceMgr.releaseResRef = path => {
    // A path can be held several times. One call removes one entry, and a surplus release throws
    // an error.
    const index = held.indexOf(path)
    if (index < 0) throw new Error(`there is no reference to ${path}`)
    held.splice(index, 1)
  }
  for (const name of [
    "A",
    "B",
    "C",
    "FriendListView",
    "FriendRequestView",
    "FriendBlackView",
    "MainView",
    "BattleHubView",
  ])
    ModuleInclude[name] = class extends LoggingView {}
  ModuleInclude.Tabs = Tabs
  ModuleInclude.Popup = Popup
  // Its prefab is put into `missing` before each test, so it never loads.
  ModuleInclude.Gone = class extends LoggingView {
    override url = "ui/gone"
  }
  const messages = class {
    showFlyTip = (text: string) => void tips.push(text)
  }
  Object.assign(ISInclude, { MessageView: messages })
  IS(UIMgr)
})

// The order matters. `faults` is emptied before the old views are destroyed, so their hooks don't
// throw errors here, and `calls` after it, because the destruction logs entries too.
beforeEach(() => {
  missing.clear()
  faults.clear()
  hiddenTabs.clear()
  missing.add("ui/gone")
  // Iterates over a copy, since destroying a view takes it out of the manager.
  for (const view of [...uiMgr.allViews.values()]) view.destroy()
  // Fails if the previous test left a reference behind, for example that of a cancelled load.
  expect(held).toEqual([])
  uiMgr.closeList.length = 0
  calls.length = 0
})

/** Runs frames of 0.1 s each. */
function step(frames = 1, loadsAnswer = true): void {
  for (let i = 0; i < frames; i++) {
    time += 100
    // Answers come before the update, so a view can load and open in one frame. `splice` empties
    // the queue first: what a callback requests waits for the next frame, which is why a tabbed
    // view needs two frames to show its panel.
    if (loadsAnswer) for (const load of loads.splice(0)) load.answer()
    uiMgr.update(0.1)
    nodeInstantiate.update()
    frame.step(0.1)
  }
}

/**
 * Names of the visible views from bottom to top. Closed views may still have an inactive node
 * here.
 */
const shown = () =>
  findInScene("UIRoot/NormalView")!
    .children.filter(node => node.active)
    .map(node => node.name)

test("a view opens when it has loaded, with the latest arguments, and closing stops its timers and events", () => {
  uiMgr.openView("A", 1)
  // Both calls come before the load is answered, so there is one opening, with the second
  // arguments.
  uiMgr.openView("A", 2, "x")
  step()
  expect(calls).toEqual(["A init", 'A open [2,"x"]'])
  normalEvent.emit(testEvent, "hello")
  step(11)
  uiMgr.close("A")
  // `close` only takes effect in the next update; until then the view stays visible.
  expect(shown()).toEqual(["A"])
  step()
  normalEvent.emit(testEvent, "again")
  step(20)
  expect(calls.slice(2)).toEqual(["A hears hello", "A ticks", "A close"])
  expect(shown()).toEqual([])
})

test("a view that is closed and opened in one frame stays open; a pooled view opens again, or is destroyed after its pool time", () => {
  uiMgr.openView("A")
  step()
  uiMgr.close("A")
  // Takes back the pending closing: the log gets a second "A open" but no "A close".
  uiMgr.openView("A", 3)
  step()
  normalEvent.emit(testEvent, "once")
  // A single "hears" and a single tick show that the second opening didn't register the listener
  // and the timer twice.
  step(11)
  expect(calls).toEqual(["A init", "A open []", "A open [3]", "A hears once", "A ticks"])
  calls.length = 3
  uiMgr.close("A")
  step()
  uiMgr.openView("A", 4)
  // A pooled view needs no "A init", but it too waits for an update before it is open.
  expect(uiMgr.getView("A")!.state).toBe(UIViewState.Opening)
  step()
  expect(calls.slice(3)).toEqual(["A close", "A open [4]"])
  uiMgr.close("A")
  // 302 frames are 30.2 s, enough for the closing and the whole pool time.
  step(302)
  expect(calls.slice(5)).toEqual(["A close", "A destroy"])
  expect(uiMgr.getView("A")).toBeUndefined()
})

test("a view can close itself in onAfterOpen at each opening", () => {
  faults.add("A open")
  for (let i = 0; i < 3; i++) {
    uiMgr.openView("A")
    // One frame opens the view, and the next one carries out the closing that it asked for.
    step(2)
    expect([shown(), calls.splice(0).at(-1)]).toEqual([[], "A close"])
  }
})

test("a render object whose update throws an error is removed, and the others continue", () => {
  const updated: string[] = []
  const render = (name: string) => ({
    isDestroy: false,
    onUpdate() {
      updated.push(name)
      if (name === "broken") throw new Error("onUpdate failed")
    },
  })
  const renders = [render("broken"), render("whole")]
  for (const each of renders) uiMgr.addRender(each)
  step(2)
  for (const each of renders) each.isDestroy = true
  // "broken" is updated in the first frame only; "whole" in both, although it comes after the
  // failing one.
  expect(updated).toEqual(["broken", "whole", "whole"])
})

test("views are stacked in the order of opening, even if one loads later", () => {
  uiMgr.openView("A")
  step()
  uiMgr.openView("B")
  // Takes B's request out of the queue, so that the next `step` answers C's alone.
  const late = loads.splice(0)
  uiMgr.openView("C")
  step()
  expect(shown()).toEqual(["A", "C"])
  loads.push(...late)
  step()
  // B takes its place below C although it loaded last, and C remains the top view.
  expect([shown(), uiMgr.GetTopOpenView()?.name]).toEqual([["A", "B", "C"], "C"])
  // Opening a view that is already open moves it to the top.
  uiMgr.openView("A")
  step()
  expect([shown(), uiMgr.GetTopOpenView()?.name]).toEqual([["B", "C", "A"], "A"])
})

test("a view that is closed while it is loading never opens", () => {
  uiMgr.openView("A")
  uiMgr.close("A")
  step()
  expect(calls).toEqual([])
  expect(uiMgr.getView("A")).toBeUndefined()
})

test("a tap emits EventClick even if its handler throws an error", () => {
  uiMgr.openView("A")
  step()
  const taps: string[] = []
  const onTap = (node: { name: string }) => taps.push(node.name)
  normalEvent.on(ViewEventType.EventClick, onTap)
  uiMgr.getView("A")!.node.emit(NodeEvent.Click)
  // The emitter outlives the test, so the listener has to be removed.
  normalEvent.off(ViewEventType.EventClick, onTap)
  expect(taps).toEqual(["A"])
})

test("a tabbed view shows one panel at a time, in its container, and selects the first tab at each opening", () => {
  const view = uiMgr.openView("Tabs", PanelTabType.Friend_Request) as Tabs
  step(2)
  // The argument names another tab, but the first one is selected.
  expect(view.curType).toBe(PanelTabType.Friend_List)
  expect(view.node.find("container/FriendListView/FriendListView")!.activeInHierarchy).toBe(true)
  // Away and back within one frame: the closing of the first panel must not be carried out
  // afterwards.
  view.setIndex(PanelTabType.Friend_Request)
  view.setIndex(PanelTabType.Friend_List)
  step(2)
  expect(view.node.find("container/FriendListView/FriendListView")!.activeInHierarchy).toBe(true)
  view.setIndex(PanelTabType.Friend_Request)
  step(2)
  expect(view.node.find("container/FriendListView/FriendListView")!.active).toBe(false)
  expect(view.node.find("FriendRequestView")!.active).toBe(true)
  uiMgr.close("Tabs")
  step()
  uiMgr.openView("Tabs")
  step(2)
  expect(view.node.find("FriendRequestView")!.active).toBe(false)
  expect(view.curType).toBe(PanelTabType.Friend_List)
})

test("a panel that has been closed for its pool time is destroyed while its host stays open", () => {
  const view = uiMgr.openView("Tabs") as Tabs
  step(2)
  view.setIndex(PanelTabType.Friend_Request)
  // 29 s after the switch the panel is still pooled; the 20 frames below bring it to 31 s.
  step(290)
  expect(calls).not.toContain("FriendListView destroy")
  step(20)
  expect(calls).toContain("FriendListView destroy")
  view.setIndex(PanelTabType.Friend_List)
  step(3)
  // The second "init" shows that a new panel was created in place of the destroyed one.
  expect(calls.filter(call => call === "FriendListView init")).toHaveLength(2)
  expect(view.node.find("container/FriendListView/FriendListView")!.activeInHierarchy).toBe(true)
})

test("tabs keep their order when others are hidden and shown", () => {
  const shownTabs = (...hidden: PanelTabType[]) => {
    hiddenTabs.clear()
    for (const tab of hidden) hiddenTabs.add(tab)
    const view = uiMgr.openView("Tabs")!
    step(2)
    const { children } = view.node.find("tab/scrollTab/view/content")!
    // Tab buttons are named after the number of their type, which the enum turns back into a name.
    const names = children.filter(tab => tab.active).map(tab => PanelTabType[+tab.name])
    uiMgr.close("Tabs")
    step()
    return names
  }
  expect(shownTabs(PanelTabType.Friend_Black)).toEqual(["Friend_List", "Friend_Request"])
  // Hides the first tab in the pooled view. In the next call it has to return to the front, not to
  // the end.
  expect(shownTabs(PanelTabType.Friend_List)).toEqual(["Friend_Request", "Friend_Black"])
  expect(shownTabs()).toEqual(["Friend_List", "Friend_Request", "Friend_Black"])
})

test("a panel that failed to load is loaded again; one that is still loading doesn't open in a closed view", () => {
  missing.add("ui/plain")
  const view = uiMgr.openView("Tabs") as Tabs
  step(2)
  // From here on the prefab can be loaded, but the first panel's request has already failed.
  missing.delete("ui/plain")
  view.setIndex(PanelTabType.Friend_Request)
  step(2)
  view.setIndex(PanelTabType.Friend_List)
  expect(calls).toEqual(["FriendRequestView init", "FriendRequestView open undefined"])
  uiMgr.close("Tabs")
  // Carries out the closing while the panel's load is still unanswered; the frames after it would
  // deliver a late answer.
  step(1, false)
  step(2)
  expect(calls.slice(2)).toEqual(["FriendRequestView close"])
  uiMgr.openView("Tabs")
  step(3)
  expect(calls.slice(3)).toEqual(["FriendListView init", "FriendListView open undefined"])
})

test("a sub view on a node of its host is closed and destroyed with the host", () => {
  const host = uiMgr.openView("A")!
  step()
  const part = host.addSubView("B", host.node)!
  part.setActive(true, 5)
  step()
  expect(calls.slice(2)).toEqual(["B init", "B open 5"])
  host.destroy()
  // The part closes before its host, but is destroyed after it.
  expect(calls.slice(4)).toEqual(["B close", "A close", "A destroy", "B destroy"])
})

test("a full-screen sub view only counts as full-screen while its host is visible", () => {
  const host = uiMgr.openView("A") as BaseView
  step(2)
  const page = host.addSubView("B")!
  page.fullScreen = true
  const covers: boolean[] = []
  // Makes a change, gives it two frames to take effect, and notes whether B counts as full-screen.
  const check = (change: () => void) => {
    change()
    step(2)
    covers.push(uiMgr.openFullScreenNum.has("B"))
  }
  check(() => page.setActive(true))
  check(() => {
    host.visible = false
  })
  check(() => page.setActive(false))
  check(() => page.setActive(true))
  check(() => {
    host.visible = true
  })
  check(() => uiMgr.close("A"))
  // The fourth value is the subtle one: B is activated while its host is hidden, so it doesn't
  // count until the host is visible again.
  expect(covers).toEqual([true, false, false, false, true, false])
})

test("a hidden view gets missed events when it is shown again: equal ones once, and none of addTransientEvent", () => {
  const view = uiMgr.openView("A")!
  step()
  view.addTransientEvent(testEvent, text => calls.push(`transient ${text}`))
  // With `true` as the last argument, the listener also runs while the view is hidden.
  view.addEvent(testEvent, text => calls.push(`${text} at once`), view, true)
  view.visible = false
  calls.length = 0
  for (const text of ["rain", "sun", "rain"]) normalEvent.emit(testEvent, text)
  expect(calls).toEqual(["rain at once", "sun at once", "rain at once"])
  view.visible = true
  // Of "rain", "sun", "rain", the later "rain" is kept, so "sun" comes first.
  expect(calls.slice(3)).toEqual(["A hears sun", "A hears rain"])
  view.visible = false
  view.visible = true
  // Three immediate entries and two delayed ones: showing the view a second time delivers nothing
  // again.
  expect(calls).toHaveLength(5)
})

test("pop-ups open one after the other when only the main screen is open; one that fails to load shows a tip and is skipped", async () => {
  tips.length = 0
  uiMgr.openView("MainView")
  uiMgr.openView("BattleHubView")
  // A third view besides the two of the main screen holds the queue back until it is closed.
  uiMgr.openView("A")
  step()
  uiMgr.addPopView("Gone")
  uiMgr.addPopView("B", 7)
  uiMgr.addPopView("C")
  step(2)
  expect(uiMgr.getView("B")).toBeUndefined()
  uiMgr.close("A")
  step(4)
  expect(calls).toContain("B open [7]")
  expect(calls).not.toContain("C open []")
  uiMgr.close("B")
  step(3)
  expect(calls).toContain("C open []")
  // Lets waiting promise callbacks run before the tip is checked.
  await new Promise(setImmediate)
  expect(tips).toEqual(["200420"])
})

// With 0 frames no update has seen the pop-up yet; with 3 it has had time to load and open.
test.each([0, 1, 3])(
  "openBeforePopView replaces a pop-up that was added %s frames ago, which opens again afterwards",
  frames => {
    uiMgr.openView("MainView")
    uiMgr.openView("BattleHubView")
    step()
    uiMgr.addPopView("A", 7)
    step(frames)
    uiMgr.openBeforePopView("B")
    step(3)
    expect(shown()).toEqual(["MainView", "BattleHubView", "B"])
    uiMgr.close("B")
    step(3)
    expect(shown()).toEqual(["MainView", "BattleHubView", "A"])
    // The replaced pop-up keeps its arguments.
    expect(calls.at(-1)).toBe("A open [7]")
  },
)

test.each([0, 1, 3])(
  "addFirstPopView replaces a pop-up that was added %s frames ago, which opens again afterwards",
  frames => {
    uiMgr.openView("MainView")
    uiMgr.openView("BattleHubView")
    step()
    uiMgr.addPopView("A")
    step(frames)
    uiMgr.addFirstPopView("B")
    step(4)
    expect(shown()).toEqual(["MainView", "BattleHubView", "B"])
    uiMgr.close("B")
    step(3)
    expect(shown()).toEqual(["MainView", "BattleHubView", "A"])
  },
)

test("the next pop-up waits while a view that the last one has opened is open", () => {
  uiMgr.openView("MainView")
  uiMgr.openView("BattleHubView")
  step()
  uiMgr.addPopView("A")
  uiMgr.addPopView("B")
  step(2)
  uiMgr.openView("C")
  uiMgr.close("A")
  // A closes while C is still loading. A view that is loading must hold back B just like an open
  // one.
  step(2, false)
  step(3)
  expect(shown()).toEqual(["MainView", "BattleHubView", "C"])
  uiMgr.close("C")
  step(3)
  expect(shown()).toContain("B")
})

test("errors in a view's onInit or onUpdate don't stop other views or pop-ups", () => {
  uiMgr.openView("MainView")
  uiMgr.openView("BattleHubView")
  step()
  faults.add("A init").add("MainView update")
  uiMgr.addPopView("A")
  uiMgr.addPopView("B")
  step(5)
  expect(calls.slice(-3)).toEqual(["A init", "B init", "B open []"])
  // After a failed `onInit` the view isn't kept, so the opening below starts with a new one.
  expect(uiMgr.getView("A")).toBeUndefined()
  faults.clear()
  uiMgr.close("B")
  step()
  uiMgr.openView("A")
  step(2)
  expect(shown()).toContain("A")
})

test("errors in onBeforeClose and onDestroy don't stop the closing and the destruction", () => {
  faults.add("A close").add("A destroy")
  uiMgr.openView("A")
  step()
  uiMgr.close("A")
  step()
  expect(shown()).toEqual([])
  // Fetched now, because the manager no longer knows the view after its destruction.
  const { node } = uiMgr.getView("A")!
  step(302)
  expect([calls.at(-1), node.isValid, uiMgr.getView("A")]).toEqual(["A destroy", false, undefined])
})

test("a view that is closed while its script is downloading opens only if it is opened again", async () => {
  registerLateView("Late", "late")
  let finish = (_isThere: boolean) => {}
  // Keeps the promise's `resolve`, so the test decides when the download ends.
  laterScripts.load = () => new Promise(done => (finish = done))
  // The class is registered before the promise resolves, and removed at the end so that the next
  // opening has to download again.
  const download = async () => {
    ModuleInclude.Late = class extends LoggingView {}
    finish(true)
    await new Promise(setImmediate)
    step()
    delete ModuleInclude.Late
  }
  uiMgr.openView("Late", 1)
  uiMgr.close("Late")
  await download()
  expect(calls).toEqual([])
  uiMgr.openView("Late", 2)
  // Drops the opening with 2. Of the two that follow, only the arguments of the last one, 4,
  // arrive.
  uiMgr.closeAllView()
  uiMgr.openView("Late", 3)
  uiMgr.openView("Late", 4)
  await download()
  expect(calls).toEqual(["Late init", "Late open [4]"])
})

test("a view that is about to close stays open if another view opens it in onBeforeClose", () => {
  uiMgr.openView("A")
  uiMgr.openView("B")
  step()
  opensAtClose.A = "B"
  // Both views are due to close in the same update. A's hook opens B before B's turn, which
  // cancels B's closing.
  uiMgr.close("A")
  uiMgr.close("B")
  step(2)
  opensAtClose.A = undefined
  expect(shown()).toEqual(["B"])
})

test("a tap outside closes a pop-up, but not in the first frames after opening", () => {
  uiMgr.openView("Popup")
  step()
  // The plain prefab has no such node; the pop-up view adds it.
  const block = uiMgr.getView("Popup")!.node.find("Block")!
  block.emit(NodeEvent.Click)
  step(3)
  expect(shown()).toEqual(["Popup"])
  step(3)
  block.emit(NodeEvent.Click)
  step(2)
  expect(shown()).toEqual([])
})

test("while the tutorial is running, only the view that it allows can open", () => {
  uiMgr.isOpenGuide = true
  uiMgr.guidePassView = "B"
  expect(uiMgr.openView("A")).toBeUndefined()
  expect(uiMgr.openView("B")).toBeDefined()
  // The manager is shared, so the restriction would block the views of the next test.
  uiMgr.isOpenGuide = false
  step()
})

test("quick taps on the same place don't close the view that the first tap has opened", () => {
  const touch = () => {
    input.touchStart(0, 0, 0)
    input.touchEnd(0, 0, 0)
  }
  const a = uiMgr.openView("A")!
  step(10)
  a.onClick(a.node, () => uiMgr.openView("B"))
  touch()
  step(2)
  const b = uiMgr.getView("B")!
  b.closesOn("")
  let taps = 0
  // A round lasts 0.2 s. The sixth touch, which closes B, comes 1.2 s after the one that opened
  // it; the five before it have no effect.
  for (; shown().includes("B"); taps++) {
    touch()
    step(2)
  }
  expect(taps).toBe(6)
  tap(a.node)
  step(5)
  // This time a single touch, 0.5 s after the tap, has to leave only A.
  touch()
  step(2)
  expect(shown()).toEqual(["A"])
})
