/*
 * Follows the weekly tournament through its phases, from the sign-up over the grading matches to
 * the ranked battle, and checks tickets, records, rewards, the red dot and the list of places.
 * Phases are set by a console command or reached by moving the world's clock. Several tests slow
 * down the world's answers to place a second action between a request and its answer, so the
 * delays and the running times have to fit together.
 */
import { beforeEach, expect, it } from "vitest"
import { update } from "../src/base/update"
import { CompetitorKey, TOURNAMENT_TICKET } from "../src/config/contract/arena"
import type { ScrollView } from "../src/engine/components/ScrollView"
import { extOf } from "../src/game/people/arena/PvpDataCache"
import { Ladder } from "../src/game/people/arena/PvpDefine"
import { clearView } from "./harness/boxes"
import { leaveDuel } from "./harness/duel"
import { client, enterEachTest, logInAgain, play, player, redDot } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, part, tap, textOf, view } from "./harness/screen"

const page = `${view("PvpMainView")}/content/Node2`
const [records, result] = ["PvpCompetitionRecordView", "PvpResultView"].map(view)
const grading = `${page}/state1`
const battle = `${page}/state2`
const signUp = `${page}/state3`

enterEachTest()
// Registered after `enterEachTest`, because it needs the client and the player of the test.
beforeEach(async () => {
  play.sendBotsOffline()
  growTo(player, 55, 5)
  await play.run(3)
  await clearView(play, client)
})

/**
 * Phase 0 is the sign-up, 1 the grading and 2 the ranked battle. The command takes its arguments
 * as text.
 */
async function setPhase(phase: number): Promise<void> {
  play.world.feature("tournament").console!.tournament!(player, [String(phase)])
  await play.run(0.5)
}

/** Finishes the fight that a tap has started, and returns to the tournament's page. */
async function finishFight(): Promise<void> {
  await leaveDuel(play, client)
  await play.until("the result", () => isShown(client, `${result}/outcome`))
  await play.run(0.3)
  tap(client, `${result}/imgMask`)
  await play.until("the page", () => isShown(client, page))
  await play.run(0.5)
}

it("signs up, plays a grading match and a ranked fight, and replays a record", async () => {
  await setPhase(0)
  client.realm.uiMgr.openView("PvpMainView")
  await play.run(0.5)
  tap(client, `${view("PvpMainView")}/content/btnRank`)
  await play.until("signing up", () => isShown(client, `${signUp}/doSign/btnSign`))
  tap(client, `${signUp}/doSign/btnSign`)
  await play.until("taking part", () => isShown(client, `${signUp}/signDone`))

  await setPhase(1)
  expect(textOf(client, `${grading}/title/num`)).toBe("10/10")
  tap(client, `${grading}/scrollRank/view/content/0/btnChallenge`)
  await finishFight()
  expect([textOf(client, `${grading}/title/num`), player.data("tournament").wins]).toEqual(["9/10", 1])

  await setPhase(2)
  player.saved.goods[TOURNAMENT_TICKET] = 1
  const rows = `${battle}/scrollRank/view/content`
  await play.until("the places", () => isShown(client, `${rows}/1/item`))
  // Kept for the comparison with the newest record after the fight.
  const rival = textOf(client, `${rows}/1/item/txtName`)
  tap(client, `${rows}/1/item/btnChallenge`)
  await finishFight()
  // The fight may be won or lost, so the test asks only for some change of the score.
  expect(player.data("tournament").score).not.toBe(1000)
  expect(player.saved.goods[TOURNAMENT_TICKET] ?? 0).toBe(0)
  // Without a ticket the button starts no fight.
  tap(client, `${page}/btnChallenge`)
  await play.run(0.5)
  expect(isShown(client, page)).toBe(true)

  tap(client, `${page}/btnRecord`)
  const fights = `${records}/content/records/scroll/view/content`
  // A second row means that both fights are listed, the grading match and the ranked one. The
  // latest is in row 0.
  await play.until("the records", () => isShown(client, `${fights}/1`))
  await play.run(0.3)
  expect(textOf(client, `${fights}/0/other/txtName`)).toBe(rival)
  tap(client, nodeAt(client, `${fights}/0/btnGo`)!)
  await leaveDuel(play, client)
  await play.until("the records again", () => isShown(client, `${fights}/1`))
})

it.each([
  ["arena", 1006],
  ["tournament", TOURNAMENT_TICKET],
] as const)("takes one ticket in the %s for two challenges on a slow connection", async (ladder, ticket) => {
  const { ISN } = client.realm
  const { levers } = play.world
  await setPhase(2)
  ISN("PvpControl").reqArenaInfo()
  await play.run(0.5)
  player.saved.goods[ticket] = 2
  // The first answer comes after 7 seconds, but the second challenge is sent after 6. It is
  // therefore on its way before the client knows the result of the first. Of two tickets one must
  // remain, with one fight in the history.
  levers.answerDelay = 7000
  // In the arena the rows only make the loop run twice. The opponent there comes from the player's
  // own offers.
  for (const { role_id } of ISN("PvpDataCache").CrossPvpRankList.slice(0, 2)) {
    if (ladder === "arena") ISN("PvpControl").reqArenaCombat(player.data("arena").offered[0]!)
    else ISN("PvpControl").reqCrossPvpCombat(role_id)
    await play.run(6)
  }
  levers.answerDelay = 0
  await leaveDuel(play, client)
  await play.until("the result", () => isShown(client, `${result}/outcome`))
  expect([player.saved.goods[ticket], player.data(ladder).history.length]).toEqual([1, 1])
})

it("sends the rewards at the end of the week and promotes the first of a grade", async () => {
  await setPhase(2)
  update(player.data("tournament"), { takesPart: true, score: 9999 })
  // Calls the handler for the start of Monday directly, so the clock needn't run through the week.
  play.world.feature("tournament").hours!["Mon 00:00"]!(play.world)
  expect([player.data("tournament").grade, player.data("mail").mails.some(({ cfg_id }) => cfg_id === 5)]).toEqual([
    2,
    true,
  ])
})

it("shows the red dot until the battle phase ends, and again when the sign-up begins", async () => {
  client.close()
  const { time, world } = play
  // Logs in 20 seconds before the point three hours ahead of Monday, where the battle phase ends.
  // The 30 seconds below pass that point by about 10, so the dot goes out. Three more hours lead
  // just past midnight, when the sign-up lights it again.
  time.advance((world.nextMonday() - 3 * 3600 - 20 - world.seconds()) * 1000)
  await logInAgain()
  const red = () => redDot("CROSS_PVP_REMIND")
  await play.until("the red dot", red)
  await play.run(30, 1)
  expect(red()).toBe(0)
  await play.run(3 * 3600, 15)
  expect(red()).toBe(1)
})

it("loads all places after a lost connection or a closed window, and unlocks opponents at midnight", async () => {
  const { uiMgr, ISN } = client.realm
  const { levers } = play.world
  const data = ISN("PvpDataCache")
  // Looked up at each use, because reopening the window may replace the node.
  const list = () => part<ScrollView>(client, `${battle}/scrollRank`, "inertia")!
  player.data("tournament").takesPart = true
  await setPhase(2)
  const reopen = () => {
    uiMgr.close("PvpMainView")
    uiMgr.openView("PvpMainView", Ladder.Tournament)
  }
  // Both interruptions strike 0.3 seconds after the scroll has asked for more places, while the
  // answer takes a full second. Each round starts with a reopened window and its first 25 places.
  for (const interrupt of [() => player.session!.cut(), reopen]) {
    reopen()
    await play.run(1)
    expect([data.CrossPvpRankList.length, data.total_num > 25]).toEqual([25, true])
    levers.answerDelay = 1000
    list().scrollToBottom()
    await play.run(0.3)
    interrupt()
    await play.run(8)
    levers.answerDelay = 0
    list().scrollToBottom()
    await play.run(1)
    // Comparing with the ranks 1 to the total finds gaps as well as places that were added twice.
    expect(data.CrossPvpRankList.map(row => extOf(row, CompetitorKey.Rank))).toEqual(
      Array.from({ length: data.total_num }, (_, i) => i + 1),
    )
  }

  const [rival] = data.CrossPvpRankList
  // Reads the first row of the current list, since reopening the window loads the places again.
  const isClosed = () => extOf(data.CrossPvpRankList[0]!, CompetitorKey.Closed)
  player.data("tournament").met = [rival!.role_id]
  reopen()
  await play.run(1)
  expect(isClosed()).toBe(1)
  // Stops 5 seconds before midnight. The 10 seconds that follow cross it with the window open, so
  // the opponent has to be unlocked without reopening it.
  play.time.advance((play.world.midnight(1) - play.world.seconds() - 5) * 1000)
  await play.run(10)
  expect([isClosed(), isShown(client, battle)]).toEqual([0, true])
})
