import { TaskKind } from "../../content/tasks/kinds"
import { WHOLE } from "../../src/base/shares"
import { OpenFunction } from "../../src/config/contract/functions"
import { OATS } from "../../src/config/contract/goods"
import { SEVERAL_ATTEMPTS, TALENTS } from "../../src/config/contract/mounts"
import { PlanKey } from "../../src/config/contract/plans"
import { between, pickOne } from "../chance"
import { amountOf, canPay, pay } from "../economy"
import { feature } from "../Feature"
import {
  feed,
  freshTrack,
  type LookTrack,
  ownsLook,
  raiseLook,
  type TrackRules,
  trackLevel,
  trackStrength,
  useLook,
  useLookSkill,
} from "../lookTrack"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { choiceOf } from "../presets"
import { Refusal, refuse } from "../refuse"
import { paidForDresses } from "./looks"

declare module "../Feature" {
  interface PlayerData {
    mount: LookTrack & {
      talents: Record<number, number>
      /** Oats that the levels of mount and dresses cost today, but didn't cost this player. */
      spared?: number
    }
  }
}

const rules: TrackRules = {
  source: 5,
  food: OATS,
  data: player => player.data("mount"),
  levels: player => player.world.tables.Mount_level.rows,
  lookAt: (player, id, level) => player.world.tables.Mount_skin.getDataByKeys("mount_id", id, "skin_level", level),
}
/** How many attempts a request of type `SEVERAL_ATTEMPTS` makes at most. */
const MOST_ATTEMPTS = 10

/** Mounts: their shared level, those that are unlocked with goods, and the talents. */
export default feature({
  name: "mount",
  fresh: () => ({ ...freshTrack(), talents: {} }),

  botData(member, draw) {
    const level = member.levelsSince(OpenFunction.FUNC_MOUNT)
    const row = member.world.tables.Mount_level.getDataByKey(Math.min(level, 70))
    const talents = Object.fromEntries(TALENTS.map(id => [id, Math.min(20, Math.floor(level / 6))]))
    const use = row ? between(1, row.order, draw) : 0
    return { ...freshTrack(), use, exp: row?.expend_exp ?? 0, talents }
  },

  strength(player) {
    const { Mount_ability } = player.world.tables
    const talents = Object.entries(player.data("mount").talents).flatMap(
      ([id, level]) => Mount_ability.getDataByKeys("id", +id, "level", level) ?? [],
    )
    const { source, attributes, power = 0 } = trackStrength(player, rules)
    return {
      source,
      attributes: [...attributes, ...talents.flatMap(({ value_plus }) => value_plus)],
      power: power + talents.reduce((sum, talent) => sum + talent.power, 0),
    }
  },

  /** Clients don't request mounts again after a lost connection. */
  onEnter: sendMounts,

  counts: {
    /** All received oats: fed, spent on dresses and left. A fully grown mount takes no more. */
    [TaskKind.MountFood](player) {
      const { exp, spared = 0 } = player.data("mount")
      return exp + amountOf(player, rules.food) + paidForDresses(player, rules.food) - spared
    },
  },

  addToFigure(player, figure) {
    figure.mount_figure = player.data("mount").use
  },

  plan: choiceOf(
    PlanKey.Mount,
    player => player.data("mount"),
    "skill",
    (player, look) => !look || !!player.data("mount").skins[look],
  ),

  requests: {
    "mount.mount_info_c2s": sendMounts,

    "mount.mount_levup_c2s"(player, { type }) {
      const before = trackLevel(player, rules)
      if (!feed(player, rules, type)) return
      player.send("mount.mount_levup_s2c", { exp: player.data("mount").exp })
      if (trackLevel(player, rules) !== before) sendMounts(player)
    },

    "mount.mount_use_c2s"(player, { use }) {
      if (useLook(player, rules, use)) player.send("mount.mount_use_s2c", { use })
    },

    "mount.mount_up_skin_c2s"(player, { mount_id }) {
      if (!raiseLook(player, rules, mount_id)) return
      const mounts = player.data("mount")
      // The hero rides a new mount at once, because the client's window for new mounts shows the mount in `use`.
      if (mounts.skins[mount_id] === 1) mounts.use = mount_id
      player.send("mount.mount_up_skin_s2c", {})
      sendMounts(player)
    },

    "mount.mount_use_skill_c2s"(player, { skill_use }) {
      if (useLookSkill(player, rules, skill_use)) player.send("mount.mount_use_skill_s2c", { skill_use })
    },

    "mount.mount_talent_up_c2s"(player, { type }) {
      for (let tries = type === SEVERAL_ATTEMPTS ? MOST_ATTEMPTS : 1; tries > 0; tries--)
        if (tryTalent(player, tries === 1)) return
    },
  },
})

/** Whether the player has a mount, from the shared level or unlocked with goods. */
export function ownsMount(player: Player, id: number): boolean {
  return ownsLook(player, rules, id)
}

function sendMounts(player: Player): void {
  const { use, exp, skins, skill, talents } = player.data("mount")
  player.send("mount.mount_info_s2c", {
    use,
    exp,
    level: trackLevel(player, rules),
    skin_list: pairsOf(skins),
    skill_use: skill,
    talent_list: pairsOf(talents),
  })
}

/**
 * Makes one attempt to raise a random talent. Returns true if no further attempt follows: it has succeeded, was the
 * last one, also for lack of goods, or the request was refused.
 */
function tryTalent(player: Player, isLast: boolean): boolean {
  const { Mount_abilitycost, Mount_ability } = player.world.tables
  const { talents } = player.data("mount")
  const total = TALENTS.reduce((sum, id) => sum + (talents[id] ?? 0), 0)
  const row = Mount_abilitycost.getDataByKey(total)
  const open = TALENTS.filter(id => Mount_ability.getDataByKeys("id", id, "level", (talents[id] ?? 0) + 1))
  if (!row || !open.length) {
    refuse(player, Refusal.Invalid)
    return true
  }
  if (!pay(player, row.cost)) {
    refuse(player, Refusal.NotEnough)
    return true
  }
  const id = pickOne(open)
  const isRaised = Math.random() * WHOLE < row.success_rate
  if (isRaised) talents[id] = (talents[id] ?? 0) + 1
  // After a failure, the next attempt costs the same.
  const isOver = isRaised || isLast || !canPay(player, row.cost)
  if (isOver)
    player.send("mount.mount_talent_up_s2c", {
      is_succ: isRaised ? 0 : 1,
      talent_id: id,
      talent_lev: talents[id] ?? 0,
    })
  return isOver
}
