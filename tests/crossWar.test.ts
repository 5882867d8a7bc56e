import { afterEach, beforeEach, expect, it } from "vitest"
import type { Player } from "../world/Player"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const [WAR, FIGHTS] = [33, 2]
const ROAD = 1
const yes = "UIRoot/TopView/MessageView/boxTips/dialog/buttons/btnEnsure"
/** The screen's 1280 units show 1600 of the map. */
const SCALE = 0.8
const hud = view("CrosswarMapSceneView")
const home = view("CrossWarView/CrossWarOverView")

let play: Play
let client: TestClient
let player: Player
beforeEach(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  player = play.player
  growTo(player, 90, 8)
  play.world.command(player, `event ${WAR} 5`)
  await play.run(2)
  for (const open of [...client.realm.uiMgr.openList])
    if (!["MainView", "BattleHubView"].includes(open.name)) open.close()
  await play.run(1)
})
afterEach(() => play.stop())

const state = () => client.realm.ISN("CrossWarSceneDataCache")
const own = () => state().roleMap.get(player.id)

/** Through the war's home to a realm, a map and a place on it. */
async function invade(realm: number): Promise<void> {
  client.realm.ISN("CrossWarControl").open()
  await play.until("the war's home", () => isShown(client, `${home}/battle/btnGo`))
  await play.run(0.5)
  tap(client, `${home}/battle/jobs/buttons/btnJob2`)
  tap(client, `${home}/battle/jobs/choice/btnChoose`)
  await play.run(0.5)
  tap(client, yes)
  await play.until("a part in it", () => isShown(client, `${home}/battle/jobs/choice/imgUsed`))
  const banners = [1, 2, 3, 4].map(i => `${home}/battle/servers/server${i}`)
  tap(client, banners.find(banner => textOf(client, `${banner}/txtServer`) === `[s${realm}]`)!)
  tap(client, `${home}/battle/btnGo`)
  await play.run(0.5)
  if (realm !== player.saved.server_id) tap(client, yes)
  await play.until("the realm's maps", () => isShown(client, `${view("CrossWarMapOverView")}/content/node1`))
  await play.run(0.5)
  tap(client, `${view("CrossWarMapOverView")}/content/node1`)
  await play.until("the map", () => isShown(client, `${view("CrossWarEnterMapView")}/btnEnter`))
  await play.run(0.5)
  tap(client, `${view("CrossWarEnterMapView")}/btnEnter`)
  await play.until("a place to choose", () => state().currenSceneType === 1 && isShown(client, `${hud}/sendPanel`))
  await play.run(1)
}

/** Touches the map at a point of the screen, in map units from its middle. */
function touch(x: number, y: number): void {
  const { input } = client.realm.shared["engine/input"]
  input.touchStart(0, x * SCALE, y * SCALE)
  input.touchEnd(0, x * SCALE, y * SCALE)
}

/** Lands beside a monster, so that there is somebody to fight. */
async function land(): Promise<void> {
  const monsters = nodeAt(client, "SceneRoot/CrossWarSelectMapScene/unit")!.children.filter(
    ({ name, x, y }) => name === "Monster" && Math.abs(x) < 400 && Math.abs(y) < 400,
  )
  touch(monsters[0]!.x, monsters[0]!.y)
  await play.run(0.2)
  tap(client, `${hud}/sendPanel/btnSend`)
  await play.until("the battle map", () => own() && !isShown(client, `${hud}/load`))
}

it("goes to war, lands, walks, fights, and comes home", async () => {
  await invade(2)
  tap(client, `${hud}/sendPanel/btnSend`)
  await play.run(0.5)
  expect([state().currenSceneType, isShown(client, view("MainView"))]).toEqual([1, false])
  await land()
  await play.run(1)
  const start = { ...own()!.pos }
  touch(0, -300)
  await play.run(3)
  expect(own()!.pos.y).toBeLessThan(start.y - 100)

  const score = () => Number(textOf(client, `${hud}/top/score/txtNum`))
  tap(client, `${hud}/skillPanel/btnAtkType`)
  tap(client, `${hud}/skillPanel/selNode/btnMonster`)
  tap(client, `${hud}/skillPanel/btnAuto`)
  await play.until("a fight", () => own()!.state === FIGHTS && !isShown(client, hud))
  await play.until("its end", () => isShown(client, hud), 120)
  await play.until("a reward", () => isShown(client, view("GoodsGetView")))
  expect(score()).toBe(4)
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)

  tap(client, `${hud}/top/btnClose`)
  await play.run(0.5)
  tap(client, yes)
  const { chapterDataCache } = client.realm
  await play.until("the road", () => chapterDataCache.chapterType === ROAD && isShown(client, view("CrossWarView")))
  await play.run(1)
  expect([
    isShown(client, hud),
    client.realm.ISN("CrossWarDataCache").serv_id,
    isShown(client, view("MainView")),
  ]).toEqual([false, 0, true])
  expect(client.errors.filter(error => error.includes("Error"))).toEqual([])
})
