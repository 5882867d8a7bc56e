/*
 * Builds the client messages that describe a guild war: the battle map, roads, line-ups, fight
 * reports and ranking rows. The functions assign nothing to the war or the match. Whatever depends
 * on a viewer takes a `Side`, so the same stored battle yields two mirrored answers. `mapOf`
 * combines `statusFor`, `roadsOf` and `realmOf`, while `reportsOf` hands events with a `vid` to
 * `duelReport`.
 */
import type {
  GvGGuild,
  GvGMapInfo,
  GvGReportRecord,
  GvGReportRole,
  GvGRoadMember,
  GvGRoadRecord,
  GvGRole,
} from "../../build/generated/messages"
import { FighterExt } from "../../src/config/contract/fighters"
import { GvGReportType, GvGRoadStatus, GvGRoads, POWER } from "../../src/config/contract/guildWar"
import { figureOf, headOf } from "../character"
import { duelOf } from "../duels"
import { guildById, membersOf } from "../guilds/guilds"
import { gameServers } from "../http/loginCentre"
import type { Player } from "../Player"
import type { World } from "../World"
import { type Match, otherOf, type RoadEvent, type RoadId, type Side, type War } from "./War"

/**
 * Compares with `undefined` because side 0 is a valid winner and a truthiness test would take it
 * for no result. If side 0 has won, side 0 gets `EnemyBroken` and side 1 gets `OwnBroken`.
 */
const statusFor = (winner: Side | undefined, side: Side) =>
  winner === undefined ? GvGRoadStatus.Undecided : winner === side ? GvGRoadStatus.EnemyBroken : GvGRoadStatus.OwnBroken

export function roadsOf({ roads }: Match, side: Side, ids: readonly RoadId[] = GvGRoads): GvGRoadRecord[] {
  return ids.map(road => {
    const { lines, fallen, winner } = roads[road]
    // Defeated fighters stay in `lines`, so the count subtracts `fallen`: a line of 5 with 2
    // fallen has 3 standing.
    const standing = (of: Side) => Math.max(0, lines[of].length - fallen[of])
    return {
      road,
      status: statusFor(winner, side),
      num: standing(side),
      enemy_num: standing(otherOf(side)),
      player_list: [],
    }
  })
}

/** Returns the state of the battle from the view of one side. */
export function mapOf(world: World, war: War, match: Match, side: Side): GvGMapInfo {
  // The name, guild id and realm describe the opponent, but the status and roads are seen from
  // `side` itself.
  const guild_id = match.guilds[otherOf(side)]
  return {
    status: statusFor(match.winner, side),
    name: guildById(world, guild_id)?.name ?? "",
    guild_id,
    serv_id: realmOf(war, guild_id),
    road_list: roadsOf(match, side),
  }
}

/** Returns the realm of a guild. In a cross-server war guilds are spread over all realms by their id. */
export function realmOf({ isCross }: War, guild: number): number {
  // With 3 servers, guild 7 of a cross-server war lands on index 1. The server list must not be
  // empty, or the lookup throws.
  return Number(gameServers[isCross ? guild % gameServers.length : 0]!.id)
}

export function lineUpOf(world: World, { roads }: Match, side: Side, road: RoadId): GvGRoadMember[] {
  // `order` is the place in the full line, defeated fighters included. If the second of three
  // people can't be found, the others keep orders 1 and 3.
  return roads[road].lines[side].flatMap((role_id, i) => {
    const member = world.people.find(role_id)
    return member ? { role_id, order: i + 1, name: member.saved.name, power: member.power, head: headOf(member) } : []
  })
}

/** Returns the reports of a road, the newest first. */
export function reportsOf(world: World, { roads }: Match, side: Side, road: RoadId): GvGReportRecord[] {
  return roads[road].events
    .map(event => {
      const hero = event.hero ? world.people.find(event.hero) : undefined
      // The type follows from the fields that are set, and `vid` is tested first, so an event with
      // both a duel and a hero counts as a fight.
      return {
        type: event.vid ? GvGReportType.Fight : event.hero ? GvGReportType.Kill : GvGReportType.Break,
        status: Number(event.side === side),
        time: event.time,
        name: hero?.saved.name ?? "",
        head: hero && headOf(hero),
        num: event.streak ?? 0,
        battle_report: event.vid ? duelReport(world, event, side) : undefined,
      }
    })
    .reverse()
}

/** The fighter of the player's guild is the attacker, as in the replay. */
function duelReport(world: World, { vid = 0, left = [0, 0], fighters = [0, 0] }: RoadEvent, side: Side) {
  // If the duel can't be found, both data are undefined and the report still appears, just without
  // buffs.
  const { atk_data, def_data } = duelOf(world, vid) ?? {}
  const roles = [atk_data, def_data].map((data, i): GvGReportRole => {
    const fighter = world.people.find(fighters[i]!)
    const buff = data?.ext.find(({ k }) => k === FighterExt.Buff)
    return {
      name: fighter?.saved.name ?? "",
      head: fighter ? headOf(fighter) : { url: "", frame_id: 0 },
      left_hp: left[i]!,
      ext: buff ? [buff] : [],
    }
  })
  // `left` and `fighters` hold side 0 first, so side 1 needs the reversed order to see its own
  // fighter as the attacker.
  const [atk_role, def_role] = side ? roles.reverse() : roles
  return { vid, atk_role: atk_role!, def_role: def_role! }
}

export function fighterOf(player: Player) {
  return { name: player.saved.name, power: player.power, head: headOf(player) }
}

export function guildRow(world: World, war: War, id: number, score = 0): GvGGuild | undefined {
  const guild = guildById(world, id)
  if (!guild) return undefined
  // Power is summed over the current members on each call, so the row changes as members join,
  // leave or grow.
  const power = membersOf(world, guild).reduce((sum, member) => sum + member.power, 0)
  return { guild_name: guild.name, serv_id: realmOf(war, id), guild_flag: guild.flag, score, power }
}

export function roleRow(world: World, id: number, score = 0): GvGRole | undefined {
  const player = world.people.find(id)
  if (!player) return undefined
  // The server comes from the player's own save, whereas `guildRow` derives it with `realmOf`.
  const { name, server_id } = player.saved
  const extra = [{ k: POWER, v: player.power }]
  return { name, serv_id: server_id, head: headOf(player), score, figure: figureOf(player), extra }
}
