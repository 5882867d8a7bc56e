/*
 * Checks the hero's data on the client, from the server messages that fill the cache to the
 * screens, events and battles that depend on it. One Play and one client serve all tests, so
 * level, goods and open functions carry over from one test to the next, and the order of the tests
 * matters. The earlier tests change the world's player and let simulated time pass until the
 * client has followed. Those of the store mostly push messages built by hand through send and read
 * the cache right after. Events are collected by listen in a list that is new for each test.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it } from "vitest"
import type { Messages } from "../build/generated/messages"
import { event } from "../src/base/event"
import { duelChapters } from "../src/battle/duelChapters"
import { ChapterType } from "../src/battle/enums"
import { BattleData, PlayerData } from "../src/battle/runner/BattleData"
import { BattleDataFill } from "../src/battle/runner/BattleDataFill"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { RolePreviewState, RoleRedPointSystemEnum } from "../src/config/contract/character"
import { OpenFunction } from "../src/config/contract/functions"
import { ItemIdDefine } from "../src/config/contract/goods"
import { prepare as dress } from "../src/game/hero/equip/samples"
import { snapshotOf } from "../world/character"
import type { Player } from "../world/Player"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
let client: TestClient
let player: Player
let role: Singletons["RoleDataCache"]
/** The events that the client emitted during the test, with their first argument. */
let events: [name: string, value: unknown][]

// All tests share one client. Each checks a different part of it.
beforeAll(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  // The world's side of the same hero. Tests change it or send through it, and read the outcome
  // from role, the client's side.
  player = play.player
  role = client.realm.ISN("RoleDataCache")
})
beforeEach(() => {
  events = []
})
afterEach(() => {
  // splice(0) empties the list while it returns the listeners, so none is removed a second time
  // after the next test.
  for (const stop of stops.splice(0)) stop()
})
afterAll(() => play.stop())

const stops: (() => void)[] = []

function listen(...names: string[]): void {
  const { normalEvent } = client.realm
  for (const name of names) {
    // The same function object must reach both on and off, so each name gets a note of its own. It
    // reads the variable events when it runs, and thus fills the current test's list.
    const note = (value: unknown) => events.push([name, value])
    normalEvent.on(event<[value: unknown]>(name), note)
    stops.push(() => normalEvent.off(event<[value: unknown]>(name), note))
  }
}

/**
 * Sends a message from the world to the client and runs a tenth of a second, so that the client
 * has handled it before the test reads the cache.
 */
async function send(...message: Parameters<Player["send"]>): Promise<void> {
  player.send(...message)
  await play.run(0.1)
}

it("has the hero's record after the login, and receives its changes", async () => {
  const { saved } = player
  // These are the values of a new hero. They hold only while no other test has run before this one
  // on the shared client.
  expect([role.hasInit, role.GetLevel(), role.GetJob(), role.GetDiamond()]).toEqual([true, 1, 1001, 200])
  const power = role.GetPowerInfoByID(0)
  expect([role.GetRoleName(), power > 150]).toEqual([saved.name, true])

  // The experience is written straight into the saved goods. The two seconds that follow leave
  // time for the levels to rise and reach the client.
  saved.goods[ItemIdDefine.Experience] = 1_000_000
  await play.run(2)
  expect(role.GetLevel()).toBeGreaterThan(20)
  expect(role.CheckFuncOpen(OpenFunction.FUNC_PET)).toBe(true)
  expect(role.GetPowerInfoByID(0)).toBeGreaterThan(2 * power)
  const attack = client.realm.ISN("RoleAttrDataCache").getRoleAttrById(1001)
  expect(attack).toBeGreaterThan(300)
})

it("announces an open function, and pays its reward once", async () => {
  const [main, news, list] = ["MainView", "PreviewNewFuncView", "PreviewView"].map(name => `UIRoot/NormalView/${name}`)
  // Nothing in this test opens the card. It depends on the state that the test before has left,
  // where the hero gained its levels.
  await play.until("the news", () => isShown(client, `${news}/panel/imgMask`))
  await play.run(0.5)
  tap(client, `${news}/panel/imgMask`)
  await play.until("the flight's end", () => !isShown(client, news!))
  // The button opens the sheet with all functions.
  tap(client, `${main}/foldRight`)
  const entries = "UIRoot/NormalView/MainSheetView/panel/scroll/view/content/0/items"
  // The first is the calendar.
  const entry = () => nodeAt(client, entries)?.children.filter(({ active }) => active)[1]
  await play.until("the sheet", () => entry())
  await play.run(0.5)
  tap(client, entry()!)
  const first = () => nodeAt(client, `${list}/scroll/view/content`)!.children[0]!
  // isShown has to come first: first() uses the content node without a check and would throw while
  // the list is missing. An empty list gives undefined, and the wait goes on.
  await play.until("the list", () => isShown(client, list!) && first())
  await play.run(0.5)
  // Read before the tap, because claiming changes the states. Afterwards the former second reward
  // must lead the list.
  const rewards = role.GetRolePreviewList().filter(({ id }) => role.GetRolePreviewState(id) === RolePreviewState.Reward)
  const before = role.GetDiamond()
  tap(client, first().find("reward")!)
  await play.run(0.5)
  // The amount is the second value of the first reward entry. An exact sum is expected, so a
  // second payment would fail here.
  expect(role.GetDiamond()).toBe(before + rewards[0]!.reward[0]![1])
  expect(role.GetRolePreviewList()[0]!.id).toBe(rewards[1]!.id)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
})

it("restarts the announcement when another function opens", async () => {
  const { uiMgr } = client.realm
  uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
  for (const config_id of [1, 2]) {
    player.send("role.role_preview_reward_s2c", { preview_info: [{ config_id, state: 1 }] })
    await play.run(0.9)
  }
  const card = "UIRoot/NormalView/PreviewNewFuncView"
  // The check comes 0.9 + 0.9 + 3.9 = 5.7 seconds after the first message, but only 4.8 seconds
  // after the second. A countdown of five seconds that the second message did not restart would
  // have hidden the panel by now.
  await play.run(3.9)
  expect(isShown(client, `${card}/panel`)).toBe(true)
  await play.until("the flight", () => !isShown(client, `${card}/panel`), 1)
  await play.run(0.8)
  // The panel disappears first, while the card around it stays until the flight has landed. Hence
  // the two paths.
  expect(isShown(client, card)).toBe(true)
  await play.until("the landing", () => !isShown(client, card), 1)
})

it("compares heroes, and the sources of each attribute add up to its total", async () => {
  // The equipment gives the hero a further source of attributes, so that there are several parts
  // to add up.
  dress(player)
  await play.run(1)
  listen("ROLE_ATTR_LIST_UPDATE_COMPARE")
  client.realm.roleControl.send_role_sp(play.world.addHero("ben").id)
  await play.until("the comparison", () => events.length)
  const { my_attr, my_system_sp } = events[0]![1] as Messages["role.role_sp_cmp_s2c"]
  // Attack, and the percentage bonus on it, which is listed under an id of its own.
  for (const id of [1001, 2001]) {
    const valuesIn = (list: { k: number; v: number }[]) => list.filter(({ k }) => k === id).map(({ v }) => v)
    const parts = my_system_sp.flatMap(({ attr_list }) => valuesIn(attr_list))
    // Attack must come from at least two sources, its bonus from at least one. This also protects
    // the sum below, as reduce without a start value throws on an empty list.
    expect(parts.length).toBeGreaterThan(id === 1001 ? 1 : 0)
    // Comparing lists instead of numbers also proves that the total names the attribute exactly
    // once.
    expect([parts.reduce((sum, part) => sum + part)]).toEqual(valuesIn(my_attr))
  }
  // No source may appear twice, and below, no attribute twice within a source.
  expect(new Set(my_system_sp.map(({ type }) => type)).size).toBe(my_system_sp.length)
  for (const { type, attr_list } of my_system_sp) {
    expect(client.realm.configAttr_source.getDataByKey(type)?.name).toBeTruthy()
    expect(new Set(attr_list.map(({ k }) => k)).size).toBe(attr_list.length)
  }
})

it("enters duels with all attributes, and defeats a beginner", () => {
  const { world } = play
  const { role_id: _, ...saved } = player.saved
  // The beginner copies the hero's record without its id. The overrides must follow the spread, or
  // the hero's level and goods would win.
  const beginner = world.player(world.store.addRole({ ...saved, level: 1, goods: {}, data: {} }))
  const data = new BattleData()
  const fill = new BattleDataFill(world.tables)
  Object.assign(data, { chapterType: ChapterType.Arena, chapterId: duelChapters[ChapterType.Arena], seed: 1 })
  for (const [i, hero] of [beginner, player].entries()) {
    const side = new PlayerData(hero.id)
    fill.setPlayerList(snapshotOf(hero), side, data.chapterType)
    // Sides are numbered from 1: the beginner is 1, the hero 2. The result below is expected in
    // the same order.
    data.playerList.set(i + 1, side)
  }
  const fight = new BattleMainServer(world.tables, 1)
  fight.start(data)
  fight.runToEnd()
  expect(fight.playerCtrs.map(({ units }) => units[0]!.data.currenHp > 0)).toEqual([false, true])
})

describe("the store", () => {
  it("stores only known keys, but emits all received numeric keys", async () => {
    listen("ROLE_INFO_UPDATE")
    const kv = [
      { k: 1002, v: 77 },
      { k: 1020, v: 5 },
      { k: 4444, v: 5 },
    ]
    await send("role.role_info_change_s2c", { change_list: { kv, ks: [{ k: 1022, s: "Fido" }] } })
    // 1002 is what GetExp reads. The other two numbers are not stored, yet the event below names
    // them. The text key 1022 is missing from the event.
    expect([role.GetExp(), role.GetRoleAttr(1020), role.GetRoleAttr(4444)]).toEqual([77, undefined, undefined])
    expect(Object.keys(events[0]![1] as object)).toEqual(["1002", "1020", "4444"])
  })

  it("sets a currency to 0", async () => {
    listen("ROLE_RES_UPDATE")
    // Of the three ids, only 2 may be announced. The 0 must be stored as an amount, not skipped
    // like a missing value.
    const change_info = [2, 4, 5000].map(gtid => ({ gtid, num: 0, type: 0 }))
    await send("role.role_resource_change_s2c", { change_info })
    // The main chapter is running and brings gold.
    const changed = events.map(([, currency]) => currency).filter(currency => currency !== 1)
    expect([role.GetDiamond(), changed]).toEqual([0, [2]])
  })

  it("shows changes of the combat power, and emits two events", async () => {
    const tips: number[] = []
    // The empty list comes first so that 152 has no earlier value to be compared with and gives no
    // tip. Then 100 - 152 = -52 and 130 - 100 = 30.
    await send("role.role_power_info_s2c", { power_info: [] })
    client.realm.ISN("MessageView").showFightTip = change => void tips.push(change)
    listen("ROLE_ATTR_POWER", "ROLE_ATTR_POWER_INFO")
    for (const power of [152, 100, 130]) await send("role.role_power_info_s2c", { power_info: [{ type: 0, power }] })
    expect(tips).toEqual([-52, 30])
    expect(events.slice(0, 2).map(([name]) => name)).toEqual(["ROLE_ATTR_POWER", "ROLE_ATTR_POWER_INFO"])
  })

  it("stores red dots of the server by system and module", async () => {
    listen("ROLE_RED_POINT_LIST_UPDATE", "ROLE_RED_DETAIL_UPDATE")
    const info = (system: number, num: number) => ({ system, detail_list: [{ module: 1, num }] })
    await send("role.role_red_point_s2c", { red_point_list: [info(10400, 3), info(16000, 2)] })
    // The change touches one system: the farm goes from 3 to 5 while the parking keeps its 2. The
    // empty list further down resets the farm to 0.
    await send("role.role_red_point_change_s2c", { red_point_info: info(10400, 5) })
    expect([
      role.getRedNumByModule(RoleRedPointSystemEnum.System_Farm, 1),
      role.getRedNumByModule(RoleRedPointSystemEnum.System_Parking, 1),
    ]).toEqual([5, 2])
    await send("role.role_red_point_s2c", { red_point_list: [] })
    expect([role.getRedNumByModule(RoleRedPointSystemEnum.System_Farm, 1), events.length]).toEqual([0, 2])
  })

  it("merges client data, and replaces the data of systems that are always sent whole", async () => {
    const list = (sys_id: number, k: string) => ({ list: [{ sys_id, data: [{ k, s: "1" }] }] })
    // The order is a for 1, a for 9, b for 1, b for 9. System 1 keeps both keys, while in system 9
    // the second message drops a.
    for (const key of ["a", "b"]) for (const system of [1, 9]) await send("role.client_data_s2c", list(system, key))
    const keysOf = (system: number) => [...role.getClientDataInfo(system)!.keys()]
    expect([keysOf(1), keysOf(9)]).toEqual([["a", "b"], ["b"]])
  })

  it("sorts unclaimed rewards before closed functions, and announces only the last open function", async () => {
    const opened: unknown[] = []
    await send("role.role_preview_s2c", { preview_list: [{ config_id: 2, state: 0 }] })
    // The replacement stays on the shared client, so tests that need real screens have to run
    // before this one.
    client.realm.uiMgr.openView = (name: string, ...args: unknown[]) => void opened.push(name, ...args) as never
    const preview_info = [
      { config_id: 4, state: 1 },
      { config_id: 1, state: 2 },
      { config_id: 3, state: 1 },
    ]
    await send("role.role_preview_reward_s2c", { preview_info })
    const ids = role.GetRolePreviewList().map(({ id }) => id)
    // 3 and 4 have state 1 and come first, by id. 2 is closed with state 0, and 1 with state 2
    // goes to the end. The view is opened for 3, the last entry with state 1 in the message, not
    // for 4.
    expect([ids.slice(0, 3), ids.at(-1), role.GetRolePreviewRed()]).toEqual([[3, 4, 2], 1, 1])
    expect(opened).toEqual(["PreviewNewFuncView", 3])
  })

  // 1004 divides by 100 and adds a percent sign. 1003 divides by 10000 and rounds down to two
  // digits, so -0.0001 becomes -0.01 and not 0. Plain numbers are shortened only from 100000 on.
  it.each([
    [1004, 1250, "12.5%"],
    [1003, 12345, "1.23"],
    [1003, -1, "-0.01"],
    [1001, 99999, "99999"],
    [1001, 100000, "100.0K"],
  ])("formats attribute %i with value %i as %s", (id, value, text) => {
    expect(role.getAttrValueShow(id, value, true)).toBe(text)
  })

  it("shows player ids as five hexadecimal digits", () => {
    // 0 and 1 need leading zeros, and 2 ** 40 + 7 has far more than five digits and must be cut.
    // Only the format is checked, not that the results differ.
    for (const id of [0, 1, 100_001, 2 ** 40 + 7]) expect(role.GetShowId(id)).toMatch(/^[0-9A-F]{5}$/)
  })
})
