import type { RankData, RankRequest, RankRow } from "../../build/generated/messages"
import { figureOf, headOf } from "../character"
import { feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    rank: object
  }
}

const PAGE = 20
const OFFERED = 1
/** Ranks of this number on go across all servers. */
const FIRST_CROSS = 1025

/** Who leads in what. Features tell their players' scores under `scores`, by the rows of `Ranktype`. */
export default feature({
  name: "rank",
  fresh: () => ({}),

  requests: {
    "rank.rank_data_list_c2s"(player, { request }) {
      player.send("rank.rank_data_list_s2c", { rank_data_list: request.map(wanted => pageOf(player, wanted)) })
    },

    "rank.rank_serv_list_c2s"(player) {
      const serv_list = [...new Set(player.world.people.all.map(({ saved }) => saved.server_id))]
      player.send("rank.rank_serv_list_s2c", { serv_list })
    },

    "rank.rank_cross_status_c2s"(player) {
      player.send("rank.rank_cross_status_s2c", { status: OFFERED })
    },
  },
})

function pageOf(player: Player, { type, page }: RankRequest): RankData {
  const ranked = rankedIn(player, type)
  const own = ranked.findIndex(({ who }) => who === player)
  const shown = ranked.slice(0, player.world.tables.Ranktype.getDataByKey(type)?.show_num)
  return {
    type,
    page,
    max_page: Math.max(1, Math.ceil(shown.length / PAGE)),
    total_num: shown.length,
    rank_info: shown
      .slice((page - 1) * PAGE, page * PAGE)
      .map(({ who, score }, i) => rowOf(who, (page - 1) * PAGE + i + 1, score)),
    my_rank_info: rowOf(player, own + 1, ranked[own]?.score ?? 0),
  }
}

/** Everybody with a score, the highest first. */
function rankedIn({ world, saved }: Player, type: number): { who: Player; score: number }[] {
  const scoreOf = world.features.flatMap(({ scores }) => scores?.[type] ?? [])[0]
  if (!scoreOf) return []
  return world.people.all
    .filter(who => type >= FIRST_CROSS || who.saved.server_id === saved.server_id)
    .map(who => ({ who, score: scoreOf(who) }))
    .filter(({ score }) => score > 0)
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
    extra: [],
  }
}
