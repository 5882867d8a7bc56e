import { FixMath } from "../../src/base/FixMath"
import { WHOLE } from "../../src/base/shares"
import { ChapterType } from "../../src/battle/enums"
import { FighterExt } from "../../src/config/contract/fighters"
import { GvGRoads } from "../../src/config/contract/guildWar"
import { pickOne } from "../chance"
import { fightDuel } from "../duels"
import { snapshotFor } from "../presets"
import type { World } from "../World"
import { type Match, otherOf, type Road, type RoadId, type Side } from "./War"

/** The buff of the last fighter of a line-up. */
const LAST_STAND = 1
/** The number of victories in a row from which reports mention them. */
const MIN_STREAK = 3

const fightersOf = ({ lines, fallen }: Road) => [lines[0][fallen[0]], lines[1][fallen[1]]] as const

/** Returns the current fighters of both sides. Returns undefined if a side has no fighters left. */
export function currentDuel(world: World, road: Road) {
  const [first, second] = fightersOf(road).map(id => (id ? world.people.find(id) : undefined))
  return first && second ? ([first, second] as const) : undefined
}

/** Runs one duel on each undecided road. Returns the roads that were decided by it. */
export function fightRound(world: World, match: Match): RoadId[] {
  const open = GvGRoads.filter(road => match.roads[road].winner === undefined)
  for (const road of open) fight(world, match, match.roads[road])
  return settleRoads(world, match, open)
}

/** Decides the remaining roads at random, weighted by power, without simulating duels. */
export function decideByPower(world: World, match: Match): void {
  const open = GvGRoads.filter(road => match.roads[road].winner === undefined)
  for (const road of open) {
    const { lines, fallen } = match.roads[road]
    const strengths = lines.map(line => line.reduce((sum, id) => sum + (world.people.find(id)?.power ?? 0) ** 0.5, 0))
    const [one = 0, two = 0] = strengths
    const winner: Side = Math.random() * (one ** 2 + two ** 2) <= one ** 2 ? 0 : 1
    const loser = otherOf(winner)
    fallen[loser] = lines[loser].length
    fallen[winner] = Math.min(fallen[winner], lines[winner].length - 1)
    for (const _ of lines[loser]) {
      const hero = pickOne(lines[winner])
      if (hero) match.kills[hero] = (match.kills[hero] ?? 0) + 1
    }
  }
  settleRoads(world, match, open)
}

function fight(world: World, match: Match, road: Road): void {
  const duel = currentDuel(world, road)
  if (!duel) {
    // A fighter was deleted, or a line-up is empty.
    for (const side of [0, 1] as const) {
      const id = fightersOf(road)[side]
      if (id && !world.people.find(id)) road.fallen[side]++
    }
    return
  }
  const [atk, def] = duel.map((who, side) => {
    const isLast = road.fallen[side as Side] === road.lines[side as Side].length - 1
    const ext = [
      { k: FighterExt.HealthShare, v: road.left[side as Side] },
      ...(isLast ? [{ k: FighterExt.Buff, v: LAST_STAND }] : []),
    ]
    return { ...snapshotFor(who, ChapterType.Gvg), ext }
  })
  const { vid, winner, shares } = fightDuel(world, ChapterType.Gvg, atk!, def!)
  const side: Side = winner === duel[0].id ? 0 : 1
  const loser = otherOf(side)
  const time = world.seconds()
  const left: [number, number] = [0, 0]
  left[side] = FixMath.clamp(shares[side], 1, WHOLE)
  road.events.push({ time, side, vid, left, fighters: [duel[0].id, duel[1].id] })
  match.kills[winner] = (match.kills[winner] ?? 0) + 1
  road.left[side] = left[side]
  road.left[loser] = WHOLE
  road.fallen[loser]++
  road.streaks[loser] = 0
  const streak = ++road.streaks[side]
  if (streak >= MIN_STREAK) road.events.push({ time, side, hero: winner, streak })
}

/** Sets the winners of roads on which a side has no fighters left. The side that wins two roads wins the battle. */
function settleRoads(world: World, match: Match, open: readonly RoadId[]): RoadId[] {
  const decided = open.filter(id => {
    const road = match.roads[id]
    const isOut = ([0, 1] as const).map(side => road.fallen[side] >= road.lines[side].length)
    if (!isOut[0] && !isOut[1]) return false
    road.winner = isOut[0] ? 1 : 0
    road.events.push({ time: world.seconds(), side: road.winner })
    return true
  })
  match.winner ??= ([0, 1] as const).find(side => GvGRoads.filter(id => match.roads[id].winner === side).length > 1)
  return decided
}
