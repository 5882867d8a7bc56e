import type { Messages, Reward } from "../../build/generated/messages"
import { FixMath } from "../../src/base/FixMath"
import { update } from "../../src/base/update"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { GVG_LAST_STEP, GvGRoads } from "../../src/config/contract/guildWar"
import { MailKind } from "../../src/config/contract/mail"
import { figureOf } from "../character"
import { type GoodsPair, give, rewardsOf, summed } from "../economy"
import { sendMail } from "../features/mail"
import { guildById, guildOf, hasPlayers, sendGuild } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { decideByPower, fightRound } from "./battle"
import { chooseRoads, emptyRoads, matchGuilds, newRoad, recruitBots } from "./matchmaking"
import { mapOf, roadsOf } from "./records"
import {
  endOf,
  ends,
  fights,
  isLastRound,
  leagueOf,
  lineUps,
  type Match,
  placeOf,
  type RoadId,
  ranked,
  roundOf,
  rulesOf,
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
  } else if (ends.includes(war.step)) for (const match of war.matches) endBattle(world, war, match)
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

// Points and rewards

function endBattle(world: World, war: War, match: Match): void {
  const { kill_score, win_score, lose_score, family_basic_score, family_break_score, win_reward, lose_reward } =
    rulesOf(world)
  const heroes = ranked(match.kills)
  const top_three = heroes.slice(0, 3).flatMap(({ id, score }) => {
    const hero = world.people.find(id)
    return hero ? { name: hero.saved.name, kill_num: score, figure: figureOf(hero) } : []
  })
  for (const side of [0, 1] as const) {
    const isWon = match.winner === side
    const taken = GvGRoads.filter(road => match.roads[road].winner === side).length
    const status_score = isWon ? win_score : lose_score
    const guild_score = family_basic_score + taken * family_break_score
    addToGuild(war, match.guilds[side], status_score + guild_score, isWon)
    for (const id of match.members[side]) {
      const kill_num = match.kills[id] ?? 0
      const self_score = kill_num * kill_score
      const total_score = status_score + self_score + guild_score
      war.people[id] = (war.people[id] ?? 0) + total_score
      war.seasonPeople[id] = (war.seasonPeople[id] ?? 0) + total_score
      const player = world.people.find(id)
      if (!player || player instanceof Bot) continue
      const scores = { status_score, self_score, guild_score, total_score }
      payRewards(player, isWon ? win_reward : lose_reward, reward_list =>
        player.send("gvg.gvg_fight_settlement_s2c", {
          status: Number(isWon),
          top_three,
          kill_num,
          ...scores,
          reward_list,
        }),
      )
    }
  }
}

function addToGuild(war: War, guild: number, score: number, isWon: boolean): void {
  war.guilds[guild] = (war.guilds[guild] ?? 0) + score
  const { score: before, battles, wins } = war.seasonGuilds[guild] ?? { score: 0, battles: 0, wins: 0 }
  war.seasonGuilds[guild] = { score: before + score, battles: battles + 1, wins: wins + Number(isWon) }
}

function endWeek(world: World, war: War): void {
  const rows = world.tables.Familiybrawl_rank.rows
  const [best] = ranked(war.people)
  if (best)
    war.fame = [{ season: seasonOf(war), round: roundOf(war), role: best.id, score: best.score }, ...war.fame].slice(
      0,
      MAX_FAME,
    )
  const rules = rulesOf(world)
  for (const player of playersIn(world, war)) {
    const guild = guildOf(player)?.id ?? 0
    const { score = 0 } = war.seasonGuilds[guild] ?? {}
    const ranking = leagueOf(world, war, guild)
    const before = score - (war.guilds[guild] ?? 0)
    const old_ranking = before > 0 ? (rows.findLast(({ point_require }) => point_require <= before)?.group ?? 0) : 0
    const league = rows.find(({ group }) => group === ranking)
    const rank = placeOf(war.guilds, guild)
    const goods = [
      ...prizeOf(world, league?.family_rank_reward, rank),
      ...prizeOf(world, league?.self_rank_reward, placeOf(war.people, player.id)),
    ]
    payRewards(player, goods, reward_list =>
      player.send("gvg.gvg_settlement_week_s2c", { rank, ranking, old_ranking, score, reward_list }),
    )
    if (!isLastRound(war)) continue
    const scores = Object.fromEntries(Object.entries(war.seasonGuilds).map(([id, record]) => [id, record.score]))
    const place = placeOf(scores, guild)
    const seasonGoods = [
      ...prizeOf(world, rules.family_rank_cross_reward, place),
      ...prizeOf(world, rules.self_rank_cross_reward, placeOf(war.seasonPeople, player.id)),
    ]
    payRewards(player, seasonGoods, reward_list =>
      player.send("gvg.gvg_settlement_season_s2c", { ranking, rank: place, score, reward_list }),
    )
  }
}

function playersIn(world: World, war: War): Player[] {
  const ids = war.matches.flatMap(({ members }) => members.flat())
  return ids.flatMap(id => {
    const player = world.people.find(id)
    return player && !(player instanceof Bot) ? player : []
  })
}

function prizeOf(world: World, group = 0, place = 0): readonly GoodsPair[] {
  const rows = world.tables.Familiybrawl_rank_reward.getDataByList("group", group) ?? []
  return rows.find(({ rank_range: [from = 0, to = 0] }) => place >= from && place <= to)?.rank_reward ?? []
}

/** Gives rewards to online players and shows them. Offline players receive them by mail. */
function payRewards(player: Player, goods: readonly GoodsPair[], show: (rewards: Reward[]) => void): void {
  const all = summed(goods)
  if (player.isOnline) {
    give(player, all)
    show(rewardsOf(all))
  } else sendMail(player, MailKind.GuildWar, { goods: all })
}
