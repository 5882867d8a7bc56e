import type { GvGStepTime } from "../../build/generated/messages"
import { DAY, WEEK } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { GVG_LAST_STEP, GVG_ROUNDS, type GvGRoads } from "../../src/config/contract/guildWar"
import type { Row } from "../../src/config/Tables"
import type { World } from "../World"

/** The steps of a week that rules name. Three battles follow one another, each with line-ups, a fight and its end. */
export enum Step {
  None = 0,
  SignUp = 1,
  Matching = 2,
  Roads = 3,
}
export const lineUps: readonly number[] = [4, 8, 12]
export const fights: readonly number[] = [5, 10, 14]
export const ends: readonly number[] = [6, 11, 15]

export type RoadId = (typeof GvGRoads)[number]

/** The two guilds of a match are its sides 0 and 1. */
export type Side = 0 | 1
export const otherOf = (side: Side): Side => (side ? 0 : 1)
type Pair<T> = [T, T]

/** What happened on a road, as both guilds read it: `side` is the one that it is good for. */
export interface Event {
  time: number
  side: Side
  /** A duel. */
  vid?: number
  /** Shares of their health that both duellists had left, of 10000. */
  left?: Pair<number>
  fighters?: Pair<number>
  /** Somebody's victories in a row. */
  hero?: number
  streak?: number
}

export interface Road {
  /** Who stands there, the first to fight first. */
  lines: Pair<number[]>
  /** How many of them have fallen. */
  fallen: Pair<number>
  /** What the two who fight now have: their health, of 10000, and their victories in a row. */
  left: Pair<number>
  streaks: Pair<number>
  winner?: Side
  events: Event[]
}

export interface Match {
  guilds: Pair<number>
  /** Everybody who is in it, with helpers from other realms. */
  members: Pair<number[]>
  roads: Record<RoadId, Road>
  /** Victories in this battle, by role. */
  kills: Record<number, number>
  winner?: Side
}

/** Points and battles of a guild in a season. */
interface SeasonRecord {
  score: number
  battles: number
  wins: number
}

/** Somebody whom the hall remembers. */
interface Fame {
  season: number
  round: number
  role: number
  score: number
}

/** The war between guilds, as the realm keeps it. */
export interface War {
  /** Counts the weeks of war. */
  number: number
  step: number
  times: GvGStepTime[]
  isCross: boolean
  matches: Match[]
  /** Guilds for which no opponent was left. */
  idle: number[]
  /** When the next duels end, and how many seconds each lasts. */
  duelsEnd: number
  duelTime: number
  /** Points of the week, by role and by guild; then of the season. */
  people: Record<number, number>
  guilds: Record<number, number>
  seasonPeople: Record<number, number>
  seasonGuilds: Record<number, SeasonRecord>
  fame: Fame[]
}

export function warIn(world: World): War {
  return world.store.shared<War>("guildWar", () => ({
    number: 0,
    step: Step.None,
    times: [{ step: Step.None, start_time: world.seconds(), end_time: world.nextMonday() }],
    isCross: false,
    matches: [],
    idle: [],
    duelsEnd: 0,
    duelTime: 0,
    people: {},
    guilds: {},
    seasonPeople: {},
    seasonGuilds: {},
    fame: [],
  }))
}

export const seasonOf = ({ number }: War) => Math.ceil(number / GVG_ROUNDS)
export const roundOf = ({ number }: War) => (number ? ((number - 1) % GVG_ROUNDS) + 1 : 0)
export const isLastRound = (war: War) => roundOf(war) === GVG_ROUNDS

/** When the season ends: with the last of its weeks. */
export function seasonEnd(war: War): number {
  return endOf(war, GVG_LAST_STEP) + (GVG_ROUNDS - roundOf(war)) * WEEK
}

export function endOf(war: War, step = war.step): number {
  return war.times.find(time => time.step === step)?.end_time ?? 0
}

/** The steps of a week that begins at a moment; between the last and the next week lies a pause. */
export function weekFrom(start: number): GvGStepTime[] {
  const lengths = [[Step.SignUp, DAY], ...ConfigGlobal.familybattle_detail_time]
  let at = start
  const times = lengths.map(([step = 0, seconds = 0]) => {
    const start_time = at
    at += seconds
    return { step, start_time, end_time: at }
  })
  return [...times, { step: Step.None, start_time: at, end_time: start + WEEK }]
}

/** Until when plans can be changed: the next fight begins then. */
export function plansUntil({ times, step }: War): number {
  if (step < Step.Roads || fights.includes(step)) return 0
  return times.find(time => time.step > step && fights.includes(time.step))?.start_time ?? 0
}

/** What the war pays in points and goods. */
export function rulesOf(world: World): Row<"Familiybrawl"> {
  return world.tables.Familiybrawl.getDatas()![0]!
}

/** The league of a guild; 0 until it has fought. */
export function leagueOf(world: World, war: War, guild: number): number {
  const record = war.seasonGuilds[guild]
  if (!record) return 0
  const rows = world.tables.Familiybrawl_rank.getDatas()!
  return rows.findLast(({ point_require }) => point_require <= record.score)?.group ?? 0
}

/** By points, the highest first. */
export function ranked(points: Readonly<Record<number, number>>): { id: number; score: number }[] {
  const entries = Object.entries(points).map(([id, score]) => ({ id: Number(id), score }))
  return entries.filter(({ score }) => score > 0).sort((a, b) => b.score - a.score || a.id - b.id)
}

export function placeOf(points: Readonly<Record<number, number>>, id: number): number {
  return ranked(points).findIndex(entry => entry.id === id) + 1
}
