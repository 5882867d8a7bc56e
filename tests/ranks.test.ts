/*
 * Opens the rank screen in a running test game and walks through its tabs in one test, so each
 * step builds on the view left open by the one before. Rows are checked at two places, the first
 * on the podium and the first entry of the scrolled list, because the two write some scores
 * differently. Tapping a row's frame must open the matching card, which is closed again before the
 * next tab is chosen.
 */
import { beforeEach, expect, it } from "vitest"
import { client, close, enterEachTest, play, player } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, tap, textOf, view } from "./harness/screen"

const content = `${view("RankView")}/content`
const first = `${content}/mainRank/rank1`
const fourth = `${content}/rankList/view/content/0`

enterEachTest()
beforeEach(async () => {
  growTo(player, 30, 5)
  await play.run(1)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})

/** Taps a button and waits for its rank list. */
async function choose(button: string): Promise<void> {
  tap(client, `${content}/${button}`)
  // The frame of the previous list can still be on screen, so without this pause the wait below
  // could pass before the new list has come.
  await play.run(0.5)
  await play.until("the ranks", () => isShown(client, `${first}/imgFrame`))
}

/** Waits until a tap has opened a view, and closes it. */
async function expectAndClose(name: "RoleNoticeView" | "GuildInfoView"): Promise<void> {
  await play.until(name, () => !!client.realm.uiMgr.findOpenView(name))
  await play.run(0.5)
  await close(name)
}

it("shows the rank lists of players and guilds, of one server and of all, and opens the cards of their rows", async () => {
  client.realm.uiMgr.openView("RankView")
  await play.until("the ranks", () => isShown(client, `${first}/imgFrame`))
  const highest = Math.max(
    ...play.world.people.all.filter(one => one.saved.server_id === 1).map(one => one.saved.level),
  )
  expect(textOf(client, `${first}/score`)).toBe(String(highest))

  await choose("btn_list/btn4")
  // The podium shows a bare number such as "950" or "1.2K", the list a whole number with its unit,
  // such as "120 points".
  expect([textOf(client, `${first}/score`), textOf(client, `${fourth}/score`)]).toEqual([
    expect.stringMatching(/^[\d.]+K?$/),
    expect.stringMatching(/^\d+ points$/),
  ])
  tap(client, `${fourth}/imgFrame`)
  await expectAndClose("RoleNoticeView")

  await choose("btn_list/btn5")
  expect([isShown(client, `${first}/imgFrame/GuildPinItem`), textOf(client, `${content}/meRank/name`)]).toEqual([
    true,
    "",
  ])
  expect([textOf(client, `${first}/score`), textOf(client, `${fourth}/score`)]).toEqual([
    expect.stringMatching(/^[\d.]+\w?$/),
    expect.stringMatching(/^Power [\d.]+\w?$/),
  ])
  tap(client, `${first}/imgFrame`)
  await expectAndClose("GuildInfoView")

  await choose("btnList/btnCross")
  expect(textOf(client, `${fourth}/serverId`)).toMatch(/^\[s\d+\]$/)
})
