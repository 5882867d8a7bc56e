import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Career } from "../../src/config/contract/guild"
import { GvGRoads } from "../../src/config/contract/guildWar"
import { seededDraw, shuffled } from "../chance"
import type { Guild } from "../guilds/Guild"
import { guildOf, guildsIn, hasPlayers, isFull, letGo, membersOf, takeIn } from "../guilds/guilds"
import { apply, isLedByBot, isOpenTo } from "../guilds/joining"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import type { Match, Road, RoadId, Side, War } from "./War"

const { familybattle_signup_condition: NEEDED } = ConfigGlobal
/** How many members stay with every guild of the cast. */
const FAITHFUL = 6

const countOf = ({ members }: Guild) => Object.keys(members).length

/** Whether a guild has signed up: it needs no more than enough members. Those of the cast bring helpers. */
export function isSignedUp(world: World, guild: Guild): boolean {
  return countOf(guild) >= NEEDED || !hasPlayers(world, guild)
}

/** Before a war the cast gathers around players: whoever has no guild comes, then those whom theirs can spare. */
export function gather(world: World): void {
  for (const guild of guildsIn(world)) {
    if (!hasPlayers(world, guild)) continue
    const isOpen = guild.autoJoin === 1 || isLedByBot(world, guild)
    for (const member of shuffled(world.people.bots, seededDraw(`${guild.id} ${world.week()}`)).sort(byFreedom)) {
      if (countOf(guild) + guild.applicants.length >= NEEDED || isFull(world, guild)) break
      const own = guildOf(member)
      const mayCome = !own || (isLedByBot(world, own) && !hasPlayers(world, own) && countOf(own) > FAITHFUL)
      if (own === guild || !mayCome || member.saved.server_id !== homeOf(world, guild) || !isOpenTo(member, guild))
        continue
      if (!isOpen) {
        apply(member, guild)
        continue
      }
      if (own) letGo(own, member)
      takeIn(guild, member, Career.Newcomer)
    }
  }
}

const byFreedom = (a: Bot, b: Bot) => Number(!!guildOf(a)) - Number(!!guildOf(b))

function homeOf(world: World, guild: Guild): number {
  return membersOf(world, guild)[0]?.saved.server_id ?? 0
}

/** Finds an opponent for every guild, first for those with players. */
export function drawMatches(world: World, war: War): void {
  const draw = seededDraw(`war ${war.number}`)
  const free = shuffled(guildsIn(world), draw).filter(guild => isSignedUp(world, guild))
  free.sort((a, b) => Number(hasPlayers(world, b)) - Number(hasPlayers(world, a)))
  war.matches = []
  while (free.length > 1) {
    const guild = free.shift()!
    // Players meet the cast where they can, and the last guild is nobody's opponent.
    const enemy = free.pop()!
    war.matches.push(matchOf(world, guild, enemy))
  }
  war.idle = free.map(({ id }) => id)
}

function matchOf(world: World, guild: Guild, enemy: Guild): Match {
  const members: Match["members"] = [Object.keys(guild.members).map(Number), Object.keys(enemy.members).map(Number)]
  const [few, many] = members[0].length < members[1].length ? ([0, 1] as const) : ([1, 0] as const)
  members[few].push(...helpersFor(world, members[few], members[many]).map(({ id }) => id))
  return { guilds: [guild.id, enemy.id], members, roads: emptyRoads(), kills: {} }
}

/** Friends from other realms join the smaller side, until both are alike in number and about as strong. */
function helpersFor(world: World, few: readonly number[], many: readonly number[]): Bot[] {
  const powerOf = (ids: readonly number[]) => ids.reduce((sum, id) => sum + (world.people.find(id)?.power ?? 0), 0)
  const share = powerOf(many) / many.length
  let power = powerOf(few)
  const free = [...world.people.strangers]
  const helpers: Bot[] = []
  for (let count = few.length + 1; count <= many.length && free.length; count++) {
    const missing = share * count - power
    const [helper] = free.sort((a, b) => Math.abs(a.power - missing) - Math.abs(b.power - missing)).splice(0, 1)
    helpers.push(helper!)
    power += helper!.power
  }
  return helpers
}

export function emptyRoads(): Match["roads"] {
  return { 1: newRoad([[], []]), 2: newRoad([[], []]), 3: newRoad([[], []]) }
}

export function newRoad(lines: Road["lines"]): Road {
  return { lines, fallen: [0, 0], left: [10_000, 10_000], streaks: [0, 0], events: [] }
}

/** Everybody who has none yet gets a road, the emptiest first. The cast chooses at once, players have their time. */
export function chooseRoads(world: World, { members, roads }: Match, isLast: boolean): void {
  for (const side of [0, 1] as const)
    for (const id of members[side]) {
      const isPlayer = !(world.people.find(id) instanceof Bot)
      if (roadOf(roads, side, id) || (isPlayer && !isLast)) continue
      const [road] = [...GvGRoads].sort((a, b) => roads[a].lines[side].length - roads[b].lines[side].length)
      roads[road!].lines[side].push(id)
    }
}

export function roadOf(roads: Match["roads"], side: Side, id: number): RoadId | undefined {
  return GvGRoads.find(road => roads[road].lines[side].includes(id))
}

/** The match that a player is in, and their side. */
export function placeIn(war: War, { id }: Player): { match: Match; side: Side } | undefined {
  for (const match of war.matches)
    for (const side of [0, 1] as const) if (match.members[side].includes(id)) return { match, side }
  return undefined
}
