/*
 * Plays the capture of characters from both sides: the player takes, names, uses and frees a
 * captive, or is a captive and gets free. Where only the outcome matters, the state is set
 * directly in the world with capture(), otherwise it comes from taps and a fight. Most checks
 * compare the screen with captivesOf and masterOf, which tell who holds whom in the world. Before
 * each test the player is grown to a fixed strength, because the fights depend on it.
 */
import { beforeEach, expect, it } from "vitest"
import { CombatType } from "../src/config/contract/capture"
import { captivesOf, captivityOf, masterOf } from "../world/capture/captivity"
import { capture } from "../world/capture/custody"
import { leaveDuel } from "./harness/duel"
import { keepAwake } from "./harness/enter"
import { client, enterEachTest, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, tap, textOf, view, yes } from "./harness/screen"

const names = [
  "SlaveMainView",
  "SlaveMasterView",
  "SlaveManageView",
  "SlaveFindView",
  "SlaveRewardView",
  "SlaveLogView",
]
/**
 * The order must match `names`. The cast is needed because the type of map's result doesn't tell
 * how many entries there are.
 */
const [tower, card, manage, find, income, log] = names.map(view) as [string, string, string, string, string, string]
const result = view("FarmPvpResultView")
const chat = `${view("ChatView")}/container`

enterEachTest()
beforeEach(async () => {
  // Bots act by their habits while they are online, which could change who holds whom during a
  // test.
  play.sendBotsOffline()
  growTo(player, 45, 5)
  await play.run(2)
  keepAwake(client)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
})

async function openTower(): Promise<void> {
  client.realm.uiMgr.openView("SlaveMainView")
  await play.until("the tower", () => isShown(client, tower))
  await play.run(1)
}

it("captures a character, replays the fight, names the captive, collects the income and frees the captive", async () => {
  await openTower()
  await press(`${tower}/nobody/btnCatch`)
  const target = `${find}/SlaveSearchView/scroll/view/content/0/rows/itemTarget`
  await play.until("a player to capture", () => isShown(client, target))
  // Read before the fight, to check later that this very character became the captive.
  const name = textOf(client, `${target}/txtName`)
  await press(`${target}/btnCheck`)
  await press(`${card}/board/btnCapture`)
  await press(yes)
  await leaveDuel(play, client)
  await play.until("the victory", () => isShown(client, `${result}/outcome/nodeWin`))
  await play.run(1)
  tap(client, `${result}/imgMask`)
  // The name in the tower comes first, then the world's own record is compared with it.
  await play.until("the captive", () => textOf(client, `${tower}/captive/names/txtName`) === name)
  const [captive] = captivesOf(player)
  expect(captive!.saved.name).toBe(name)

  await press(`${tower}/captive/names/btnRename`)
  const dialog = view("TabRenameView")
  await play.until("the question", () => isShown(client, dialog))
  client.realm.shared["engine/input"].typeInto(`${dialog}/edit`, "Pudding")
  await press(`${dialog}/btnRename`)
  await play.until("the name", () => textOf(client, `${tower}/captive/names/txtMark`) === "Pudding")

  // The second tap is ignored, because it comes too early.
  await press(`${tower}/actions/btn1`)
  tap(client, `${tower}/actions/btn2`)
  await play.run(3)

  play.world.command(player, "worked 600")
  await press(`${tower}/bar/btnReward`)
  await play.until("coins", () => Number(textOf(client, `${income}/income/txtCoins`)) > 0)
  // At least and not exactly 600, because the captive also works during the time that the test
  // itself takes.
  expect(player.data("capture").income[1].seconds).toBeGreaterThanOrEqual(600)
  await press(`${income}/btnClaim`)
  await play.until("the coins", () => isShown(client, view("GoodsGetView")))
  // Claiming starts the count again, so only the few seconds since then may be left.
  expect(player.data("capture").income[1].seconds).toBeLessThan(60)
  client.realm.uiMgr.close("GoodsGetView")
  client.realm.uiMgr.close("SlaveRewardView")

  await press(`${tower}/bar/btnLog`)
  await press(`${log}/records/scroll/view/content/0/btnPlayRecord`)
  await leaveDuel(play, client)
  await play.until("the log again", () => isShown(client, `${log}/records/scroll/view/content/0`))
  await play.run(1)
  // After the replay the player is back in the tower with the log, and no result of the old fight
  // is shown.
  expect([isShown(client, tower), isShown(client, result)]).toEqual([true, false])
  client.realm.uiMgr.close("SlaveLogView")

  await press(`${tower}/bar/btnManage`)
  await press(`${manage}/board/scroll/view/content/0/held/btnFree`)
  await press(yes)
  await play.until("the empty tower", () => isShown(client, `${manage}/board/empty`))
  // A freed captive can't be captured again for a while.
  client.realm.ISN("SlaveControl").reqCaptureSlaveCombat(CombatType.Own, captive!.id)
  await play.run(1)
  // Checks both directions, since the captive must have no master and the player no captive.
  expect([masterOf(captive!), captivesOf(player)]).toEqual([undefined, []])
})

it("is captured, asks for help, and escapes", async () => {
  // A master with half of the player's power, so that the player wins the fight to escape.
  const [master] = play.world.people.rivals(player, [0.5])
  capture(player, master!)
  await openTower()
  await press(`${tower}/master`)
  await press(`${card}/board/own/btnHelp`)
  // The button only fills the chat's input. The message is not sent by it.
  await play.until("the message", () => textOf(client, `${chat}/input/input/inputField`) === "[Free me]")
  client.realm.uiMgr.close("ChatView")
  await press(`${card}/board/own/btnEscape`)
  await leaveDuel(play, client)
  await play.until("the victory", () => isShown(client, `${result}/outcome/nodeWin`))
  expect(masterOf(player)).toBeUndefined()
  // An escape also brings protection from being captured again for some time.
  expect(player.data("capture").safeUntil).toBeGreaterThan(play.world.seconds())
})

it("protects a captive whose time has run out", () => {
  // The hunter has three times the player's power, so a fight would not save the player.
  const [master, hunter] = play.world.people.rivals(player, [0.5, 3])
  capture(player, master!)
  // The end is set to the current second, which already counts as run out.
  captivityOf(player)!.until = play.world.seconds()
  play.world.answer(hunter!, "capture_slave.capture_slave_combat_c2s", { type: 1, slave_id: player.id })
  // Neither the old master nor the hunter holds the player now.
  expect(masterOf(player)).toBeUndefined()
})

it("updates the screen when the player is freed", async () => {
  const [master] = play.world.people.rivals(player, [0.5])
  capture(player, master!)
  await openTower()
  const who = () => textOf(client, `${tower}/master/txtMaster`)
  await play.until("the master's name", () => who()?.includes(master!.saved.name))
  await press(`${tower}/master`)
  const held = `${card}/board/scroll/view/content/0`
  await play.until("the player among the master's captives", () => isShown(client, held))
  // The request is made in the master's name, so the player's client has to learn of it from the
  // world. Both the open card and the tower must then change.
  play.world.answer(master!, "capture_slave.capture_slave_free_c2s", { role_id: player.id })
  await play.until("the button to capture", () => isShown(client, `${card}/board/btnCapture`))
  client.realm.uiMgr.close("SlaveMasterView")
  await play.until("freedom", () => who() === "Free as a bird")
})

it("frees another player's captive from a card in the chat", async () => {
  const [captive, master] = play.world.people.rivals(player, [0.4, 0.5])
  capture(captive!, master!)
  const { realm } = client
  realm.uiMgr.openView("ChatView")
  await play.run(1)
  // The bots are offline, so the habit is called directly. It puts the card with the captive into
  // the chat.
  play.world.feature("capture").habits!.duel!(captive!)
  await press(`${chat}/content/chatContentView/ScrollView/view/content/0/content/shareContent/SlaveShare/SlaveShare`)
  await leaveDuel(play, client)
  await play.until("the victory", () => isShown(client, `${result}/outcome/nodeWin`))
  // The captive is free, and has not become the player's own.
  expect([masterOf(captive!), captivesOf(player)]).toEqual([undefined, []])
})

it("requests the income when there is something to collect, and when the limit is reached", () => {
  const { realm } = client
  const data = realm.ISN("SlaveDataCache")
  const { start } = realm.normalTimer
  const delays: number[] = []
  // Records the delay instead of starting a timer, so the test doesn't have to wait.
  realm.normalTimer.start = after => delays.push(after)
  // The loop assigns each number directly to the field that tryRefreshTimer reads.
  for (data.onLineSumSecond of [299, 300, 28_800]) data.tryRefreshTimer()
  // Put back before the check, so a failure doesn't leave the replacement in place.
  realm.normalTimer.start = start
  // At 299 seconds, 1 is left until income is there at 300. At 300, 28,500 are left until the
  // limit of 28,800. At the limit no timer is started, hence two entries for three values.
  expect(delays).toEqual([1, 28_500])
})
