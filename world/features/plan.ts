/*
 * Stores named sets of choices, one value for each part such as equipment or pets, and switches
 * between them. Each part belongs to another feature, which reports its current choice and checks
 * new ones, and choices are applied through that feature's own request. Data flows both ways:
 * choosing a plan pushes its values out, and after changes the live values are copied back into
 * the plan in use. Game modes can each be given a plan of their own.
 */
import type { KV, PlanInfo } from "../../build/generated/messages"
import { countLetters } from "../../src/base/countLetters"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { PlanKey } from "../../src/config/contract/plans"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    plans: {
      /**
       * Starts at 1, before that plan exists, so code that reads `plans[current]` must expect
       * undefined.
       */
      current: number
      plans: Record<number, Plan>
      /** Slots of game modes and their plans. */
      presets: Record<number, number>
    }
  }
}

interface Plan {
  name: string
  /** Choices by `PlanKey`. */
  detail: Record<number, number>
}

/** The content of a new plan. */
const first = {
  [PlanKey.Equip]: 1,
  [PlanKey.Skill]: 1,
  [PlanKey.Pet]: 1,
  [PlanKey.Statue]: 1,
  [PlanKey.Relic]: 1,
  [PlanKey.Wing]: 0,
  [PlanKey.Mount]: 0,
  [PlanKey.Artifact]: 0,
}
const LONGEST_NAME = 4

/** Build plans, which change equipment, skills, pets and more in one step. */
export default feature({
  name: "plans",
  fresh: () => ({ current: 1, plans: {}, presets: {} }),

  afterChanges(player) {
    const { current, plans } = player.data("plans")
    if (plans[current]) updatePlan(player, current, plans[current])
    // Each entry pairs a plan id with the hero level that opens it. Plans that exist already are
    // skipped, so their names and choices aren't reset.
    const due = ConfigGlobal.suit_tab_limit.filter(([id, level]) => level <= player.saved.level && !plans[id])
    if (!due.length) return
    // Each plan needs its own copy of `first`. With a shared object, a change to one plan would
    // show up in all of them.
    for (const [id] of due) plans[id] = { name: "", detail: { ...first } }
    sendPlans(player)
  },

  requests: {
    "role.role_plan_info_c2s": sendPlans,

    "role.role_choose_plan_c2s"(player, { plan_id }) {
      const record = player.data("plans")
      const plan = record.plans[plan_id]
      if (!plan) {
        refuse(player, Refusal.NotOpen)
        return
      }
      // The live choices are saved into whichever plan is current. If this still named the old
      // plan at the next save, the choices applied below would overwrite it.
      record.current = plan_id
      player.send("role.role_choose_plan_s2c", { plan_id })
      for (const [part, value] of Object.entries(plan.detail)) apply(player, +part, value)
    },

    "role.role_change_plan_name_c2s"(player, { plan_id, name }) {
      const plan = player.data("plans").plans[plan_id]
      // Names that read as a number are refused, such as "12". This also catches names made only
      // of spaces, which convert to 0.
      if (!plan || !name || countLetters(name) > LONGEST_NAME || !Number.isNaN(Number(name))) {
        refuse(player, Refusal.Invalid)
        return
      }
      plan.name = name
      player.send("role.role_change_plan_name_s2c", { plan_id, name })
    },

    "role.role_update_plan_c2s"(player, { plan_id, update_detail }) {
      const { plans, current } = player.data("plans")
      const plan = plans[plan_id]
      const parts = partsOf(player)
      // Every choice is checked before the first is stored, so a request is taken as a whole or
      // not at all. A part that no feature provides finds no match and is refused as well.
      if (!plan || !update_detail.every(({ k, v }) => parts.find(({ part }) => part === k)?.canChoose(player, v))) {
        refuse(player, Refusal.Invalid)
        return
      }
      for (const { k, v } of update_detail) plan.detail[k] = v
      player.send("role.role_update_plan_s2c", { new_plan: infoOf(plan_id, plan) })
      // Only the plan in use affects the player now. Changes to another plan are just stored until
      // it is chosen.
      if (plan_id === current) for (const { k, v } of update_detail) apply(player, k, v)
    },

    "role.role_default_plan_info_c2s": sendPresets,

    "role.role_change_default_plan_c2s"(player, { change_list }) {
      const { plans, presets } = player.data("plans")
      const { Program_reset } = player.world.tables
      // Both sides must exist: the mode in the table and the plan in the player's record.
      if (!change_list.every(({ k, v }) => Program_reset.getDataByKey(k) && plans[v])) {
        refuse(player, Refusal.Invalid)
        return
      }
      for (const { k, v } of change_list) presets[k] = v
    },
  },
})

/**
 * Collects the plan part of each feature that has one. The empty list makes `flatMap` drop the
 * others.
 */
const partsOf = ({ world }: Player) => world.features.flatMap(({ plan }) => plan ?? [])

/** Saves changes that the player made in other screens in the plan in use. */
function updatePlan(player: Player, plan_id: number, plan: Plan): void {
  const changed = partsOf(player).filter(({ part, current }) => plan.detail[part] !== current(player))
  // This runs after changes of any kind, so it stays silent unless a choice really differs.
  if (!changed.length) return
  for (const { part, current } of changed) plan.detail[part] = current(player)
  player.send("role.role_update_plan_s2c", { new_plan: infoOf(plan_id, plan) })
}

/** Applies one part, as if the player had chosen it in the feature's own screen. */
function apply(player: Player, part: PlanKey, tab: number): void {
  // Going through the request handlers gives a plan the same checks and replies as a manual
  // choice. The last branch takes `PlanKey.Artifact` and any other value not named above it.
  const { world } = player
  if (part === PlanKey.Equip) world.answer(player, "equip.equip_choose_tab_c2s", { tab })
  else if (part === PlanKey.Skill) world.answer(player, "skill.skill_choose_tab_c2s", { tab })
  else if (part === PlanKey.Pet) world.answer(player, "pet.pet_choose_tab_c2s", { tab })
  else if (part === PlanKey.Relic) world.answer(player, "relic.relic_choose_tab_c2s", { tab })
  else if (part === PlanKey.Statue) world.answer(player, "home.home_farm_statue_tab_use_c2s", { tab })
  else if (part === PlanKey.Wing) world.answer(player, "wing.wing_skill_use_c2s", { cfg_id: tab })
  else if (part === PlanKey.Mount) world.answer(player, "mount.mount_use_skill_c2s", { skill_use: tab })
  else world.answer(player, "artifact.artifact_use_skill_c2s", { skill_use: tab })
}

function sendPlans(player: Player): void {
  const { current, plans } = player.data("plans")
  const plan_list = Object.entries(plans).map(([id, plan]) => infoOf(+id, plan))
  // Sends 0 as long as the current plan hasn't been created.
  player.send("role.role_plan_info_s2c", { plan_id: plans[current] ? current : 0, plan_list })
}

function sendPresets(player: Player): void {
  const { current, presets } = player.data("plans")
  // Modes without a preset show the current plan. With plan 2 in use and only mode 1 set to plan
  // 3, mode 1 gets 3 and the others get 2.
  const default_plans: KV[] = player.world.tables.Program_reset.rows.map(({ id }) => ({
    k: id,
    v: presets[id] ?? current,
  }))
  player.send("role.role_default_plan_info_s2c", { default_plans })
}

function infoOf(plan_id: number, { name, detail }: Plan): PlanInfo {
  return { plan_id, name, detail: pairsOf(detail) }
}
