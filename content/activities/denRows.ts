import { Goods } from "../../build/generated/goods"
import type { ActivityType } from "../../src/config/contract/activities"
import { type Both, both } from "../both"

interface Den {
  type: ActivityType
  /** The sweets that opponents carry. */
  sweet: number
  /** The ticket for the event's wheel. */
  ticket: number
  /** The opponents in order, each with the tricks of which the player learns one after a victory. */
  opponents: readonly (readonly [name: Both, tricks: readonly number[]])[]
}

/** The rows of `Trick_or_treat_chapter` for an event's den. */
export const denRows = ({ type, sweet, ticket, opponents }: Den) =>
  opponents.map(([name, skills], i) => ({
    chapter_id: type * 100 + i + 1,
    type,
    name: both(name),
    skills,
    reward: [
      [sweet, 2 * (i + 1)],
      [Goods.Diamond, 10 * (i + 1)],
      [ticket, 1],
    ],
  }))
