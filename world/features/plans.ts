/*
 * Keeps a player's build plans, each a name plus one number per part, and switches several
 * features over together. `settle` creates plans as the player's level rises, and requests rename,
 * edit or choose them. Choosing a plan or editing the current one goes through `put`, which hands
 * each number to the owning feature's request and writes none of that feature's data itself.
 * Presets are kept beside the plans and are only stored and reported here.
 */
import type { KV, PlanInfo } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    plans: {
      current: number
      plans: Record<number, { name: string; detail: Record<number, number> }>
      /** The plan that each mode begins with. */
      presets: Record<number, number>
    }
  }
}

/** What a plan holds: sets and tabs of five features, then looks whose skills it uses. */
enum Part {
  Equipment = 1,
  Skills = 2,
  Pets = 3,
  Statue = 4,
  Relics = 5,
  Wing = 6,
  Mount = 7,
  Artifact = 8,
}
/**
 * Starting detail of a new plan, and also the list of valid parts: an update with a key that is
 * missing here is refused.
 */
const first = { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 0, 7: 0, 8: 0 }
const LONGEST_NAME = 4
const IDEOGRAPHS = /[\u4e00-\u9fa5]/g

/** Build plans: everything changed in one step. */
export default feature({
  name: "plans",
  fresh: () => ({ current: 1, plans: {}, presets: {} }),

  settle(player) {
    const { plans } = player.data("plans")
    // A row [2, 30] opens plan 2 once the saved level is 30 or more. Existing plans are skipped,
    // so their names and details survive later calls.
    const due = ConfigGlobal.suit_tab_limit.filter(([id = 0, level = 0]) => level <= player.saved.level && !plans[id])
    if (!due.length) return
    // Each plan needs its own copy, because updates write into `detail` and would otherwise change
    // the other new plans and the defaults.
    for (const [id = 0] of due) plans[id] = { name: "", detail: { ...first } }
    tell(player)
  },

  requests: {
    "role.role_plan_info_c2s": tell,

    "role.role_choose_plan_c2s"(player, { plan_id }) {
      const record = player.data("plans")
      const plan = record.plans[plan_id]
      if (!plan) {
        refuse(player, Refusal.NotOpen)
        return
      }
      record.current = plan_id
      player.send("role.role_choose_plan_s2c", { plan_id })
      // `Object.entries` gives keys as strings and `put` compares strictly with numbers, so
      // without the `+` no branch would match.
      for (const [part, value] of Object.entries(plan.detail)) put(player, +part, value)
    },

    "role.role_change_plan_name_c2s"(player, { plan_id, name }) {
      const plan = player.data("plans").plans[plan_id]
      // An ideograph counts twice: "中中" is 2 + 2 = 4 and fits, while "中中a" is 5 and doesn't.
      const length = name.length + (name.match(IDEOGRAPHS)?.length ?? 0)
      // Anything that `Number` can read, such as "12" or a lone space, is refused as well.
      if (!plan || !length || length > LONGEST_NAME || !Number.isNaN(Number(name))) {
        refuse(player, Refusal.Invalid)
        return
      }
      plan.name = name
      player.send("role.role_change_plan_name_s2c", { plan_id, name })
    },

    "role.role_update_plan_c2s"(player, { plan_id, update_detail }) {
      const { plans, current } = player.data("plans")
      const plan = plans[plan_id]
      // All pairs are checked before the first is written, so one bad pair leaves the plan as it
      // was.
      if (!plan || !update_detail.every(({ k, v }) => k in first && Number.isSafeInteger(v) && v >= 0)) {
        refuse(player, Refusal.Invalid)
        return
      }
      for (const { k, v } of update_detail) plan.detail[k] = v
      player.send("role.role_update_plan_s2c", { new_plan: infoOf(plan_id, plan) })
      // Changes to another plan wait in its record until it is chosen.
      if (plan_id === current) for (const { k, v } of update_detail) put(player, k, v)
    },

    "role.role_default_plan_info_c2s": tellPresets,

    "role.role_change_default_plan_c2s"(player, { change_list }) {
      const { plans, presets } = player.data("plans")
      const { Program_reset } = player.world.tables
      if (!change_list.every(({ k, v }) => Program_reset.getDataByKey(k) && plans[v])) {
        refuse(player, Refusal.Invalid)
        return
      }
      for (const { k, v } of change_list) presets[k] = v
      player.send("role.role_change_default_plan_s2c", {})
    },
  },
})

/** Puts one part to use, as if the player had chosen it in its own screen. */
function put(player: Player, part: Part, tab: number): void {
  if (part === Part.Equipment) player.world.answer(player, "equip.equip_choose_tab_c2s", { tab })
  else if (part === Part.Skills) player.world.answer(player, "skill.skill_choose_tab_c2s", { tab })
  else if (part === Part.Relics) player.world.answer(player, "relic.relic_choose_tab_c2s", { tab })
  else if (part === Part.Statue) player.world.answer(player, "home.home_farm_statue_tab_use_c2s", { tab })
  else if (part === Part.Wing) player.world.answer(player, "wing.wing_skill_use_c2s", { cfg_id: tab })
}

function tell(player: Player): void {
  const { current, plans } = player.data("plans")
  const plan_list = Object.entries(plans).map(([id, plan]) => infoOf(+id, plan))
  // 0 stands for no current plan, as before `settle` has created plan 1.
  player.send("role.role_plan_info_s2c", { plan_id: plans[current] ? current : 0, plan_list })
}

function tellPresets(player: Player): void {
  const { presets } = player.data("plans")
  const default_plans: KV[] = (player.world.tables.Program_reset.getDatas() ?? []).map(({ id }) => ({
    k: id,
    v: presets[id] ?? 1,
  }))
  player.send("role.role_default_plan_info_s2c", { default_plans })
}

function infoOf(plan_id: number, { name, detail }: { name: string; detail: Record<number, number> }): PlanInfo {
  return { plan_id, name, detail: pairsOf(detail) }
}
