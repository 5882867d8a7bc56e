import type { GvGStepTime } from "../../build/generated/messages"
import { DAY, WEEK } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { GVG_LAST_STEP, GVG_ROUNDS, type GvGRoads, GvGStep, gvgPhases } from "../../src/config/contract/guildWar"
import type { Row } from "../../src/config/Tables"
import type { World } from "../World"

/** Steps of the week before the battles. `lineUps`, `fights` and `ends` are the steps of the three battles. */
export enum Step {
  None = 0,
  SignUp = 1,
  Matching = 2,
  Roads = 3,
}
const stepsOf = (phase: GvGStep) => gvgPhases.flatMap((other, step) => (other === phase ? step : []))
export const lineUps: readonly number[] = stepsOf(GvGStep.Adjust)
export const fights: readonly number[] = stepsOf(GvGStep.Fighting)
export const ends: readonly number[] = stepsOf(GvGStep.Showing)

export type RoadId = (typeof GvGRoads)[number]

/** The two guilds of a match are its sides 0 and 1. */
export type Side = 0 | 1
export const otherOf = (side: Side): Side => (side ? 0 : 1)
type Pair<T> = [T, T]

/** An entry in the report of a road: a duel, a series of victories or the end of the road. */
export interface RoadEvent {
  time: number
  /** The side that won. */
  side: Side
  /** The id of the duel's replay. */
  vid?: number
  /** The remaining health of both fighters, as a share of 10000. */
  left?: Pair<number>
  fighters?: Pair<number>
  /** The player with `streak` victories in a row. */
  hero?: number
  streak?: number
}

export interface Road {
  /** The fighters of both sides in their order. */
  lines: Pair<number[]>
  /** The number of defeated fighters. */
  fallen: Pair<number>
  /** The health of the current fighters, as a share of 10000. */
  left: Pair<number>
  /** The victories in a row of the current fighters. */
  streaks: Pair<number>
  winner?: Side
  events: RoadEvent[]
}

export interface Match {
  guilds: Pair<number>
  /** All fighters, including helpers from other realms. */
  members: Pair<number[]>
  roads: Record<RoadId, Road>
  /** Victories in this battle, by role. */
  kills: Record<number, number>
  winner?: Side
}

interface SeasonRecord {
  score: number
  battles: number
  wins: number
}

/** The best player of a week, for the hall of fame. */
interface FameEntry {
  season: number
  round: number
  role: number
  score: number
}

/** The saved state of the guild war. */
export interface War {
  /** The number of the week, counted from the first war. 0: there was none yet. */
  number: number
  step: number
  times: GvGStepTime[]
  isCross: boolean
  matches: Match[]
  /** Guilds without an opponent. */
  idle: number[]
  /** When the current duels end. */
  duelsEnd: number
  /** Seconds per duel. */
  duelTime: number
  /** Points of players in this week, by role id. */
  people: Record<number, number>
  /** Points of guilds in this week, by guild id. */
  guilds: Record<number, number>
  seasonPeople: Record<number, number>
  seasonGuilds: Record<number, SeasonRecord>
  fame: FameEntry[]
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

/** Returns the end of the season's last week. */
export function seasonEnd(war: War): number {
  return endOf(war, GVG_LAST_STEP) + (GVG_ROUNDS - roundOf(war)) * WEEK
}

export function endOf(war: War, step = war.step): number {
  return war.times.find(time => time.step === step)?.end_time ?? 0
}

/** Returns the times of all steps of a week. Step `None` is the pause before the next week. */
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

/** Returns when the next fight begins. Until then players can change their plans. 0: they can't now. */
export function planDeadline({ times, step }: War): number {
  if (step < Step.Roads || fights.includes(step)) return 0
  return times.find(time => time.step > step && fights.includes(time.step))?.start_time ?? 0
}

/** Returns the table row with the points and rewards of the war. */
export function rulesOf(world: World): Row<"Familiybrawl"> {
  return world.tables.Familiybrawl.rows[0]!
}

/** Returns the league of a guild. 0: it hasn't fought in this season. */
export function leagueOf(world: World, war: War, guild: number): number {
  const record = war.seasonGuilds[guild]
  if (!record) return 0
  const rows = world.tables.Familiybrawl_rank.rows
  return rows.findLast(({ point_require }) => point_require <= record.score)?.group ?? 0
}

/** Returns the points of all guilds in this season, by guild id. */
export function seasonScores({ seasonGuilds }: War): Record<number, number> {
  return Object.fromEntries(Object.entries(seasonGuilds).map(([id, { score }]) => [id, score]))
}

/** Returns all entries with points, the highest first. */
export function ranked(points: Readonly<Record<number, number>>): { id: number; score: number }[] {
  const entries = Object.entries(points).map(([id, score]) => ({ id: Number(id), score }))
  return entries.filter(({ score }) => score > 0).sort((a, b) => b.score - a.score || a.id - b.id)
}

/** Returns a rank. 0: unranked. */
export function placeOf(points: Readonly<Record<number, number>>, id: number): number {
  return ranked(points).findIndex(entry => entry.id === id) + 1
}
