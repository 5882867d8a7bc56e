/*
 * Checks that a client with older tables can play in a world that already uses newer content. The
 * client's downloads are intercepted and lose their last rows, while the world keeps the full
 * tables and gives the hero a job, a road part and a box level beyond them. One long test then
 * walks the road, opens boxes and fights a duel, and expects neither refusals from the server nor
 * errors in the client, but an offer to restart.
 */
import { afterEach, beforeEach, expect, it } from "vitest"
import { update } from "../src/base/update"
import { ItemIdDefine } from "../src/config/contract/goods"
import { readPack, readRows, writePack, writeRows } from "../src/config/pack"
import { EquipQuality } from "../src/game/hero/equip/EquipDefine"
import { clearView } from "./harness/boxes"
import { leaveDuel } from "./harness/duel"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

/** The highest ids that the client's tables contain. */
const highest: Readonly<Record<string, number>> = {
  Chapter1: 12,
  Chapter2: 0,
  Equipment: 69_999,
  Jobs: 1499,
  Pet: 2499,
  Skill: 2200,
  Treasure_level: 9,
}
/** The last part before a boss. */
const BEFORE_BOSS = 9
/** A later part, which the client doesn't know. */
const CURRENT = 14
/**
 * This job is above 1499, the last one in the client's table, so the client has no row for it.
 */
const NEW_JOB = 1511
/**
 * The client's table of box levels ends at 9.
 */
const BOX_LEVEL = 12
const offer = "UIRoot/ReconnectView/MessageView/boxTips"

let play: Play
beforeEach(async () => {
  play = await Play.start()
})
afterEach(() => play.stop())

/** Removes the last rows from the tables that a client loads. */
function makeOlder(client: TestClient): void {
  // Wraps the client's http function, so it has to run before the client loads its tables.
  // Requests pass through unchanged, and only the answers for the two table packs are rewritten.
  const { platform } = client.realm.shared["engine/platform"]
  const { http } = platform
  platform.http = (request, done) =>
    http(request, answer => {
      const isPack = answer.bytes && /\/(d|laterD)atas\.\w+\.bin/.test(request.url)
      done(isPack ? { ...answer, bytes: withoutLastRows(answer.bytes as Uint8Array<ArrayBuffer>) } : answer)
    })
}

function withoutLastRows(pack: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> {
  const entries = [...readPack(pack)].map(([name, data]) => {
    const last = highest[name]
    // The first cell of a row is its id. A limit of 0, as for Chapter2, is a real limit that drops
    // every positive id, so the check is for undefined and not for a falsy value.
    return [name, last === undefined ? data : writeRows(readRows(data).filter(([id]) => Number(id) <= last))] as const
  })
  return writePack(entries)
}

it("plays with a server whose tables have more rows than the client's", async () => {
  const { world } = play
  const hero = world.addHero("anna")
  Object.assign(hero.saved, {
    level: 60,
    goods: { [ItemIdDefine.Experience]: 1e7, [ItemIdDefine.TreasureBox]: 100, [ItemIdDefine.ArenaTicket]: 3 },
  })
  update(hero.data("role"), { job: NEW_JOB, style: NEW_JOB })
  hero.data("mainChapter").part = CURRENT
  hero.data("equip").box.lv = BOX_LEVEL
  play.sendBotsOffline()
  // The client joins first, is made older next and enters only then, because the tables have to be
  // cut before they are loaded.
  const client = play.join()
  makeOlder(client)
  await enterAs(play, "anna", 1, client)
  const { realm } = client
  const { player } = play
  const refusals: number[] = []
  realm.netManager.addEventListener("error.error_info_s2c", ({ code }) => refusals.push(code))
  keepAwake(client)

  // The road
  await play.until("the offer of a restart", () => isShown(client, offer))
  realm.ISN("MessageView").closeBoxTip("type_close")
  const { kills } = player.data("mainChapter")
  await play.until("more kills", () => player.data("mainChapter").kills > kills + 30, 120)
  // The client stays in part 9, which it knows, although the world has the hero in part 14.
  expect([realm.battleMain.data.chapterId, refusals, isShown(client, offer)]).toEqual([BEFORE_BOSS, [], false])

  // Boxes
  await clearView(play, client)
  const model = realm.ISN("EquipModel")
  realm.ISN("EquipDataCache").openCondition = { quality: EquipQuality.PURPLE, attr: [] }
  // Puts pieces into the hero's box, switches automatic opening on and announces them as if the
  // boxes had just been opened. Returns the ids of the pieces that the client has left there.
  const find = async (...pieces: number[]) => {
    for (const id of pieces) world.command(player, `piece ${id}`)
    await play.run(0.1)
    model.setAutoOpen(true)
    const equip_ids = player.data("equip").pieces.map(({ equip_id }) => equip_id)
    player.send("equip.equip_box_open_all_s2c", { equip_ids, reward: [] })
    await play.run(0.5)
    return player.data("equip").pieces.map(({ config_id }) => config_id)
  }
  // Piece 20,011 goes, while 70,011 stays: it is beyond 69,999, so the client can't look it up.
  expect(await find(20_041, 20_011, 70_011)).toEqual([20_041, 70_011])
  player.data("equip").pieces = []
  expect(await find(70_021)).toEqual([70_021])
  expect([model.isAutoOpen, isShown(client, offer)]).toEqual([false, true])
  await clearView(play, client)
  realm.uiMgr.openView("BoxUpgradeView")
  await play.until("the box's level", () => isShown(client, `${view("BoxUpgradeView")}/state/txtMost`))

  // A duel against an opponent with a new job, new pets and new skills
  const arena = realm.ISN("PvpControl")
  arena.reqArenaInfo()
  await play.run(0.3)
  const [rival = 0] = player.data("arena").offered
  update(world.people.find(rival)!.data("role"), { job: NEW_JOB, style: NEW_JOB })
  arena.reqArenaCombat(rival)
  await leaveDuel(play, client)
  const outcome = `${view("PvpResultView")}/outcome`
  await play.until("the result", () => isShown(client, outcome))
  // Either side can win the duel, so the world's record decides which result the window has to
  // show.
  const isWon = player.data("arena").history[0]!.win_id === player.id
  expect(isShown(client, `${outcome}/nodeWin`)).toBe(isWon)
  expect(client.errors.filter(text => text.includes("Error"))).toEqual([])
}, 120_000)
