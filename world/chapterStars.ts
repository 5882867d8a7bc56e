import type { ActivityType } from "../src/config/contract/activities"
import { dayOf, skipToDay } from "./activities"
import type { EditionOf, Editions, HasEditions } from "./Feature"
import type { Player } from "./Player"
import type { World } from "./World"

/** Most stars won in each chapter of an event's game. 0: won with too many moves for a star. */
export type Stars = Editions<{ stars: Record<number, number> }>

type KeepsStars = { [K in HasEditions]: EditionOf<K> extends Stars[number] ? K : never }[HasEditions]

/** An event's game with chapters. Each opens on its day, after the previous one was won. */
export function chapterStars(
  name: KeepsStars,
  type: ActivityType,
  chaptersOf: (world: World) => readonly { open_day: number; star_step: readonly number[] }[],
) {
  const starsOf = (player: Player) => player.edition(name, type).stars
  const openChapters = (player: Player): number[] => {
    const { world } = player
    const today = dayOf(world, type)
    const stars = starsOf(player)
    return chaptersOf(world).flatMap(({ open_day }, i) => (today >= open_day && (!i || i in stars) ? [i + 1] : []))
  }
  return {
    /** For `Feature.editions`. */
    editions: { types: [type], fresh: () => ({ stars: {} }) },
    starsOf,
    openChapters,
    /** For developers: moves the event to a day, and wins all chapters except the last two. */
    skipTo(player: Player, day: number): void {
      skipToDay(player.world, type, day)
      for (let chapter = 1; chapter < day - 1; chapter++) starsOf(player)[chapter] = (chapter % 3) + 1
    },
    /** Stores a win with this number of moves. Ignored if the chapter isn't open. */
    win(player: Player, chapter: number, step: number): void {
      const { star_step } = chaptersOf(player.world)[chapter - 1] ?? {}
      if (!star_step || !openChapters(player).includes(chapter)) return
      const stars = starsOf(player)
      const won = star_step.filter(most => step <= most).length
      stars[chapter] = Math.max(stars[chapter] ?? 0, won)
    },
  }
}
