import { Goods } from "../../build/generated/goods"
import { type Both, both } from "../both"

interface Den {
  type: number
  /** What everybody there carries. */
  sweet: number
  /** Turns the event's wheel. */
  ticket: number
  /** Who waits, each a little stronger; whoever beats one may learn one of three tricks. */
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
      [sweet, 10 * (i + 1)],
      [Goods.Diamond, 10 * (i + 1)],
      [ticket, 1],
    ],
  }))
