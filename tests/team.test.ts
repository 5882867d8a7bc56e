/*
 * Plays the team dungeon in three ways: with bots found by the search, with an invited friend and
 * a second client, and across lost connections. Each test grows the player and opens the room
 * first. Taps and requests come from the clients, and the results are checked both on their
 * screens and in the world's data. The player's ropes are followed from win to win, since each
 * rewarded victory costs one.
 */
import { expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { ChapterType } from "../src/battle/enums"
import { KNOT, ROPE } from "../src/config/contract/goods"
import { Habit } from "../world/people/Bot"
import { enterAs, isRunning } from "./harness/enter"
import { client, enterEachTest, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, tap, tapOn, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

enterEachTest()

const room = `${view("MakeTeamView")}/root`
const member = (place: number) => `${room}/nodeTeamShow/NodeMember${place}`
const won = "UIRoot/TopView/RewardGetView"
const isOpen = ({ realm }: TestClient, name: string) => !!realm.uiMgr.findOpenView(name)

async function enterRoom(): Promise<void> {
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  client.realm.uiMgr.openView("MakeTeamView")
  // The player's own mark at the first place shows that the room has its data, not just that the
  // view is open.
  await play.until("the room", () => isShown(client, `${member(0)}/imgSelf`))
  await play.run(0.3)
}

it("wins the team dungeon with two bots, and can repeat it", async () => {
  growTo(player, 45, 6)
  await play.run(3)
  await enterRoom()
  tap(client, `${room}/nodeBtn/node/btnReady`)
  // The quick second tap must not stop the search.
  for (let i = 0; i < 2; i++) {
    tapOn(client, `${room}/nodeBtn/node1/btnMatch`)
    await play.run(0.13)
  }
  // The places count from 0, so a ready member at place 2 means that the team of three is full.
  await play.until("company", () => isShown(client, `${member(2)}/nodeReady`), 10)
  expect(isShown(client, `${room}/nodeDesc/level/btnRight`)).toBe(false)
  // Taken before the fight, because the reward is checked as a difference. Goods the player has
  // never had are missing from the record, hence the fallback to 0.
  const shards = player.saved.goods[Goods.RelicShard] ?? 0
  tap(client, `${room}/nodeBtn/node/btnReady`)
  const { battleMain } = client.realm
  await play.until(
    "the fight",
    () => battleMain.data.chapterType === ChapterType.Team3 && battleMain.playerCtrs.length === 3,
  )
  expect(isOpen(client, "MakeTeamView")).toBe(false)
  await play.until("the victory", () => isShown(client, `${won}/root/gate`), 400)
  // The first reward in the level's row gives the least number of shards to expect. The gain may
  // be higher, so the check below uses `>=`.
  const [, first] = play.world.tables.Legacy_team_chapter.getDataByList("level", 1)![0]!.reward[0]!
  const gain = player.saved.goods[Goods.RelicShard]! - shards
  expect([gain >= first, player.saved.goods[ROPE], player.data("dungeon").records[ChapterType.Team3]!.best]).toEqual([
    true,
    1,
    1,
  ])
  expect(client.errors.filter(text => /error|otherwise/i.test(text))).toEqual([])

  // The team stays together and goes on to the next level. Without ropes, the player can only help.
  expect(client.realm.ISN("TeamDataCache").teamDiff).toBe(2)
  // The reward window has to go first, or the wait for the second victory would end at once on the
  // window of the first.
  client.realm.uiMgr.close("RewardGetView")
  await play.run(0.3)
  tap(client, `${room}/nodeBtn/node/btnReady`)
  await play.until("the second victory", () => isShown(client, `${won}/root/gate`), 400)
  expect([player.saved.goods[ROPE] ?? 0, isOpen(client, "MakeTeamView")]).toEqual([0, false])
  expect(player.saved.goods[KNOT]).toBe(2)
})

it("invites friends, accepts players from a card, and returns to the fight after a lost connection", async () => {
  growTo(player, 45, 6)
  // The bot has to be one that accepts invitations, since the test waits for its answer.
  const friend = play.world.people.near(player, 20).find(({ habits }) => habits.has(Habit.Accept))!
  player.data("friend").friends = [friend.id]
  friend.forcedOnline = true
  await play.run(3)
  await enterRoom()
  tap(client, `${room}/nodeBtn/node1/btnFriend`)
  const call = `${view("FriendInviteView")}/friends/scroll/view/content/0/btnCall`
  await press(call)
  await play.until("the friend's answer", () => isShown(client, `${member(1)}/nodeReady`), 10)
  expect(textOf(client, `${call}/Label`)).toBe("Invited")
  client.realm.uiMgr.close("FriendInviteView")

  let bert = await enterAs(play, "bert")
  // Finds the world's player behind the second client as the one online with another uid. This
  // works as long as no third player is logged in.
  const other = play.world.online.find(({ saved }) => saved.uid !== player.saved.uid)!
  growTo(other, 45, 6)
  await play.run(3)
  const { team_id = 0 } = client.realm.ISN("TeamDataCache")
  // The wrong id comes first: after a successful join the room would be open already, and the
  // failed attempt would prove nothing.
  for (const [team, opens] of [
    [team_id + 7, false],
    [team_id, true],
  ] as const) {
    bert.realm.ISN("TeamControl").reqTeamJoin(team)
    await play.run(0.5)
    expect(isOpen(bert, "MakeTeamView")).toBe(opens)
  }
  await play.run(0.3)
  for (const who of [bert, client]) tap(who, `${room}/nodeBtn/node/btnReady`)
  const fights = ({ realm }: TestClient) => realm.battleMain.data.chapterType === ChapterType.Team3
  await play.until("the fight of both", () => fights(client) && fights(bert))
  await play.run(2)
  bert.close()
  // A new client takes the place of the closed one. `fights` receives the client as an argument,
  // so it also works for the new one.
  bert = await enterAs(play, "bert")
  await play.until("the way back into the fight", () => fights(bert), 10)
  for (const who of [client, bert]) await play.until("the end", () => isShown(who, `${won}/root/gate`), 400)
  // Both have one rope left, as after the first victory of the test above, so the return to the
  // fight has cost no second one.
  expect([player, other].map(({ saved }) => saved.goods[ROPE])).toEqual([1, 1])
})

it("finds a new team, or the running fight, after a reconnect", async () => {
  growTo(player, 45, 6)
  await play.run(3)
  await enterRoom()
  const meanwhile = async (act: () => void) => {
    // The cut has to come before the action. Otherwise the client would hear of the change
    // directly, instead of having to find it out after the reconnect.
    player.session!.cut()
    act()
    // Both ends are checked, the client's game and the world's session, because either may come
    // back first.
    await play.until("the line", () => isRunning(client) && !!player.session, 20)
  }
  const data = client.realm.ISN("TeamDataCache")
  // `team_id` keeps the old number, while `data` is read again in the wait below. The new room has
  // the next number.
  const { team_id = 0 } = data
  await meanwhile(() => play.world.answer(player, "team.team_exit_c2s", {}))
  await play.until("another room", () => data.team_id === team_id + 1 && isShown(client, `${member(0)}/imgSelf`))
  play.world.command(player, "team")
  await meanwhile(() => play.world.answer(player, "team.team_ready_c2s", { is_ready: 1 }))
  const isFighting = () => client.realm.battleMain.data.chapterType === ChapterType.Team3
  await play.until("the fight", isFighting, 10)
  expect(isOpen(client, "MakeTeamView")).toBe(false)

  // The player leaves the others only after a question.
  await press("UIRoot/BattleView/BattleHubView/BattleChapterTeam3Panel/btnExit")
  await play.run(1)
  // Pressing the button alone must change nothing, even after a second. Only the answer below ends
  // the fight.
  expect(isFighting()).toBe(true)
  tap(client, yes)
  await play.until("the main chapter", () => !isFighting(), 5)
})
