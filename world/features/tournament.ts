import type { CompetitionRecord, Competitor } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { HOUR, WEEK } from "../../src/base/seconds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { CompetitorKey, Phase, TOURNAMENT_TICKET, TournamentKey } from "../../src/config/contract/arena"
import { ErrorId } from "../../src/config/contract/errors"
import { OpenFunction } from "../../src/config/contract/functions"
import { MailKind } from "../../src/config/contract/mail"
import { ArgumentKind } from "../../src/config/contract/text"
import { between, pickOne } from "../chance"
import { headOf, publicInfoOf } from "../character"
import { type Contest, challenge } from "../contest"
import { type Duel, duelStartOf, endDuel, fighterOf, repeatDuel, replayOf, showDuel } from "../duels"
import { amountOf, give, pay } from "../economy"
import { feature } from "../Feature"
import { oncePer } from "../oncePer"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { Cosmetic, grant } from "./cosmetics"
import { sendMail } from "./mail"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    tournament: {
      /** An id of `Cross_pvp_grade`. It is kept from week to week. */
      grade: number
      takesPart: boolean
      score: number
      /** The number of grading matches. */
      fights: number
      /** The number of grading matches won. */
      wins: number
      /** Ids of the opponents in the grading matches. */
      offered: number[]
      /** The number of tickets bought today. */
      bought: number
      /** Whether the player has received today's free tickets. */
      isFilled: boolean
      /** Ids of the players whom the player has challenged today. */
      met: number[]
      history: CompetitionRecord[]
    }
  }
}

/** The end of each phase, in hours since Monday 00:00. */
const ends = [24, 48, 6 * 24 + 21, 7 * 24]
/** The power of the offered opponents, relative to the player's. */
const shares = [0.7, 0.9, 1.2]
/** The number of additional opponents from other servers. */
const FROM_OTHER_SERVERS = 2
const MAX_RECORDS = 30

const contest: Contest = {
  type: ChapterType.CrossPvp,
  worth: ConfigGlobal.cross_pvp_s,
  maxChange: ConfigGlobal.cross_pvp_k,
  range: ConfigGlobal.cross_pvp_score_change_range,
  recordOf: player => player.data("tournament"),
  placeOf: player => placesOf(player).indexOf(player) + 1,
}

const noPoints = { my_score: 0, my_score_change: 0, e_score: 0, e_score_change: 0 }

const daily = () => ({ bought: 0, isFilled: false, met: [] })
const weekly = () => ({
  takesPart: false,
  score: ConfigGlobal.cross_pvp_initial_score,
  fights: 0,
  wins: 0,
  offered: [],
})

/** The weekly cross-server tournament: sign-up, grading matches, and duels between the players of each grade. */
export default feature({
  name: "tournament",
  fresh: () => ({ grade: 1, history: [], ...daily(), ...weekly() }),
  daily,
  weekly,

  botData(member, draw) {
    const skill = member.number / member.world.people.bots.length
    const grades = member.world.tables.Cross_pvp_grade.rows.length
    const gain = (60 * skill - 20 + 25 * draw()) * (1 + member.world.weekday(member.grownDay))
    const grade = between(1, grades, draw)
    const score = ConfigGlobal.cross_pvp_initial_score + Math.round(gain)
    return { grade, history: [], ...daily(), ...weekly(), takesPart: true, score }
  },

  afterChanges(player) {
    const record = player.data("tournament")
    if (record.isFilled || phaseOf(player.world) !== Phase.Battle || !isOpen(player)) return
    record.isFilled = true
    const missing = ConfigGlobal.cross_pvp_battle_max - amountOf(player, TOURNAMENT_TICKET)
    if (missing > 0) give(player, [[TOURNAMENT_TICKET, missing]])
  },

  /** A new phase can begin, and opponents can be challenged again. */
  onNewDay: player => player.session && isOpen(player) && sendPlaces(player),

  hours: { "Mon 00:00": finish, "Sun 21:00": world => world.online.forEach(sendState) },
  /** The list is sorted by grade, then by score. */
  scores: {
    1025(player) {
      const { takesPart, grade, score } = player.data("tournament")
      return takesPart ? 100_000 * grade + score : 0
    },
  },

  console: {
    /** Sets the phase from 0 to 3. Without an argument the phase follows the day of the week again. */
    tournament({ world }, [phase]) {
      phaseOverride(world).phase = phase === undefined ? undefined : Number(phase)
      for (const player of world.online) sendState(player)
    },
  },

  requests: {
    "cross_pvp.cross_pvp_info_c2s": sendState,

    "cross_pvp.cross_pvp_sign_up_c2s"(player) {
      if (phaseOf(player.world) !== Phase.SignUp || !isOpen(player)) {
        refuse(player, Refusal.NotOpen)
        return
      }
      player.data("tournament").takesPart = true
    },

    "cross_pvp.cross_pvp_rank_info_c2s"(player, { page }) {
      const places = placesOf(player)
      const size = ConfigGlobal.pvp_page_limit
      player.send("cross_pvp.cross_pvp_rank_info_s2c", {
        rank_list: places.slice((page - 1) * size, page * size).map(who => competitorOf(player, who, places)),
        page,
        max_page: Math.max(1, Math.ceil(places.length / size)),
        total_num: places.length,
      })
    },

    "cross_pvp.cross_pvp_combat_c2s"(player, { eid }) {
      if (repeatDuel(player, ChapterType.CrossPvp)) return
      const rival = player.world.people.find(eid || choiceFor(player))
      const code = rival ? admit(player, rival) : Refusal.Invalid
      if (!rival || code) {
        refuse(player, code)
        player.send("cross_pvp.cross_pvp_combat_s2c", { code, seed: 0 })
        return
      }
      const { duel, result } = fight(player, rival)
      showDuel(
        player,
        duel,
        ["cross_pvp.cross_pvp_combat_s2c", duelStartOf(duel)],
        ["cross_pvp.cross_pvp_result_s2c", result],
      )
      const { cross_pvp_grading_match_reward, cross_pvp_battle_reward } = ConfigGlobal
      const isGrading = phaseOf(player.world) === Phase.Grading
      give(player, isGrading ? cross_pvp_grading_match_reward : cross_pvp_battle_reward)
    },

    "cross_pvp.cross_pvp_result_c2s"(player, { wid }) {
      endDuel(player, ChapterType.CrossPvp, wid === player.id)
      sendState(player)
    },

    "cross_pvp.cross_pvp_history_c2s"(player) {
      player.send("cross_pvp.cross_pvp_history_s2c", { history_list: player.data("tournament").history })
    },

    "cross_pvp.cross_pvp_video_play_c2s"(player, { vid, source }) {
      const { vid: _, ...replay } = replayOf(player, vid, source)
      player.send("cross_pvp.cross_pvp_video_play_s2c", replay)
    },
  },
})

/** The phase that a console command has set, if any. */
function phaseOverride(world: World): { phase?: Phase } {
  return world.store.shared<{ phase?: Phase }>("tournament", () => ({}))
}

function phaseOf(world: World): Phase {
  const hours = (world.seconds() - world.nextMonday()) / HOUR + ends.at(-1)!
  return phaseOverride(world).phase ?? ends.findIndex(end => hours < end)
}

function isOpen(player: Player): boolean {
  return functionsOf(player).includes(OpenFunction.FUNC_CROSS_PVP)
}

function gradeOf({ world }: Player, grade: number) {
  return world.tables.Cross_pvp_grade.getDataByKey(grade)
}

/** Returns the participants of the player's grade from all servers, the highest score first. */
function placesOf(player: Player): Player[] {
  const { grade } = player.data("tournament")
  return player.world.people.all
    .filter(other => other.data("tournament").takesPart && other.data("tournament").grade === grade)
    .sort((a, b) => b.data("tournament").score - a.data("tournament").score)
}

function sendState(player: Player): void {
  const { world } = player
  const record = player.data("tournament")
  const phase = phaseOf(world)
  const places = placesOf(player)
  const { promote_num = 0, degrade_num = 0 } = gradeOf(player, record.grade) ?? {}
  player.send("cross_pvp.cross_pvp_info_s2c", {
    type: phase,
    is_sign: Number(record.takesPart),
    end_time:
      world.nextMonday() - (phaseOverride(world).phase === undefined ? (ends.at(-1)! - ends[phase]!) * HOUR : 0),
    my_score: record.score,
    my_rank: places.indexOf(player) + 1,
    dan: record.grade,
    combat_num: record.fights,
    win_num: record.wins,
    enemy_list: (phase === Phase.Grading ? opponentsOf(player) : []).flatMap(id => {
      const other = world.people.find(id)
      return other ? competitorOf(player, other) : []
    }),
    ext: [
      { k: TournamentKey.Promoted, v: promote_num },
      { k: TournamentKey.Held, v: places.length - degrade_num },
      { k: TournamentKey.Locked, v: Number(phase === Phase.Ended) },
    ],
    buy_times: record.bought,
  })
}

function competitorOf(player: Player, other: Player, places = placesOf(other)): Competitor {
  const { grade, score } = other.data("tournament")
  return {
    role_id: other.id,
    info_list: publicInfoOf(other, other.power),
    ext_list: [
      { k: CompetitorKey.Grade, v: grade },
      { k: CompetitorKey.Score, v: score },
      { k: CompetitorKey.Rank, v: places.indexOf(other) + 1 },
      { k: CompetitorKey.Closed, v: Number(player.data("tournament").met.includes(other.id)) },
    ],
  }
}

/** Returns the ids of the opponents in the grading matches. */
function opponentsOf(player: Player): readonly number[] {
  if (!player.data("tournament").offered.length) offer(player)
  return player.data("tournament").offered
}

/** Chooses the opponents of the next grading match, other ones than before if possible. */
function offer(player: Player): void {
  const { people } = player.world
  const before = new Set(player.data("tournament").offered)
  const isNew = ({ id }: Player) => !before.has(id)
  const isFromOtherServer = (other: Player) => !people.areNeighbours(player, other)
  const distance = ({ power }: Player) => Math.abs(power - player.power)
  const others = people.bots.filter(other => isFromOtherServer(other) && isNew(other))
  others.sort((a, b) => distance(a) - distance(b))
  const rivals = [...people.rivals(player, shares, isNew), ...others.slice(0, FROM_OTHER_SERVERS)]
  player.data("tournament").offered = rivals.sort((a, b) => a.power - b.power).map(({ id }) => id)
}

/** Returns the id of an opponent for players who let the server choose, 0 if there is none. */
function choiceFor(player: Player): number {
  const { met, score } = player.data("tournament")
  if (phaseOf(player.world) === Phase.Grading) return pickOne(opponentsOf(player))
  const distance = (other: Player) => Math.abs(other.data("tournament").score - score)
  const free = placesOf(player).filter(other => other !== player && !met.includes(other.id))
  return free.sort((a, b) => distance(a) - distance(b))[0]?.id ?? 0
}

/** Takes the ticket if the fight costs one. Returns 0 if the player may fight, or an error id. */
function admit(player: Player, rival: Player): number {
  const { offered, fights, met } = player.data("tournament")
  const phase = isOpen(player) ? phaseOf(player.world) : Phase.Ended
  if (phase === Phase.Grading) {
    const isLeft = fights < ConfigGlobal.cross_pvp_grading_match_time
    return isLeft && offered.includes(rival.id) ? 0 : Refusal.Invalid
  }
  if (phase !== Phase.Battle) return Refusal.NotOpen
  if (rival === player || !placesOf(player).includes(rival)) return Refusal.Invalid
  if (met.includes(rival.id)) return ErrorId.AlreadyChallenged
  return pay(player, [[TOURNAMENT_TICKET, 1]]) ? 0 : Refusal.NotEnough
}

/** Players who haven't signed up take part from their first fight on. */
function fight(player: Player, rival: Player) {
  const record = player.data("tournament")
  const isGrading = phaseOf(player.world) === Phase.Grading
  record.takesPart = true
  const fought = challenge(contest, player, rival, !isGrading)
  if (isGrading) {
    record.fights++
    record.wins += fought.result.is_win
    promoteIfDue(player)
    offer(player)
  } else record.met.push(rival.id)
  remember(player, rival, fought.duel, isGrading ? noPoints : fought.result)
  if (!isGrading) sendChange(player)
  return fought
}

/** Promotes a player who has won enough grading matches. */
function promoteIfDue(player: Player): void {
  const record = player.data("tournament")
  const { Cross_pvp_grading_match } = player.world.tables
  const match = Cross_pvp_grading_match.getDataByList("rank_id", record.grade)?.[0]
  const next = match && Cross_pvp_grading_match.getDataByKey(match.id + 1)
  if (next && record.wins >= next.promote_win_num) record.grade = next.rank_id
}

function remember(player: Player, rival: Player, duel: Duel, points: typeof noPoints): void {
  const { my_score, my_score_change, e_score, e_score_change } = points
  const sides = { vid: duel.vid, time: duel.time, win_id: duel.winner }
  const both = { ...sides, atk_role: fighterOf(player), def_role: fighterOf(rival) }
  keep(player, { ...both, my_score, my_score_change, e_score, e_score_change, e_head: headOf(rival) })
  const rivalPoints = {
    my_score: e_score,
    my_score_change: e_score_change,
    e_score: my_score,
    e_score_change: my_score_change,
  }
  keep(rival, { ...both, ...rivalPoints, e_head: headOf(player) })
}

function keep(player: Player, record: CompetitionRecord): void {
  const { history } = player.data("tournament")
  history.unshift(record)
  history.splice(MAX_RECORDS)
}

/** Sends the changed places of the player's grade to everybody in it who is online. */
function sendChange(player: Player): void {
  const places = placesOf(player)
  for (const other of places) if (player.world.online.includes(other)) sendPlaces(other, places)
}

/** Sends a player their own state and all places of their grade. */
function sendPlaces(player: Player, places = placesOf(player)): void {
  sendState(player)
  const change_list = places.map(who => competitorOf(player, who, places))
  player.send("cross_pvp.cross_pvp_rank_change_s2c", { change_list })
}

/** Rewards all participants for their grade, promotes the first of each grade and relegates the last. */
function finish(world: World): void {
  const all = world.store.roles.map(saved => world.player(saved)).filter(player => player.data("tournament").takesPart)
  const placesFor = oncePer(player => player.data("tournament").grade, placesOf)
  const results = all.map(player => {
    const places = placesFor(player)
    return { player, place: places.indexOf(player) + 1, last: places.length }
  })
  for (const { player, place, last } of results) {
    const record = player.data("tournament")
    const row = gradeOf(player, record.grade)!
    const content = { id: Texts.TournamentMail, arg_list: [{ k: ArgumentKind.Number, v: place, name: "" }] }
    sendMail(player, MailKind.Tournament, { goods: row.reward, content })
    grant(player, Cosmetic.Title, row.title, WEEK)
    if (place <= row.promote_num) record.grade = row.next_rank
    else if (place > last - row.degrade_num) record.grade--
  }
}
