/*
 * Books the points of finished battles and pays the rewards for battles, weeks and seasons.
 * `payBattle` adds to four tallies on the war: people and guilds, each for the week and for the
 * season. `payWeek` and `paySeason` only read those tallies to find places and the matching
 * prizes, so they have to run before a new week clears them. All three pay through `payRewards`.
 * `payBattle` must run once per battle, because a second call would add the points again.
 */
import type { Reward } from "../../build/generated/messages"
import { GvGRoads } from "../../src/config/contract/guildWar"
import { MailKind } from "../../src/config/contract/mail"
import { figureOf } from "../character"
import { type GoodsPair, give, rewardsOf, summed } from "../economy"
import { sendMail } from "../features/mail"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { leagueOf, type Match, placeOf, ranked, rulesOf, seasonScores, type War } from "./War"

/** Adds the points of a finished battle to both guilds and their fighters, and pays its rewards. */
export function payBattle(world: World, war: War, match: Match): void {
  const { kill_score, win_score, lose_score, family_basic_score, family_break_score, win_reward, lose_reward } =
    rulesOf(world)
  const heroes = ranked(match.kills)
  // The cut to three comes before the lookup, so a hero who can't be found shortens the list
  // instead of letting the fourth move up.
  const top_three = heroes.slice(0, 3).flatMap(({ id, score }) => {
    const hero = world.people.find(id)
    return hero ? { name: hero.saved.name, kill_num: score, figure: figureOf(hero) } : []
  })
  for (const side of [0, 1] as const) {
    // Without a winner this is false for both sides, and both get the score and reward of a
    // defeat.
    const isWon = match.winner === side
    // Roads count for the side that took them even if it lost the battle.
    const taken = GvGRoads.filter(road => match.roads[road].winner === side).length
    const status_score = isWon ? win_score : lose_score
    const guild_score = family_basic_score + taken * family_break_score
    addToGuild(war, match.guilds[side], status_score + guild_score, isWon)
    for (const id of match.members[side]) {
      const kill_num = match.kills[id] ?? 0
      // Kills raise only the fighter's own score. With a status score of 100 and a guild score of
      // 90, the guild gets 190, and a member with 3 kills worth 10 each gets 220.
      const self_score = kill_num * kill_score
      const total_score = status_score + self_score + guild_score
      // Points are added before the check below, so bots take places in the rankings although they
      // are paid nothing.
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

/** Pays all fighters for their own rank and their guild's rank in this week. */
export function payWeek(world: World, war: War): void {
  const rows = world.tables.Familiybrawl_rank.rows
  for (const player of playersIn(world, war)) {
    const guild = guildOf(player)?.id ?? 0
    const { score = 0 } = war.seasonGuilds[guild] ?? {}
    const ranking = leagueOf(world, war, guild)
    // The season score already contains this week, so subtracting the week gives the score before
    // it: 500 with 200 from this week leaves 300. With requirements of 0, 250 and 400, `findLast`
    // then picks the row for 250, which relies on rows sorted by rising `point_require`. A guild
    // without earlier points gets 0.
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
  }
}

/** Pays all fighters of the season's last week for their own rank and their guild's rank in the season. */
export function paySeason(world: World, war: War): void {
  const { family_rank_cross_reward, self_rank_cross_reward } = rulesOf(world)
  const scores = seasonScores(war)
  for (const player of playersIn(world, war)) {
    const guild = guildOf(player)?.id ?? 0
    const rank = placeOf(scores, guild)
    const goods = [
      ...prizeOf(world, family_rank_cross_reward, rank),
      ...prizeOf(world, self_rank_cross_reward, placeOf(war.seasonPeople, player.id)),
    ]
    // The league is only shown here. Unlike the weekly prizes, the season's prizes depend on the
    // places alone.
    const ranking = leagueOf(world, war, guild)
    payRewards(player, goods, reward_list =>
      player.send("gvg.gvg_settlement_season_s2c", { ranking, rank, score: scores[guild] ?? 0, reward_list }),
    )
  }
}

function addToGuild(war: War, guild: number, score: number, isWon: boolean): void {
  war.guilds[guild] = (war.guilds[guild] ?? 0) + score
  // The first battle of a season finds no entry and starts from zeros. An undecided battle raises
  // `battles` but not `wins`.
  const { score: before, battles, wins } = war.seasonGuilds[guild] ?? { score: 0, battles: 0, wins: 0 }
  war.seasonGuilds[guild] = { score: before + score, battles: battles + 1, wins: wins + Number(isWon) }
}

/** Returns all players who have fought in this week, without bots. */
function playersIn(world: World, war: War): Player[] {
  // Ids aren't deduplicated, so someone listed in two matches would be paid twice. `withdraw`
  // takes leavers out of these lists, which is why they go unpaid although their points stay in
  // `war.people`.
  const ids = war.matches.flatMap(({ members }) => members.flat())
  return ids.flatMap(id => {
    const player = world.people.find(id)
    return player && !(player instanceof Bot) ? player : []
  })
}

function prizeOf(world: World, group = 0, place = 0): readonly GoodsPair[] {
  const rows = world.tables.Familiybrawl_rank_reward.getDataByList("group", group) ?? []
  // Both ends of a range count, so 2 to 5 includes place 5. An unknown group or a place outside
  // all ranges gives no goods.
  return rows.find(({ rank_range: [from = 0, to = 0] }) => place >= from && place <= to)?.rank_reward ?? []
}

/** Gives rewards to online players and shows them. Offline players receive them by mail. */
function payRewards(player: Player, goods: readonly GoodsPair[], show: (rewards: Reward[]) => void): void {
  const all = summed(goods)
  // `show` runs even if there are no goods, since its message also carries scores and ranks.
  if (player.isOnline) {
    give(player, all)
    show(rewardsOf(all))
  } else sendMail(player, MailKind.GuildWar, { goods: all })
}
