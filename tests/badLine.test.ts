/**
 * What brings goods or costs some, on a line that breaks and under a hasty finger: the request gets lost on its way, then
 * the answer to it, and the player taps twice each time. It must have been done once, and no dot may tell otherwise.
 */

import { afterAll, afterEach, beforeAll, expect, it, vi } from "vitest"
import type { Node } from "../src/engine/Node"
import { opening, readSamples } from "../tools/samples"
import type { Player } from "../world/Player"
import { enterAs, isRunning } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

/**
 * Read once while the module loads, before a test starts; the tests then look up their feature in
 * this shared list.
 */
const features = await readSamples()
let play: Play
let client: TestClient
/**
 * All tests share one world, so a running number gives each hero a name of its own and no test
 * inherits another's goods.
 */
let heroes = 0

beforeAll(async () => {
  play = await Play.start()
  // What the cast gives or says would change goods and dots meanwhile.
  play.sendCastAway()
})
// A test that fails between muting the world and mending the line would leave it mute, so the
// lever is reset here as well.
afterEach(() => {
  client.close()
  play.clients.length = 0
  play.world.levers.silent = false
})
afterAll(() => play.stop())

// A row holds a title, the feature with its samples, the view, the button's path below that view,
// and the request without its _c2s ending, which the count appends.
it.each([
  ["mail", "people/mail", "MailView", "btnClaim", "mail.mail_claim"],
  [
    "a friend's gift",
    "people/friend",
    "FriendView",
    "FriendListView/scroll/view/content/0/btnGift",
    "friend.friend_claim_gift",
  ],
  ["a day's chest", "trade/gifts", "DailyGiftView", "chest/btnChest", "pay_mall.pay_mall_reward"],
  ["a fund", "trade/fund", "FundView", "btnAll", "fund.fund_get_reward_all"],
  [
    "a task of an event",
    "activity/opentask",
    "ActivityOpenTaskView",
    "pages/page0/scroll/view/content/0/btnGet",
    "act.act_task_reward",
  ],
  [
    "a way's milestone",
    "activity/valentine",
    "ActivityValentinePassView",
    "milestones/box0/itemGrid",
    "war_token.war_token_claim_special_reward",
  ],
  ["flowers", "people/marriage", "MarryFlowerBuyView", "btnBuy", "marry.favor_buy_flower"],
  ["tickets", "people/arena", "PvpBuyView", "btnBuy", "arena.arena_buy"],
  ["a gift to the guild", "people/guild", "GuildDonateView", "btnDonate", "guild.guild_donate"],
  ["boxes", "hero/equip", "EquipMultiOpenView", "btnStart", "equip.equip_box_open_all"],
  ["pillows", "activity/slumberparty", "SlumberPartyFightView", "btnTen", "act.act_pillow_throw"],
] as const)("%s", async (_what, feature, name, button, request) => {
  const { samples, prepare } = features.find(each => each.feature === feature)!
  const hero = `hero${heroes++}`
  // The hero is prepared before logging in, so the client gets the prepared state with its login.
  prepare?.(play.world.addHero(hero))
  client = await enterAs(play, hero)
  await play.run(1, 0.1)
  // The main chapter would go on earning goods, and the comparison of goods below could no longer
  // tell what the button brought.
  client.realm.battleMain.update = () => {}
  const path = `UIRoot/NormalView/${name}/${button}`
  const show = async () => {
    client.evaluate(opening(name, samples[name]!))
    await play.until(name, () => isShown(client, path))
    await play.run(0.5, 0.1)
  }
  // Without a replacement the spy still calls the real method, so the world works as usual while
  // its requests are counted.
  const answer = vi.spyOn(play.world, "answer")
  const taken = () => answer.mock.calls.filter(([, asked]) => asked === `${request}_c2s`).length

  await show()
  // No time passes between the taps and the cut, so the request is lost on its way. The count must
  // still be 0 after the reconnect: the client doesn't send it later by itself.
  tapTwice(path)
  await breakLine()
  expect(taken()).toBe(0)

  // The window may or may not outlive the reconnect; it is opened again only if its button is
  // gone.
  if (!isShown(client, path)) await show()
  // `goods` stays the hero's live object, whereas `before` is a copy that later changes don't
  // touch.
  const { goods } = play.player.saved
  const before = { ...goods }
  // The world now does what is asked, but its answer is lost. The lever must be set before the
  // taps, and breakLine releases it again.
  play.world.levers.silent = true
  tapTwice(path)
  await play.run(0.2, 0.1)
  await breakLine()
  // Two taps, a lost answer and a reconnect must add up to one request, not two.
  expect(taken()).toBe(1)
  expect(goods).not.toEqual(before)
  await play.run(1, 0.1)
  answer.mockRestore()

  // The dots after the outage are compared with those of a new login by the same hero, which has
  // no leftovers from the broken line.
  const dots = dotsOf(client)
  client.close()
  play.clients.length = 0
  client = await enterAs(play, hero)
  await play.run(2, 0.1)
  expect(dots).toEqual(dotsOf(client))
})

it.each(["what the road has told", "the answer to it"])("the road goes on when the line takes %s", async what => {
  const hero = play.world.addHero(`road${heroes++}`)
  hero.saved.goods[3] = 300_000
  client = await enterAs(play, hero.saved.uid)
  // The real method is taken out before the spy replaces it; fetched afterwards, it would be the
  // spy, calling itself without end.
  const { answer, levers } = play.world
  const spy = vi.spyOn(play.world, "answer").mockImplementation((player, name, body) => {
    const isReport = name === "main_chapter.main_chapter_result_c2s"
    levers.silent = isReport
    // In the first case the report is dropped before the world sees it. In the second the world
    // handles it, but silently. Other requests pass in both.
    if (!isReport || what.startsWith("the answer")) answer.call(play.world, player, name, body)
    if (isReport) player.session!.cut()
    // Only the first report is lost; from here on the world answers by its real method again.
    if (isReport) spy.mockRestore()
    levers.silent = false
  })
  while (isRunning(client)) await play.run(0.1, 0.1)
  const tell = vi.spyOn(hero, "send")
  const { part } = hero.data("mainChapter")
  await play.run(40, 0.1)
  // With part 5 at the cut, 7 must be reached. A single step could come from the lost report
  // alone; two show that the road really goes on.
  expect(hero.data("mainChapter").part).toBeGreaterThan(part + 1)
  expect(tell.mock.calls.filter(([name]) => name === "error.error_info_s2c")).toEqual([])
})

it.each([
  ["an event's game", "activity/autumn", "ActivityAutumnShotView", hero => play.world.command(hero, "event 36 0")],
  ["a guild", "people/guild", "GuildView", hero => play.world.answer(hero, "guild.guild_dissolve_c2s", {})],
] satisfies [string, string, string, (hero: Player) => void][])(
  "%s that is no more when the line is back has no window any more",
  async (_what, feature, name, end) => {
    const { samples, prepare } = features.find(each => each.feature === feature)!
    const hero = play.world.addHero(`hero${heroes++}`)
    prepare?.(hero)
    client = await enterAs(play, hero.saved.uid)
    await play.run(1, 0.1)
    client.evaluate(opening(name, samples[name]!))
    await play.until(name, () => isShown(client, view(name)))
    // The first round cuts the line and changes nothing else, so the window must stay. Only then
    // does the second round prove that it closes because of the end.
    for (const isOver of [false, true]) {
      hero.session!.cut()
      // Ended after the cut, so the client can learn of it only when it is back.
      if (isOver) end(hero)
      await breakLine()
      expect(isShown(client, view(name))).toBe(!isOver)
    }
  },
)

/** Faster than the next frame. */
function tapTwice(path: string): void {
  tap(client, path)
  const { input } = client.realm.shared["engine/input"]
  const node = nodeAt(client, path)!
  // The offset leads from the anchor to the middle: at a width of 200, anchorX 0 gives 100 and
  // anchorX 0.5 gives 0.
  const { x, y } = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
}

/** Whatever is under way is lost. */
async function breakLine(): Promise<void> {
  for (const session of play.world.sessions) session.cut()
  // The world must speak again before the client returns, or the new login would stay unanswered.
  play.world.levers.silent = false
  // Time has to pass before the first look, because right after the cut the client may not have
  // noticed it and would still count as running.
  do await play.run(0.2, 0.2)
  while (!isRunning(client))
  await play.run(0.5, 0.1)
}

/** The places on the main screen where a dot calls; the chat's also tells of what has come just now. */
function dotsOf(client: TestClient): string[] {
  const found: string[] = []
  const visit = (node: Node, path: string) => {
    if (node.name === "RedPoint" && node.children.some(({ name, active }) => name.startsWith("point") && active))
      found.push(path)
    for (const child of node.children) visit(child, `${path}/${child.name}`)
  }
  visit(nodeAt(client, view("MainView"))!, "")
  // Sorted, so that the order of the nodes doesn't matter when two clients are compared.
  return found.filter(path => !path.includes("btnChat")).sort()
}
