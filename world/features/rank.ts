import type { RankData, RankRequest, RankRow } from "../../build/generated/messages"
import { Career } from "../../src/config/contract/guild"
import { CROSS_RANKS_AVAILABLE, GRADE_KEY, RankKind, RankList } from "../../src/config/contract/ranks"
import { figureOf, headOf } from "../character"
import { feature } from "../Feature"
import { guildOf, guildsIn, isNear, membersOf } from "../guilds/guilds"
import { oncePer } from "../oncePer"
import type { Player } from "../Player"
import type { World } from "../World"
import { realmsOf } from "../war/realms"

declare module "../Feature" {
  interface PlayerData {
    rank: object
  }
}

const PAGE_SIZE = 20
/** Number of lists that one request can return. Clients request them one by one. */
const MAX_LISTS = 50

/** Rank lists. Features define the scores of players in `scores`, by id of `Ranktype`. */
export default feature({
  name: "rank",
  fresh: () => ({}),

  requests: {
    "rank.rank_data_list_c2s"(player, { request }) {
      const rank_data_list = request.slice(0, MAX_LISTS).map(wanted => pageOf(player, wanted))
      player.send("rank.rank_data_list_s2c", { rank_data_list })
    },

    "rank.rank_serv_list_c2s"(player) {
      const serv_list = [...new Set(player.world.people.all.map(({ saved }) => saved.server_id))].sort((a, b) => a - b)
      player.send("rank.rank_serv_list_s2c", { serv_list })
    },

    "rank.rank_cross_status_c2s"(player) {
      player.send("rank.rank_cross_status_s2c", { status: CROSS_RANKS_AVAILABLE })
    },
  },
})

/** Returns the rank of a player or their guild in a list, 0 for none. `type`: an id of `Ranktype`. */
export const placeIn = (player: Player, type: number): number => placesIn(type)(player)

/**
 * Like `placeIn`, for many players. The returned function computes the list once per game server, so read all ranks
 * before any score changes.
 */
export function placesIn(type: number): (player: Player) => number {
  const listFor = oncePer(
    ({ saved }) => (type >= RankList.Tournament ? 0 : saved.server_id),
    player => rankedFor(player, type),
  )
  return player => placeAmong(listFor(player), player, type)
}

function rankedFor(player: Player, type: number): Ranked[] {
  if (isOfGuilds(player, type)) return guildsRanked(player, type)
  return type === RankList.Realms ? realmsRanked(player) : playersRanked(player, type)
}

function placeAmong(ranked: readonly Ranked[], player: Player, type: number): number {
  const isOfRealms = type === RankList.Realms
  const own = isOfGuilds(player, type) ? guildOf(player)?.id : isOfRealms ? player.saved.server_id : player.id
  return ranked.findIndex(({ id }) => id === own) + 1
}

function isOfGuilds({ world }: Player, type: number): boolean {
  return world.tables.Ranktype.getDataByKey(type)?.rank_type === RankKind.ServerGuilds
}

function pageOf(player: Player, { type, page }: RankRequest): RankData {
  const rank = player.world.tables.Ranktype.getDataByKey(type)
  const ranked = rankedFor(player, type)
  const place = placeAmong(ranked, player, type)
  const shown = ranked.slice(0, rank?.show_num)
  return {
    type,
    page,
    max_page: Math.max(1, Math.ceil(shown.length / PAGE_SIZE)),
    total_num: shown.length,
    rank_info: shown
      .slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE)
      .map(({ row }, i) => row((page - 1) * PAGE_SIZE + i + 1)),
    my_rank_info: ranked[place - 1]?.row(place) ?? (isOfGuilds(player, type) ? null : rowOf(player, 0, 0)),
  }
}

/** A player, guild or server with a score. `row` creates its row of the reply. */
interface Ranked {
  id: number
  score: number
  row(rank: number): RankRow
}

function scoreIn(world: World, type: number): ((player: Player) => number) | undefined {
  return world.features.flatMap(({ scores }) => scores?.[type] ?? [])[0]
}

/** Returns all players with a score, the highest first. */
function playersRanked(player: Player, type: number): Ranked[] {
  const { world } = player
  const scoreOf = scoreIn(world, type)
  if (!scoreOf) return []
  return world.people.all
    .filter(who => type >= RankList.Tournament || world.people.areNeighbours(player, who))
    .map(who => ({ who, score: scoreOf(who) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ who, score }) => ({ id: who.id, score, row: rank => rowOf(who, rank, score) }))
}

function realmsRanked(player: Player): Ranked[] {
  return realmsOf(player.world)
    .sort((a, b) => a.rank - b.rank)
    .map(({ serv_id, point, guild_flag }) => {
      const row = (rank: number) => ({ ...rowOf(player, rank, point), belong_id: serv_id, serv_id, guild_flag })
      return { id: serv_id, score: point, row }
    })
}

/** Returns the guilds by the total score of their members. Lists without scores use their power. */
function guildsRanked(player: Player, type: number): Ranked[] {
  const { world } = player
  const scoreOf = scoreIn(world, type) ?? (({ power }: Player) => power)
  return guildsIn(world)
    .filter(guild => type >= RankList.Tournament || isNear(player, guild))
    .map(guild => {
      const members = membersOf(world, guild)
      const score = members.reduce((sum, member) => sum + scoreOf(member), 0)
      const leader = members.find(({ id }) => guild.members[id]?.career === Career.Leader) ?? members[0]
      return { guild, leader, score }
    })
    .flatMap(({ guild: { id, name, flag }, leader, score }) =>
      leader && score > 0
        ? {
            id,
            score,
            row: (rank: number) => ({ ...rowOf(leader, rank, score), belong_id: id, name, guild_flag: flag }),
          }
        : [],
    )
    .sort((a, b) => b.score - a.score)
}

function rowOf(who: Player, rank: number, score: number): RankRow {
  return {
    rank,
    belong_id: who.id,
    name: who.saved.name,
    score,
    head: headOf(who),
    figure: figureOf(who),
    serv_id: who.saved.server_id,
    guild_flag: [],
    extra: [{ k: GRADE_KEY, v: who.data("tournament").grade }],
  }
}
