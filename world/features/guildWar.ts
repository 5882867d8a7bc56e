import type { RankRow } from "../../build/generated/messages"
import { Career, PermissionType } from "../../src/config/contract/guild"
import { GVG_LAST_STEP, GvGJoin, GvGLine, GvGRed, GvGRoads, GvGWeekRankType } from "../../src/config/contract/guildWar"
import { figureOf, headOf } from "../character"
import { replayOf } from "../duels"
import { feature } from "../Feature"
import type { Guild } from "../guilds/Guild"
import { guildById, guildOf, may, membersOf, sendGuild } from "../guilds/guilds"
import { duelOn } from "../guildWar/battle"
import { goOn, nextMoment, sendRoads, skipTo } from "../guildWar/course"
import { isSignedUp, placeIn, roadOf } from "../guildWar/muster"
import { fighterOf, guildRow, lineOf, mapOf, realmOf, reportsOf, roadsOf, roleRow } from "../guildWar/tell"
import {
  ends,
  fights,
  leagueOf,
  lineUps,
  type Match,
  otherOf,
  placeOf,
  plansUntil,
  type RoadId,
  ranked,
  roundOf,
  type Side,
  Step,
  seasonEnd,
  seasonOf,
  type War,
  warIn,
} from "../guildWar/War"
import { gameServers } from "../http/loginCentre"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { Session } from "../Session"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    guildWar: {
      /** What the player has looked at: the line-ups and the store of a step, the notice, and reports by road. */
      lineUps: string
      store: string
      notice: string
      reports: { battle: string; read: Partial<Record<RoadId, number>> }
    }
  }
}

/** What lights the guild's red dot. */
const SYSTEM = 101200

/** What each line has been told, to tell only what is new. */
const told = new WeakMap<Session, { state: string; red: string }>()

/** Each week guilds meet on three roads. */
export default feature({
  name: "guildWar",
  fresh: () => ({ lineUps: "", store: "", notice: "", reports: { battle: "", read: {} } }),

  due: ({ world }) => nextMoment(world),
  onDue: ({ world }) => goOn(world),

  onEnter: player => {
    if (player.session) told.delete(player.session)
  },

  afterChanges(player) {
    const { session, world } = player
    if (!session) return
    const before = told.get(session)
    const war = warIn(world)
    const state = `${keyOf(war)} ${guildOf(player)?.id} ${joinOf(player, war)} ${ownRoad(player)} ${war.isCross}`
    const red = JSON.stringify(redOf(player, war))
    told.set(session, { state, red })
    if (before?.state !== state) sendWar(player)
    if (before?.red !== red)
      player.send("role.role_red_point_change_s2c", {
        red_point_info: { system: SYSTEM, detail_list: redOf(player, war) },
      })
  },

  scores: {
    1050: player => warIn(player.world).seasonPeople[player.id] ?? 0,
    // A guild's points are nobody's own: its leader stands for them.
    1051(player) {
      const guild = guildOf(player)
      const isLeader = guild?.members[player.id]?.career === Career.Leader
      return isLeader ? (warIn(player.world).seasonGuilds[guild.id]?.score ?? 0) : 0
    },
  },

  console: {
    /** "gvg 4 60": this week's war goes on to its 4th step, and each lasts 60 seconds. Without a number it is the next. */
    gvg({ world }, [step, seconds]) {
      skipTo(world, Math.min(Number(step) || warIn(world).step + 1, GVG_LAST_STEP), Number(seconds) || 600)
    },
    /** "gvgcross": the guilds come from several realms; once more, and they are at home again. */
    gvgcross({ world }) {
      warIn(world).isCross = !warIn(world).isCross
    },
    /** "gvgpoints 1200": what the player's guild has in this season. */
    gvgpoints(player, [score]) {
      const guild = guildOf(player)
      if (guild) warIn(player.world).seasonGuilds[guild.id] = { score: Number(score) || 0, battles: 3, wins: 2 }
    },
  },

  requests: {
    "gvg.gvg_info_c2s": sendWar,

    "gvg.gvg_select_road_c2s"(player, { road }) {
      const { world } = player
      const war = warIn(world)
      const place = standing(player)
      if (!place || !isRoad(road) || war.step !== Step.Roads) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { match, side } = place
      const before = roadOf(match.roads, side, player.id)
      if (before) match.roads[before].lines[side] = match.roads[before].lines[side].filter(id => id !== player.id)
      match.roads[road].lines[side].push(player.id)
      player.send("gvg.gvg_select_road_s2c", { road, player_list: lineOf(world, match, side, road) })
      const changed = before && before !== road ? [before, road] : [road]
      sendRoads(world, match, changed)
      sendLines(world, place, changed)
    },

    "gvg.gvg_road_info_c2s"(player, { type, road }) {
      const { world } = player
      const war = warIn(world)
      const place = standing(player)
      // Before the line-ups stand nobody sees the enemy's.
      const mayLook = type === GvGLine.Own || (type === GvGLine.Enemy && war.step > Step.Roads)
      const side = place && (type === GvGLine.Enemy ? otherOf(place.side) : place.side)
      const player_list = side !== undefined && mayLook && isRoad(road) ? lineOf(world, place!.match, side, road) : []
      player.send("gvg.gvg_road_info_s2c", { road, type, player_list })
    },

    "gvg.gvg_road_change_c2s"(player, { road, road_info }) {
      const { world } = player
      const place = standing(player)
      if (!place || !isRoad(road)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const line = place.match.roads[road].lines[place.side]
      const wanted = [...line]
      for (const { k, v } of road_info) wanted[v - 1] = k
      // Whatever is sent, the same people stand there.
      const isFine = mayLineUp(player) && wanted.length === line.length && line.every(id => wanted.includes(id))
      if (isFine) place.match.roads[road].lines[place.side] = wanted
      const player_list = lineOf(world, place.match, place.side, road)
      player.send("gvg.gvg_road_change_s2c", { road, code: isFine ? 0 : Refusal.Invalid, player_list })
      if (isFine) sendLines(world, place, [road])
    },

    "gvg.gvg_road_change_all_c2s"(player, { road, road1 }) {
      const { world } = player
      const place = standing(player)
      if (!place || !isRoad(road) || !isRoad(road1) || road === road1) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { match, side } = place
      const isFine = mayLineUp(player)
      if (isFine) {
        const [one, other] = [match.roads[road].lines, match.roads[road1].lines]
        ;[one[side], other[side]] = [other[side], one[side]]
        sendRoads(world, match, [road, road1])
        sendLines(world, place, [road, road1])
      }
      player.send("gvg.gvg_road_change_all_s2c", {
        code: isFine ? 0 : Refusal.Invalid,
        road_info_list: roadsOf(match, side, [road, road1]).map(record => ({
          ...record,
          player_list: lineOf(world, match, side, record.road as RoadId),
        })),
      })
    },

    "gvg.gvg_fight_info_c2s"(player, { road }) {
      const war = warIn(player.world)
      const place = standing(player)
      const fighters = place && isRoad(road) ? duelOn(player.world, place.match.roads[road]) : undefined
      player.send("gvg.gvg_fight_info_s2c", {
        end_time: fighters ? war.duelsEnd : 0,
        player: fighters && fighterOf(fighters[place!.side]),
        enemy_player: fighters && fighterOf(fighters[otherOf(place!.side)]),
      })
    },

    "gvg.gvg_fight_report_c2s"(player, { road }) {
      const war = warIn(player.world)
      const place = standing(player)
      const report = place && isRoad(road) ? reportsOf(player.world, place.match, place.side, road) : []
      if (isRoad(road)) readReports(player, war)[road] = report.length
      player.send("gvg.gvg_fight_report_s2c", { road, report })
    },

    "gvg.gvg_cancel_red_point_c2s"(player, { type }) {
      const record = player.data("guildWar")
      const key = keyOf(warIn(player.world))
      if (type === GvGRed.LineUps) record.lineUps = key
      else if (type === GvGRed.Store) record.store = key
      else if (type === GvGRed.Notice) record.notice = guildOf(player)?.warNotice ?? ""
    },

    "gvg.gvg_play_video_c2s"(player, { vid, source }) {
      const place = standing(player)
      const { vid: _, ...replay } = replayOf(player, vid, source)
      player.send("gvg.gvg_play_video_s2c", { ...replay, if_change: place?.side ?? 0 })
    },

    "gvg.gvg_serv_list_c2s"(player) {
      player.send("gvg.gvg_serv_list_s2c", { serv_list: gameServers.map(({ id }) => Number(id)) })
    },

    "gvg.gvg_season_info_c2s"(player) {
      const { world } = player
      const war = warIn(world)
      const guild = guildOf(player)?.id ?? 0
      const { score = 0, battles = 0, wins = 0 } = war.seasonGuilds[guild] ?? {}
      player.send("gvg.gvg_season_info_s2c", {
        ...{ season: seasonOf(war), score, rank: placeOf(seasonScores(war), guild), battle_times: battles },
        ...{ win_times: wins, ranking: leagueOf(world, war, guild), end_time: seasonEnd(war) },
      })
    },

    "gvg.gvg_hall_c2s"(player) {
      const { world } = player
      const war = warIn(world)
      const guild = (scores: Record<number, number>) => {
        const [best] = ranked(scores)
        return best && guildRow(world, war, best.id, best.score)
      }
      const role = (scores: Record<number, number>) => {
        const [best] = ranked(scores)
        return best && roleRow(world, best.id, best.score)
      }
      player.send("gvg.gvg_hall_s2c", {
        top_guild: guild(war.guilds),
        top_role: role(war.people),
        season_top_guild: guild(seasonScores(war)),
        season_top_role: role(war.seasonPeople),
      })
    },

    "gvg.gvg_hall_of_fame_c2s"(player) {
      const { world } = player
      const hall_list = warIn(world).fame.flatMap(({ season, round, role, score }) => {
        const hero = roleRow(world, role, score)
        return hero ? { season, round, role: hero } : []
      })
      player.send("gvg.gvg_hall_of_fame_s2c", { hall_list })
    },

    "gvg.gvg_rank_c2s"(player) {
      const { world } = player
      const war = warIn(world)
      const own = guildOf(player)?.id ?? 0
      const enemy = war.matches.find(({ guilds }) => guilds.includes(own))?.guilds.find(id => id !== own) ?? 0
      const others = war.matches.flatMap(({ guilds }) => guilds).filter(id => id !== own && id !== enemy)
      player.send("gvg.gvg_rank_s2c", {
        ranking: leagueOf(world, war, own),
        score: war.seasonGuilds[own]?.score ?? 0,
        match_list: [own, enemy, ...others].flatMap(id => guildRow(world, war, id) ?? []).slice(0, 4),
      })
    },

    "gvg.gvg_rank_list_c2s"(player, { ranking }) {
      const { world } = player
      const war = warIn(world)
      const inLeague = ranked(seasonScores(war)).filter(({ id }) => leagueOf(world, war, id) === ranking)
      const rank_list = inLeague.flatMap(({ id, score }) => guildRow(world, war, id, score) ?? [])
      player.send("gvg.gvg_rank_list_s2c", { ranking, num: rank_list.length, rank_list })
    },

    "gvg.gvg_week_rank_c2s"(player, { type }) {
      const { world } = player
      const war = warIn(world)
      const isOfGuilds = type === GvGWeekRankType.Guild
      const scores = isOfGuilds ? war.guilds : war.people
      const rowOf = isOfGuilds ? guildRank : roleRank
      const own = isOfGuilds ? (guildOf(player)?.id ?? 0) : player.id
      const rows = ranked(scores).flatMap(({ id, score }, i) => rowOf(world, war, id, score, i + 1) ?? [])
      player.send("gvg.gvg_week_rank_s2c", {
        type,
        rank_info: rows.slice(0, 100),
        my_rank_info: rows.find(({ belong_id }) => belong_id === own),
      })
    },
  },
})

const isRoad = (road: number): road is RoadId => GvGRoads.includes(road as RoadId)

const keyOf = ({ number, step }: War) => `${number}/${step}`

function sendWar(player: Player): void {
  const { world } = player
  const war = warIn(world)
  const place = standing(player)
  const isIn = place && war.step >= Step.Roads
  player.send("gvg.gvg_info_s2c", {
    step: war.step,
    time_list: war.times,
    if_join: joinOf(player, war),
    my_road: ownRoad(player),
    if_cross: Number(war.isCross),
    season: seasonOf(war),
    round: roundOf(war),
    ranking: leagueOf(world, war, guildOf(player)?.id ?? 0),
    end_time: plansUntil(war),
    map_info: isIn ? mapOf(world, war, place.match, place.side) : undefined,
  })
}

/** 0: none yet. */
function ownRoad(player: Player): number {
  const place = warIn(player.world).step >= Step.Roads ? standing(player) : undefined
  return (place && roadOf(place.match.roads, place.side, player.id)) ?? 0
}

function joinOf(player: Player, war: War): number {
  const { world } = player
  const guild = guildOf(player)
  if (!guild) return GvGJoin.NotSignedUp
  if (war.step < Step.Matching) return isSignedUp(world, guild) ? GvGJoin.Joined : GvGJoin.NotSignedUp
  if (war.idle.includes(guild.id)) return GvGJoin.NoOpponent
  const match = war.matches.find(({ guilds }) => guilds.includes(guild.id))
  if (!match) return GvGJoin.NotSignedUp
  return match.members[match.guilds[0] === guild.id ? 0 : 1].includes(player.id) ? GvGJoin.Joined : GvGJoin.TooLate
}

/** The player's match and side, while they and their guild are in it. */
function standing(player: Player) {
  const war = warIn(player.world)
  return joinOf(player, war) === GvGJoin.Joined ? placeIn(war, player) : undefined
}

/** Members who look at a road of their guild see who stands there now. */
function sendLines(world: World, { match, side }: { match: Match; side: Side }, roads: readonly RoadId[]): void {
  const guild = guildById(world, match.guilds[side])
  for (const road of guild ? roads : [])
    sendGuild(world, guild!, "gvg.gvg_road_info_s2c", {
      road,
      type: GvGLine.Own,
      player_list: lineOf(world, match, side, road),
    })
}

function mayLineUp(player: Player): boolean {
  return lineUps.includes(warIn(player.world).step) && may(player, PermissionType.EditGvg)
}

// Red dots

function redOf(player: Player, war: War) {
  const { lineUps: seenLineUps, store, notice } = player.data("guildWar")
  const guild = guildOf(player)
  const place = standing(player)
  const isFought = fights.includes(war.step) || ends.includes(war.step)
  const read = readReports(player, war)
  const unread = (road: RoadId) => {
    const { length = 0 } = (isFought && place?.match.roads[road].events) || []
    return Math.max(0, length - (read[road] ?? 0))
  }
  const counts: Record<number, number> = {
    [GvGRed.LineUps]: Number(!!place && mayLineUp(player) && seenLineUps !== keyOf(war)),
    [GvGRed.Store]: Number(!!place && ends.includes(war.step) && store !== keyOf(war)),
    [GvGRed.Notice]: Number(!!guild?.warNotice && guild.warNotice !== notice),
  }
  for (const road of GvGRoads) counts[GvGRed.Reports + road - 1] = unread(road)
  return Object.entries(counts).map(([module, num]) => ({ module: Number(module), num }))
}

/** How many reports of this battle the player has read, by road. */
function readReports(player: Player, { number, step }: War): Partial<Record<RoadId, number>> {
  const record = player.data("guildWar")
  const battle = `${number}/${lineUps.filter(first => first <= step).length}`
  if (record.reports.battle !== battle) record.reports = { battle, read: {} }
  return record.reports.read
}

// Ranks

const seasonScores = ({ seasonGuilds }: War) =>
  Object.fromEntries(Object.entries(seasonGuilds).map(([id, { score }]) => [id, score]))

function guildRank(world: World, war: War, id: number, score: number, rank: number): RankRow | undefined {
  const guild = guildById(world, id)
  const [leader] = guild ? membersOf(world, guild).sort((a, b) => careerOf(guild, a) - careerOf(guild, b)) : []
  if (!guild || !leader) return undefined
  const { name, flag: guild_flag } = guild
  return {
    ...roleRank(world, war, leader.id, score, rank)!,
    belong_id: id,
    name,
    serv_id: realmOf(war, id),
    guild_flag,
  }
}

function roleRank(world: World, _war: War, id: number, score: number, rank: number): RankRow | undefined {
  const who = world.people.find(id)
  if (!who) return undefined
  const { name, server_id } = who.saved
  const look = { head: headOf(who), figure: figureOf(who) }
  return { rank, belong_id: id, name, score, ...look, serv_id: server_id, guild_flag: [], extra: [] }
}

const careerOf = ({ members }: Guild, { id }: Player) => members[id]?.career ?? 0
