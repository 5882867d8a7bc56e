/*
 * Plays the arena through its windows: a won and a lost duel, the records, a replay and a fight
 * shared in the chat. Further tests cover the way back to the main window, a reply lost with the
 * connection and a duel that was never shown. The bots are offline and the player is grown to a
 * fixed strength, so that the weakest opponent can be beaten and the strongest can't.
 */
import { beforeEach, expect, it, vi } from "vitest"
import { ItemIdDefine } from "../src/config/contract/goods"
import { leaveDuel } from "./harness/duel"
import { client, enterEachTest, play, player } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

const [main, rivals, records, result] = ["PvpMainView", "PvpChalleneView", "PvpRecordView", "PvpResultView"].map(view)

enterEachTest()
beforeEach(async () => {
  play.sendBotsOffline()
  growTo(player, 30, 5)
  await play.run(3)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})

/** Fights the weakest or the strongest opponent and waits for the result. */
async function fight(who: "weakest" | "strongest"): Promise<void> {
  await play.run(0.5)
  const rows = `${rivals}/content/scrollPvp/view/content`
  // The rows run from the weakest to the strongest opponent, so the last index of the cached list
  // is the strongest one. It is read for each fight, as the list can change after a duel.
  const last = client.realm.ISN("PvpDataCache").enemyList.length - 1
  tap(client, `${rows}/${who === "weakest" ? 0 : last}/btnGo`)
  await leaveDuel(play, client)
  await play.until("the result", () => isShown(client, `${result}/outcome`))
  await play.run(0.3)
}

it("wins and loses a fight, updates score and rank, replays a record and a shared fight", async () => {
  const { uiMgr } = client.realm
  const own = `${main}/content/Node1/myInfo`
  // Reads the score and the place from the screen. Before the texts are filled, the score is 0 or
  // NaN, and both are falsy, so `standing()[0]` also tells whether the ranks have arrived.
  const standing = () => [
    Number(textOf(client, `${own}/score/txtScore`)),
    Number(textOf(client, `${own}/place/txtPlace`)),
  ]
  uiMgr.openView("PvpMainView")
  await play.until("the ranks", () => isShown(client, own) && standing()[0])
  const before = standing()
  tap(client, `${main}/content/Node1/btnChallenge`)
  await play.until("the opponents", () => isShown(client, `${rivals}/content/scrollPvp/view/content/0`))

  await fight("weakest")
  // A fight costs one ticket whether it is won or lost: 2 are left after this one and 1 after the
  // next.
  expect([isShown(client, `${result}/outcome/nodeWin`), player.saved.goods[ItemIdDefine.ArenaTicket]]).toEqual([
    true,
    2,
  ])
  tap(client, `${result}/imgMask`)
  // The window shows the old score until the new ranks arrive, so the test waits for a different
  // number before it compares.
  await play.until("the ranks", () => isShown(client, own) && standing()[0] !== before[0])
  const after = standing()
  // A better place is a smaller number. It may stay the same, as a higher score doesn't have to
  // overtake anybody.
  expect([after[0]! > before[0]!, after[1]! <= before[1]!]).toEqual([true, true])

  await fight("strongest")
  expect([isShown(client, `${result}/outcome/nodeWin`), player.saved.goods[ItemIdDefine.ArenaTicket]]).toEqual([
    false,
    1,
  ])
  tap(client, `${result}/imgMask`)
  await play.until("the ranks", () => isShown(client, own) && standing()[0] !== after[0])
  expect(standing()[0]).toBeLessThan(after[0]!)

  tap(client, `${rivals}/content/btnClose`)
  await play.run(0.3)
  tap(client, `${main}/content/Node1/btnRecord`)
  const rows = `${records}/content/records/scrollPvp/view/content`
  await play.until("both fights", () => isShown(client, `${rows}/1`))
  await play.run(0.3)
  // The newest fight comes first: row 0 is the defeat, which brought no points, and row 1 is the
  // victory.
  expect([0, 1].map(row => Number(textOf(client, `${rows}/${row}/score/txtScore`)) > 0)).toEqual([false, true])
  tap(client, `${rows}/0/btnGo`)
  await leaveDuel(play, client)
  await play.until("the records", () => isShown(client, `${rows}/1`))
  await play.run(0.3)

  tap(client, `${rows}/1/btnShare`)
  await play.run(0.5)
  uiMgr.closeAllView(["BattleHubView"])
  uiMgr.openView("ChatView")
  const card = `${view("ChatView")}/container/content/chatContentView/ScrollView/view/content/0/content/shareContent`
  await play.until("the card", () => isShown(client, card))
  await play.run(0.5)
  tap(client, nodeAt(client, card)!.children[0]!.children[0]!)
  await leaveDuel(play, client)
  await play.run(1)
  // A shared fight was opened from the chat, so its end must bring back neither the records nor a
  // result.
  expect([records, result].map(path => isShown(client, path!))).toEqual([false, false])
})

it("leads from the opponents and the records to the arena, which isn't opened again if it is open", async () => {
  const { uiMgr } = client.realm
  for (const name of ["PvpChalleneView", "PvpRecordView"] as const) {
    uiMgr.close("PvpMainView")
    // The first pass starts without the main window, so btnClose has to open it. It stays open for
    // the second pass, where `openView` must not be called at all.
    for (const isOpen of [false, true]) {
      uiMgr.openView(name)
      await play.run(1)
      // Set after the window under test has been opened, so that only the calls caused by btnClose
      // are counted.
      const open = vi.spyOn(uiMgr, "openView")
      tap(client, `${view(name)}/content/btnClose`)
      await play.run(1)
      expect([isShown(client, view(name)), isShown(client, main!), open.mock.calls.length]).toEqual([
        false,
        true,
        isOpen ? 0 : 1,
      ])
      // Removes the spy, so that the next pass counts its calls from zero.
      open.mockRestore()
    }
  }
})

it("pays and shows a duel whose reply is lost with the connection", async () => {
  const { ISN } = client.realm
  const { levers } = play.world
  ISN("PvpControl").reqArenaInfo()
  await play.run(0.5)
  const boxes = player.saved.goods[ItemIdDefine.TreasureBox] ?? 0
  // Holds the reply back, so that the duel is already settled in the world but unknown to the
  // client when the connection is cut.
  levers.answerDelay = 60_000
  ISN("PvpControl").reqArenaCombat(ISN("PvpDataCache").enemyList[0]!.id)
  await play.run(0.5)
  // Later replies must not be delayed, or the client would wait just as long after it has
  // reconnected.
  levers.answerDelay = 0
  player.session!.cut()
  // The boxes are paid when the duel is settled, without waiting for the client to receive or show
  // it.
  expect(player.saved.goods[ItemIdDefine.TreasureBox]).toBeGreaterThan(boxes)
  await leaveDuel(play, client)
  await play.until("the result", () => isShown(client, `${result}/outcome/nodeWin`))
})

it("starts another duel a minute after one that was never shown", async () => {
  // Asks the world directly, so no client shows the duel. The opponent is read anew for each
  // challenge, since the offered ones may have changed.
  const challenge = () => play.world.answer(player, "arena.arena_combat_c2s", { eid: player.data("arena").offered[0]! })
  play.world.answer(player, "arena.arena_info_c2s", {})
  challenge()
  await play.run(60)
  challenge()
  // Two entries show that the unfinished first duel didn't block the second.
  expect(player.data("arena").history.length).toBe(2)
})
