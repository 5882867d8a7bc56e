/*
 * Checks that plans can be edited, used, and assigned to modes as presets, on the screen as well
 * as in the player's saved data. The first and last tests go through the views with press, which
 * waits for a node before it taps. The second sends requests straight to the world and compares
 * the snapshots that fights are built from. The hook before each test needs the game that
 * enterEachTest has entered.
 */
import { beforeEach, expect, it } from "vitest"
import { ChapterType } from "../src/battle/enums"
import { ItemIdDefine } from "../src/config/contract/goods"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { snapshotFor } from "../world/presets"
import { TeamFight } from "../world/team/TeamFight"
import { client, enterEachTest, play, player } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

const plans = view("RolePlanView")
const detail = `${plans}/PlanDetailView/page`
const presets = `${plans}/PlanPresetView/page`
const tab = (type: number) => `${plans}/tab/scrollTab/view/content/${type}`
/**
 * Experience for a level high enough for plans 2 and 3, but below the 100 that plan 4 needs.
 */
const AT_LEVEL_82 = 2_900_000

enterEachTest()
beforeEach(async () => {
  player.saved.goods[ItemIdDefine.Experience] = AT_LEVEL_82
  await play.run(2)
  client.realm.uiMgr.close("PreviewNewFuncView")
  await play.run(0.3)
})

/** Waits until a node is shown and its animation has ended, then taps it. */
async function press(path: string): Promise<void> {
  // The path also serves as the name of the wait, so a failure tells which node was missing.
  await play.until(path, () => isShown(client, path))
  await play.run(0.4)
  tap(client, path)
  // Gives the tap time to take effect, so callers can check the result right after press.
  await play.run(0.2)
}

it("edits a plan, then puts it into use", async () => {
  await press(`${view("MainView")}/subRoots/equipRoot/attributes/btnPlan`)
  await press(`${detail}/bar/btnPlan`)
  // The list contains plans 2 to 5. Plan 4 opens at level 100.
  await press(`${detail}/bar/chooser/entry3`)
  // The locked plan isn't selected, and the chooser stays open: the next press goes to another
  // entry without opening it again.
  expect(textOf(client, `${detail}/bar/btnPlan/txtName`)).toBe("Plan 1")
  await press(`${detail}/bar/chooser/entry1`)
  expect(textOf(client, `${detail}/bar/btnPlan/txtName`)).toBe("Plan 2")

  await press(`${detail}/scroll/view/content/skills/sheet/btnSwitch`)
  const skills = `${view("PlanSkillEditView")}/content/scroll/view/content`
  await press(`${skills}/skillRoot3/btnSwitch`)
  // Exactly one row may be marked as current. Here tab is the number of a row and hides the
  // function of the same name.
  expect([1, 2, 3].map(tab => isShown(client, `${skills}/skillRoot${tab}/nodeCur`))).toEqual([false, false, true])
  await press(`${view("PlanSkillEditView")}/content/btnClose`)

  await press(`${detail}/bar/btnUse`)
  expect(isShown(client, `${detail}/bar/imgUsed`)).toBe(true)
  // Key 2 of a plan's detail holds the choice of skills, so row 3 is saved there as 3.
  expect([player.data("plans").current, player.data("plans").plans[2]!.detail[2]]).toEqual([2, 3])
})

it("enters a mode with its preset plan, and saves changes from other screens in the plan in use", async () => {
  const { world } = play
  world.command(player, "skill")
  const [first = 0, second = 0] = Object.keys(player.data("skill").levels).map(Number)
  const skills = player.data("skill").sets
  // The two layouts hold different skills in the same place. Without that difference, the
  // snapshots below would be equal whichever plan a mode used.
  skills.layouts = { 1: { 2: first }, 2: { 2: second } }
  const change = { plan_id: 2, update_detail: [{ k: 2, v: 2 }] }
  world.answer(player, "role.role_update_plan_c2s", change)
  // Assigns plan 2 to the modes with keys 2 and 3. The arena then fights with layout 2, while
  // RoleSolo keeps layout 1 of the plan in use.
  world.answer(player, "role.role_change_default_plan_c2s", { change_list: [2, 3].map(k => ({ k, v: 2 })) })
  const skillsIn = (type: ChapterType) => snapshotFor(player, type).role_skill
  expect(skillsIn(ChapterType.Arena)).not.toEqual(skillsIn(ChapterType.RoleSolo))
  const [role] = new TeamFight(world, 1, [player], () => []).start.roles
  expect(role!.role_skill).toEqual(skillsIn(ChapterType.Arena))
  // A preset affects the snapshot only. The player's own selected tab remains 1.
  expect(skills.tab).toBe(1)

  world.answer(player, "skill.skill_choose_tab_c2s", { tab: 2 })
  // Plan 1 is in use, so a tab chosen outside the plans is written into it.
  expect(player.data("plans").plans[1]!.detail[2]).toBe(2)
  // The server refuses a side of the statue that isn't open yet.
  world.answer(player, "role.role_update_plan_c2s", { plan_id: 2, update_detail: [{ k: 4, v: 3 }] })
  expect(player.data("plans").plans[2]!.detail[4]).toBe(1)
})

it("saves all presets at once, and asks before unsaved ones are dropped", async () => {
  client.realm.uiMgr.openView("RolePlanView", 3)
  const second = `${presets}/scroll/view/content/1/btnPlan`
  await press(second)
  // Entries count from 0, so entry2 is plan 3.
  await press(`${presets}/chooser/entries/entry2`)
  // An update from the server keeps the unsaved choice.
  play.world.answer(player, "role.role_default_plan_info_c2s", {})
  await play.run(0.2)
  expect(textOf(client, `${second}/txtName`)).toBe("Plan 3")
  await press(tab(PanelTabType.ROLE_PLAN))
  // Leaving the page with an unsaved choice asks first. Cancelling returns to the presets with the
  // choice intact.
  await press(`${view("PlanConfirmView")}/btnCancel`)
  await play.until("the presets", () => isShown(client, second))
  await play.run(0.5)
  expect(textOf(client, `${second}/txtName`)).toBe("Plan 3")

  await press(`${presets}/btnSure`)
  await press(`${view("PlanConfirmView")}/btnSure`)
  // Only the changed row is saved: mode 2 uses plan 3.
  expect(player.data("plans").presets).toEqual({ 2: 3 })
  expect(client.realm.ISN("RoleDataCache").judgeIsChanged()).toBe(false)

  await press(second)
  await press(`${presets}/chooser/entries/entry1`)
  await press(tab(PanelTabType.ROLE_PLAN))
  // Confirming here drops the new choice, plan 2, so the row shows the saved plan 3 after the
  // return.
  await press(`${view("PlanConfirmView")}/btnSure`)
  await press(tab(PanelTabType.PLAN_PRESET))
  expect(textOf(client, `${second}/txtName`)).toBe("Plan 3")
})
