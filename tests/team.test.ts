import { afterEach, beforeEach, expect, it } from "vitest"
import type { Player } from "../world/Player"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
let client: TestClient
let player: Player

beforeEach(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  player = play.player
})
afterEach(() => play.stop())

const [SHARDS, ROPE, KNOT] = [7, 1009, 1010]
const TEAM_FIGHT = 8
const room = `${view("MakeTeamView")}/root`
const member = (place: number) => `${room}/nodeTeamShow/NodeMember${place}`
const won = "UIRoot/TopView/RewardGetView"
const isOpen = ({ realm }: TestClient, name: string) => !!realm.uiMgr.findOpenView(name)

async function enterRoom(): Promise<void> {
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  client.realm.uiMgr.openView("MakeTeamView")
  await play.until("the room", () => isShown(client, `${member(0)}/imgSelf`))
  await play.run(0.3)
}

it("goes down with two of the cast, holds the gate and may do so again", async () => {
  growTo(player, 45, 6)
  await play.run(3)
  await enterRoom()
  tap(client, `${room}/nodeBtn/node/btnReady`)
  tap(client, `${room}/nodeBtn/node1/btnMatch`)
  await play.until("company", () => isShown(client, `${member(2)}/nodeReady`), 10)
  expect(isShown(client, `${room}/nodeDesc/btnRight`)).toBe(false)
  const shards = player.saved.goods[SHARDS] ?? 0
  tap(client, `${room}/nodeBtn/node/btnReady`)
  const { battleMain } = client.realm
  await play.until("the fight", () => battleMain.data.chapterType === TEAM_FIGHT && battleMain.playerCtrs.length === 3)
  expect(isOpen(client, "MakeTeamView")).toBe(false)
  await play.until("the victory", () => isShown(client, `${won}/root/gate`), 400)
  const [, first = 0] = play.world.tables.Legacy_team_chapter.getDataByList("level", 1)![0]!.reward[0]!
  const gain = player.saved.goods[SHARDS]! - shards
  expect([gain >= first, player.saved.goods[ROPE], player.data("dungeon").records[TEAM_FIGHT]!.best]).toEqual([
    true,
    1,
    1,
  ])
  expect(client.errors.filter(text => /error|otherwise/i.test(text))).toEqual([])

  // The others wait in the room; once the last rope is used up, one may only help.
  client.realm.uiMgr.close("RewardGetView")
  await play.run(0.3)
  tap(client, `${room}/nodeBtn/node/btnReady`)
  await play.until("the second victory", () => isShown(client, `${won}/root/gate`), 400)
  expect([player.saved.goods[ROPE] ?? 0, isOpen(client, "MakeTeamView")]).toEqual([0, false])
  expect(player.saved.goods[KNOT]).toBe(2)
})
