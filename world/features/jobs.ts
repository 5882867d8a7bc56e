/*
 * Moves players from job to job and raises the imprints of their job, which add to attributes and
 * power. The current job is kept in the data of `role`, and only the imprint levels are stored
 * here, so most methods start from `jobOf` and look up imprints through `imprintOf`. Requests
 * check first, then pay, and change the record last, so a refusal leaves the imprints as they
 * were.
 */
import type { RoleSkill } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { LAST_TRANSFER } from "../../src/config/contract/character"
import { OpenFunction } from "../../src/config/contract/functions"
import type { Row } from "../../src/config/Tables"
import { type GoodsPair, give, pay, payOrBuy } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { isCount, Refusal, refuse } from "../refuse"
import { delayOf } from "./skill"

declare module "../Feature" {
  interface PlayerData {
    /** Ids of awakened imprints and their levels. */
    jobs: { imprints: Record<number, number> }
  }
}

/** The row of `Attr_source` for these attributes. */
const SOURCE = 11
/** The percentage bonuses on attack, health and defence, which each transfer raises. */
const growing = [AttributeBonus.Attack, AttributeBonus.Health, AttributeBonus.Defence]
/** In parts of 10000. */
const SHARE_OF_A_TRANSFER = 500
/**
 * Multiplied by the square of the transfers: 3 transfers give 40 * 9 = 360.
 */
const POWER_OF_A_TRANSFER = 40
/** The skill position of the job's active skill. */
const OWN_PLACE = 1

/** Job transfers and the awakening. */
export default feature({
  name: "jobs",
  fresh: () => ({ imprints: {} }),

  botData(member) {
    // One imprint per five levels, rounded up: 11 levels give ceil(11 / 5) = 3, so the first three
    // of the job's list start at level 1.
    const imprints =
      jobOf(member)?.passive_imprint.slice(0, Math.ceil(member.levelsSince(OpenFunction.FUNC_JOBS_WAKEUP) / 5)) ?? []
    return { imprints: Object.fromEntries(imprints.map(id => [id, 1])) }
  },

  strength(player) {
    const job = jobOf(player)
    const times = job?.change_times ?? 0
    // Only imprints of the current job count. Those still asleep have no row and drop out through
    // the empty array.
    const imprints = (job?.passive_imprint ?? []).flatMap(id => imprintOf(player, id) ?? [])
    return {
      source: SOURCE,
      attributes: [...transferAttributes(times), ...imprints.flatMap(({ value_plus }) => value_plus)],
      power: imprints.reduce((sum, { power }) => sum + power, POWER_OF_A_TRANSFER * times ** 2),
    }
  },

  addToSnapshot(player, { role_skill }) {
    const job = jobOf(player)
    if (!job || !role_skill) return
    addJobSkills(role_skill, job, player.saved.level, delayOf(player, OWN_PLACE))
  },

  counts: { [TaskKind.Calling]: player => jobOf(player)?.change_times ?? 0 },

  onEnter: sendImprints,

  requests: {
    "jobs_wakeup.jobs_wakeup_info_c2s": sendImprints,

    "role.role_change_job_c2s"(player, { job }) {
      const role = player.data("role")
      // `payReset` already takes the price while it looks for a reason, so it must run once, and
      // the job has to change when it returns undefined. `faultOfTransfer` takes nothing.
      const reason = job === ConfigGlobal.initial_job ? payReset(player) : faultOfTransfer(player, job)
      if (reason) {
        refuse(player, reason)
        return
      }
      // The shown style follows the new job, replacing an earlier look that the player chose.
      role.job = role.style = job
      role.jobTimes++
    },

    "jobs_wakeup.jobs_wakeup_wakeup_c2s"(player) {
      const { imprints } = player.data("jobs")
      // Imprints awaken in the order of the job's list. When all have a level, nothing is found
      // and the request is refused.
      const next = jobOf(player)?.passive_imprint.find(id => !imprints[id])
      if (!next || player.saved.level < ConfigGlobal.jobs_wakeup_condition) refuse(player, Refusal.NotOpen)
      else if (!pay(player, ConfigGlobal.jobs_wakeup_cost)) refuse(player, Refusal.NotEnough)
      else {
        imprints[next] = 1
        player.send("jobs_wakeup.jobs_wakeup_wakeup_s2c", { id: next, lv: 1 })
      }
    },

    "jobs_wakeup.jobs_wakeup_upgrade_c2s"(player, { id, upgrade_lv }) {
      const { Jobs_wakeup } = player.world.tables
      const { imprints } = player.data("jobs")
      const level = imprints[id] ?? 0
      // Limits the loop for invalid requests.
      const steps = Math.min(upgrade_lv, Jobs_wakeup.rows.length)
      // Each row holds the price of leaving its level: from level 2, three steps pay for rows 2, 3
      // and 4 and end at level 5. A single missing row or empty cost refuses the whole request, so
      // there are no partial upgrades.
      const rows = Array.from({ length: isCount(steps) ? steps : 0 }, (_, i) =>
        Jobs_wakeup.getDataByKeys("id", id, "level", level + i),
      )
      if (!level || !rows.length || rows.some(row => !row?.cost.length)) refuse(player, Refusal.Invalid)
      else if (
        !pay(
          player,
          rows.flatMap(row => row!.cost),
        )
      )
        refuse(player, Refusal.NotEnough)
      else {
        imprints[id] = level + rows.length
        player.send("jobs_wakeup.jobs_wakeup_upgrade_s2c", { id, lv: imprints[id] })
      }
    },

    "jobs_wakeup.jobs_wakeup_item_transform_c2s"(player, { num }) {
      // The goods to convert are the first ones in the price of an awakening.
      const from = ConfigGlobal.jobs_wakeup_cost[0][0]
      if (!isCount(num)) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[from, num]])) refuse(player, Refusal.NotEnough)
      else {
        give(
          player,
          ConfigGlobal.jobs_wakeup_props_convert.map(([gtid, each]) => [gtid, each * num]),
        )
        player.send("jobs_wakeup.jobs_wakeup_item_transform_s2c", {})
      }
    },
  },
})

function sendImprints(player: Player): void {
  player.send("jobs_wakeup.jobs_wakeup_info_s2c", { list: pairsOf(player.data("jobs").imprints) })
}

/** Returns the attributes that the hero has from job transfers. */
export function transferAttributes(times: number): GoodsPair[] {
  // Two transfers give 500 * 2 = 1000, which is 10% on each of the three attributes.
  return growing.map(id => [id, SHARE_OF_A_TRANSFER * times])
}

/** Adds the skills of a job at a level. */
export function addJobSkills(
  skills: RoleSkill,
  { skill, passive_skill }: Row<"Jobs">,
  level: number,
  delay_time = 0,
): void {
  // The active skill takes the player's level, while passive skills have their own level from the
  // table and appear once the player reaches the needed level.
  skills.active_skill.push({ pos_id: OWN_PLACE, skill_id: skill[0]?.[1]?.[0] ?? 0, skill_lv: level, delay_time })
  for (const [needed, [skill_id, skill_lv]] of passive_skill)
    if (level >= needed) skills.passive_skill.push({ skill_id, skill_lv })
}

function jobOf(player: Player): Row<"Jobs"> | undefined {
  return player.world.tables.Jobs.getDataByKey(player.data("role").job)
}

function imprintOf(player: Player, id: number): Row<"Jobs_wakeup"> | undefined {
  // A missing entry means that the imprint isn't awakened, which `faultOfTransfer` relies on.
  const level = player.data("jobs").imprints[id]
  return level ? player.world.tables.Jobs_wakeup.getDataByKeys("id", id, "level", level) : undefined
}

/** Returns why a transfer is refused, or undefined if it is allowed. */
function faultOfTransfer(player: Player, job: number): Refusal | undefined {
  const from = jobOf(player)
  if (!from?.job_change.includes(job)) return Refusal.Invalid
  const { change_times, passive_imprint } = from
  // Before `LAST_TRANSFER` transfers, imprints don't matter; from then on, all imprints of the
  // current job must be awake.
  const isAwake = change_times < LAST_TRANSFER || passive_imprint.every(id => imprintOf(player, id))
  // The transfers made so far are the index of the needed level. Past the end of the list,
  // infinity keeps any level from being enough.
  const isReady = player.saved.level >= (ConfigGlobal.transfer_job_level[change_times] ?? Number.POSITIVE_INFINITY)
  return isAwake && isReady ? undefined : Refusal.NotOpen
}

/** Takes the price of a job reset: the item, or diamonds if it is missing. Returns why the reset is refused, if it is. */
function payReset(player: Player): Refusal | undefined {
  // A job without transfers has nothing to reset, so it is refused before anything is paid.
  if (!jobOf(player)?.change_times) return Refusal.Invalid
  return payOrBuy(player, ConfigGlobal.reset_job) ? undefined : Refusal.NotEnough
}
