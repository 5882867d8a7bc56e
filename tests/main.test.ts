/*
 * Drives the main screen and what can be reached from it: tabs, tasks, idle rewards, event icons,
 * fight speed and the mine. The tests change the player's data on the server directly, run
 * commands or push messages, then let time run until the client has caught up. They check both the
 * nodes on the screen and the server's goods, so a wrong display and a wrong payment are both
 * noticed.
 */
import { expect, it } from "vitest"
import { TaskKind } from "../content/tasks/kinds"
import mainTasks from "../content/tasks/Main_task"
import { ChapterType } from "../src/battle/enums"
import { ActivityType } from "../src/config/contract/activities"
import { OpenFunction } from "../src/config/contract/functions"
import { ItemIdDefine } from "../src/config/contract/goods"
import { IdleType } from "../src/config/contract/idle"
import { Privilege } from "../src/config/contract/privileges"
import { chapterPart } from "../src/config/Tables"
import { ChapterEventDefine } from "../src/game/fight/chapter/ChapterEventDefine"
import { RoleEventDefine } from "../src/game/hero/role/RoleDefine"
import { CommonEventDefine } from "../src/game/shared/CommonDefine"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { client, enterEachTest, logInAgain, opened, play, player } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

const main = "UIRoot/NormalView/MainView"
/**
 * Experience is stored among the goods. Setting it to this amount is enough to unlock the features
 * that the tests need.
 */
const GROWN_UP = 100_000

enterEachTest()

it("opens unlocked panels by tap and from code", async () => {
  const { Main_Mystery, Main_Role, Role_Skill } = PanelTabType
  const { realm } = client
  const model = realm.ISN("MainViewModel")
  const screen = realm.uiMgr.getOpenView("MainView")!
  const subTabEvents: string[] = []
  realm.normalEvent.on(CommonEventDefine.JUMP_TO_SUB_VIEW_SUB_TYPE, (tab, sub) => subTabEvents.push(`${tab}/${sub}`))
  // While the tab is locked, the jump must report failure and leave no panel open.
  expect([model.TryJumpToMainViewPanel(Main_Mystery), screen.curType]).toEqual([false, PanelTabType.None])
  // The player has all pickaxes, but the mine is still locked: no red dot.
  const mineDot = () => realm.ISN("RedPointMgr").getRedNum("MainView/tab-4/mine")
  expect(mineDot()).toBe(0)

  // Buttons that unlock during a fight are shown when the main screen returns.
  realm.normalEvent.emit(ChapterEventDefine.BATTLE_STATE, ChapterType.Coin, true)
  player.saved.goods[ItemIdDefine.Experience] = GROWN_UP
  await play.run(2)
  expect(isShown(client, `${main}/btnRoot/btnTask`)).toBe(false)
  realm.normalEvent.emit(ChapterEventDefine.BATTLE_STATE, ChapterType.Coin, false)
  expect(isShown(client, `${main}/btnRoot/btnTask`)).toBe(true)
  // The same pickaxes as before now count, because the mine has been unlocked.
  expect(mineDot()).toBe(1)
  // Both jumps are done twice in a row. Without a sub-tab no event is sent; with one, the event
  // must come again even if the tab is already open, so that the panel can switch.
  const jumps: [tab: number, sub: number | undefined, shown: number, events: string[]][] = [
    [Main_Mystery, undefined, Main_Mystery, []],
    // A jump to the open tab doesn't close it, as a tap would.
    [Main_Mystery, undefined, Main_Mystery, []],
    [Main_Role, Role_Skill, Main_Role, [`${Main_Role}/${Role_Skill}`]],
    [Main_Role, Role_Skill, Main_Role, [`${Main_Role}/${Role_Skill}`]],
  ]
  for (const [tab, sub, shown, events] of jumps) {
    // The listener pushes to this same array, so it is emptied in place instead of being replaced.
    subTabEvents.length = 0
    // The order in the array matters: the jump runs first, and the open tab and the events are
    // read after it.
    expect([model.TryJumpToMainViewPanel(tab, sub), screen.curType, subTabEvents]).toEqual([true, shown, events])
    await play.run(0.3)
  }
  // Returns to the bare main screen, so that the next tap opens the tab instead of closing it.
  screen.setIndex(0)
  realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
  tap(client, `${main}/tab/scrollTab/view/content/${Main_Mystery}`)
  await play.until("the village", () => isShown(client, `${main}/container/MysteryMainView/MysteryMainView`))
  // A quick second tap is ignored; a later one closes the panel.
  tap(client, `${main}/tab/scrollTab/view/content/${Main_Mystery}`)
  // Waits out the time in which another tap is ignored. The panel must still be open after that.
  await play.run(1)
  expect(screen.curType).toBe(Main_Mystery)
  tap(client, `${main}/tab/scrollTab/view/content/${Main_Mystery}`)
  await play.until("the fight", () => !isShown(client, `${main}/container/MysteryMainView/MysteryMainView`))
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})

it("shows unlocked buttons even if the screen opens before the role's data arrives", async () => {
  const { realm } = client
  const ring = `${main}/subRoots/equipRoot/right/ring`
  play.world.command(player, "open 0")
  // The server has run the command, but no time has passed since, so the client gets this event
  // without the new role data. The ring must stay hidden now and appear with the reply to the
  // request below.
  realm.normalEvent.emit(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, OpenFunction.FUNC_RING)
  expect(isShown(client, ring)).toBe(false)
  realm.netManager.send("role.role_info_c2s", {})
  await play.until("the ring", () => isShown(client, ring))
})

it("completes a new hero's first task with the first box, and shows the next task", async () => {
  const task = `${main}/subRoots/taskRoot`
  const first = textOf(client, `${task}/txtTask`)
  tap(client, `${main}/subRoots/boxRoot/btnBox`)
  await play.until("the piece", () => isShown(client, view("EquipEditView")))
  // The task is marked as done while the window of the new piece is still open.
  expect(isShown(client, `${task}/mark/done`)).toBe(true)
  client.realm.uiMgr.close("EquipEditView")
  await play.run(0.3)
  tap(client, task)
  await play.until("another task", () => textOf(client, `${task}/txtTask`) !== first)
  await play.run(2)
  // One box was opened, and the fight may have brought more meanwhile.
  expect(Number(textOf(client, `${main}/subRoots/boxRoot/btnBox/imgCount/txtNum`))).toBeGreaterThanOrEqual(4)
})

it("starts the guide to the next task, unless that is already completed", async () => {
  const { realm } = client
  // These are the ids of two consecutive main tasks, as the waits below show: completing the first
  // leads to the second.
  const [SUMMON, TAKE_SKILL] = [12, 13]
  const task = `${main}/subRoots/taskRoot`
  player.saved.goods[ItemIdDefine.Experience] = GROWN_UP
  player.saved.goods[ItemIdDefine.Diamond] = 1000
  await play.run(1)
  // The draw runs on the server without the client's screens. It gives the hero a skill, whose id
  // is then read from the player's data.
  play.world.answer(player, "draw.draw_card_c2s", { pool_id: 1, num: 1 })
  const [skill] = Object.keys(player.data("skill").levels).map(Number)
  // Forgets the tasks known to the client, so that the wait below can't be satisfied by an old
  // entry.
  realm.ISN("TaskDataCache").taskList.clear()
  // With 0 no skill is worn, the next task is still open, and its guide must start. With the drawn
  // skill worn, that task is already completed, and there must be no guide.
  for (const worn of [0, skill!]) {
    // Puts the hero back to the first task. The second round needs this as well, because the first
    // one has moved on to the next task.
    player.data("task").main = SUMMON
    play.world.answer(player, "skill.skill_equip_c2s", { pos_info: [{ k: 2, v: worn }] })
    await play.until("the task", () => realm.ISN("TaskDataCache").GetCurMainTaskId() === SUMMON)
    await play.run(0.5)
    realm.uiMgr.closeAllView(["BattleHubView"])
    await play.run(0.5)
    tap(client, task)
    await play.until("the next", () => realm.ISN("TaskDataCache").GetCurMainTaskId() === TAKE_SKILL)
    expect(realm.uiMgr.isOpenGuide).toBe(!worn)
    realm.ISN("GuideView").close()
  }
  // The guide for defeating monsters points at the fight, behind the main screen.
  player.data("task").main = mainTasks.find(({ condition: [kind] }) => kind === TaskKind.DefeatMonsters)!.id
  // The task was changed on the server only. The client forgets its list and asks for a new one.
  realm.ISN("TaskDataCache").taskList.clear()
  realm.netManager.send("task.task_all_c2s", {})
  await play.until("the task", () => realm.ISN("TaskDataCache").GetCurMainTaskId() === player.data("task").main)
  tap(client, task)
  await play.until("the hand", () => isShown(client, "UIRoot/GuideView/GuideView/btnClick/hand"))
  realm.ISN("GuideView").close()
})

it("pays the idle rewards for an absence once", async () => {
  client.close()
  await play.run(1)
  // Two hours pass in milliseconds while no client is connected. The absence is measured at the
  // next login.
  play.time.advance(2 * 3600 * 1000)
  await logInAgain()
  await play.until("the idle rewards", () => isShown(client, view("IdleRewardView")))
  const gold = () => player.saved.goods[1] ?? 0
  await play.run(0.5)
  // After closing the window, the rewards can still be claimed with the button on the main screen.
  tap(client, `${view("IdleRewardView")}/root/btnClose`)
  await play.until("the main screen", () => !isShown(client, view("IdleRewardView")))
  await play.run(0.5)
  tap(client, `${main}/btnRoot/btnIdle`)
  await opened("IdleRewardView")
  const before = gold()
  tap(client, `${view("IdleRewardView")}/root/buttons/btnClaim`)
  // The running fight also pays a few coins.
  await play.until("the gold", () => gold() > before + 1000)
  // More than 1000 gold can't come from the few coins of the fight, so the claim has been paid by
  // now.
  const after = gold()
  await play.run(1)
  tap(client, `${view("GoodsGetView")}/root/btnClose`)
  await play.run(1)
  expect(isShown(client, view("IdleRewardView"))).toBe(false)
  // Claims again without the window, as a repeated request would. The fight still pays coins, so
  // the gain isn't compared with 0 but with a tenth of the reward: after a reward of 5000, less
  // than 500 may be added.
  client.realm.ISN("IdleControl").reqClaim(IdleType.Offline)
  await play.run(1)
  expect(gold() - after).toBeLessThan((after - before) / 10)
})

it("drops fewer treasure boxes while many are unopened", () => {
  // The kills below are reported with a unit of the first chapter part, the same one for both
  // cases.
  const [unit] = play.world.tables.MainUnit.part(chapterPart(1)).rows
  const boxesOf = (kills: number, held: number) => {
    player.saved.goods[ItemIdDefine.TreasureBox] = held
    // Both calls must start with the same kill count to be comparable. The result is the gain
    // alone, without the boxes held before.
    player.data("mainChapter").kills = 0
    for (let i = 0; i < kills; i++)
      play.world.answer(player, "main_chapter.main_chapter_kill_reward_c2s", { part_id: 1, unit_id: unit!.id })
    return player.saved.goods[ItemIdDefine.TreasureBox] - held
  }
  // Twelve kills bring six boxes to a player without any, one per two kills, but just two boxes to
  // a player who holds 200, one per six kills.
  expect([boxesOf(12, 0), boxesOf(12, 200)]).toEqual([6, 2])
})

it("shows a red dot on an event's icon, also when the event runs again", async () => {
  const OPENING = 1
  const dotOf = (event: number) => isShown(client, `${main}/iconRoot/icon${event}/RedPoint/point`)
  player.saved.goods[1911] = 10
  // A number of days starts the event, and 0 ends it. The sequence runs it, stops it and runs it
  // again, which must bring back its icon and dot.
  for (const days of [7, 0, 7]) {
    play.world.command(player, `event ${ActivityType.Sakura} ${days}`)
    await play.run(1.5)
  }
  // The dot of the other event must survive these changes, too.
  expect([dotOf(OPENING), dotOf(ActivityType.Sakura)]).toEqual([true, true])
})

it("hides a button when its time is over, without an update from the server", async () => {
  const isThere = () => isShown(client, `${main}/btnRoot/btnTreasure`)
  // Despite its name, `countdown` is a point in time in seconds, here 5 seconds from now. After 6
  // seconds without another message, the client must have hidden the button by its own clock.
  const countdown = Math.floor(play.time.now / 1000) + 5
  player.send("guild.guild_treasure_info_s2c", { cfg_id: 1, round: 1, countdown, my_open: 0, box_list: [] })
  await play.until("the button", isThere)
  await play.run(6)
  expect(isThere()).toBe(false)
})

it("runs the current fight at double speed until the privilege ends", async () => {
  const { battleMain } = client.realm
  await play.until("the fight", () => battleMain.isLoadFinish)
  const speeds = [battleMain.timeScale]
  // The privilege first lasts for 600 more seconds, then an update ends it at once. The same fight
  // must go from speed 1 to 2 and back to 1 without a restart.
  for (const seconds of [600, 0]) {
    const update_privilege = { id: Privilege.SPEED_ADS, end_time: play.world.seconds() + seconds }
    player.send("privilege.privilege_update_s2c", { update_privilege, type: 1 })
    await play.run(1.5)
    speeds.push(battleMain.timeScale)
  }
  expect(speeds).toEqual([1, 2, 1])
})

it("digs only next to open blocks, and moves the mine down", async () => {
  const control = client.realm.ISN("MysteryControl")
  client.realm.uiMgr.openView("MineView")
  await play.until("the mine", () => isShown(client, `${view("MineView")}/mine/window/blocks/block0_0`))
  // Five pickaxes lie in the first column, five rows down.
  player.data("mine").areas.fill(3)
  // The mine was changed on the server only, so the client has to load it again as after a login.
  control.onLogin()
  const { hits } = player.data("mine")
  // This block has no open neighbour yet.
  tap(client, `${view("MineView")}/mine/window/blocks/block4_0`)
  // A block is addressed as 100 times its row plus its column, so 400 is `block4_0`. Both the tap
  // and this direct request must be refused: no block is hit, and the 60 pickaxes remain.
  control.reqUse(4001, 400)
  await play.run(0.3)
  expect([Object.keys(hits), player.saved.goods[4001]]).toEqual([[], 60])
  tap(client, `${view("MineView")}/mine/window/blocks/block0_0`)
  await play.until("the open block", () => control.strengthOf(0, 0) === 0)
  // Counts the tap on the first block, which took one pickaxe.
  let used = 1
  // Digs straight down the first column, since the block above is open each time. Harder blocks
  // need several hits.
  for (let row = 1; row < 11; row++)
    while (control.strengthOf(row, 0)) {
      control.reqUse(4001, 100 * row)
      used++
      // The reply must arrive before the strength is read again, or the loop would use and count a
      // pickaxe too many.
      await play.run(0.1)
    }
  expect(control.baseline).toBeGreaterThan(6)
  // Uncovered pickaxes were collected when the mine moved down.
  expect(player.saved.goods[4001]).toBe(60 - used + 5)
  // Automatic digging with one pickaxe: of the five that were found, the balance now shows four.
  control.reqAuto(1)
  await play.run(0.1)
  expect(player.saved.goods[4001]).toBe(60 - used + 4)
  expect(player.saved.goods[1007]).toBeGreaterThan(20)
  // After a reconnect the ad records are sent again. That must not count as a watched ad.
  client.realm.ISN("AdControl").reqAdInfo()
  await play.run(1.5)
  expect(player.saved.goods[4001]).toBe(60 - used + 4)
})
