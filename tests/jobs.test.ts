/*
 * Follows a hero through job changes, a reset, and the awakening that leads to the last transfer.
 * The tests write experience, goods and job straight into the saved player, let time pass until
 * the client has caught up, and then tap through the windows. Results are read on both sides: from
 * the client's caches and labels, and from the saved player. Windows open one after another, so
 * each step waits for its node before tapping it.
 */
import { expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { update } from "../src/base/update"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { ItemIdDefine } from "../src/config/contract/goods"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { give } from "../world/economy"
import { client, enterEachTest, play, player, redDot } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

const main = view("MainView")
const panel = `${main}/container/RoleView/RoleView`
const page = `${panel}/RoleJobView`
const question = "UIRoot/TopView/MessageView/boxTips"
/**
 * Amounts of the experience item that give the hero these levels. The level isn't set directly; it
 * follows from this amount.
 */
const AT_LEVEL_16 = 20_500
const AT_LEVEL_126 = 17_700_000

enterEachTest()

/**
 * Uses the path as the description of the wait, so a timeout names the node that didn't appear.
 */
const shown = (path: string) => play.until(path, () => isShown(client, path))

/** Confirms the open dialog. */
async function answerYes(): Promise<void> {
  await shown(`${question}/dialog`)
  await play.run(0.3)
  tap(client, `${question}/dialog/buttons/btnEnsure`)
}

async function openHeroPage(): Promise<void> {
  // The tab buttons are created while the main view loads, so the node must exist before it can be
  // tapped.
  await play.until("the tab", () => nodeAt(client, `${main}/tab/scrollTab/view/content/1`))
  tap(client, `${main}/tab/scrollTab/view/content/1`)
  await shown(`${page}/foot/buttons/btnJob`)
  await play.run(0.3)
}

it("changes the hero's job from the required level on, and updates name and combat power", async () => {
  await openHeroPage()
  tap(client, `${page}/foot/buttons/btnJob`)
  await play.run(0.3)
  // At the starting level the button must not open the choice of jobs.
  expect(isShown(client, view("JobSelectView_4"))).toBe(false)

  player.saved.goods[ItemIdDefine.Experience] = AT_LEVEL_16
  await play.run(2)
  // Taken after the rise in level, so that the increase checked at the end comes from the new job
  // and not from the level.
  const before = client.realm.ISN("RoleDataCache").GetPowerInfoByID(0)
  // The jump in level may have brought up this window, so it is closed before the page is used
  // again.
  client.realm.uiMgr.close("PreviewNewFuncView")
  await play.run(0.2)
  tap(client, `${page}/foot/buttons/btnJob`)
  await shown(`${view("JobSelectView_4")}/items/item1`)
  await play.run(0.3)
  tap(client, `${view("JobSelectView_4")}/items/item1`)
  await shown(`${view("JobSelectView_2")}/foot/btnSure`)
  await play.run(0.3)
  tap(client, `${view("JobSelectView_2")}/foot/btnSure`)
  await answerYes()

  await shown(view("JobEffectView"))
  // The scene of the job change plays first and the card appears only after it, hence the longer
  // limit of 7 seconds.
  await play.until("the card", () => isShown(client, `${view("JobUpgradeView")}/card`), 7)
  expect([
    textOf(client, `${view("JobUpgradeView")}/card/names/txtBefore`),
    textOf(client, `${page}/info/about/txtName`),
  ]).toEqual(["Wanderer", "Squire"])
  expect(client.realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(before)
})

it("shows the awakening tab from its level on, also while the hero's page is open", async () => {
  const level = ConfigGlobal.jobs_wakeup_condition
  // Gives exactly the experience listed for a level, then closes windows that the new level may
  // have opened. The hero's page survives this, since its tab is read afterwards without opening
  // it again.
  const growTo = async (level: number) => {
    player.saved.goods[ItemIdDefine.Experience] = play.world.tables.Level.getDataByKey(level)!.expend
    await play.run(2)
    client.realm.uiMgr.closeAllView(["BattleHubView"])
    await play.run(0.3)
  }
  // One level below the condition, the tab must still be hidden.
  await growTo(level - 1)
  await openHeroPage()
  const tab = `${panel}/tab/scrollTab/view/content/16`
  expect(isShown(client, tab)).toBe(false)
  // The page stays open across this step, so the tab has to appear by an update and not by
  // building the page anew.
  await growTo(level)
  expect(isShown(client, tab)).toBe(true)
  // The level is high enough for the last transfer, but the hero has not made the earlier ones.
  await growTo(ConfigGlobal.transfer_job_level.at(-1)!)
  expect(redDot("MainView/tab-1/tab-16")).toBe(0)
})

it("resets the job to Wanderer if the player can pay", async () => {
  // One diamond less than the reset costs.
  Object.assign(player.saved.goods, { [ItemIdDefine.Experience]: AT_LEVEL_16, [ItemIdDefine.Diamond]: 299 })
  update(player.data("role"), { job: 1002, jobTimes: 1 })
  await play.run(2)
  client.realm.uiMgr.close("PreviewNewFuncView")
  await play.run(0.3)
  await openHeroPage()
  const jobs = []
  for (const diamonds of [299, 300]) {
    // Gives only the difference to the wanted amount: 0 in the first round, 1 in the second.
    give(player, [[2, diamonds - player.saved.goods[2]!]])
    await play.run(0.3)
    tap(client, `${page}/foot/buttons/btnReset`)
    await answerYes()
    await play.run(0.5)
    jobs.push(client.realm.ISN("RoleDataCache").GetJob())
  }
  // With 299 diamonds the job stays 1002. With 300 it becomes 1001 and the whole amount is spent.
  expect([jobs, player.saved.goods[2]]).toEqual([[1002, 1001], 0])
})

it("doesn't announce a new job if the server refused the transfer", async () => {
  const { realm } = client
  // Opens the scene on the client alone, without any request, so the hero still has the old job
  // when the scene ends.
  realm.uiMgr.openView("JobEffectView", 1001, 0, 1002, 1)
  await shown(view("JobEffectView"))
  await play.until("the end of the scene", () => !isShown(client, view("JobEffectView")), 7)
  await play.run(0.5)
  expect(isShown(client, view("JobUpgradeView"))).toBe(false)
})

it("awakens imprints, makes the last transfer, and converts spare stones into splinters", async () => {
  Object.assign(player.saved.goods, {
    [ItemIdDefine.Experience]: AT_LEVEL_126,
    [Goods.WakingStone]: 9,
    [Goods.WakingSplinter]: 12,
  })
  update(player.data("role"), { job: 1411, jobTimes: 5 })
  await play.run(2)
  // The stones and splinters were written straight into the saved player, so the client asks the
  // server for its current goods.
  client.realm.netManager.send("goods.goods_info_c2s", {})
  client.realm.uiMgr.close("PreviewNewFuncView")
  await play.run(0.3)
  client.realm.ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Role, PanelTabType.Role_Awake)
  const awake = `${panel}/RoleAwakeView/view`
  await shown(`${awake}/foot/awake/btnAwake`)
  // Six awakenings use 6 of the 9 stones, one each, and leave 3 for the conversion below.
  for (let i = 0; i < 6; i++) {
    await play.run(0.3)
    tap(client, `${awake}/foot/awake/btnAwake`)
  }
  // This button comes up only after the six awakenings.
  await shown(`${awake}/foot/job/btnJob`)
  await play.run(0.3)
  // 5 and 10 splinters for two levels, of which there are 12.
  expect(textOf(client, `${awake}/about/upgrade/btnAll/txtName`)).toContain("1")
  // Only the first upgrade is affordable: 12 − 5 leaves 7, less than the 10 that the next one
  // costs.
  tap(client, `${awake}/about/upgrade/btnAll`)
  await play.run(0.3)
  expect(player.data("jobs").imprints[10001]).toBe(2)

  tap(client, `${awake}/foot/job/btnJob`)
  await shown(view("JobEffectView"))
  // The saved job has already changed while the client still plays the scene.
  expect(player.data("role").job).toBe(1511)
  await play.until("the card", () => isShown(client, `${view("JobUpgradeView")}/card`), 7)
  await play.run(0.5)
  tap(client, `${view("JobUpgradeView")}/imgMask`)

  const dialog = view("RoleAwakeItemView")
  await shown(`${awake}/foot/convert/btnConvert`)
  await play.run(0.3)
  tap(client, `${awake}/foot/convert/btnConvert`)
  await shown(`${dialog}/btnSure`)
  await play.run(0.3)
  // Ten more is cut down to the 3 stones left, and minus makes it 2, so one stone stays.
  for (const button of ["btnAddTen", "btnMinus", "btnSure"]) tap(client, `${dialog}/${button}`)
  await play.run(0.3)
  // 20 splinters for each of two stones; 5 of the first 12 were spent.
  expect([player.saved.goods[1023], player.saved.goods[1024]]).toEqual([1, 47])
})
