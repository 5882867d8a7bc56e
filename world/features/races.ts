import { type Race, races, rankOfRace } from "../../content/rankingRush/races"
import { type Edition, editionsOf } from "../activities"
import { countOf } from "../counts"
import { feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    /** By race. */
    races: Record<number, Entry>
  }
}

interface Entry {
  round: number
  /** What had been done when it began. */
  before: number
  /** What somebody has done whom nobody plays. */
  done?: number
}

const DAY = 86_400
/** So much of a day's work the cast has done before others get up. */
const FIRST_MORNING = 0.2

/** Who does most of something in a week. `eventPrizes` pays the winners. */
export default feature({
  name: "races",
  fresh: () => ({}),

  grown(member, draw) {
    const { world } = member
    return Object.fromEntries(
      races.map(({ type, day }) => {
        const zeal = draw()
        const { round = 0, open = 0, show = 0 } = lastEdition(member, type) ?? {}
        const days = Math.max((Math.min(world.seconds(), show) - open) / DAY, FIRST_MORNING)
        return [type, { round, before: 0, done: Math.round(zeal * day * days) }]
      }),
    )
  },

  scores: Object.fromEntries(races.map(race => [rankOfRace(race.type), player => scoreOf(player, race)])),

  /** Whoever is here when a race begins, or comes later, starts with nothing. */
  settle(player) {
    for (const race of races) if (lastEdition(player, race.type)) entryOf(player, race)
  },

  requests: {},
})

/** The edition that runs, or ran last. */
function lastEdition({ world }: Player, type: number): Edition | undefined {
  const edition = editionsOf(world)[type]
  return edition && edition.open <= world.seconds() ? edition : undefined
}

function entryOf(player: Player, { type, kind }: Race): Entry {
  const entries = player.data("races")
  const round = lastEdition(player, type)?.round ?? 0
  if (entries[type]?.round !== round) entries[type] = { round, before: countOf(player, [kind]) ?? 0 }
  return entries[type]!
}

function scoreOf(player: Player, race: Race): number {
  if (!lastEdition(player, race.type)) return 0
  const { done, before } = entryOf(player, race)
  return done ?? (countOf(player, [race.kind]) ?? 0) - before
}
