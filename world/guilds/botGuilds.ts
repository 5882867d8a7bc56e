import type { GuildFlagPart } from "../../build/generated/messages"
import { Career } from "../../src/config/contract/guild"
import { between, pickOne, seededDraw } from "../chance"
import type { World } from "../World"
import type { Guild } from "./Guild"

/** Notices of the bots' guilds. They aren't translated, like those of players. */
const notices = [
  "Fold first, ask later. New hands welcome!",
  "Treasure hunt at seven, sleep never.",
  "Um fünf gibt es Tee, um sieben Schätze. Kekse mitbringen!",
  "Leise Pfoten, scharfe Falten.",
]
const FIRST_ID = 2001
/** The careers below the leader, and the number of members with each. The strongest members get the first ones. */
const others = [
  [2, 1],
  [3, 2],
] as const

/** Returns the guilds of the bots by id. The strongest member of each is its leader. */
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

/** Returns a flag that depends only on the name. Its emblem is dark, because the cloth is white. */
export function flagFor(name: string): GuildFlagPart[] {
  const draw = seededDraw(name)
  const dark = [1, 8, 9, 11, 13, 14, 19]
  const bright = [3, 5, 6, 16, 17, 20]
  const values = [between(1, 11, draw), pickOne(bright, draw), between(1, 8, draw), pickOne(dark, draw)]
  return [...values, 0, 0, 0, 10].map((v, i) => ({ k: i + 1, v, s: "" }))
}
