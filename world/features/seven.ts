import type { KV } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import type { ChapterSolo } from "../../src/battle/chapter/ChapterSolo"
import { ChapterType } from "../../src/battle/enums"
import type { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { SevenDays } from "../../src/config/contract/eventGames"
import { BOSS_TICKET } from "../../src/config/contract/eventGoods"
import { BOSS_LEVEL, TrialBossResult } from "../../src/config/contract/fights"
import { editionsOf, lastEdition, lastRound, skipToDay } from "../activities"
import { type GoodsPair, give, pay, reward, summed } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { levelsOf, passLevel, sendTrial, trialOf } from "../trials"

declare module "../Feature" {
  interface PlayerData {
    /** The most damage done in one fight against the boss. */
    sevenTrial: Editions<{ best: number }> & {
      /** By week: the round whose final reward is claimed. */
      paid: Partial<Record<SevenDays, number>>
    }
  }
}

const weeks = [SevenDays.First, SevenDays.Trial]
/** The activity of the first day. Those of the other days follow. */
const firstDays: Readonly<Record<SevenDays, number>> = {
  [SevenDays.First]: ActivityType.Seven,
  [SevenDays.Trial]: ActivityType.Seven2,
}
const prizes: Readonly<Record<SevenDays, readonly number[]>> = {
  [SevenDays.First]: ConfigGlobal.sevendaytask_final_reward[0],
  [SevenDays.Trial]: ConfigGlobal.seven_trial_reward,
}
const DAYS = 7
/** The rank list of the boss. */
const RANKS = 3072

/** The final rewards of the first week and of the seven-day trial, and the fights against the trial's boss. */
export default feature({
  name: "sevenTrial",
  fresh: () => ({ paid: {} }),
  editions: {
    types: [ActivityType.SevenBoss],
    fresh: () => ({ best: 0 }),
    /** Each round begins with the first boss and has its own final reward. */
    onOpen(player) {
      update(trialOf(player, ChapterType.Seven), { best: 0, next: 1 })
      sendTrial(player, ChapterType.Seven)
      sendClaimed(player, SevenDays.Trial)
    },
  },

  botData: (member, draw) => ({
    [ActivityType.SevenBoss]: {
      round: lastRound(member.world, ActivityType.SevenBoss),
      best: Math.round(12 * (0.7 + 0.5 * draw()) * member.power ** 1.2),
    },
    paid: {},
  }),

  scores: { [RANKS]: player => recordOf(player).best },

  onEnter(player) {
    for (const week of weeks) sendClaimed(player, week)
  },

  console: {
    /** "trial 4" skips to the fourth day of the trial, "trial 4 56" to that of the first week. */
    trial: ({ world }, [day = "1", type = "84"]) => skipToDay(world, Number(type), Number(day)),
  },

  /** Claims the final reward after the feature `activity` has claimed the tasks of the last day. */
  claimRest(player, type) {
    const week = weeks.find(each => type === firstDays[each] + DAYS - 1)
    const goods = week && claim(player, week)
    if (!goods) return []
    sendClaimed(player, week)
    return goods
  },

  requests: {
    "act.act_seven_trial_info_c2s": (player, { type }) => type in firstDays && sendClaimed(player, type),

    "act.act_seven_trial_claim_c2s"(player, { type: week }) {
      const goods = week in firstDays ? claim(player, week) : undefined
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_seven_trial_claim_s2c", { type: week })
      reward(player, goods)
    },
  },
})

const roundOf = ({ world }: Player, week: SevenDays) => editionsOf(world)[firstDays[week]]?.round ?? 0
const isClaimed = (player: Player, week: SevenDays) => player.data("sevenTrial").paid[week] === roundOf(player, week)

function sendClaimed(player: Player, week: SevenDays): void {
  player.send("act.act_seven_trial_info_s2c", { type: week, is_claim: Number(isClaimed(player, week)) })
}

/** Claims the final reward of a week. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, week: SevenDays): GoodsPair[] | undefined {
  if (!isFinished(player, week) || isClaimed(player, week)) return undefined
  player.data("sevenTrial").paid[week] = roundOf(player, week)
  return [prizes[week]]
}

/** Whether all seven days have begun, and their group tasks are claimed. */
function isFinished(player: Player, week: SevenDays): boolean {
  const records = player.data("activity")
  return Array.from({ length: DAYS }, (_, i) => firstDays[week] + i).every(type => {
    const round = lastEdition(player.world, type)?.round
    return round && records[type]?.round === round && records[type].paidGroups.length > 0
  })
}

function recordOf(player: Player) {
  return player.edition("sevenTrial", ActivityType.SevenBoss)
}

/** Rewards a fight that took at least one of the boss's lives, and unlocks the next boss. */
export function endTrialFight(
  player: Player,
  level: number,
  fight: BattleMainServer,
): { loot: GoodsPair[]; ext: KV[] } {
  const { hpNum: lives, hurtNum: damage } = (fight.chapter as ChapterSolo).boss
  const record = recordOf(player)
  const before = record.best
  record.best = Math.max(before, damage)
  const stages = levelsOf(player.world, ChapterType.Seven).filter(({ index }) => index === level)
  const { reward: whole = [], current_reward = [] } = player.world.tables.Seven_trial_chapter.getDataByKey(
    stages[0]!.id,
  )!
  const isPaid = pay(player, [[BOSS_TICKET, 1]])
  // The last life repeats until the time is up.
  const paidLives = Math.min(lives, stages.length)
  const loot = isPaid ? summed([...whole, ...current_reward.map(([gtid, num]) => [gtid, num * paidLives])]) : []
  give(player, loot)
  passLevel(player, ChapterType.Seven, level)
  const figures = [
    [TrialBossResult.Gain, record.best - before],
    [BOSS_LEVEL, lives],
    [TrialBossResult.Damage, damage],
    [TrialBossResult.Best, record.best],
  ]
  return { loot, ext: figures.map(([k = 0, v = 0]) => ({ k, v })) }
}
