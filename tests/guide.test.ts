/*
 * Plays the game's tutorials on a simulated client and checks which node can be tapped, when a
 * tutorial ends, and what is saved for the player. Tests that call `begin` swap the guide table
 * for the local `steps` and open the item dialog; the others log in themselves and run ids from
 * the game's own configuration. A fresh `play` exists for each test, while `client` is set only on
 * login, so the small helpers work only after that. Waiting with `until` or `run` between actions
 * matters, because the screen changes only as play time passes.
 */
import { afterEach, beforeEach, expect, it } from "vitest"
import { clearView } from "./harness/boxes"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
let client: TestClient

const parcel = 2302
/**
 * This id and the next one do not occur in `steps`, so they need the real guide table and must not
 * be used after `begin`.
 */
const IDLE_HINT = 9999
/** Points at the treasure box. */
const BOX_GUIDE = 2001
/**
 * In steps that have a `clickObj`, the tests tap this node rather than the button itself. The
 * story step without a `clickObj` is left by a tap on the mask.
 */
const finger = "UIRoot/GuideView/GuideView/btnClick"
const mask = "UIRoot/GuideView/GuideView/btnMask"
const dialog = "UIRoot/NormalView/ItemUseView"

/**
 * Defaults for a row. `force: 1` makes a step forced unless the row overrides it, as 600 does.
 */
const plain = {
  next: 0,
  save: 0,
  force: 1,
  text: "",
  text_type: 0,
  view: [],
  offset: [],
  pop_up_view: "",
  open_param: "",
}
/**
 * Rows with the same id form one tutorial and run in array order; `next` on the last row of 500
 * leads on to 501. Rows with `save: 1` are the ones after which the tests expect changed progress
 * data. 700 names a button that the dialog does not have, for the timeout test.
 */
const steps = [
  { ...plain, id: 500, scene: "ItemUseView", clickObj: "btnAdd", text: "More!", text_type: 1 },
  { ...plain, id: 500, scene: "ItemUseView", text: "And now all of them.", text_type: 2 },
  { ...plain, id: 500, scene: "ItemUseView", clickObj: "btnUse", save: 1, next: 501 },
  { ...plain, id: 501, scene: "GoodsGetView", clickObj: "root/btnClose", pop_up_view: "GoodsGetView" },
  { ...plain, id: 600, scene: "ItemUseView", clickObj: "btnAdd", force: 0, save: 1 },
  { ...plain, id: 700, scene: "ItemUseView", clickObj: "nowhere" },
]

beforeEach(async () => {
  play = await Play.start()
})
afterEach(() => play.stop())

/** A client with the steps above, and a dialog open for them. */
async function begin(): Promise<void> {
  client = await enterAs(play, "dev anna")
  const { realm } = client
  realm.uiMgr.getView("MainView")!.visible = false
  // The list name is ignored, as only one table is replaced. An unknown id gives undefined and not
  // an empty array, so a caller can test the result for truth.
  const getDataByList = (_: string, id: number) => {
    const rows = steps.filter(step => step.id === id)
    return rows.length ? rows : undefined
  }
  // Defined on this realm alone, so another client would still see its own table. It has to happen
  // before `guide` is called.
  Object.defineProperty(realm, "configGuide", { value: { getDataByList }, configurable: true })
  realm.netManager.send("system.system_gm_c2s", { content: `add ${parcel} 5` })
  await play.run(0.3)
  realm.uiMgr.openView("ItemUseView", parcel)
  await play.until("the dialog", () => isShown(client, dialog))
}

/**
 * A function, because the data is looked up at the moment of use. Tests also write through it to
 * prepare saved progress.
 */
const saved = () => play.player.data("clientData")
const guide = (id: number) => client.realm.ISN("GuideModel").openGuide(id)
const isRunning = () => client.realm.uiMgr.isOpenGuide
const count = () => client.realm.ISN("BagModel").getGoodsCountByGoodsGtid(parcel)

it("runs a forced tutorial from the first step to the last, and blocks other taps", async () => {
  await begin()
  guide(500)
  await play.until("the finger", () => isShown(client, finger))
  await play.run(0.1)
  expect(isShown(client, `${finger}/leftTip`)).toBe(true)
  // A forced step blocks the rest of the dialog, so the harness must refuse this tap. If it went
  // through, the amount would change and the count at the end would differ.
  expect(() => tap(client, `${dialog}/btnMinus`)).toThrow()
  expect(client.realm.uiMgr.openView("ItemBuyView", 1001)).toBeUndefined()
  tap(client, finger)

  await play.until("the story", () => isShown(client, "UIRoot/GuideView/GuideView/task1"))
  await play.run(0.2)
  tap(client, mask)
  await play.until("the finger", () => isShown(client, finger))
  // Puts an unfinished tutorial into the saved data. Without this the 0 expected below could
  // simply be the starting value, and would not show that the step with `save: 1` cleared it.
  saved().guide = 500
  tap(client, finger)
  await play.until(
    "the next tutorial",
    () => isShown(client, finger) && isShown(client, "UIRoot/NormalView/GoodsGetView"),
  )
  // Five parcels were added, so 3 left means that two were used: the amount was raised once
  // through btnAdd before btnUse.
  expect([count(), saved().guide]).toEqual([3, 0])
  tap(client, finger)
  await play.run(0.2)
  expect([isRunning(), isShown(client, "UIRoot/NormalView/GoodsGetView")]).toEqual([false, false])
})

it("ends an optional tutorial on other taps, and does not repeat a finished one", async () => {
  await begin()
  guide(600)
  await play.until("the finger", () => isShown(client, finger))
  await play.run(0.1)
  tap(client, `${dialog}/btnMinus`)
  // The tap both reaches btnMinus and ends the tutorial. Nothing counts as finished yet, which is
  // why the same id can start again below.
  expect(isRunning()).toBe(false)

  guide(600)
  await play.until("the finger", () => isShown(client, finger))
  tap(client, finger)
  await play.run(0.3)
  expect([isRunning(), saved().records[1]]).toEqual([false, { 600: "1" }])
  guide(600)
  expect(isRunning()).toBe(false)
})

it("points at the button again after a pop-up was closed", async () => {
  client = await enterAs(play, "anna")
  await clearView(play, client)
  guide(BOX_GUIDE)
  await play.until("the finger", () => isShown(client, finger))
  client.realm.uiMgr.addPopView("CommonScrollTipsView", "News")
  const close = `${view("CommonScrollTipsView")}/btnEnsure`
  // Both conditions are needed: the pop-up must be there and the finger gone, or the later tap
  // could hit a finger that had never been hidden.
  await play.until("the pop-up", () => isShown(client, close) && !isShown(client, finger))
  await play.run(0.3)
  tap(client, close)
  await play.run(0.3)
  tap(client, finger)
  await play.until("the piece from the box", () => isShown(client, view("EquipEditView")))
})

it("removes the hint for idle players when a window covers it", async () => {
  client = await enterAs(play, "anna")
  await clearView(play, client)
  guide(IDLE_HINT)
  await play.until("the hint", () => isShown(client, finger))
  client.realm.uiMgr.openView("MenuView")
  await play.until("the window", () => isShown(client, view("MenuView")))
  expect(isRunning()).toBe(false)
})

it("ends when the view of its step closes", async () => {
  await begin()
  guide(500)
  await play.until("the finger", () => isShown(client, finger))
  client.realm.uiMgr.close("ItemUseView")
  await play.run(0.3)
  expect([isRunning(), isShown(client, mask)]).toEqual([false, false])
})

it("ends when a button does not appear in time", async () => {
  await begin()
  guide(700)
  await play.run(4.5)
  // The limit for a missing button lies between 4.5 and 5.5 seconds: the tutorial still runs at
  // the first check and is over at the second. Changing that limit in the game means changing both
  // waits.
  expect([isRunning(), !!nodeAt(client, mask)?.activeInHierarchy]).toEqual([true, true])
  await play.run(1)
  expect([isRunning(), isShown(client, mask)]).toEqual([false, false])
})

it("leads a new hero to the first piece of equipment, also after leaving the game on the way", async () => {
  // Set before the first login, since `toTheBox` expects the welcome right after entering.
  play.world.levers.tutorial = true
  const panel = (name: string) => `UIRoot/GuideView/GuideView/${name}`
  const toTheBox = async () => {
    client = await enterAs(play, "anna")
    await play.until("a welcome", () => isShown(client, panel("task1")))
    await play.run(0.3)
    tap(client, mask)
    await play.until("the box", () => isShown(client, finger))
    tap(client, finger)
    await play.until(
      "what was in it",
      () => isShown(client, "UIRoot/NormalView/EquipEditView") && isShown(client, finger),
    )
  }
  await toTheBox()
  // Leaves with the box already opened but the tutorial unfinished. The second pass must meet the
  // welcome and the box again, so progress up to here may not be kept as done.
  client.close()
  await toTheBox()
  // Escape must not take the player out of the step; the finger has to be tappable afterwards.
  client.realm.shared["engine/input"].input.emit("key-down", "Escape")
  await play.run(0.3)
  tap(client, finger)
  await play.until("the farewell", () => isShown(client, panel("task3")))
  await play.run(0.3)
  expect(saved().guide).toBe(2)
  tap(client, mask)
  await play.until("the first reward", () => isShown(client, finger))
  tap(client, finger)
  await play.run(0.3)
  expect([isRunning(), saved().guide]).toEqual([false, 0])
  expect(play.player.data("task").main).toBe(2)
  // Counts only pieces whose `location` is truthy, so pieces that merely lie in the bag with
  // location 0 do not matter.
  expect(play.player.data("equip").pieces.filter(({ location }) => location)).toHaveLength(1)

  // A tutorial for something already done does not start at the next login.
  saved().guide = 1
  client.close()
  client = await enterAs(play, "anna")
  expect(saved().guide).toBe(0)
})
