import type { ActivityType } from "../../src/config/contract/activities"

/** The screen that hides the picture, its position there, and the clue in English and German. */
type Hidden = readonly [
  view: string,
  picture: string,
  at: [anchor: number, x: number, y: number],
  en: string,
  de: string,
]

/** The rows of `Moonfestival_search` for an event. A picture opens every other day. A screen may hide only one. */
export const hiddenPictures = (type: ActivityType, first: number, reward: number[][], hidden: readonly Hidden[]) =>
  hidden.map(([system_view, picture, coordinate, en, de], i) => ({
    id: first + i,
    type,
    group_id: 1,
    rank_num: i + 1,
    clue: { en, de },
    system_view,
    picture,
    coordinate,
    open_time: 1 + 2 * i,
    clue_reward: reward,
  }))
