import type { ActivityType } from "../src/config/contract/activities"
import { dayOf, skipToDay } from "./activities"
import type { EditionOf, Editions, HasEditions } from "./Feature"
import type { Player } from "./Player"
import type { World } from "./World"

/** Best results in an event's game, by chapter. One that was won too slowly for any star has 0. */
export type Stars = Editions<{ stars: Record<number, number> }>

type KeepsStars = { [K in HasEditions]: EditionOf<K> extends Stars[number] ? K : never }[HasEditions]

/** A game of an event that is played chapter by chapter: each opens on its day, once the one before is won. */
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
    /** Each edition begins with none. */
    editions: { types: [type], fresh: () => ({ stars: {} }) },
    starsOf,
    openChapters,
    /** For developers: another day of the event, with its chapters won but for the last two. */
    skipTo(player: Player, day: number): void {
      skipToDay(player.world, type, day)
      for (let chapter = 1; chapter < day - 1; chapter++) starsOf(player)[chapter] = (chapter % 3) + 1
    },
    /** A win within so many moves; a chapter that isn't open counts for nothing. */
    win(player: Player, chapter: number, step: number): void {
      const { star_step } = chaptersOf(player.world)[chapter - 1] ?? {}
      if (!star_step || !openChapters(player).includes(chapter)) return
      const stars = starsOf(player)
      const won = star_step.filter(most => step <= most).length
      stars[chapter] = Math.max(stars[chapter] ?? 0, won)
    },
  }
}
