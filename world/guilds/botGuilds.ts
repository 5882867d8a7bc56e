import type { GuildFlagPart } from "../../build/generated/messages"
import { Career } from "../../src/config/contract/guild"
import { between, pickOne, seededDraw } from "../chance"
import type { World } from "../World"
import type { Guild } from "./Guild"

/** What stands on their boards. Players write in their own language, and so does the cast. */
const notices = [
  "Fold first, ask later. New hands welcome!",
  "Treasure hunt at seven, sleep never.",
  "Um fünf gibt es Tee, um sieben Schätze. Kekse mitbringen!",
  "Leise Pfoten, scharfe Falten.",
]
const FIRST_ID = 2001
/** Careers below the leader's, the strongest members first, with how many hold each. */
const others = [
  [2, 1],
  [3, 2],
] as const

/** The guilds that stood before any player came, by their ids. Their strongest member leads. */
export function botGuilds(world: World): Record<number, Guild> {
  const guilds = world.people.guilds.map(({ name, members }, i): Guild => {
    const careers = [Career.Leader, ...others.flatMap(([career, count]) => Array<number>(count).fill(career))]
    const created = world.openTime
    return {
      id: FIRST_ID + i,
      created,
      name,
      notice: notices[i] ?? "",
      warNotice: "",
      autoJoin: i % 2,
      lowestLevel: 0,
      level: 2 + (i % 3),
      experience: 0,
      today: { day: 0, experience: 0 },
      flag: flagFor(name),
      country: 0,
      members: Object.fromEntries(
        members.map(({ id }, place) => [id, { career: careers[place] ?? Career.Member, joined: created }]),
      ),
      applicants: [],
      log: [],
    }
  })
  return Object.fromEntries(guilds.map(guild => [guild.id, guild]))
}

/** A flag that somebody could have chosen: a dark emblem stands out on its white cloth. */
export function flagFor(name: string): GuildFlagPart[] {
  const draw = seededDraw(name)
  const dark = [1, 8, 9, 11, 13, 14, 19]
  const bright = [3, 5, 6, 16, 17, 20]
  const values = [between(1, 11, draw), pickOne(bright, draw), between(1, 8, draw), pickOne(dark, draw)]
  return [...values, 0, 0, 0, 10].map((v, i) => ({ k: i + 1, v, s: "" }))
}
