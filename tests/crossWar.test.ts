/*
 * Plays the war between servers from a client's screen: taps and map touches go in, and the checks
 * compare what the client shows with what the server stores for the player. Before each test the
 * hero is grown, the event is opened by a command and leftover windows are cleared. The journey
 * has a fixed order: goTo ends on the landing map, and land needs that map to put the hero on the
 * battle map. Both work for the default client or a second one, which the duel uses. Later tests
 * skip the journey with commands or change server data directly, then check what the client makes
 * of it.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { ChapterType } from "../src/battle/enums"
import { ActivityType } from "../src/config/contract/activities"
import { ItemIdDefine } from "../src/config/contract/goods"
import { MEDAL, SceneKind, SceneObjState } from "../src/config/contract/realmWar"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { amountOf } from "../world/economy"
import { guildsIn } from "../world/guilds/guilds"
import { realmsOf } from "../world/war/realms"
import { clearView } from "./harness/boxes"
import { enterAs } from "./harness/enter"
import { client, close, enterEachTest, play, player } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

/**
 * This panel is hidden during a fight and shown again afterwards, so the tests read its visibility
 * as the start and end of a fight.
 */
const hud = view("CrosswarMapSceneView")
const overview = view("CrossWarView/CrossWarOverView")
const defeat = view("CrossWarDeadView")
/** Screen units per map unit: a height of 1280 shows 1600. */
const SCALE = 0.8

enterEachTest()
beforeEach(async () => {
  // Growing comes before settle, because the new level opens windows that would cover the nodes
  // the tests tap.
  growTo(player, 90, 8)
  play.world.command(player, "event 33 5")
  await settle(client)
})

const sceneOf = ({ realm }: TestClient) => realm.ISN("CrossWarSceneDataCache")
/**
 * Looks the hero up anew at each call. The result is undefined until the map data has arrived, so
 * waits use it as a sign of arrival, and after a reconnection it returns the current object, not
 * an old one.
 */
const heroOf = (who: TestClient) => sceneOf(who).roleMap.get(who.realm.ISN("RoleDataCache").GetRoleId())

/** Closes the windows that open after the hero has reached a new level. */
async function settle(who: TestClient): Promise<void> {
  // The windows need time to open first; clearing at once would miss those that come later.
  await play.run(3)
  await clearView(play, who)
}

/** Chooses a job, a server and its first map, up to the landing map. */
async function goTo(realm: number, who = client): Promise<void> {
  // A server other than the player's own asks for a confirmation after btnGo. The second player of
  // the duel belongs to server 2, so goTo(2, other) gets false here and skips that tap.
  const isAbroad = realm !== who.realm.ISN("RoleDataCache").GetServerId()
  who.realm.ISN("CrossWarControl").open()
  await play.until("the overview", () => isShown(who, `${overview}/battle/btnGo`))
  await play.run(0.5)
  tap(who, `${overview}/battle/jobs/buttons/btnJob2`)
  tap(who, `${overview}/battle/jobs/choice/btnChoose`)
  await play.run(0.5)
  tap(who, yes)
  await play.until("the chosen job", () => isShown(who, `${overview}/battle/jobs/choice/imgUsed`))
  const banners = [1, 2, 3, 4].map(i => `${overview}/battle/servers/server${i}`)
  // Finds the banner by its label instead of its position: realm 2 is the one whose text is
  // "[s2]". A server that isn't among the four banners leaves tap without a path.
  tap(who, banners.find(banner => textOf(who, `${banner}/txtServer`) === `[s${realm}]`)!)
  tap(who, `${overview}/battle/btnGo`)
  await play.run(0.5)
  if (isAbroad) tap(who, yes)
  await play.until("the realm's maps", () => isShown(who, `${view("CrossWarMapOverView")}/content/node1`))
  await play.run(0.5)
  tap(who, `${view("CrossWarMapOverView")}/content/node1`)
  await play.until("the map", () => isShown(who, `${view("CrossWarEnterMapView")}/btnEnter`))
  await play.run(0.5)
  tap(who, `${view("CrossWarEnterMapView")}/btnEnter`)
  // Waits for the data and the screen together, since land taps the panel and the touch before it
  // must reach the landing map.
  await play.until(
    "the landing map",
    () => sceneOf(who).currenSceneType === SceneKind.Select && isShown(who, `${hud}/sendPanel`),
  )
  await play.run(1)
}

/** Taps the map. `x` and `y`: distance from the centre of the screen, in map units. */
function touch(who: TestClient, x: number, y: number): void {
  // Pressing and releasing at the same point without a move makes this a tap and not a drag. Map
  // units become screen units here: y = 300 is sent as 240. Negative y is towards the bottom of
  // the screen, which is south on the map.
  const { input } = who.realm.shared["engine/input"]
  input.touchStart(0, x * SCALE, y * SCALE)
  input.touchEnd(0, x * SCALE, y * SCALE)
}

/** Lands at a point of the landing map. */
async function land(x: number, y: number, who = client): Promise<void> {
  // The touch chooses the point and the button confirms it, so the order matters: the button
  // without a chosen point sends nobody, as the first test shows.
  touch(who, x, y)
  await play.run(0.2)
  tap(who, `${hud}/sendPanel/btnSend`)
  await play.until("the battle map", () => heroOf(who) && !isShown(who, `${hud}/load`))
}

it("lands on a map, walks, wins a fight and leaves the war", async () => {
  await goTo(2)
  // No point has been chosen yet, so the hero has to stay on the landing map and a tip has to
  // appear.
  tap(client, `${hud}/sendPanel/btnSend`)
  await play.run(0.5)
  expect([sceneOf(client).currenSceneType, isShown(client, view("MainView"))]).toEqual([SceneKind.Select, false])
  expect(isShown(client, `${hud}/top/sendTip`)).toBe(true)
  // The chosen monster is less than 400 units from the centre on both axes, so its node
  // coordinates can serve directly as a touch position; the screen shows 800 units above and below
  // the centre.
  const monster = nodeAt(client, "SceneRoot/CrossWarSelectMapScene/unit")!.children.find(
    ({ name, x, y }) => name === "Monster" && Math.abs(x) < 400 && Math.abs(y) < 400,
  )!
  await land(monster.x, monster.y)
  await play.run(1)
  expect(isShown(client, `${hud}/top/sendTip`)).toBe(false)
  // Copies the position, because a reference to an object that is updated while the hero walks
  // would end up being compared with itself.
  const start = { ...heroOf(client)!.pos }
  touch(client, 0, -300)
  await play.run(3)
  expect(heroOf(client)!.pos.y).toBeLessThan(start.y - 100)

  const before = amountOf(player, MEDAL)
  // Selects monsters as targets and switches on the automatic mode, so the hero looks for a fight
  // without further touches.
  tap(client, `${hud}/skillPanel/btnAtkType`)
  tap(client, `${hud}/skillPanel/selNode/btnMonster`)
  tap(client, `${hud}/skillPanel/btnAuto`)
  await play.until("a fight", () => heroOf(client)!.state === SceneObjState.Battle && !isShown(client, hud))
  // A replay from the chat would end the fight without its report.
  expect(client.realm.ISN("FightControl").requestReplay(ChapterType.Arena, () => {})).toBe(false)
  await play.until("its end", () => isShown(client, hud), 120)
  await play.until("a reward", () => isShown(client, view("GoodsGetView")))
  // The score is compared as the text on screen, the medals as the difference in the server's
  // stock.
  expect([textOf(client, `${hud}/top/score/txtNum`), amountOf(player, MEDAL) - before]).toEqual(["4", 2])
  await close("GoodsGetView")

  tap(client, `${hud}/top/btnClose`)
  await play.run(0.5)
  tap(client, yes)
  const { chapterDataCache } = client.realm
  await play.until(
    "the main chapter",
    () => chapterDataCache.chapterType === ChapterType.Main && isShown(client, view("CrossWarView")),
  )
  await play.run(1)
  // Server 0 in the player's data means that the player is on no war map, so the server has
  // registered the exit as well as the client.
  expect([isShown(client, hud), player.data("crossWar").server, isShown(client, view("MainView"))]).toEqual([
    false,
    0,
    true,
  ])
  expect(client.errors.filter(error => error.includes("Error"))).toEqual([])
})

it("walks to the edge of a map and keeps only near scenery loaded", async () => {
  await goTo(2)
  // There are no fights north of the holy object.
  await land(-400, 500)
  await play.run(1)
  // Finds the smallest x among the loaded scenery nodes. It rises as scenery behind the hero is
  // unloaded, so the sign change from the start to the right edge shows that the western part is
  // gone.
  const leftmost = () =>
    Math.min(...nodeAt(client, "SceneRoot/CrossWarMapScene/map")!.children[0]!.children.map(({ x }) => x))
  expect(leftmost()).toBeLessThan(0)
  const { input } = client.realm.shared["engine/input"]
  // The finger goes down, moves to the right and stays down, which keeps the hero walking until
  // touchEnd. Waiting two more seconds past 12,300 lets the hero run into the limit.
  input.touchStart(0, 0, -200)
  for (const x of [60, 80]) input.touchMove(0, x, -200)
  await play.until("the right edge", () => heroOf(client)!.pos.x > 12_300)
  await play.run(2)
  input.touchEnd(0, 80, -200)
  // With 0 digits, toBeCloseTo accepts a difference below 0.5, so the hero has to stop at 12,440
  // almost exactly.
  expect(heroOf(client)!.pos.x).toBeCloseTo(12_440, 0)
  expect(leftmost()).toBeGreaterThan(0)
  // The upper bound also catches an empty map: Math.min without arguments gives Infinity, which
  // would pass the check above.
  expect(leftmost()).toBeLessThan(12_500)
})

it("lets players of two servers fight, and revives the loser after a wait", async () => {
  const other = await enterAs(play, "ben", 2)
  const rival = play.heroOf("ben")
  // The rival is grown further than the player, 110 and 9 against 90 and 8, because the rest of
  // the test needs the player to lose.
  growTo(rival, 110, 9)
  await settle(other)
  await goTo(2)
  await goTo(2, other)
  await land(40, -200)
  await land(40, -200, other)
  await play.run(0.5)
  expect(sceneOf(client).roleMap.get(rival.id)?.role?.serv_id).toBe(2)

  // Both heroes landed at the same point, so the opponent is in the middle of the screen and a
  // touch there selects them.
  touch(other, 0, 0)
  await play.run(0.5)
  // The attack button is below the selected opponent.
  touch(other, 0, -136)
  // The duel has to start and end for both players; watching one screen would miss a client that
  // was left out.
  await play.until("the duel on both screens", () => [client, other].every(who => !isShown(who, hud)))
  await play.until("its end", () => [client, other].every(who => isShown(who, hud)), 120)
  await play.until("the defeat", () => isShown(client, defeat))
  const { kills } = rival.edition("crossWar", ActivityType.CrossWar)
  expect([heroOf(client)!.state, heroOf(other)!.state, kills]).toEqual([SceneObjState.Dead, SceneObjState.Normal, 1])
  // A defeat costs idle rewards, but never more than there are.
  expect(player.data("crossWar").idle).toBe(0)

  // This tap comes too early. The hero has to stay dead until the wait is over.
  tap(client, `${defeat}/buttons/btnRevive2`)
  await play.run(0.5)
  expect(heroOf(client)!.state).toBe(SceneObjState.Dead)
  // A new login doesn't shorten the wait.
  player.session!.cut()
  await play.until("a lost connection", () => !player.isOnline)
  await play.until("the defeat again", () => heroOf(client) && isShown(client, defeat))
  expect(heroOf(client)!.state).toBe(SceneObjState.Dead)
  // Remembers the diamonds to show below that a revival after the full wait costs none.
  const rich = amountOf(player, ItemIdDefine.Diamond)
  await play.run(12)
  tap(client, `${defeat}/buttons/btnRevive2`)
  await play.until("the revival", () => !isShown(client, defeat))
  await play.run(0.5)
  expect([heroOf(client)!.state, heroOf(client)!.hp, amountOf(player, ItemIdDefine.Diamond)]).toEqual([
    SceneObjState.Normal,
    10_000,
    rich,
  ])
})

it("captures a holy object, restores the map after a lost connection, and ends the invasion in time", async () => {
  await goTo(2)
  await land(0, -100)
  // Needs the hero just south of the holy object and the panel visible. It closes the reward at
  // the end; otherwise the next call would take the old window for its own reward.
  const attackHoly = async () => {
    await play.run(0.5)
    touch(client, 0, 300)
    await play.until("a fight", () => !isShown(client, hud))
    await play.until("its end", () => isShown(client, hud), 120)
    await play.until("a reward", () => isShown(client, view("GoodsGetView")))
    client.realm.uiMgr.close("GoodsGetView")
  }
  await attackHoly()
  // One won fight takes 5% from the holy object, so capturing it by fights alone would take long.
  // The command below shortens this to one more fight.
  expect(textOf(client, `${hud}/bossList/view/content/0/txtHp`)).toBe("95%")
  play.world.command(player, "holy 5")
  await play.run(5)
  await attackHoly()
  await play.run(1)
  // Reads the number of holy objects per realm from the server. After the capture the first realm
  // has two and the second, on whose map this happens, has none.
  const held = () => realmsOf(play.world).map(({ holy_num }) => holy_num)
  expect([isShown(client, `${hud}/bossList/view/content/0`), held()]).toEqual([false, [2, 0, 1, 1]])

  const place = heroOf(client)!.pos.x
  player.session!.cut()
  await play.until("a lost connection", () => !player.isOnline)
  // The client has to request the map again.
  sceneOf(client).roleMap.clear()
  // The role map was emptied above, so a hero found here can only come from data that the client
  // received afterwards.
  await play.until("a new connection", () => player.isOnline && heroOf(client))
  await play.run(2)
  const units = nodeAt(client, "SceneRoot/CrossWarMapScene/unit")!.children.length
  const { roleMap } = sceneOf(client)
  // The hero must be where the connection broke, and each entry of the role map except those of
  // type 3 must have one node. Units drawn twice after the reconnection would make the count too
  // high.
  expect([heroOf(client)!.pos.x, units]).toEqual([
    place,
    [...roleMap.values()].filter(who => who.obj_type !== 3).length,
  ])

  // Moves the end of the stay to one second from now, so the report comes without waiting for the
  // real end.
  player.data("crossWar").endTime = play.world.seconds() + 1
  const report = view("CrossWarBattleReportView")
  await play.until("the report", () => isShown(client, report))
  await play.run(1)
  expect([isShown(client, hud), player.data("crossWar").server]).toEqual([false, 0])
})

it("leaves a map each time it is closed, also before it has arrived", async () => {
  // The second pass shows that closing the view left nothing behind that prevents another entry.
  for (const _ of ["once", "again"]) {
    play.world.command(player, "war 2 1")
    await play.run(0.5)
    client.realm.ISN("CrossWarControl").open()
    await play.until("the battle map", () => heroOf(client) && isShown(client, hud))
    client.realm.uiMgr.close("CrosswarMapSceneView")
    await play.run(1)
    expect(player.data("crossWar").server).toBe(0)
  }

  play.world.command(player, "war 2 1")
  await play.run(0.5)
  // The answer now takes 0.4 s and the view is closed after 0.2 s, so the map arrives for a view
  // that is already gone. The run of two seconds lets that answer come in before the check.
  play.world.levers.answerDelay = 400
  client.realm.ISN("CrossWarControl").open()
  await play.run(0.2)
  client.realm.uiMgr.close("CrosswarMapSceneView")
  await play.run(2)
  play.world.levers.answerDelay = 0
  expect([sceneOf(client).currenSceneType, player.data("crossWar").server]).toEqual([SceneKind.None, 0])
})

it("opens the preview of a war once per round", async () => {
  const { realm } = client
  const preview = () => isShown(client, "UIRoot/TopView/CrossWarPreview")
  const war = realm.ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)!
  // Changes the cached activity in place, so the control sees a round for which it has shown no
  // preview yet.
  Object.assign(war, { round: war.round + 1 })
  realm.ISN("CrossWarControl").checkShowPreview()
  // The next update arrives before the preview has opened.
  realm.ISN("CrossWarControl").checkShowPreview()
  await play.until("the preview", preview)
  await close("CrossWarPreview")
  realm.ISN("CrossWarControl").checkShowPreview()
  // Gives a wrongly opened preview time to appear; an immediate check would pass in any case.
  await play.run(0.5)
  expect(preview()).toBe(false)
})

it("opens guilds instead of players from a rank list of guilds", async () => {
  const { realm } = client
  // Turns list 1031 into a list of guilds for this client, before the view reads its
  // configuration.
  Object.defineProperty(realm.configRanktype.getDataByKey(1031)!, "rank_type", { value: 32 })
  realm.uiMgr.openView("CrossWarView")
  await play.run(0.5)
  realm.uiMgr.getOpenView("CrossWarView")!.setIndex(PanelTabType.Cross_War_Rank)
  const row = `${view("CrossWarView/CrossWarRankView")}/content/rankList/view/content/0/imgFrame`
  await play.until("the rank list", () => isShown(client, row))
  await play.run(0.5)
  const [guild] = guildsIn(play.world)
  // Row 0 of the scroll list belongs to entry 3, the fourth place. The guild's id is set after the
  // row was drawn, so the tap has to read it from the cached entry.
  Object.assign(realm.ISN("RankModel").GetRankInfoByType(1031)!.rank_list[3]!, { belong_id: guild!.id })
  tap(client, row)
  await play.until("the guild", () => isShown(client, view("GuildInfoView")))
})

it("shows the last reward range without an end", async () => {
  client.realm.uiMgr.openView("CrossWarRewardView", 1)
  const rewards = `${view("CrossWarRewardView")}/root`
  await play.until("the rewards", () => isShown(client, `${rewards}/ScrollView/view/content/5`))
  const texts = ["ScrollView/view/content/5/range/place", "own/mark"].map(row =>
    textOf(client, `${rewards}/${row}/txtPlace`),
  )
  expect(texts).toEqual(["31+", "31+"])
})

it("mails the rewards of all rank lists after the war", async () => {
  play.world.answer(player, "cross_war.cross_war_info_c2s", {})
  // Gives the player points without a fight, which is enough for a place in one list but not in
  // the list of victories.
  player.edition("crossWar", ActivityType.CrossWar).score = 5
  // Moves the clock by whole days and ticks the server once for each, so the war ends and its mail
  // is written without playing the time through. The clock counts milliseconds, DAY seconds.
  for (let day = 0; day < 6; day++) {
    play.time.now += DAY * 1000
    play.world.tick()
  }
  const { goods_list, content } = player.data("mail").mails.find(({ cfg_id }) => cfg_id === 33)!
  // The player has points, but no victories over players.
  const [hero, fighter, hunter, realm] = content.arg_list.map(({ v, name }) => name || Number(v))
  expect([hero, hunter]).toEqual([expect.any(Number), "–"])
  expect(Number(hero)).toBeGreaterThan(30)
  // Takes the last row whose range starts at or before the place, which relies on rows sorted by
  // ascending place. A place of 1e9 therefore selects the last, open range.
  const of = (type: number, place: number) =>
    play.world.tables.Cross_war_rank_reward.getDataByList("type", type)!.findLast(({ range }) => range[0] <= place)!
      .reward[0]![1]
  // The mail holds one sum for four lists. The list without a place still pays its last range,
  // hence 1e9 for type 5.
  const medals = of(1, Number(hero)) + of(2, Number(fighter)) + of(5, 1e9) + of(4, Number(realm))
  expect(goods_list.find(({ gtid }) => gtid === MEDAL)!.num).toBe(medals)
})
