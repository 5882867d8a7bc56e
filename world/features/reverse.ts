/*
 * Runs an event in which stars won in chapters open rewards, and unlocked monsters fill a line-up.
 * The state is kept per edition of the event and read through `recordOf`. Chapter results raise
 * the stars, `starsOfDay` adds them up by unlock day, and `claim` compares that sum with the needs
 * of the reward steps. Steps go through `markClaimed` whether they are claimed or come with a
 * bundle, so `steps` is the one record of what is taken. `sendInfo` sends the whole state, and
 * first adds monsters that are free.
 */
import { Goods } from "../../build/generated/goods"
import type { KV } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { MONSTER_OWNED, StepPrice } from "../../src/config/contract/eventGames"
import type { Row } from "../../src/config/Tables"
import { dayOf, lastEdition, openEdition, skipToDay } from "../activities"
import { type GoodsPair, pay, reward } from "../economy"
import { type Editions, feature } from "../Feature"
import { changeLayout, freshLoadouts, type Loadouts, pairsOfLayout } from "../loadouts"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import { mailRest } from "./eventPrizes"

declare module "../Feature" {
  interface PlayerData {
    reverse: Editions<Campaign>
  }
}

interface Campaign {
  /** The best stars, by chapter. */
  stars: Record<number, number>
  /** Unlocked monsters. */
  beasts: number[]
  /**
   * The line-up: monster ids by place, from 1 to `PLACES`.
   */
  line: Loadouts
  /** Star rewards that are claimed or bought. */
  steps: number[]
  /** When the next supply can be claimed, in server seconds. */
  supplyAt: number
}

const PLACES = ConfigGlobal.reversion_war_num
const MOST_STARS = 3
/** How long after the event's end the result of a raid still counts, in seconds. */
const OVERTIME = 120

/** The reverse war. The client calculates the fights; the server keeps stars, monsters and the line-up. */
export default feature({
  name: "reverse",
  fresh: () => ({}),
  editions: {
    types: [ActivityType.Reverse],
    // With `supplyAt` at 0, the first supply can be claimed at once.
    fresh: () => ({ stars: {}, beasts: [], line: freshLoadouts(), steps: [], supplyAt: 0 }),
  },

  counts: { [TaskKind.WarStars]: (player, chapter) => recordOf(player).stars[chapter] ?? 0 },

  onNewDay(player) {
    if (openEdition(player.world, ActivityType.Reverse)) sendInfo(player)
  },

  onBundleBought(player, { id }) {
    // The first entry of `get_way` is the kind of price, and for bundles the second is the
    // bundle's id. The step is only marked here; its `reward` isn't given.
    const step = stepsOf(player).find(({ get_way: [kind, bundle] }) => kind === StepPrice.Bundle && bundle === id)
    if (step) markClaimed(player, step)
  },

  console: {
    /** "beasts 3" starts the event's third day, with the chapters of earlier days won, and gives bones. */
    beasts(player, [day = "1"]) {
      skipToDay(player.world, ActivityType.Reverse, Number(day))
      // "beasts 3" sets 2 stars for the chapters of days 1 and 2.
      for (const { id, unlock_day } of chaptersOf(player)) if (unlock_day < Number(day)) recordOf(player).stars[id] = 2
      reward(player, [[Goods.Bone, 500]])
      sendInfo(player)
    },
  },

  claimRest(player, type) {
    if (type !== ActivityType.Reverse) return []
    // Goes through the steps in table order, and each claim makes the next step of its day
    // available. A step that can't be claimed holds back the later ones of the same day.
    return stepsOf(player).flatMap(({ id }) => claim(player, id) ?? [])
  },

  requests: {
    "act.act_reverse_war_info_c2s": sendInfo,

    "act.act_reverse_war_chapter_pass_c2s"(player, { chapter, star }) {
      const { stars } = recordOf(player)
      // For a short time after the event, a result counts without the check of the day, because a
      // raid may have begun before the end.
      const isLate = isOvertime(player)
      const row = chaptersOf(player).find(({ id }) => id === chapter)
      // The chapter before this one by `index`, which needs at least one star. The first chapter
      // has none before it and needs only its day.
      const before = chaptersOf(player).find(({ index }) => index === (row?.index ?? 0) - 1)
      const isOpen = row && (isLate || row.unlock_day <= today(player)) && (!before || stars[before.id])
      // A worse result never lowers the stars, and a result is limited to 3: with 1 stored, 5
      // gives 3; with 3 stored, 1 leaves 3.
      if (isOpen && star > 0) stars[chapter] = Math.max(stars[chapter] ?? 0, Math.min(Math.floor(star), MOST_STARS))
      const day = row?.unlock_day ?? 0
      player.send("act.act_reverse_war_chapter_pass_s2c", {
        update_info: { k: chapter, v: star },
        update_star: { k: day, v: starsOfDay(player, day) },
      })
      // Comes after the stars are stored, so that the late result is already in the record.
      if (isLate) mailRest(player, ActivityType.Reverse)
    },

    "act.act_reverse_war_monster_unlock_c2s"(player, { monster_id: id }) {
      if (refuseIfShut(player, ActivityType.Reverse)) return
      const { beasts } = recordOf(player)
      const row = player.world.tables.Reversion_war_chess.getDataByKey(id)
      // `today` is 0 without an event. The checks come before `pay`, so a monster that is already
      // owned isn't paid for twice.
      if (!row || row.unlock_day > today(player) || beasts.includes(id)) refuse(player, Refusal.Invalid)
      else if (!pay(player, row.spend)) refuse(player, Refusal.NotEnough)
      else {
        beasts.push(id)
        player.send("act.act_reverse_war_monster_unlock_s2c", { update_info: { k: id, v: MONSTER_OWNED } })
      }
    },

    "act.act_reverse_war_monster_equip_c2s"(player, { monster_list }) {
      if (refuseIfShut(player, ActivityType.Reverse)) return
      const { beasts, line } = recordOf(player)
      // A value of 0 empties a place. One wrong entry refuses the whole list, so the line-up never
      // changes in part.
      const isValid = ({ k, v }: KV) => Number.isInteger(k) && k > 0 && k <= PLACES && (!v || beasts.includes(v))
      if (!monster_list.every(isValid)) {
        refuse(player, Refusal.Invalid)
        return
      }
      changeLayout(line, line.tab, monster_list)
      player.send("act.act_reverse_war_monster_equip_s2c", { equip_list: pairsOfLayout(line) })
    },

    "act.act_reverse_war_get_day_reward_c2s"(player, { id }) {
      const goods = claim(player, id)
      if (goods) reward(player, goods)
      else refuse(player, Refusal.Invalid)
    },

    "act.act_reverse_war_get_time_reward_c2s"(player) {
      if (refuseIfShut(player, ActivityType.Reverse)) return
      const record = recordOf(player)
      const now = player.world.seconds()
      if (record.supplyAt > now) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The wait counts from the time of the claim, so supplies don't add up while the player is
      // away.
      record.supplyAt = now + ConfigGlobal.reversion_war_supply_cd
      reward(player, ConfigGlobal.reversion_war_basic_supply)
      player.send("act.act_reverse_war_get_time_reward_s2c", { reward_time: record.supplyAt })
    },
  },
})

function recordOf(player: Player) {
  return player.edition("reverse", ActivityType.Reverse)
}

/** The day of the event, from 1. 0 without an event. */
function today({ world }: Player): number {
  return dayOf(world, ActivityType.Reverse)
}

function isOvertime({ world }: Player): boolean {
  // Without an edition, `show` is 0 and `late` is the full server time, far more than `OVERTIME`.
  // If `show` is 5000, results count from 5000 to 5119.
  const { show = 0 } = lastEdition(world, ActivityType.Reverse) ?? {}
  const late = world.seconds() - show
  return late >= 0 && late < OVERTIME
}

function chaptersOf({ world }: Player) {
  return world.tables.Reversion_war_chapter.rows
}

function stepsOf({ world }: Player) {
  return world.tables.Reversion_war_reward.rows
}

function starsOfDay(player: Player, day: number): number {
  const { stars } = recordOf(player)
  // A chapter belongs to the day on which it unlocks, no matter when it was won.
  return chaptersOf(player).reduce((sum, { id, unlock_day }) => sum + (unlock_day === day ? (stars[id] ?? 0) : 0), 0)
}

/** Claims a free star reward. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, id: number): readonly GoodsPair[] | undefined {
  const { steps } = recordOf(player)
  const step = stepsOf(player).find(row => row.id === id)
  // The first step of the same day that isn't taken. With step 1 of a day taken, only step 2 can
  // be claimed, even if there are enough stars for step 3. This also refuses a second claim,
  // because a taken step is never the next one.
  const next = stepsOf(player).find(row => row.day === step?.day && !steps.includes(row.id))
  // Steps that cost an ad or a bundle aren't given here, but they still hold their place in the
  // order.
  const isFree = ![StepPrice.Ad, StepPrice.Bundle].includes(step?.get_way[0] ?? 0)
  if (!step || step !== next || !isFree || step.star_num > starsOfDay(player, step.day)) return undefined
  markClaimed(player, step)
  return step.reward
}

function markClaimed(player: Player, { id }: Row<"Reversion_war_reward">): void {
  recordOf(player).steps.push(id)
  player.send("act.act_reverse_war_get_day_reward_s2c", { update_info: { k: id, v: 1 } })
}

/** Sends the state of the event. Monsters without a price are unlocked on their day. */
function sendInfo(player: Player): void {
  const { stars, beasts, line, steps, supplyAt } = recordOf(player)
  // Must come before the message, which lists `beasts`. The check of the list keeps repeated calls
  // from adding a monster twice.
  for (const { id, spend, unlock_day } of player.world.tables.Reversion_war_chess.rows)
    if (!spend.length && unlock_day <= today(player) && !beasts.includes(id)) beasts.push(id)
  // Several chapters can share a day, and the client gets one sum for each day.
  const days = new Set(chaptersOf(player).map(({ unlock_day }) => unlock_day))
  player.send("act.act_reverse_war_info_s2c", {
    chapter_list: pairsOf(stars),
    monster_list: beasts.map(k => ({ k, v: MONSTER_OWNED })),
    equip_list: pairsOfLayout(line),
    day_rewards: steps.map(k => ({ k, v: 1 })),
    star_list: [...days].map(k => ({ k, v: starsOfDay(player, k) })),
    reward_time: supplyAt,
  })
}
