import { beforeEach, expect, it } from "vitest"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { amountOf } from "../world/economy"
import { guildsIn } from "../world/guilds/guilds"
import { realmsOf } from "../world/war/realms"
import { clearView } from "./harness/boxes"
import { enterAs } from "./harness/enter"
import { client, enterEachTest, play, player } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const [NORMAL, FIGHTS, DEAD] = [1, 2, 3]
const [ROAD, MEDAL, DIAMONDS] = [1, 1052, 2]
const hud = view("CrosswarMapSceneView")
const home = view("CrossWarView/CrossWarOverView")
const fallen = view("CrossWarDeadView")
/** The screen's 1280 units show 1600 of the map. */
const SCALE = 0.8

enterEachTest()
beforeEach(async () => {
  growTo(player, 90, 8)
  play.world.command(player, "event 33 5")
  await settle(client)
})

const sceneOf = ({ realm }: TestClient) => realm.ISN("CrossWarSceneDataCache")
const heroOf = (who: TestClient) => sceneOf(who).roleMap.get(who.realm.ISN("RoleDataCache").GetRoleId())

/** What greets a hero who has grown so much is closed. */
async function settle(who: TestClient): Promise<void> {
  await play.run(3)
  await clearView(play, who)
}

/** Through the war's home to a realm and its first map. */
async function goTo(realm: number, who = client): Promise<void> {
  const isAbroad = realm !== who.realm.ISN("RoleDataCache").GetServerId()
  who.realm.ISN("CrossWarControl").open()
  await play.until("the war's home", () => isShown(who, `${home}/battle/btnGo`))
  await play.run(0.5)
  tap(who, `${home}/battle/jobs/buttons/btnJob2`)
  tap(who, `${home}/battle/jobs/choice/btnChoose`)
  await play.run(0.5)
  tap(who, yes)
  await play.until("a part in it", () => isShown(who, `${home}/battle/jobs/choice/imgUsed`))
  const banners = [1, 2, 3, 4].map(i => `${home}/battle/servers/server${i}`)
  tap(who, banners.find(banner => textOf(who, `${banner}/txtServer`) === `[s${realm}]`)!)
  tap(who, `${home}/battle/btnGo`)
  await play.run(0.5)
  if (isAbroad) tap(who, yes)
  await play.until("the realm's maps", () => isShown(who, `${view("CrossWarMapOverView")}/content/node1`))
  await play.run(0.5)
  tap(who, `${view("CrossWarMapOverView")}/content/node1`)
  await play.until("the map", () => isShown(who, `${view("CrossWarEnterMapView")}/btnEnter`))
  await play.run(0.5)
  tap(who, `${view("CrossWarEnterMapView")}/btnEnter`)
  await play.until("a place to choose", () => sceneOf(who).currenSceneType === 1 && isShown(who, `${hud}/sendPanel`))
  await play.run(1)
}

/** Touches the map at a point of the screen, in map units from its middle. */
function touch(who: TestClient, x: number, y: number): void {
  const { input } = who.realm.shared["engine/input"]
  input.touchStart(0, x * SCALE, y * SCALE)
  input.touchEnd(0, x * SCALE, y * SCALE)
}

/** At a point of the small map. */
async function land(x: number, y: number, who = client): Promise<void> {
  touch(who, x, y)
  await play.run(0.2)
  tap(who, `${hud}/sendPanel/btnSend`)
  await play.until("the battle map", () => heroOf(who) && !isShown(who, `${hud}/load`))
}

it("goes to war, lands, walks, fights, and comes home", async () => {
  await goTo(2)
  tap(client, `${hud}/sendPanel/btnSend`)
  await play.run(0.5)
  expect([sceneOf(client).currenSceneType, isShown(client, view("MainView"))]).toEqual([1, false])
  expect(isShown(client, `${hud}/top/sendTip`)).toBe(true)
  const monster = nodeAt(client, "SceneRoot/CrossWarSelectMapScene/unit")!.children.find(
    ({ name, x, y }) => name === "Monster" && Math.abs(x) < 400 && Math.abs(y) < 400,
  )!
  await land(monster.x, monster.y)
  await play.run(1)
  expect(isShown(client, `${hud}/top/sendTip`)).toBe(false)
  const start = { ...heroOf(client)!.pos }
  touch(client, 0, -300)
  await play.run(3)
  expect(heroOf(client)!.pos.y).toBeLessThan(start.y - 100)

  const before = amountOf(player, MEDAL)
  tap(client, `${hud}/skillPanel/btnAtkType`)
  tap(client, `${hud}/skillPanel/selNode/btnMonster`)
  tap(client, `${hud}/skillPanel/btnAuto`)
  await play.until("a fight", () => heroOf(client)!.state === FIGHTS && !isShown(client, hud))
  await play.until("its end", () => isShown(client, hud), 120)
  await play.until("a reward", () => isShown(client, view("GoodsGetView")))
  expect([textOf(client, `${hud}/top/score/txtNum`), amountOf(player, MEDAL) - before]).toEqual(["4", 2])
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)

  tap(client, `${hud}/top/btnClose`)
  await play.run(0.5)
  tap(client, yes)
  const { chapterDataCache } = client.realm
  await play.until("the road", () => chapterDataCache.chapterType === ROAD && isShown(client, view("CrossWarView")))
  await play.run(1)
  expect([isShown(client, hud), player.data("crossWar").server, isShown(client, view("MainView"))]).toEqual([
    false,
    0,
    true,
  ])
  expect(client.errors.filter(error => error.includes("Error"))).toEqual([])
})

it("crosses a land up to its edge, and only what is near stays on the screen", async () => {
  await goTo(2)
  // North of the holy object, where nobody fights.
  await land(-400, 500)
  await play.run(1)
  const things = () => nodeAt(client, "SceneRoot/CrossWarMapScene/map/land")!.children.length
  const before = things()
  const { input } = client.realm.shared["engine/input"]
  input.touchStart(0, 0, -200)
  for (const x of [60, 80]) input.touchMove(0, x, -200)
  await play.until("the other side", () => heroOf(client)!.pos.x > 12_300)
  await play.run(2)
  input.touchEnd(0, 80, -200)
  expect(heroOf(client)!.pos.x).toBeCloseTo(12_440, 0)
  expect(things() / before).toBeLessThan(1.5)
})

it("has heroes of two realms meet: one falls, rests, and stands up again", async () => {
  const other = await enterAs(play, "ben", 2)
  const rival = play.heroOf("ben")
  growTo(rival, 110, 9)
  await settle(other)
  await goTo(2)
  await goTo(2, other)
  await land(40, -200)
  await land(40, -200, other)
  await play.run(0.5)
  expect(sceneOf(client).roleMap.get(rival.id)?.role?.serv_id).toBe(2)

  touch(other, 0, 0)
  await play.run(0.5)
  // The button that attacks hangs below whoever is chosen.
  touch(other, 0, -136)
  await play.until("the duel on both screens", () => [client, other].every(who => !isShown(who, hud)))
  await play.until("its end", () => [client, other].every(who => isShown(who, hud)), 120)
  await play.until("the fallen", () => isShown(client, fallen))
  expect([heroOf(client)!.state, heroOf(other)!.state, rival.edition("crossWar", 33).kills]).toEqual([DEAD, NORMAL, 1])
  // A defeat costs what has gathered, and leaves no debt.
  expect(player.data("crossWar").idle).toBe(0)

  tap(client, `${fallen}/buttons/btnRevive2`)
  await play.run(0.5)
  expect(heroOf(client)!.state).toBe(DEAD)
  // Nor does it help to come in anew.
  player.session!.cut()
  await play.until("no line", () => !player.isOnline)
  await play.until("the fallen, as before", () => heroOf(client) && isShown(client, fallen))
  expect(heroOf(client)!.state).toBe(DEAD)
  const rich = amountOf(player, DIAMONDS)
  await play.run(12)
  tap(client, `${fallen}/buttons/btnRevive2`)
  await play.until("a hero on both feet", () => !isShown(client, fallen))
  await play.run(0.5)
  expect([heroOf(client)!.state, heroOf(client)!.hp, amountOf(player, DIAMONDS)]).toEqual([NORMAL, 10_000, rich])
})

it("takes a holy object, finds the field again after a broken line, and goes home when time is up", async () => {
  await goTo(2)
  await land(0, -100)
  const storm = async () => {
    await play.run(0.5)
    touch(client, 0, 300)
    await play.until("a guard", () => !isShown(client, hud))
    await play.until("its end", () => isShown(client, hud), 120)
    await play.until("what it brings", () => isShown(client, view("GoodsGetView")))
    client.realm.uiMgr.close("GoodsGetView")
  }
  await storm()
  expect(textOf(client, `${hud}/bossList/view/content/0/txtHp`)).toBe("95%")
  play.world.command(player, "holy 5")
  await play.run(5)
  await storm()
  await play.run(1)
  const held = () => realmsOf(play.world).map(({ holy_num }) => holy_num)
  expect([isShown(client, `${hud}/bossList/view/content/0`), held()]).toEqual([false, [2, 0, 1, 1]])

  const place = heroOf(client)!.pos.x
  player.session!.cut()
  await play.until("no line", () => !player.isOnline)
  await play.until("a new one", () => player.isOnline && heroOf(client))
  await play.run(2)
  const units = nodeAt(client, "SceneRoot/CrossWarMapScene/unit")!.children.length
  const { roleMap } = sceneOf(client)
  expect([heroOf(client)!.pos.x, units]).toEqual([
    place,
    [...roleMap.values()].filter(who => who.obj_type !== 3).length,
  ])

  player.data("crossWar").endTime = play.world.seconds() + 1
  const report = view("CrossWarBattleReportView")
  await play.until("the report", () => isShown(client, report))
  await play.run(1)
  expect([isShown(client, hud), player.data("crossWar").server]).toEqual([false, 0])
})

it("opens guilds instead of players from a rank list of guilds", async () => {
  const { realm } = client
  Object.defineProperty(realm.configRanktype.getDataByKey(1031)!, "rank_type", { value: 32 })
  realm.uiMgr.openView("CrossWarView")
  await play.run(0.5)
  realm.uiMgr.getOpenView("CrossWarView")!.setIndex(PanelTabType.Cross_War_Rank)
  const row = `${view("CrossWarView/CrossWarRankView")}/content/rankList/view/content/0/imgFrame`
  await play.until("the rank list", () => isShown(client, row))
  await play.run(0.5)
  const [guild] = guildsIn(play.world)
  Object.assign(realm.ISN("RankModel").GetRankInfoByType(1031)!.rank_list[3]!, { belong_id: guild!.id })
  tap(client, row)
  await play.until("the guild", () => isShown(client, view("GuildInfoView")))
})

it("pays a place in each of its ranks once it is over", async () => {
  play.world.answer(player, "cross_war.cross_war_info_c2s", {})
  player.edition("crossWar", 33).score = 5
  for (let day = 0; day < 6; day++) {
    play.time.now += 86_400_000
    play.world.tick()
  }
  const { goods_list, content } = player.data("mail").mails.find(({ cfg_id }) => cfg_id === 33)!
  // Nobody is behind the player but among the fighters, and hunters need a victory.
  const [hero, fighter, hunter, realm] = content.arg_list.map(({ v, name }) => name || Number(v))
  expect([hero, hunter]).toEqual([expect.any(Number), "–"])
  expect(Number(hero)).toBeGreaterThan(30)
  const of = (type: number, place: number) =>
    play.world.tables.Cross_war_rank_reward.getDataByList("type", type)!.findLast(({ range }) => range[0]! <= place)!
      .reward[0]![1]!
  const medals = of(1, Number(hero)) + of(2, Number(fighter)) + of(5, 1e9) + of(4, Number(realm))
  expect(goods_list.find(({ gtid }) => gtid === MEDAL)!.num).toBe(medals)
})
