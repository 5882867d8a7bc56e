import type { Messages } from "../../build/generated/messages"
import { FixMath } from "../../src/base/FixMath"
import { update } from "../../src/base/update"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { GVG_LAST_STEP, GvGRoads } from "../../src/config/contract/guildWar"
import { guildById, hasPlayers, sendGuild } from "../guilds/guilds"
import type { World } from "../World"
import { decideByPower, fightRound } from "./battle"
import { chooseRoads, emptyRoads, matchGuilds, newRoad, recruitBots } from "./matchmaking"
import { mapOf, roadsOf } from "./records"
import { payBattle, paySeason, payWeek } from "./rewards"
import {
  endOf,
  ends,
  fights,
  isLastRound,
  lineUps,
  type Match,
  type RoadId,
  ranked,
  roundOf,
  type Side,
  Step,
  seasonOf,
  type War,
  warIn,
  weekFrom,
} from "./War"

const { familybattle_onebattle_time: DUEL_SECONDS } = ConfigGlobal
/** A fight has time for this number of duels. If the console has shortened a fight, its duels are shorter, too. */
const MAX_DUELS = 30
const MAX_FAME = 30

/** Returns when `advance` has to run next. */
export function nextEventTime(world: World): number {
  const war = warIn(world)
  return isFighting(war) ? Math.min(war.duelsEnd, endOf(war)) : endOf(war)
}

/** Ends the current duels and the current step if their time is over. */
export function advance(world: World): void {
  const war = warIn(world)
  const now = world.seconds()
  const isPast = endOf(war, war.step + 1) <= now
  while (isFighting(war) && !isPast && war.duelsEnd <= Math.min(now, endOf(war))) fightDuels(world, war)
  if (endOf(war) <= now) enterNextStep(world, war, isPast)
}

/** Skips to a step for the console. That step and the following ones last `seconds` each. */
export function skipTo(world: World, wanted: number, seconds: number): void {
  const war = warIn(world)
  const now = world.seconds()
  if (wanted <= war.step || war.step === Step.None) beginWeek(world, war, now)
  while (war.step < wanted) enterNextStep(world, war)
  let at = now
  const rest = war.times.filter(({ step }) => step === Step.None || step >= war.step)
  for (const time of rest) {
    const length = time.step === Step.None ? Math.max(world.nextMonday() - at, 1) : seconds
    update(time, { start_time: at, end_time: at + length })
    at += length
  }
  if (fights.includes(war.step)) startDuels(war, now)
}

function isFighting(war: War): boolean {
  return fights.includes(war.step) && war.matches.some(isOpen)
}

function isOpen({ roads }: Match): boolean {
  return GvGRoads.some(road => roads[road].winner === undefined)
}

function startDuels(war: War, now: number): void {
  war.duelTime = FixMath.clamp(Math.floor((endOf(war) - now) / MAX_DUELS), 1, DUEL_SECONDS)
  war.duelsEnd = now + war.duelTime
}

/** Starts a new week. Weeks during which the world didn't run are skipped. */
function beginWeek(world: World, war: War, start: number): void {
  update(war, { number: war.number + 1, step: Step.SignUp, times: weekFrom(start), matches: [], idle: [] })
  update(war, { people: {}, guilds: {} })
  if (roundOf(war) === 1) update(war, { seasonPeople: {}, seasonGuilds: {} })
  recruitBots(world)
}

/** If the next step is over, too (`isPast`), fights are decided without duels: their reports can't be read any more. */
function enterNextStep(world: World, war: War, isPast = false): void {
  if (war.step === Step.None) {
    beginWeek(world, war, world.midnight(-world.weekday()))
    return
  }
  const start = endOf(war)
  if (isFighting(war))
    for (const match of war.matches) {
      if (isPast) decideByPower(world, match)
      else while (isOpen(match)) fightRound(world, match)
    }
  war.step = war.step === GVG_LAST_STEP ? Step.None : war.step + 1
  if (war.step === Step.Matching) matchGuilds(world, war)
  else if (war.step === Step.Roads) for (const match of war.matches) chooseRoads(world, match, false)
  // The pause after the first battle already shows the next one.
  else if (lineUps.includes(war.step) || ends.includes(war.step - 1))
    for (const match of war.matches) resetRoads(world, match)
  else if (fights.includes(war.step)) {
    startDuels(war, start)
    for (const match of war.matches) if (!involvesPlayers(world, match)) decideByPower(world, match)
  } else if (ends.includes(war.step)) for (const match of war.matches) payBattle(world, war, match)
  else if (war.step === Step.None) endWeek(world, war)
}

/** Prepares the roads for the next battle. The line-ups stay the same. */
function resetRoads(world: World, match: Match): void {
  chooseRoads(world, match, true)
  const roads = emptyRoads()
  for (const road of GvGRoads) roads[road] = newRoad(match.roads[road].lines)
  update(match, { roads, kills: {}, winner: undefined })
}

/** Whether a guild of the match has players. */
function involvesPlayers(world: World, { guilds }: Match): boolean {
  return guilds.some(id => {
    const guild = guildById(world, id)
    return guild && hasPlayers(world, guild)
  })
}

function fightDuels(world: World, war: War): void {
  war.duelsEnd += war.duelTime
  for (const match of war.matches) {
    const winner = match.winner
    const decided = fightRound(world, match)
    if (match.winner !== winner)
      sendToBoth(world, match, "gvg.gvg_map_update_s2c", side => ({
        map_info: { ...mapOf(world, war, match, side), road_list: [] },
      }))
    sendRoads(
      world,
      match,
      GvGRoads.filter(id => decided.includes(id) || match.roads[id].winner === undefined),
    )
  }
}

/** Sends the state of roads to both guilds. */
export function sendRoads(world: World, match: Match, roads: readonly RoadId[]): void {
  if (roads.length)
    sendToBoth(world, match, "gvg.gvg_road_update_s2c", side => ({ road_info: roadsOf(match, side, roads) }))
}

function sendToBoth<K extends "gvg.gvg_map_update_s2c" | "gvg.gvg_road_update_s2c">(
  world: World,
  { guilds }: Match,
  name: K,
  bodyFor: (side: Side) => Messages[K],
): void {
  for (const side of [0, 1] as const) {
    const guild = guildById(world, guilds[side])
    if (guild) sendGuild(world, guild, name, bodyFor(side))
  }
}

/** Enters the week's best player in the hall of fame, and pays the rewards of the week and of a finished season. */
function endWeek(world: World, war: War): void {
  const [best] = ranked(war.people)
  if (best) {
    const entry = { season: seasonOf(war), round: roundOf(war), role: best.id, score: best.score }
    war.fame = [entry, ...war.fame].slice(0, MAX_FAME)
  }
  payWeek(world, war)
  if (isLastRound(war)) paySeason(world, war)
}
