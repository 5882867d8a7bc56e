import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Career } from "../../src/config/contract/guild"
import { GvGRoads } from "../../src/config/contract/guildWar"
import { seededDraw, shuffled } from "../chance"
import type { Guild } from "../guilds/Guild"
import { addMember, guildOf, guildsIn, hasPlayers, isFull, removeMember } from "../guilds/guilds"
import { apply, isLedByBot, isOpenTo } from "../guilds/joining"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import type { Match, Road, RoadId, Side, War } from "./War"

const { familybattle_signup_condition: MIN_MEMBERS } = ConfigGlobal
/** Guilds of bots keep at least this number of members when bots move to guilds of players. */
const MIN_BOT_GUILD_SIZE = 6

const memberCount = ({ members }: Guild) => Object.keys(members).length

/** Whether a guild takes part. Guilds of bots always do: helpers fill their ranks. */
export function isSignedUp(world: World, guild: Guild): boolean {
  return memberCount(guild) >= MIN_MEMBERS || !hasPlayers(world, guild)
}

/**
 * Lets bots join the guilds of players until these have enough members for the war: first bots without a guild, then
 * members of large guilds of bots. Guilds that check applications receive applications instead.
 */
export function recruitBots(world: World): void {
  for (const guild of guildsIn(world)) {
    if (!hasPlayers(world, guild)) continue
    const isOpen = guild.autoJoin === 1 || isLedByBot(world, guild)
    for (const member of shuffled(world.people.bots, seededDraw(`${guild.id} ${world.week()}`)).sort(guildlessFirst)) {
      const coming = isOpen ? 0 : guild.applicants.length
      if (memberCount(guild) + coming >= MIN_MEMBERS || isFull(world, guild)) break
      const own = guildOf(member)
      // Without its leader, a guild would answer no more applications.
      const isLeader = own?.members[member.id]?.career === Career.Leader
      const mayCome =
        !own ||
        (!isLeader && isLedByBot(world, own) && !hasPlayers(world, own) && memberCount(own) > MIN_BOT_GUILD_SIZE)
      if (own === guild || !mayCome || !isOpenTo(member, guild)) continue
      if (!isOpen) {
        apply(member, guild)
        continue
      }
      if (own) removeMember(own, member)
      addMember(guild, member, Career.Newcomer)
    }
  }
}

const guildlessFirst = (a: Bot, b: Bot) => Number(!!guildOf(a)) - Number(!!guildOf(b))

/** Draws an opponent for each guild. Guilds with players come first, because one guild can remain without opponent. */
export function matchGuilds(world: World, war: War): void {
  const draw = seededDraw(`war ${war.number}`)
  const free = shuffled(guildsIn(world), draw).filter(guild => isSignedUp(world, guild))
  free.sort((a, b) => Number(hasPlayers(world, b)) - Number(hasPlayers(world, a)))
  war.matches = []
  while (free.length > 1) {
    const guild = free.shift()!
    // Guilds of bots are at the end, so guilds with players meet them first.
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

/** Returns bots from other realms who bring the smaller side to the size and about the power of the larger one. */
function helpersFor(world: World, few: readonly number[], many: readonly number[]): Bot[] {
  const powerOf = (ids: readonly number[]) => ids.reduce((sum, id) => sum + (world.people.find(id)?.power ?? 0), 0)
  const share = powerOf(many) / many.length
  let power = powerOf(few)
  const free = [...world.people.strangers]
  const helpers: Bot[] = []
  for (let count = few.length + 1; count <= many.length && free.length; count++) {
    const missing = share * count - power
    const helper = free.sort((a, b) => Math.abs(a.power - missing) - Math.abs(b.power - missing)).shift()!
    helpers.push(helper)
    power += helper.power
  }
  return helpers
}

export function emptyRoads(): Match["roads"] {
  return { 1: newRoad([[], []]), 2: newRoad([[], []]), 3: newRoad([[], []]) }
}

export function newRoad(lines: Road["lines"]): Road {
  return { lines, fallen: [0, 0], left: [WHOLE, WHOLE], streaks: [0, 0], events: [] }
}

/**
 * Assigns members without a road to the emptiest road. Players are only assigned if `isLast` is true: before that they
 * can choose.
 */
export function chooseRoads(world: World, { members, roads }: Match, isLast: boolean): void {
  for (const side of [0, 1] as const)
    for (const id of members[side]) {
      const isPlayer = !(world.people.find(id) instanceof Bot)
      if (roadOf(roads, side, id) || (isPlayer && !isLast)) continue
      const [road] = [...GvGRoads].sort((a, b) => roads[a].lines[side].length - roads[b].lines[side].length)
      lineUp(world, roads[road!].lines[side], id)
    }
}

/** Adds a member to a line-up. Players stand before bots: behind a strong one, they would hardly ever fight. */
export function lineUp(world: World, line: number[], id: number): void {
  const isBot = (id: number) => world.people.find(id) instanceof Bot
  const place = isBot(id) ? -1 : line.findIndex(isBot)
  line.splice(place < 0 ? line.length : place, 0, id)
}

export function roadOf(roads: Match["roads"], side: Side, id: number): RoadId | undefined {
  return GvGRoads.find(road => roads[road].lines[side].includes(id))
}

/** Returns the match of a player and the player's side. */
export function findPlace(war: War, { id }: Player): { match: Match; side: Side } | undefined {
  for (const match of war.matches)
    for (const side of [0, 1] as const) if (match.members[side].includes(id)) return { match, side }
  return undefined
}
