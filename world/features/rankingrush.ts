import { type Race, races, rankOfRace } from "../../content/rankingRush/races"
import type { TaskKind } from "../../content/tasks/kinds"
import type { ActivityType } from "../../src/config/contract/activities"
import { daysRun, lastEdition, lastRound } from "../activities"
import { countOf } from "../counts"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    /** By activity type of the race. */
    races: Editions<Entry>
  }
}

interface Entry {
  /** The player's count of actions at the start of the race. */
  before: number
  /** The score of a bot. */
  done?: number
}

/** The shortest time for which bots have a score, in days, so that a new race has a ranking. */
const MIN_DAYS = 0.2

/** The races: rankings by the number of actions in a week. `eventPrizes` sends the rewards. */
export default feature({
  name: "races",
  fresh: () => ({}),

  botData(member, draw) {
    const { world } = member
    return Object.fromEntries(
      races.map(({ type, day }) => {
        const zeal = draw()
        const days = Math.max(daysRun(world, type), MIN_DAYS)
        return [type, { round: lastRound(world, type), before: 0, done: Math.round(zeal * day * days) }]
      }),
    )
  },

  scores: Object.fromEntries(races.map(race => [rankOfRace(race.type), player => scoreOf(player, race)])),

  /** Each player's score starts at 0. */
  editions: {
    types: races.map(({ type }) => type),
    fresh: (player, type) => ({ before: countOf(player, [kindOf(type)]) ?? 0 }),
  },

  requests: {},
})

function kindOf(race: ActivityType): TaskKind {
  return races.find(({ type }) => type === race)!.kind
}

function scoreOf(player: Player, { type, kind }: Race): number {
  if (!lastEdition(player.world, type)) return 0
  const { done, before } = player.edition("races", type)
  return done ?? (countOf(player, [kind]) ?? 0) - before
}
