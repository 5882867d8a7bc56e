import { afterEach, beforeEach, expect, it } from "vitest"
import { warIn } from "../world/guildWar/War"
import type { Player } from "../world/Player"
import type { Member } from "../world/people/Member"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
let client: TestClient
let player: Player

beforeEach(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  player = play.player
  growTo(player, 60, 6)
  play.world.command(player, "lead Papiertiger")
  await play.run(3)
  client.realm.ISN("LowModeView").show = () => {}
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})
afterEach(() => play.stop())

const [RIBBON, GVG] = [7003, 14]
const [map, line, sign] = [view("GvGMapView"), view("GvGRoadInfoView"), view("GvGSignUpView")]
const noErrors = () => expect(client.errors.filter(text => /error/i.test(text))).toEqual([])

/** The clock jumps to just before the war's next step. */
async function nextStep(): Promise<void> {
  const war = warIn(play.world)
  const end = war.times.find(({ step }) => step === war.step)!.end_time
  play.time.advance((end - play.world.seconds()) * 1000)
  await play.run(1)
}

it("goes through a week of war: signs up, chooses a road, lines up, fights and is paid", async () => {
  const { ISN, uiMgr } = client.realm
  await nextStep()
  expect(warIn(play.world).step).toBe(1)
  uiMgr.openView("GvGSignUpView")
  await play.until("the sign-up", () => isShown(client, `${sign}/panel/state/needs/imgMet`))
  expect(textOf(client, `${sign}/panel/state/needs/txtCount`)).toBe("(20/20)")
  await nextStep()
  await play.until("the drawing", () => isShown(client, `${sign}/panel/state/txtMatching`))
  await nextStep()
  await play.until("the end of the sign-up", () => !uiMgr.getOpenView("GvGSignUpView"))

  uiMgr.openView("GvGMapView")
  await play.until("the guide", () => isShown(client, `${view("GvGGuideView")}/view/img`))
  uiMgr.close("GvGGuideView")
  await play.run(0.3)
  tap(client, `${map}/map/roads/road2/own`)
  await play.until("the line", () => isShown(client, `${line}/buttons/btnJoin`))
  await play.run(0.3)
  tap(client, `${line}/buttons/btnJoin`)
  await play.until("the road", () => isShown(client, `${line}/buttons/imgUsed`))
  tap(client, `${line}/btnClose`)
  await play.run(0.3)
  expect(isShown(client, `${map}/map/roads/road2/own/imgMine`)).toBe(true)

  // The leader says who fights first.
  await nextStep()
  tap(client, `${map}/map/roads/road2/own`)
  const rows = `${line}/scroll/view/content`
  await play.until("the order", () => isShown(client, `${rows}/1/btnUp`))
  await play.run(0.3)
  const first = textOf(client, `${rows}/0/txtName`)
  tap(client, `${rows}/1/btnUp`)
  await play.run(0.2)
  tap(client, `${line}/buttons/btnSave`)
  await play.run(0.5)
  expect([textOf(client, `${rows}/1/txtName`), textOf(client, `${rows}/1/txtOrder`)]).toEqual([first, "2"])
  tap(client, `${line}/btnClose`)
  await play.run(0.3)

  const ribbons = player.saved.goods[RIBBON] ?? 0
  await nextStep()
  expect(ISN("GvGDataCache").factStep).toBe(5)
  tap(client, `${map}/map/roads/road2/battle`)
  await play.until("a duel", () => isShown(client, `${view("GvGFightInfoView")}/own/txtName`))
  uiMgr.close("GvGFightInfoView")
  for (let i = 0; i < 40 && warIn(play.world).matches[0]!.winner === undefined; i++) {
    play.time.advance(60_000)
    await play.run(0.2)
  }
  expect(warIn(play.world).matches[0]!.winner).toBeDefined()
  await nextStep()
  const result = view("GvGResultView")
  await play.until("what it brought", () => isShown(client, `${result}/scores/total`))
  expect(player.saved.goods[RIBBON]).toBeGreaterThan(ribbons)
  uiMgr.close("GvGResultView")
  noErrors()
}, 120_000)

it("loses to stronger guilds, shows duels again, and remembers it all for a client that comes back", async () => {
  const { uiMgr, ISN } = client.realm
  play.world.command(player, "gvg 4 3600")
  const war = warIn(play.world)
  const match = war.matches.find(({ members }) => members.flat().includes(player.id))!
  const side = match.members[0].includes(player.id) ? 0 : 1
  for (const id of match.members[1 - side]!) {
    const enemy = play.world.people.find(id) as Member
    while (enemy.saved.level < 90) enemy.train()
  }
  ISN("GvGDataCache").setOpenGuild()
  await nextStep()
  uiMgr.openView("GvGMapView")
  const home = `${map}/map`
  await play.until("the battle", () => isShown(client, `${home}/roads/road1/battle/fighting`))
  for (let i = 0; i < 60 && match.winner === undefined; i++) {
    play.time.advance(60_000)
    await play.run(0.2)
  }
  await play.until("a lost road", () => isShown(client, `${home}/roads/road1/battle/result/end/lost`))
  await nextStep()
  const result = view("GvGResultView")
  await play.until("the defeat", () => isShown(client, `${result}/title/lost`))
  uiMgr.close("GvGResultView")
  await play.run(0.3)

  tap(client, `${map}/buttons/btnReport`)
  const rows = `${view("GvGReportView")}/scroll/view/content`
  await play.until("the reports", () => isShown(client, `${rows}/0/fallen`))
  await play.run(0.3)
  tap(client, `${rows}/2/duel/btnReplay`)
  await play.until("the duel", () => client.realm.battleMain.data.chapterType === GVG)
  await play.until("the way back", () => isShown(client, `${rows}/0/fallen`), 120)
  expect(isShown(client, `${home}/roads/road1`)).toBe(true)

  client.close()
  client = await enterAs(play, "anna")
  await play.until("the war", () => client.realm.ISN("GvGDataCache").status === 0)
  noErrors()
}, 120_000)
