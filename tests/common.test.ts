/*
 * Checks dialogs and screens that aren't tied to one feature, with a single client. Views are
 * opened by name, then used through taps, keys and touches. Where the server has to start
 * something, the test sends its message through `player.send`. Two tests replace methods of the
 * client with recorders, to see which views or messages would result.
 */
import { beforeEach, expect, it } from "vitest"
import { Texts } from "../build/generated/texts"
import type { EditBox } from "../src/engine/components/EditBox"
import { client, collectTips, enterEachTest, play, player } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf } from "./harness/screen"

let tips: string[] = []

enterEachTest("dev anna")
beforeEach(() => {
  // Collects anew for each test, so the comparisons of complete lists don't see tips of an earlier
  // one.
  tips = collectTips()
})

const layer = "UIRoot/NormalView"
const type = (path: string, text: string) => part<EditBox>(client, path, "maxLength")!.type(text)
const press = (key: string) => client.realm.shared["engine/input"].input.keyDown(key)

/**
 * Returns the path of the view for further lookups. If the view is already shown, the wait ends at
 * once, so callers that open it again let some time pass before they read it.
 */
async function open(name: string, ...args: unknown[]): Promise<string> {
  client.realm.uiMgr.openNamed(name, ...args)
  await play.until(name, () => isShown(client, `${layer}/${name}`))
  return `${layer}/${name}`
}

it("closes the question, then the dialog, with the back key", async () => {
  const dialog = await open("ItemUseView", 1001)
  const { realm } = client
  realm.ISN("MessageView").showBoxTip({ tip: "Sure?" })
  press("GoBack")
  await play.run(0.1)
  // One key press closes one layer: the question is gone, and the dialog below it is still there.
  expect([realm.ISN("MessageView").isBoxOpen, isShown(client, dialog)]).toEqual([false, true])
  // Views that a fight hides stay open.
  const view = realm.uiMgr.getOpenView("ItemUseView")!
  // A hidden view must ignore the key. It is made visible again before the check, since `isShown`
  // would otherwise be false for the wrong reason.
  view.visible = false
  press("GoBack")
  view.visible = true
  await play.run(0.1)
  expect(isShown(client, dialog)).toBe(true)
  press("GoBack")
  await play.run(0.1)
  // The last press closes the dialog without leaving the game as well.
  expect([isShown(client, dialog), client.hasExited]).toEqual([false, false])
})

it("offers a restart only when the server names another version", async () => {
  const { realm } = client
  const tell = (name?: string) => {
    // Without a name the message has no arguments at all, which must not count as another version.
    const arg_list = name === undefined ? [] : [{ k: 3, v: 0, name }]
    player.send("system.system_marquee_s2c", { type: 4, tips: 3, content: { id: 0, arg_list } })
    return play.run(0.2)
  }
  for (const version of [undefined, String(realm.GlobalDefine.SMALLVERSION), "161"]) {
    // Checks the result of the round before. Neither the message without a version nor the one
    // with the client's own may open the box; only the last one does, which is checked after the
    // loop.
    expect(realm.ISN("MessageView").isBoxOpen).toBe(false)
    await tell(version)
  }
  expect(realm.ISN("MessageView").isBoxOpen).toBe(true)
})

it("shows rewards unless their own screen does, and opens a console only by a plain name", async () => {
  const views: unknown[][] = []
  const { uiMgr } = client.realm
  // Records the calls instead of opening anything, so the expected list shows which views were
  // asked for, with which arguments and in which order.
  uiMgr.openView = (...call) => void views.push(call)
  uiMgr.openViewByUrl = file => void views.push([file])
  const goods = [{ gtid: 1, num: 5, type: 0 }]
  // The first source has its own screen and must not lead to a second one. Source 0 has none, so
  // its rewards are shown.
  for (const source of [10400004, 0]) player.send("goods.goods_show_s2c", { type: source, reward_list: goods })
  player.send("goods.goods_show_s2c", { type: 0, reward_list: [] })
  // This source opens its view even with an empty list, unlike source 0 in the line above.
  player.send("goods.goods_show_s2c", { type: 10400005, reward_list: [] })
  // Of these names only the last may reach `openViewByUrl`; a path, an address and the word for a
  // refusal are ignored.
  for (const result of ["Invalid", "../secret", "http://x", "GMView"])
    player.send("system.system_open_gm_s2c", { result })
  await play.run(0.2)
  expect(views).toEqual([["GoodsGetView", goods], ["ThiefGetView", []], ["GMView"]])
})

it("hides the fight's panel, but not the skills, as soon as the console's switch is on", async () => {
  const hud = "UIRoot/BattleView/BattleHubView"
  const shown = () => ["BattleMainPanel", "BattleSkillPanel"].map(name => isShown(client, `${hud}/${name}`))
  await play.until("the fight", () => shown().every(Boolean))
  const path = await open("GMView")
  // The same switch is tapped twice, and the console stays open, so the panel must follow at once
  // in both directions.
  for (const isOn of [true, false]) {
    tap(client, `${path}/root/content/hideText/toggleHideText`)
    await play.run(0.2)
    expect([client.realm.battleMain.hideText, ...shown()]).toEqual([isOn, !isOn, true])
  }
})

it("shows the power-saving screen until the bar is slid to its end", async () => {
  const { realm } = client
  const low = realm.ISN("LowModeView")
  low.show()
  // A second call must not count twice, or the set of full-screen views wouldn't be empty after a
  // single dismissal.
  low.show()
  await play.run(0.2)
  const { input } = realm.shared["engine/input"]
  // Turns progress into a position on a bar that is 582 wide with its middle at 0: 0.84 gives
  // about 198 and 0.86 about 210.
  const slide = (progress: number) => input.touchMove(0, 582 * (progress - 0.5), -330)
  const rate = () => realm.shared["engine/frame"].frame.rate
  expect([low.isShow, realm.uiMgr.openFullScreenNum.has("LowModeView"), rate()]).toEqual([true, true, 30])
  expect(textOf(client, "LowModeView/content/txtTime")).toMatch(/^\d\d:\d\d$/)
  // Drag the outer half of the handle.
  input.touchStart(0, -330, -330)
  slide(0.84)
  expect(low.isShow).toBe(true)
  // The screen closes between 0.84 and 0.86, while the finger is still down. The touch that ends
  // afterwards must do no harm.
  slide(0.86)
  input.touchEnd(0, 0, -330)
  // The frame rate goes back from 30 to 60 together with the screen.
  expect([low.isShow, realm.uiMgr.openFullScreenNum.size, rate()]).toEqual([false, 0, 60])
})

it("ends the text input and ignores keys on the power-saving screen", async () => {
  const form = await open("InformView", { id: player.id, name: "Gus" })
  const box = part<EditBox>(client, `${form}/editBox`, "maxLength")!
  box.focus()
  box.type("He")
  client.realm.ISN("LowModeView").show()
  // The key would normally close the form. Here the power-saving screen lies above it, so the form
  // stays open and keeps the text typed so far.
  press("Escape")
  await play.run(0.2)
  expect([box.focused, box.text, isShown(client, form)]).toEqual([false, "He", true])
})

it("sends a report only with one reason and a description", async () => {
  const { realm } = client
  const form = await open("InformView", { id: player.id, name: "Gus" })
  const sent: unknown[] = []
  const { send } = realm.netManager
  // Records the content of each message and sends nothing. The original method is put back at the
  // end.
  realm.netManager.send = (...message) => void sent.push(message[1])
  const [first, second] = nodeAt(client, `${form}/scroll/view/content`)!.children
  const commit = (text: string) => {
    type(`${form}/editBox`, text)
    tap(client, `${form}/btnCommit`)
  }
  commit("")
  // The first reason is switched on, off and on again, then the second one takes its place. That
  // is why the report below names only reason 2.
  for (const reason of [first!, first!, first!, second!]) tap(client, reason)
  commit("")
  // One character above the limit is refused, while exactly 100 are accepted below. The three tips
  // thus stand for no reason, no text and too long a text.
  commit("x".repeat(101))
  expect(tips).toEqual([200212, 200213, 200214].map(id => realm.GetLanguage(id)))
  commit("x".repeat(100))
  expect(sent).toEqual([{ role_id: player.id, type: [2], content: `${"x".repeat(100)}EVI：` }])
  realm.netManager.send = send
})

it("sends one appeal against a ban", async () => {
  const dialog = await open("ComplainView", 18)
  await play.run(0.2)
  tap(client, `${dialog}/warnTip/btnAppeal`)
  // With 51 characters the appeal is too long and gives the first tip, but the field stays usable
  // for a second try.
  type(`${dialog}/inputMessage/EditBox`, "x".repeat(51))
  tap(client, `${dialog}/inputMessage/btnEnsure`)
  type(`${dialog}/inputMessage/EditBox`, "I only said moo.")
  tap(client, `${dialog}/inputMessage/btnEnsure`)
  await play.until("the thanks", () => isShown(client, `${dialog}/endNode`))
  tap(client, `${dialog}/endNode/btnEnsure`)
  await play.run(0.2)
  await open("ComplainView", 18)
  await play.run(0.2)
  // The appeal has been made, so another attempt gives a tip instead of the input.
  tap(client, `${dialog}/warnTip/btnAppeal`)
  expect(tips).toEqual([200203, 200201].map(id => client.realm.GetLanguage(id)))
})

it("shows the first three ranks on the podium, with a placeholder for missing ones", async () => {
  const row = (rank: number) => ({
    belong_id: rank,
    rank,
    name: `No. ${rank}`,
    score: 200_000,
    head: null,
    figure: null,
  })
  const block = (count: number) => ({
    rank_data_list: [
      {
        type: 7,
        max_page: 1,
        my_rank_info: { rank: 0, score: 0 },
        rank_info: Array.from({ length: count }, (_, i) => row(i + 1)),
      },
    ],
  })
  const view = await open("CommonRankView", block(5), { desType: 1 })
  const rows = () => nodeAt(client, `${view}/content/rankList/view/content`)!.children.length
  const names = () => [1, 2, 3].map(place => textOf(client, `${view}/content/mainRank/rank${place}/name`))
  await play.run(0.2)
  // Five entries are split up: three go to the podium and the other two to the list.
  expect([names(), rows()]).toEqual([["No. 1", "No. 2", "No. 3"], 2])
  expect(textOf(client, `${view}/content/mainRank/rank1/score`)).toContain("200.0K")
  await open("CommonRankView", block(2))
  // The view is already open, so `open` returns immediately and the new data needs a moment to
  // appear.
  await play.run(0.2)
  expect([names(), rows()]).toEqual([["No. 1", "No. 2", client.realm.GetLanguage(Texts.NobodyYet)], 0])
  expect(isShown(client, `${view}/content/meRank/no_rank`)).toBe(true)
})

it("lists the sources of an item that the player's chapter has reached", async () => {
  const { realm } = client
  const ways = realm.configGoods.getDataByKey(1001)!.getItems.length
  // Before the first chapter no source has been reached, so the list must be empty although the
  // item has entries.
  realm.chapterDataCache.curChapterId = 0
  const dialog = await open("ItemGetWayView", 1001)
  const rows = () => nodeAt(client, `${dialog}/scroll/view/content`)!.children
  await play.run(0.2)
  expect(rows()).toHaveLength(0)
  realm.chapterDataCache.curChapterId = 1
  await open("ItemGetWayView", 1001)
  await play.run(0.2)
  // Reads the rows again through the same path. Chapter 1 is enough for all sources of this item,
  // so their number equals that in the configuration.
  expect(rows()).toHaveLength(ways)
})
