/*
 * Plays the mining event from buying and merging pickaxes to the result of a round, and checks the
 * server's records along with the screen. Two tests go through the client's views, where waits for
 * a named state are followed by half a second of play before the next tap. The one about carrying
 * over sends requests straight to the world, without a client. The server's levels are keyed by
 * their number, and `round` in them counts from 0, while the title on the screen counts from 1.
 */
import { afterEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { ActivityType } from "../src/config/contract/activities"
import { cellAt } from "../src/game/activity/mining/shaft"
import { enterAs } from "./harness/enter"
import { collectTips } from "./harness/game"
import { Play } from "./harness/Play"
import { drag, isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
afterEach(() => play?.stop())

const hub = view("ActivityMiningView")
const game = view("ActivityMiningGameView")
const shaft = `${game}/map/shaft`

// Cells are 130 apart and a pickaxe goes to the nearest one, with the exact middle still belonging
// to the nearer start: 65 stays in column 0 and 66 gives column 1, just as 195 gives 1 and 196
// gives 2.
it.each([
  [0, 65, 0],
  [0, 66, 1],
  [0, 195, 1],
  [0, 196, 2],
])("finds the cell in which a pickaxe is dropped: %i, %i", (dy, dx, column) => {
  expect(cellAt({ row: 1, column: 0 }, dx, dy)).toEqual({ row: 1, column })
  // The same distances, now upwards. A positive y lowers the row, so 196 from row 3 ends in row 3
  // - 2 = 1.
  expect(cellAt({ row: 3, column: 0 }, dy, dx)).toEqual({ row: 3 - column, column: 0 })
})

it("fails a round, clears it with merged pickaxes, and ends with the event", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  play.world.command(player, "event 70 7")
  await play.run(2)
  client.realm.ISN("ActivityMiningDataCache").setOpenGuide()
  // The event has no icon on the main screen: it is opened from the list of events.
  client.realm.uiMgr.openView("ActivityOpenListView")
  const event = `${view("ActivityOpenListView")}/scroll/view/content/0`
  await play.until("the list", () => isShown(client, event))
  await play.run(0.5)
  tap(client, event)
  await play.until("the first shaft", () => isShown(client, `${hub}/view/chooseList/btnGo`))
  await play.run(0.5)
  expect(isShown(client, `${hub}/view/levelList/2/isLock`)).toBe(true)
  tap(client, `${hub}/view/chooseList/btnGo`)
  await play.until("the board", () => textOf(client, `${game}/top/coin/count`) === "x 30")
  await play.run(0.5)

  // A single pickaxe doesn't reach the chest.
  const levelAt = (place: string) => {
    const piece = `${shaft}/${place}/piece`
    return isShown(client, piece) ? Number(textOf(client, `${piece}/lv`)) : 0
  }
  const dragPiece = (from: string, to: string) =>
    drag(client, `${shaft}/${from}`, nodeAt(client, `${shaft}/${to}`)!.toWorld({ x: 0, y: 0 }))
  tap(client, `${shaft}/buttons/buyAxeBtn`)
  // A pickaxe costs 5 coins, 30 - 5 = 25, and lands in the first free cell. Moving it to 0/3 frees
  // 0/2 for the next purchase, which the merge below relies on.
  expect([levelAt("0/2"), textOf(client, `${game}/top/coin/count`)]).toEqual([1, "x 25"])
  dragPiece("0/2", "0/3")
  tap(client, `${shaft}/buttons/miningBtn`)
  // Tapping the close button during the run must not keep the round from reaching its result.
  tap(client, `${game}/btnClose`)
  await play.until("the failed round", () => isShown(client, `${game}/fail`))
  await play.run(0.5)
  tap(client, `${game}/fail/btnContinue`)
  await play.until("the same round", () => isShown(client, `${shaft}/buttons`))
  // The coins of the failed run and the board are kept.
  const { gold, round, shovel_list } = player.edition("mining", ActivityType.Mining).levels[1]!
  // More than 25 coins means that those collected in the failed run were added. The three pickaxes
  // are the two from the start and the bought one.
  expect([gold > 25, round, shovel_list.length]).toEqual([true, 0, 3])

  // A merged pickaxe reaches the chest.
  tap(client, `${shaft}/buttons/buyAxeBtn`)
  dragPiece("0/2", "0/3")
  // Two pickaxes of level 1 on the same cell become one of level 2, and the cell that the second
  // came from is empty.
  expect([levelAt("0/2"), levelAt("0/3")]).toEqual([0, 2])
  // A tap without a drag leaves the pickaxe in its cell.
  tap(client, `${shaft}/0/0`)
  expect(levelAt("0/0")).toBeGreaterThan(0)
  tap(client, `${shaft}/buttons/miningBtn`)
  await play.run(0.5)
  // The connection is lost: the result is sent after the reconnect.
  player.session!.cut()
  await play.until("the cleared round", () => isShown(client, `${game}/finish`))
  // The panel can appear while the result is still on its way, so the server's own record is
  // awaited separately.
  await play.until(
    "the server's confirmation",
    () => player.edition("mining", ActivityType.Mining).levels[1]!.round === 1,
  )
  await play.run(0.5)
  tap(client, `${game}/finish/btnGoNext`)
  await play.until("the next round", () => textOf(client, `${game}/top/txtTitle`) === "Shaft 1, round 2")
  // Going on to the next round must not count the cleared one a second time.
  expect(player.edition("mining", ActivityType.Mining).levels[1]!.round).toBe(1)
  // Each round that is cleared for the first time adds a level to the pass.
  expect(client.realm.ISN("BattlePassDataCache").getPassInfo(14)!.lev).toBe(2)

  // If the event ends during a round, the game closes after it.
  const tips = collectTips(client)
  tap(client, `${shaft}/buttons/miningBtn`)
  play.world.command(player, "event 70 0")
  // Whether this run succeeds doesn't matter here, so either panel will do, and the button is
  // chosen to match it.
  await play.until("its end", () => isShown(client, `${game}/fail`) || isShown(client, `${game}/finish`))
  await play.run(0.5)
  tap(client, isShown(client, `${game}/fail`) ? `${game}/fail/btnContinue` : `${game}/finish/btnGoNext`)
  await play.run(0.5)
  // The set folds repeated tips into one, but still fails if the tip is absent or another text
  // appears.
  expect([new Set(tips), isShown(client, game)]).toEqual([new Set(["Time is up"]), false])
})

it("carries coins and pickaxes over to a level that unlocks later, until a round of it is cleared", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.command(hero, "event 70 7")
  const levels = () => {
    // The levels are requested before each look at them, because the server brings them up to date
    // with the current time when it answers. A result from before a change of time would be stale.
    world.answer(hero, "act.act_mining_info_c2s", {})
    return hero.edition("mining", ActivityType.Mining).levels
  }
  const axes = [{ level: 9, row: 0, column: 0 }]
  Object.assign(levels()[1]!, { round: 5, finish: 1, gold: 70, gift: 1, shovel_list: axes })
  world.answer(hero, "act.act_mining_inherit_c2s", { id: 1 })
  // Inheriting resets level 1 at once, but level 2 doesn't exist until the next day. The server
  // has to remember what was carried over until then.
  expect([levels()[1]!.round, levels()[2]]).toEqual([0, undefined])
  play.time.now += DAY * 1000
  expect(levels()[2]).toMatchObject({ round: 0, gift: 1, shovel_list: axes })
  // The carried 70 coins come on top of those that the level starts with.
  expect(levels()[2]!.gold).toBeGreaterThan(70)
  // Players who have cleared the next level before restart it when they enter it.
  world.answer(hero, "act.act_mining_settle_c2s", { id: 2 })
  // Entering level 2 before a round of it is cleared keeps the carried pickaxe. The same request
  // after the result below restarts the level without it.
  expect(levels()[2]).toMatchObject({ gift: 1, shovel_list: axes })
  const result = { id: 2, round: 6, finish: 1, gold: 0, gift: 0, shovel_list: [] }
  world.answer(hero, "act.act_mining_result_c2s", result)
  world.answer(hero, "act.act_mining_settle_c2s", { id: 2 })
  expect(levels()[2]!.shovel_list).not.toEqual(axes)
})

it("doesn't show collected gift ore again after a failed run, until another round was loaded", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 70 7")
  const { realm } = client
  realm.ISN("ActivityMiningDataCache").setOpenGuide()
  const sendLevels = () => play.world.answer(play.player, "act.act_mining_info_c2s", {})
  // The first request creates the levels that are edited below. The second one passes the edited
  // levels on to the client.
  sendLevels()
  const { levels } = play.player.edition("mining", ActivityType.Mining)
  // The pickaxe breaks through to one chest. The round needs two.
  Object.assign(levels[1]!, { round: 1, shovel_list: [{ level: 20, row: 0, column: 3 }] })
  // A second shaft to open, without waiting for it to unlock. The spread is shallow, so both
  // levels hold the same `shovel_list` array.
  levels[2] = { ...levels[1]!, id: 2, round: 0 }
  sendLevels()
  await play.run(0.5)
  const hasGift = () => isShown(client, `${shaft}/ore3/3`)
  const open = async (level: number) => {
    realm.uiMgr.openView("ActivityMiningGameView", level)
    // The comma keeps "Shaft 1," from matching a shaft whose number merely starts with 1.
    await play.until("the board", () => textOf(client, `${game}/top/txtTitle`)?.startsWith(`Shaft ${level},`) ?? false)
    await play.run(0.5)
  }
  const close = async () => {
    realm.uiMgr.close("ActivityMiningGameView")
    await play.run(0.5)
  }
  await open(1)
  expect(hasGift()).toBe(true)
  tap(client, `${shaft}/buttons/miningBtn`)
  await play.until("the failed round", () => isShown(client, `${game}/fail`))
  await play.run(0.5)
  tap(client, `${game}/fail/btnContinue`)
  await play.until("the same round", () => isShown(client, `${shaft}/buttons`))
  expect(hasGift()).toBe(false)
  await close()
  await open(1)
  expect(hasGift()).toBe(false)
  await close()
  // Closing and reopening the same round keeps the ore hidden. Loading shaft 2 in between makes
  // the client forget what was collected, so shaft 1 shows it again.
  await open(2)
  await close()
  await open(1)
  expect(hasGift()).toBe(true)
})
