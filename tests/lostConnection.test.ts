/**
 * Tests actions that give or cost goods with double taps and lost connections: first the request is lost, then the
 * reply. The server must run the action exactly once, and the red dots must be up to date afterwards.
 */

import { afterAll, afterEach, beforeAll, expect, it, vi } from "vitest"
import { ChapterType } from "../src/battle/enums"
import { ActivityType } from "../src/config/contract/activities"
import { CombatType } from "../src/config/contract/capture"
import { FarmGoods } from "../src/config/contract/farm"
import { ParkKind } from "../src/config/contract/parking"
import type { Node } from "../src/engine/Node"
import { opening, readSamples } from "../tools/samples"
import { createCrop } from "../world/farm/crops"
import { beginTheft } from "../world/farm/thefts"
import type { Player } from "../world/Player"
import { staysIn } from "../world/parking/stays"
import { enterAs, isRunning } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

/**
 * Entries are looked up by feature path. One holds the samples to open its views with, keyed by
 * view name, and an optional `prepare` that sets up a hero for them.
 */
const features = await readSamples()
let play: Play
let client: TestClient
/**
 * The tests share one world, so they number their heroes from this counter. A reused name would
 * bring along the goods and progress of an earlier test.
 */
let heroes = 0

beforeAll(async () => {
  play = await Play.start()
  // Bots would change goods and red dots.
  play.sendBotsOffline()
})
// The world outlives the test. If a test fails while the server is silent or slow, the levers must
// be reset here, or the next login would get no timely reply.
afterEach(() => {
  client.close()
  // Empties the array in place, so that whoever holds a reference to it also sees that the closed
  // client is gone.
  play.clients.length = 0
  play.world.levers.set({ silent: false, answerDelay: 0 })
})
afterAll(() => play.stop())

// The columns are a description, the feature path in the samples, the view, the button's path
// below the view, and the request without its `_c2s` suffix.
it.each([
  ["mail", "people/mail", "MailView", "btnClaim", "mail.mail_claim"],
  [
    "a friend's gift",
    "people/friend",
    "FriendView",
    "FriendListView/scroll/view/content/0/btnGift",
    "friend.friend_claim_gift",
  ],
  ["a daily chest", "trade/gifts", "DailyGiftView", "chest/btnChest", "pay_mall.pay_mall_reward"],
  ["a fund", "trade/fund", "FundView", "btnAll", "fund.fund_get_reward_all"],
  [
    "a task of an event",
    "activity/opentask",
    "ActivityOpenTaskView",
    "pages/page0/scroll/view/content/0/btnGet",
    "act.act_task_reward",
  ],
  [
    "a milestone of a pass",
    "activity/valentine",
    "ActivityValentinePassView",
    "milestones/box0/itemGrid",
    "war_token.war_token_claim_special_reward",
  ],
  ["flowers", "people/marriage", "MarryFlowerBuyView", "btnBuy", "marry.favor_buy_flower"],
  ["arena tickets", "people/arena", "PvpBuyView", "btnBuy", "arena.arena_buy"],
  ["a donation to the guild", "people/guild", "GuildDonateView", "btnDonate", "guild.guild_donate"],
  ["boxes", "hero/equip", "EquipMultiOpenView", "btnStart", "equip.equip_box_open_all"],
  ["pillows", "activity/slumberparty", "SlumberPartyFightView", "btnTen", "act.act_pillow_throw"],
] as const)("runs the action once: %s", async (_what, feature, name, button, request) => {
  const { samples, prepare } = features.find(each => each.feature === feature)!
  const hero = `hero${heroes++}`
  // The server's data must be ready before the hero enters, so that the client starts with it and
  // later changes come from the tested action alone.
  prepare?.(play.world.addHero(hero))
  client = await enterAs(play, hero)
  await play.run(1, 0.1)
  // Stops the fight in the client. Its rewards would change the goods, and the comparison with
  // `before` would succeed even if the action did nothing.
  client.realm.battleMain.update = () => {}
  const path = `UIRoot/NormalView/${name}/${button}`
  // Opens the view with its sample and waits for the button. The extra half second lets the view
  // settle before it is tapped.
  const show = async () => {
    client.evaluate(opening(name, samples[name]!))
    await play.until(name, () => isShown(client, path))
    await play.run(0.5, 0.1)
  }
  // The spy still calls the real method. It counts the requests that get through to the server,
  // not the taps or the messages that the client sends.
  const answer = vi.spyOn(play.world, "answer")
  const received = () => answer.mock.calls.filter(([, name]) => name === `${request}_c2s`).length

  await show()
  // No time runs between the taps and the cut, so the request is still pending and gets lost. The
  // server must not have seen it, neither now nor as a repetition after the reconnect.
  tapTwice(path)
  await loseConnection()
  expect(received()).toBe(0)

  // Depending on the view, the reconnect may have closed it. It is opened again only if its button
  // is gone.
  if (!isShown(client, path)) await show()
  const { goods } = play.player.saved
  // `goods` is the live object of the player, so the later comparison needs a copy.
  const before = { ...goods }
  // From here the server runs requests, but its replies are lost. `loseConnection` turns this off
  // again before the client reconnects.
  play.world.levers.silent = true
  tapTwice(path)
  await play.run(0.2, 0.1)
  await loseConnection()
  // Two taps and a reconnect must add up to one request: the second tap is held back while the
  // first is unanswered, and the client doesn't repeat the request afterwards.
  expect(received()).toBe(1)
  expect(goods).not.toEqual(before)
  await play.run(1, 0.1)
  answer.mockRestore()

  // The reference for the red dots is a fresh login of the same hero, which starts without
  // anything remembered by the old client. A dot that is stale or missing after the reconnect
  // shows up as a difference.
  const dots = dotsOf(client)
  client.close()
  play.clients.length = 0
  client = await enterAs(play, hero)
  await play.run(2, 0.1)
  expect(dots).toEqual(dotsOf(client))
})

it("runs an action once per reply if the player taps faster than a slow server answers", async () => {
  const hero = play.world.addHero(`hero${heroes++}`)
  features.find(({ feature }) => feature === "hero/statue")!.prepare!(hero)
  // Enough for some draws. All others are refused.
  hero.saved.goods[9] = 300
  // The hero's goods are set before this login, so the client knows from the start what it can
  // spend.
  client = await enterAs(play, hero.saved.uid)
  await play.run(5, 0.1)
  play.world.levers.answerDelay = 1500
  const answer = vi.spyOn(play.world, "answer")
  const send = vi.spyOn(hero.session!, "send")
  // Calls the draw about 150 times in 30 seconds, far more often than the server can reply with a
  // delay of 1.5 seconds.
  for (let time = 0; time < 30; time += 0.2) {
    client.realm.ISN("StatueCotrol").reqStatueDraw(1)
    await play.run(0.2, 0.1)
  }
  const draws = answer.mock.calls.filter(([, name]) => name === "home.home_farm_statue_refresh_c2s").length
  // Six or seven heartbeats in about 30 seconds are one in roughly 5 seconds. The slow replies and
  // the many calls must neither suppress nor multiply them.
  const heartbeats = send.mock.calls.filter(([name]) => name === "login.heart_beat_s2c").length
  answer.mockRestore()
  expect(draws).toBeGreaterThan(30 / 2)
  // One draw per reply allows at most 30 / 1.5 = 20 draws. The lower bound of 15 makes sure that
  // the client goes on after a reply, including a refusal, instead of staying blocked.
  expect(draws).toBeLessThanOrEqual(30 / 1.5)
  expect([6, 7]).toContain(heartbeats)
})

it.each(["report", "reply"])("continues the main chapter if the %s is lost after a fight", async lost => {
  const hero = play.world.addHero(`road${heroes++}`)
  hero.saved.goods[3] = 300_000
  client = await enterAs(play, hero.saved.uid)
  // `answer` must be taken before the spy is installed. Afterwards the property is the mock, which
  // would then call itself. As a detached method it needs `call` with the world as `this`.
  const { answer, levers } = play.world
  // With a lost report, the server doesn't run the message at all. With a lost reply, it runs it
  // silently. In both cases the session is cut at once, and the spy removes itself, so that a
  // repeated report is handled normally.
  const spy = vi.spyOn(play.world, "answer").mockImplementation((player, name, body) => {
    const isReport = name === "main_chapter.main_chapter_result_c2s"
    levers.silent = isReport
    if (!isReport || lost === "reply") answer.call(play.world, player, name, body)
    if (isReport) player.session!.cut()
    if (isReport) spy.mockRestore()
    levers.silent = false
  })
  // Runs until the client notices the cut that follows its first chapter report.
  while (isRunning(client)) await play.run(0.1, 0.1)
  const send = vi.spyOn(hero, "send")
  const { part } = hero.data("mainChapter")
  await play.run(40, 0.1)
  // `part` is a number copied before the wait. Going beyond `part + 1` proves that the chapter
  // continues past the interrupted fight and doesn't just finish it.
  expect(hero.data("mainChapter").part).toBeGreaterThan(part + 1)
  expect(send.mock.calls.filter(([name]) => name === "error.error_info_s2c")).toEqual([])
})

it.each([
  ["an event's game", "activity/autumn", "ActivityAutumnShotView", hero => play.world.command(hero, "event 36 0")],
  ["a guild", "people/guild", "GuildView", hero => play.world.answer(hero, "guild.guild_dissolve_c2s", {})],
] satisfies [string, string, string, (hero: Player) => void][])(
  "closes the window of %s that ended during a lost connection",
  async (_what, feature, name, end) => {
    const { samples, prepare } = features.find(each => each.feature === feature)!
    const hero = play.world.addHero(`hero${heroes++}`)
    prepare?.(hero)
    client = await enterAs(play, hero.saved.uid)
    await play.run(1, 0.1)
    client.evaluate(opening(name, samples[name]!))
    await play.until(name, () => isShown(client, view(name)))
    // The first round is the control: a mere loss of the connection must leave the window open. In
    // the second round the event or guild ends as well, and the window must close.
    for (const isOver of [false, true]) {
      hero.session!.cut()
      // This must come after the cut, so that the client can't hear of the end while it is
      // connected and has to find out during the reconnect.
      if (isOver) end(hero)
      await loseConnection()
      expect(isShown(client, view(name))).toBe(!isOver)
    }
  },
)

it.each<[string, ChapterType, (hero: Player, rival: Player) => void]>([
  [
    "the tournament",
    ChapterType.CrossPvp,
    hero => {
      play.world.command(hero, "tournament 1")
      client.realm.ISN("PvpControl").reqCrossPvpCombat(0)
    },
  ],
  ["a friend", ChapterType.RoleSolo, (_, { id }) => client.realm.ISN("PvpControl").reqSoloStart(id)],
  [
    "a captive",
    ChapterType.Slave,
    (_, { id }) => client.realm.ISN("SlaveControl").reqCaptureSlaveCombat(CombatType.Own, id),
  ],
  [
    "a guest of the stables",
    ChapterType.ParkPvp,
    hero => {
      play.world.answer(hero, "car_park.car_park_info_c2s", { type: ParkKind.Private, master_id: hero.id, ceng: 0 })
      const [guest] = staysIn(play.world, ParkKind.Private, hero.id)
      client.realm.ISN("ParkingControl").reqParkCombat(ParkKind.Private, hero.id, guest!.pos)
    },
  ],
  [
    "a thief on the farm",
    ChapterType.Farm,
    (hero, thief) => {
      // The theft is set up directly on the server, because the request refers to an existing crop
      // and its thief. The crop must lie on the hero's land before the thief begins.
      const crop = createCrop(hero, FarmGoods.Seed, play.world.seconds())
      hero.data("farm").lands[1] = crop
      beginTheft(thief, hero, crop)
      client.realm.ISN("PlantControl").reqHomeFarmBattleBegin(crop.id, thief.id, undefined, 1)
    },
  ],
  [
    "a thief in an event's den",
    ChapterType.HalloweenPvp,
    hero => {
      play.world.command(hero, "event 120 7")
      client.realm.ISN("EventDens").send_24_68(ActivityType.RobCasePvp, [])
    },
  ],
])("shows a duel that was lost with the connection: %s", async (_rival, type, challenge) => {
  const hero = play.world.addHero(`hero${heroes++}`)
  growTo(hero, 60, 5)
  client = await enterAs(play, hero.saved.uid)
  await play.run(1, 0.1)
  // The server runs the duel, but the client doesn't get the reply. After the reconnect it must
  // still show the duel, recognized by its chapter type.
  play.world.levers.silent = true
  challenge(hero, play.world.people.rivals(hero, [0.5])[0]!)
  await play.run(0.2, 0.1)
  await loseConnection()
  await play.until("the duel", () => client.realm.battleMain.data.chapterType === type)
})

/** Taps twice within a frame. */
function tapTwice(path: string): void {
  tap(client, path)
  // The second tap goes straight to the input, with no time run since the first. The node is
  // looked up again and must still exist.
  const { input } = client.realm.shared["engine/input"]
  const node = nodeAt(client, path)!
  // The touch goes to the node's centre, which is given relative to its anchor. With a width of
  // 100, an `anchorX` of 0 gives 50, 0.5 gives 0 and 1 gives -50.
  const { x, y } = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
}

/** Cuts the connection, which loses all pending messages, and waits for the reconnect. */
async function loseConnection(): Promise<void> {
  for (const session of play.world.sessions) session.cut()
  // Must be off before time runs again, or the new login would get no replies and the loop below
  // would not end.
  play.world.levers.silent = false
  // The first step is unconditional, because the client still counts as running until it has
  // noticed the cut.
  do await play.run(0.2, 0.2)
  while (!isRunning(client))
  await play.run(0.5, 0.1)
}

/** Returns the paths of the red dots on the main screen, except for the chat, which shows new messages. */
function dotsOf(client: TestClient): string[] {
  const found: string[] = []
  const visit = (node: Node, path: string) => {
    // The `RedPoint` node alone means nothing; an active child such as `point` makes the dot.
    // Hidden parents aren't considered, so dots in closed parts of the screen are compared, too.
    if (node.name === "RedPoint" && node.children.some(({ name, active }) => name.startsWith("point") && active))
      found.push(path)
    for (const child of node.children) visit(child, `${path}/${child.name}`)
  }
  visit(nodeAt(client, view("MainView"))!, "")
  // Sorting makes two lists comparable even if the screens have built their children in a
  // different order.
  return found.filter(path => !path.includes("btnChat")).sort()
}
