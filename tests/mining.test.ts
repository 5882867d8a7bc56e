import { afterEach, expect, it } from "vitest"
import { cellAt } from "../src/game/activity/mining/shaft"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { drag, isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
afterEach(() => play?.stop())

const hub = view("ActivityMiningView")
const game = view("ActivityMiningGameView")
const shaft = `${game}/map/shaft`

it.each([
  [0, 65, 0],
  [0, 66, 1],
  [0, 195, 1],
  [0, 196, 2],
])("a piece let go lands by how far it was carried: %i, %i", (dy, dx, column) => {
  expect(cellAt({ row: 1, column: 0 }, dx, dy)).toEqual({ row: 1, column })
  expect(cellAt({ row: 3, column: 0 }, dy, dx)).toEqual({ row: 3 - column, column: 0 })
})

it("is lost and won with what melts together on the board, round after round", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  play.world.command(player, "event 70 7")
  await play.run(2)
  client.realm.ISN("ActivityMiningDataCache").setOpenGuide()
  // It has no place beside the fight: a list leads there.
  client.realm.uiMgr.openView("ActivityOpenListView")
  const event = `${view("ActivityOpenListView")}/scroll/view/content/0`
  await play.until("the list", () => isShown(client, event))
  await play.run(0.5)
  tap(client, event)
  await play.until("the first shaft", () => isShown(client, `${hub}/view/chooseList/btnGo`))
  await play.run(0.5)
  expect(isShown(client, `${hub}/view/levelList/2/isLock`)).toBe(true)
  tap(client, `${hub}/view/chooseList/btnGo`)
  await play.until("the board", () => textOf(client, `${game}/top/coin/count`) === "30")
  await play.run(0.5)

  // One pickaxe alone doesn't come far.
  const levelAt = (place: string) => {
    const piece = `${shaft}/${place}/piece`
    return isShown(client, piece) ? Number(textOf(client, `${piece}/lv`)) : 0
  }
  const carry = (from: string, to: string) =>
    drag(client, `${shaft}/${from}`, nodeAt(client, `${shaft}/${to}`)!.toWorld({ x: 0, y: 0 }))
  tap(client, `${shaft}/buttons/buyAxeBtn`)
  expect([levelAt("0/2"), textOf(client, `${game}/top/coin/count`)]).toEqual([1, "25"])
  carry("0/2", "0/3")
  tap(client, `${shaft}/buttons/miningBtn`)
  tap(client, `${game}/btnClose`)
  await play.until("the loss", () => isShown(client, `${game}/fail`))
  await play.run(0.5)
  tap(client, `${game}/fail/btnContinue`)
  await play.until("the same round", () => isShown(client, `${shaft}/buttons`))
  // What the lost run brought is kept, as is the board.
  const { gold, round, shovel_list } = player.edition("mining", 70).levels[1]!
  expect([gold > 25, round, shovel_list.length]).toEqual([true, 0, 3])

  // Two of a kind melt into one that does.
  tap(client, `${shaft}/buttons/buyAxeBtn`)
  carry("0/2", "0/3")
  expect([levelAt("0/2"), levelAt("0/3")]).toEqual([0, 2])
  tap(client, `${shaft}/0/0`)
  expect(levelAt("0/0")).toBeGreaterThan(0)
  tap(client, `${shaft}/buttons/miningBtn`)
  await play.run(0.5)
  // The line breaks: the realm hears of the win as soon as it is back.
  player.session!.cut()
  await play.until("the win", () => isShown(client, `${game}/finish`))
  await play.until("the realm's answer", () => player.edition("mining", 70).levels[1]!.round === 1)
  await play.run(0.5)
  tap(client, `${game}/finish/btnGoNext`)
  await play.until("the next round", () => textOf(client, `${game}/top/txtTitle`) === "Shaft 1, round 2")
  expect(player.edition("mining", 70).levels[1]!.round).toBe(1)
  // Each new round is a level of the pass.
  expect(client.realm.ISN("BattlePassDataCache").getPassInfo(14)!.lev).toBe(2)

  // A round that outlasts the event leads out of the mine.
  const tips: string[] = []
  client.realm.ISN("MessageView").showFlyTip = text => void tips.push(text)
  tap(client, `${shaft}/buttons/miningBtn`)
  play.world.command(player, "event 70 0")
  await play.until("its end", () => isShown(client, `${game}/fail`) || isShown(client, `${game}/finish`))
  await play.run(0.5)
  tap(client, isShown(client, `${game}/fail`) ? `${game}/fail/btnContinue` : `${game}/finish/btnGoNext`)
  await play.run(0.5)
  expect([new Set(tips), isShown(client, game)]).toEqual([new Set(["Time is up"]), false])
})

it("keeps what is taken along until the next shaft opens", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.command(hero, "event 70 7")
  const mine = () => {
    world.answer(hero, "act.act_mining_info_c2s", {})
    return hero.edition("mining", 70).levels
  }
  const axes = [{ level: 9, row: 0, column: 0 }]
  Object.assign(mine()[1]!, { round: 5, finish: 1, gold: 70, gift: 1, shovel_list: axes })
  world.answer(hero, "act.act_mining_inherit_c2s", { id: 1 })
  expect([mine()[1]!.round, mine()[2]]).toEqual([0, undefined])
  play.time.now += 86_400_000
  expect(mine()[2]).toMatchObject({ round: 0, gift: 1, shovel_list: axes })
  expect(mine()[2]!.gold).toBeGreaterThan(70)
})

it("keeps collected gift ore away in every lost round until its level restarts", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 70 7")
  const { realm } = client
  realm.ISN("ActivityMiningDataCache").setOpenGuide()
  const levels = play.player.edition("mining", 70).levels
  /** Opens a shaft and counts its ore. */
  const count = async (level: number) => {
    realm.uiMgr.openView("ActivityMiningGameView", level)
    await play.until("the board", () => isShown(client, `${shaft}/buttons`))
    await play.run(0.5)
    const rows = nodeAt(client, shaft)!.children.filter(({ name }) => /^ore\d/.test(name))
    const ore = rows.flatMap(row => row.children.filter(cell => cell.active)).length
    realm.uiMgr.close("ActivityMiningGameView")
    await play.run(0.5)
    return ore
  }
  const all = await count(1)
  levels[2] = { ...levels[1]!, id: 2 }
  const { reportedGifts } = realm.ISN("ActivityMiningDataCache")
  reportedGifts.set(1, new Set([0, 1]))
  const counts = [await count(1), (await count(2)) > 0, await count(1)]
  realm.ISN("ActivityMiningControl").send_24_129(1)
  await play.run(0.5)
  expect([...counts, await count(1)]).toEqual([all - 2, true, all - 2, all])
})
