import { type Race, races, rankOfRace } from "../../content/rankingRush/races"
import type { TaskKind } from "../../content/tasks/kinds"
import { daysRun, lastEdition, lastRound } from "../activities"
import { countOf } from "../counts"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    /** By race. */
    races: Editions<Entry>
  }
}

interface Entry {
  /** What had been done when it began. */
  before: number
  /** What somebody has done whom nobody plays. */
  done?: number
}

/** How much of a day's work the cast has done before others get up. */
const FIRST_MORNING = 0.2

/** Who does most of something in a week. `eventPrizes` pays the winners. */
export default feature({
  name: "races",
  fresh: () => ({}),

  botData(member, draw) {
    const { world } = member
    return Object.fromEntries(
      races.map(({ type, day }) => {
        const zeal = draw()
        const days = Math.max(daysRun(world, type), FIRST_MORNING)
        return [type, { round: lastRound(world, type), before: 0, done: Math.round(zeal * day * days) }]
      }),
    )
  },

  scores: Object.fromEntries(races.map(race => [rankOfRace(race.type), player => scoreOf(player, race)])),

  /** Whoever is here when a race begins, or comes later, starts with nothing. */
  editions: {
    types: races.map(({ type }) => type),
    fresh: (player, type) => ({ before: countOf(player, [kindOf(type)]) ?? 0 }),
  },

  requests: {},
})

function kindOf(race: number): TaskKind {
  return races.find(({ type }) => type === race)!.kind
}

function scoreOf(player: Player, { type, kind }: Race): number {
  if (!lastEdition(player.world, type)) return 0
  const { done, before } = player.edition("races", type)
  return done ?? (countOf(player, [kind]) ?? 0) - before
}
