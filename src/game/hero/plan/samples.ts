/*
 * Supplies sample states for the plan views. `samples` gives each view either its opening
 * arguments, where 1 is the plan's id, or a function that opens `RolePlanView` on the right page.
 * `prepare` first runs the steps of the other features and then adds what plans need on top, so
 * its own values win over theirs.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as forge } from "../artifact/samples"
import { prepare as dress } from "../equip/samples"
import { prepare as ride } from "../mount/samples"
import { prepare as befriend } from "../pet/samples"
import { prepare as collect } from "../relic/samples"
import { prepare as learn } from "../skill/samples"
import { prepare as build, carve } from "../statue/samples"
import { prepare as fly } from "../wing/samples"

export const samples = {
  RolePlanView: [],
  // The 3 equals `PRESETS`, which `RolePlanView` turns into its page of presets.
  PlanPresetView: () => void uiMgr.openView("RolePlanView", 3),
  // A page of `RolePlanView`.
  PlanDetailView: () => void uiMgr.openView("RolePlanView"),
  PlanEquipEditView: [1],
  PlanConfirmView: [1],
  PlanSkillEditView: [1],
  PlanPetEditView: [1],
  PlanStatueEditView: [1],
  PlanRelicEditView: [1],
  WingSkillPlanSelectView: [1],
  MountSkillPlanSelectView: [1],
  ArtifactSkillPlanSelectView: [1],
}

/** A hero with five plans and content for all their parts. */
export function prepare(player: Player): void {
  const { saved, world } = player
  for (const step of [dress, learn, befriend, collect, build, fly, ride, forge]) step(player)
  saved.goods[3] = 30_000_000
  saved.level = 120
  const equip = player.data("equip")
  equip.names = { 1: "Road", 2: "Arena" }
  equip.tab = 2
  // Each round opens a box and then wears the piece whose id is in `lastId`, so the two requests
  // have to stay in this order. Tab 2 is selected during all rounds, and tab 1 only afterwards.
  for (let i = 0; i < 40; i++) {
    world.answer(player, "equip.equip_box_open_c2s", {})
    world.answer(player, "equip.equip_wear_c2s", { equip_id: equip.lastId })
  }
  equip.tab = 1
  const { sets } = player.data("skill")
  sets.names = { 1: "Road", 2: "Bosses", 3: "Arena" }
  // The outer keys are tabs and the inner ones places, which start at 2: tab 2 has skill 1003 in
  // place 2. Neither layout mentions place 6.
  update(sets.layouts, { 2: { 2: 1003, 3: 1019, 4: 1002 }, 3: { 2: 1012, 3: 1045, 4: 1004, 5: 1006 } })
  player.data("statue").exp = 9000
  for (const tab of [2, 3]) carve(player, tab)
  // Presets by id, each with its plan. Presets 2 and 5 share plan 3, and no preset uses plan 5.
  player.data("plans").presets = { 1: 2, 2: 3, 3: 1, 4: 4, 5: 3 }
}
