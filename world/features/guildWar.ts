/*
 * Connects players to the weekly war, in which guilds meet in matches and place their members on
 * roads. The war's state comes from `warIn`; `due`, `onDue` and the midnight hook move it from
 * step to step, while the requests read it or edit its line-ups. Handlers that concern a match
 * look up the player's match and side with `activePlace`, which rests on `joinStateOf`.
 * `afterChanges` compares the current state with what the session last received and pushes the war
 * info or the red dots when they differ. Edited line-ups go to the guild at once, and ranks are
 * computed on request.
 */
import type { RankRow } from "../../build/generated/messages"
import { RoleRedPointSystemEnum } from "../../src/config/contract/character"
import { Career, PermissionType } from "../../src/config/contract/guild"
import { GVG_LAST_STEP, GvGJoin, GvGLine, GvGRed, GvGRoads, GvGWeekRankType } from "../../src/config/contract/guildWar"
import { figureOf, headOf } from "../character"
import { replayOf } from "../duels"
import { feature } from "../Feature"
import type { Guild } from "../guilds/Guild"
import { guildById, guildOf, hasPermission, membersOf, sendGuild } from "../guilds/guilds"
import { currentDuel } from "../guildWar/battle"
import { findPlace, isSignedUp, lineUp, roadOf } from "../guildWar/matchmaking"
import { fighterOf, guildRow, lineUpOf, mapOf, realmOf, reportsOf, roadsOf, roleRow } from "../guildWar/records"
import { advance, nextEventTime, sendRoads, skipTo } from "../guildWar/schedule"
import {
  ends,
  fights,
  leagueOf,
  lineUps,
  type Match,
  otherOf,
  placeOf,
  planDeadline,
  type RoadId,
  ranked,
  roundOf,
  type Side,
  Step,
  seasonEnd,
  seasonOf,
  seasonScores,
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
      /** The `stepKey` at which the player last saw the line-ups. */
      lineUps: string
      /** The `stepKey` at which the player last saw the store. */
      store: string
      /** The notice that the player has read. */
      notice: string
      /** The number of read reports by road, for the current battle. */
      reports: { battle: string; read: Partial<Record<RoadId, number>> }
    }
  }
}

/** The state that each session has received. Only changes are sent. */
const sent = new WeakMap<Session, { state: string; red: string }>()

/** Seconds for which the same exchange of roads by another officer counts as done, instead of undoing the first. */
const SAME_EXCHANGE = 15
/** An exchange of two roads' line-ups by an officer. */
interface Exchange {
  officer: number
  /**
   * Both road ids, sorted and joined, so that exchanging 2 with 1 gives the same "1,2" as
   * exchanging 1 with 2.
   */
  roads: string
  time: number
}

/** The last exchange of each guild. Not saved. */
const exchanges = new WeakMap<Guild, Exchange>()

/** The weekly war between guilds. */
export default feature({
  name: "guildWar",
  fresh: () => ({ lineUps: "", store: "", notice: "", reports: { battle: "", read: {} } }),

  due: ({ world }) => nextEventTime(world),
  onDue: ({ world }) => advance(world),

  /** Runs all steps of the war that are due. `onDue` only runs while a player is online. */
  hours: {
    "00:00"(world) {
      // Several steps may have come due since the last call, so this repeats until the next event
      // lies in the future. It ends only because `advance` moves `nextEventTime` forward.
      while (nextEventTime(world) <= world.seconds()) advance(world)
    },
  },

  onEnter: player => {
    // Without a record, the next `afterChanges` finds both parts different and sends the war info
    // and the red dots in full.
    if (player.session) sent.delete(player.session)
  },

  afterChanges(player) {
    const { session, world } = player
    if (!session) return
    const before = sent.get(session)
    const war = warIn(world)
    // Holds the values whose change makes the client need a new `gvg_info_s2c`. A change in any
    // other field of that message doesn't trigger a send by itself, so a field that must be pushed
    // belongs in this string too.
    const state = `${stepKey(war)} ${guildOf(player)?.id} ${joinStateOf(player, war)} ${ownRoad(player)} ${war.isCross}`
    const red = JSON.stringify(redPointsOf(player, war))
    // `before` has to be read ahead of this line, since the record is replaced whether or not
    // anything is sent.
    sent.set(session, { state, red })
    if (before?.state !== state) sendWarInfo(player)
    if (before?.red !== red)
      player.send("role.role_red_point_change_s2c", {
        red_point_info: { system: RoleRedPointSystemEnum.System_Guild, detail_list: redPointsOf(player, war) },
      })
  },

  scores: {
    1050: player => warIn(player.world).seasonPeople[player.id] ?? 0,
    // The rank list adds up the scores of members, so the leader has all points of the guild.
    1051(player) {
      const guild = guildOf(player)
      const isLeader = guild?.members[player.id]?.career === Career.Leader
      return isLeader ? (warIn(player.world).seasonGuilds[guild.id]?.score ?? 0) : 0
    },
  },

  console: {
    /** "gvg 4 60": skips to step 4 of this week, and each step lasts 60 seconds. Without a number: to the next step. */
    gvg({ world }, [step, seconds]) {
      // A missing, zero or unreadable step falls back to the next one, and the cap keeps the
      // result from passing the last step. Seconds fall back to 600 in the same way.
      skipTo(world, Math.min(Number(step) || warIn(world).step + 1, GVG_LAST_STEP), Number(seconds) || 600)
    },
    /** "gvgcross": switches between a cross-server war and a war of one realm. */
    gvgcross({ world }) {
      warIn(world).isCross = !warIn(world).isCross
    },
    /** "gvgpoints 1200": sets the season points of the player's guild. */
    gvgpoints(player, [score]) {
      const guild = guildOf(player)
      if (guild) warIn(player.world).seasonGuilds[guild.id] = { score: Number(score) || 0, battles: 3, wins: 2 }
    },
  },

  requests: {
    "gvg.gvg_info_c2s": sendWarInfo,

    "gvg.gvg_select_road_c2s"(player, { road }) {
      const { world } = player
      const war = warIn(world)
      const place = activePlace(player)
      if (!place || !isRoad(road) || war.step !== Step.Roads) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { match, side } = place
      // The road has to be found before the line-ups change, because both the removal and the list
      // of changed roads depend on it.
      const before = roadOf(match.roads, side, player.id)
      // The player leaves the old road even if the same one was chosen again; otherwise the id
      // could stand in the line twice. `filter` makes a new array, so the line for `lineUp` must
      // be looked up after this.
      if (before) match.roads[before].lines[side] = match.roads[before].lines[side].filter(id => id !== player.id)
      lineUp(world, match.roads[road].lines[side], player.id)
      player.send("gvg.gvg_select_road_s2c", { road, player_list: lineUpOf(world, match, side, road) })
      // Moving from road 1 to road 3 refreshes both, [1, 3]. A first choice, or choosing road 3
      // again, refreshes only [3].
      const changed = before && before !== road ? [before, road] : [road]
      sendRoads(world, match, changed)
      sendLineUps(world, place, changed)
    },

    "gvg.gvg_road_info_c2s"(player, { type, road }) {
      const { world } = player
      const war = warIn(world)
      const place = activePlace(player)
      // The enemy's line-up is hidden while players choose their roads.
      const mayLook = type === GvGLine.Own || (type === GvGLine.Enemy && war.step > Step.Roads)
      const side = place && (type === GvGLine.Enemy ? otherOf(place.side) : place.side)
      // Side 0 is a valid side, hence the comparison with `undefined` instead of a test for truth.
      // A request that isn't allowed gets an empty list, not a refusal.
      const player_list = side !== undefined && mayLook && isRoad(road) ? lineUpOf(world, place!.match, side, road) : []
      player.send("gvg.gvg_road_info_s2c", { road, type, player_list })
    },

    "gvg.gvg_road_change_c2s"(player, { road, road_info }) {
      const { world } = player
      const place = activePlace(player)
      if (!place || !isRoad(road)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const line = place.match.roads[road].lines[place.side]
      const wanted = [...line]
      // `k` is a player id and `v` a position counted from 1. Positions that aren't named keep
      // their player: [7, 8, 9] with 9 at 1 and 7 at 3 becomes [9, 8, 7]. Naming only 9 at 1 gives
      // [9, 8, 9], which lacks 7 and is rejected below.
      for (const { k, v } of road_info) wanted[v - 1] = k
      // The new order must contain the same players.
      const isValid = canEditLineUps(player) && wanted.length === line.length && line.every(id => wanted.includes(id))
      // The order was built in a copy, so a rejected request leaves the real line untouched. The
      // answer then carries the old order along with the error code.
      if (isValid) place.match.roads[road].lines[place.side] = wanted
      const player_list = lineUpOf(world, place.match, place.side, road)
      player.send("gvg.gvg_road_change_s2c", { road, code: isValid ? 0 : Refusal.Invalid, player_list })
      if (isValid) sendLineUps(world, place, [road])
    },

    "gvg.gvg_road_change_all_c2s"(player, { road, road1 }) {
      const { world } = player
      const place = activePlace(player)
      if (!place || !isRoad(road) || !isRoad(road1) || road === road1) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { match, side } = place
      const isValid = canEditLineUps(player)
      const exchange = { officer: player.id, roads: [road, road1].sort().join(), time: world.seconds() }
      // A repeated exchange is skipped but still answered with code 0 and the current line-ups,
      // because what the second officer wanted is already in place. It isn't recorded either, so
      // the time window keeps counting from the first exchange.
      if (isValid && !isRepeated(exchange, exchanges.get(guildOf(player)!))) {
        exchanges.set(guildOf(player)!, exchange)
        // These are references to the `lines` of both roads, so the swap below changes the match
        // itself. Only the entries of the own side trade places; the enemy's stay where they are.
        const [one, other] = [match.roads[road].lines, match.roads[road1].lines]
        ;[one[side], other[side]] = [other[side], one[side]]
        sendRoads(world, match, [road, road1])
        sendLineUps(world, place, [road, road1])
      }
      player.send("gvg.gvg_road_change_all_s2c", {
        code: isValid ? 0 : Refusal.Invalid,
        road_info_list: roadsOf(match, side, [road, road1]).map(record => ({
          ...record,
          player_list: lineUpOf(world, match, side, record.road as RoadId),
        })),
      })
    },

    "gvg.gvg_fight_info_c2s"(player, { road }) {
      const war = warIn(player.world)
      const place = activePlace(player)
      // There may be no duel on the road at the moment. The answer then has an end time of 0 and
      // no fighters.
      const fighters = place && isRoad(road) ? currentDuel(player.world, place.match.roads[road]) : undefined
      player.send("gvg.gvg_fight_info_s2c", {
        end_time: fighters ? war.duelsEnd : 0,
        player: fighters && fighterOf(fighters[place!.side]),
        enemy_player: fighters && fighterOf(fighters[otherOf(place!.side)]),
      })
    },

    "gvg.gvg_fight_report_c2s"(player, { road }) {
      const war = warIn(player.world)
      const place = activePlace(player)
      const report = place && isRoad(road) ? reportsOf(player.world, place.match, place.side, road) : []
      // Opening the list marks its reports as read. `readReports` returns the stored object, so
      // this assignment changes the player's data, and `redPointsOf` then counts only later events
      // as unread.
      if (isRoad(road)) readReports(player, war)[road] = report.length
      player.send("gvg.gvg_fight_report_s2c", { road, report })
    },

    "gvg.gvg_cancel_red_point_c2s"(player, { type }) {
      const record = player.data("guildWar")
      const key = stepKey(warIn(player.world))
      // Line-ups and store are remembered by step, so their dots can return at a later step. The
      // notice is remembered by its text, so its dot returns when the text changes.
      if (type === GvGRed.LineUps) record.lineUps = key
      else if (type === GvGRed.Store) record.store = key
      else if (type === GvGRed.Notice) record.notice = guildOf(player)?.warNotice ?? ""
    },

    "gvg.gvg_play_video_c2s"(player, { vid, source }) {
      const place = activePlace(player)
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
        season: seasonOf(war),
        score,
        rank: placeOf(seasonScores(war), guild),
        battle_times: battles,
        win_times: wins,
        ranking: leagueOf(world, war, guild),
        end_time: seasonEnd(war),
      })
    },

    "gvg.gvg_hall_c2s"(player) {
      const { world } = player
      const war = warIn(world)
      const guild = (scores: Record<number, number>) => {
        // `ranked` gives no first entry when nobody has scored, and the field of the message then
        // stays undefined.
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
        // Entries whose player can't be found any more are left out of the list.
        return hero ? { season, round, role: hero } : []
      })
      player.send("gvg.gvg_hall_of_fame_s2c", { hall_list })
    },

    "gvg.gvg_rank_c2s"(player) {
      const { world } = player
      const war = warIn(world)
      const own = guildOf(player)?.id ?? 0
      // Both ids fall back to 0 for a player without a guild or a guild without a match.
      const enemy = war.matches.find(({ guilds }) => guilds.includes(own))?.guilds.find(id => id !== own) ?? 0
      // The own guild and its enemy come first, then the other guilds in the order of their
      // matches. With matches [1, 2], [3, 4] and [5, 6], a member of guild 3 gets 3, 4, 1, 2.
      // Guilds without a row are dropped before the cut to four, so the next ones move up.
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
      // Sorted by power, because the list shows the power instead of the score.
      rank_list.sort((a, b) => b.power - a.power)
      player.send("gvg.gvg_rank_list_s2c", { ranking, num: rank_list.length, rank_list })
    },

    "gvg.gvg_week_rank_c2s"(player, { type }) {
      const { world } = player
      const war = warIn(world)
      const isOfGuilds = type === GvGWeekRankType.Guild
      const scores = isOfGuilds ? war.guilds : war.people
      const rowOf = isOfGuilds ? guildRank : roleRank
      const own = isOfGuilds ? (guildOf(player)?.id ?? 0) : player.id
      // The rank comes from the position in the full ranking. If the second entry has no row any
      // more, the list shows ranks 1 and 3. The cut to 100 rows happens later, so someone at rank
      // 250 still finds their own row.
      const rows = ranked(scores).flatMap(({ id, score }, i) => rowOf(world, war, id, score, i + 1) ?? [])
      player.send("gvg.gvg_week_rank_s2c", {
        type,
        rank_info: rows.slice(0, 100),
        my_rank_info: rows.find(({ belong_id }) => belong_id === own),
      })
    },
  },
})

/**
 * Road numbers arrive from the client. This check must come before `match.roads` is indexed with
 * one, and it also narrows the type to `RoadId`.
 */
const isRoad = (road: number): road is RoadId => GvGRoads.includes(road as RoadId)

/**
 * Contains the war's number as well as the step, so that the same step of another war counts as
 * new: "12/4" differs from "13/4".
 */
const stepKey = ({ number, step }: War) => `${number}/${step}`

function sendWarInfo(player: Player): void {
  const { world } = player
  const war = warIn(world)
  const place = activePlace(player)
  // The map is sent only to participants, and not before the roads step.
  const isIn = place && war.step >= Step.Roads
  player.send("gvg.gvg_info_s2c", {
    step: war.step,
    time_list: war.times,
    if_join: joinStateOf(player, war),
    my_road: ownRoad(player),
    if_cross: Number(war.isCross),
    season: seasonOf(war),
    round: roundOf(war),
    ranking: leagueOf(world, war, guildOf(player)?.id ?? 0),
    end_time: planDeadline(war),
    map_info: isIn ? mapOf(world, war, place.match, place.side) : undefined,
  })
}

/** Returns the player's road. 0: none. */
function ownRoad(player: Player): number {
  const place = warIn(player.world).step >= Step.Roads ? activePlace(player) : undefined
  return (place && roadOf(place.match.roads, place.side, player.id)) ?? 0
}

/**
 * The order of the checks matters. Until matching, only the sign-up of the guild counts.
 * Afterwards the result of matching decides: a guild may be idle, may have no match, or may be in
 * one. In a match, the member list stored there is decisive, so a guild member who isn't on it
 * gets `TooLate`.
 */
function joinStateOf(player: Player, war: War): GvGJoin {
  const { world } = player
  const guild = guildOf(player)
  if (!guild) return GvGJoin.NotSignedUp
  if (war.step < Step.Matching) return isSignedUp(world, guild) ? GvGJoin.Joined : GvGJoin.NotSignedUp
  if (war.idle.includes(guild.id)) return GvGJoin.NoOpponent
  const match = war.matches.find(({ guilds }) => guilds.includes(guild.id))
  if (!match) return GvGJoin.NotSignedUp
  // `members` runs parallel to `guilds`: in a match of guilds [5, 9], the members of guild 9 are
  // at index 1.
  return match.members[match.guilds[0] === guild.id ? 0 : 1].includes(player.id) ? GvGJoin.Joined : GvGJoin.TooLate
}

/** Returns the player's match and side, if the player takes part in this week's war. */
function activePlace(player: Player) {
  const war = warIn(player.world)
  return joinStateOf(player, war) === GvGJoin.Joined ? findPlace(war, player) : undefined
}

/** Sends line-ups of a guild to its members, who may have the window of the road open. */
function sendLineUps(world: World, { match, side }: { match: Match; side: Side }, roads: readonly RoadId[]): void {
  const guild = guildById(world, match.guilds[side])
  // If the guild can't be found any more, the loop runs over nothing.
  for (const road of guild ? roads : [])
    sendGuild(world, guild!, "gvg.gvg_road_info_s2c", {
      road,
      type: GvGLine.Own,
      player_list: lineUpOf(world, match, side, road),
    })
}

function canEditLineUps(player: Player): boolean {
  // Two conditions must hold: the war is in one of the `lineUps` steps, and the player has the
  // permission in the guild.
  return lineUps.includes(warIn(player.world).step) && hasPermission(player, PermissionType.EditGvg)
}

/** Whether another officer has just exchanged the same roads. */
function isRepeated({ officer, roads, time }: Exchange, last?: Exchange): boolean {
  // The same officer may exchange the roads back at any time. After an exchange at second 100, the
  // same request by another officer is a repetition up to second 114, and at 115 it swaps the
  // roads again.
  return !!last && last.officer !== officer && last.roads === roads && time < last.time + SAME_EXCHANGE
}

// Red dots

function redPointsOf(player: Player, war: War) {
  const { lineUps: seenLineUps, store, notice } = player.data("guildWar")
  const guild = guildOf(player)
  const place = activePlace(player)
  const isFought = fights.includes(war.step) || ends.includes(war.step)
  const read = readReports(player, war)
  const unread = (road: RoadId) => {
    // Events count only in the fight and end steps. In other steps, without a match or without
    // events, the empty array gives a length of 0.
    const { length = 0 } = (isFought && place?.match.roads[road].events) || []
    return Math.max(0, length - (read[road] ?? 0))
  }
  const counts: Record<number, number> = {
    [GvGRed.LineUps]: Number(!!place && canEditLineUps(player) && seenLineUps !== stepKey(war)),
    [GvGRed.Store]: Number(!!place && ends.includes(war.step) && store !== stepKey(war)),
    [GvGRed.Notice]: Number(!!guild?.warNotice && guild.warNotice !== notice),
  }
  // The roads take consecutive numbers from `GvGRed.Reports` on: road 1 has that number itself,
  // road 3 the one two higher. No other red dot may use these numbers.
  for (const road of GvGRoads) counts[GvGRed.Reports + road - 1] = unread(road)
  // Integer keys are listed in ascending order, so equal counts give equal JSON, on which the
  // comparison in `afterChanges` relies.
  return Object.entries(counts).map(([module, num]) => ({ module: Number(module), num }))
}

/** Returns the number of read reports by road. It starts at 0 with each battle. */
function readReports(player: Player, { number, step }: War): Partial<Record<RoadId, number>> {
  const record = player.data("guildWar")
  // A battle is identified by how many line-up steps have begun. If these were steps 3 and 6, step
  // 4 would belong to battle 1 and step 7 to battle 2. Fights and ends that follow a line-up step
  // thus share its count.
  const battle = `${number}/${lineUps.filter(first => first <= step).length}`
  if (record.reports.battle !== battle) record.reports = { battle, read: {} }
  // Callers get the stored object, not a copy, and may write to it.
  return record.reports.read
}

// Ranks

function guildRank(world: World, war: War, id: number, score: number, rank: number): RankRow | undefined {
  const guild = guildById(world, id)
  // The member with the lowest career number represents the guild. A guild that is gone or has no
  // members gets no row.
  const [leader] = guild ? membersOf(world, guild).sort((a, b) => careerOf(guild, a) - careerOf(guild, b)) : []
  if (!guild || !leader) return undefined
  const { name, flag: guild_flag } = guild
  // The spread has to come first: it supplies the leader's head and figure, and the fields after
  // it replace the leader's id, name and server with those of the guild.
  return {
    ...roleRank(world, war, leader.id, score, rank)!,
    belong_id: id,
    name,
    serv_id: realmOf(war, id),
    guild_flag,
  }
}

/**
 * Takes the war without using it, so that the weekly rank can call this and `guildRank` in the
 * same way.
 */
function roleRank(world: World, _war: War, id: number, score: number, rank: number): RankRow | undefined {
  const who = world.people.find(id)
  if (!who) return undefined
  const { name, server_id } = who.saved
  const look = { head: headOf(who), figure: figureOf(who) }
  return { rank, belong_id: id, name, score, ...look, serv_id: server_id, guild_flag: [], extra: [] }
}

const careerOf = ({ members }: Guild, { id }: Player) => members[id]?.career ?? 0
