import type { Player } from "../../../../world/Player"

const rewards = [
  [7003, 60],
  [1001, 40],
  [1, 20_000],
].map(([gtid = 0, num = 0]) => ({ gtid, num, type: 0 }))

const look = { job_figure: 1001, hair_figure: 1, gender: 1, mount_figure: 0, artifact_figure: 0, current_title: 0 }
const figure = { ...look, equip_list: [], skin_list: [] }

export const samples = {
  GvGMapView: () => {
    // Otherwise the guide opens above the map.
    ISN("GvGDataCache").setOpenGuild()
    return []
  },
  GvGSignUpView: () => {
    Object.assign(ISN("GvGDataCache"), { step: 1, factStep: 1 })
    return []
  },
  GvGStoreView: [],
  GvGRankView: [],
  GvGRankRewardView: [],
  GvGRankingRewardView: [],
  GvGSeasonMainView: [],
  GvGSeasonDetailView: [],
  GvGSeasonRankView: [],
  GvGSeasonHallView: [],
  GvGSeasonHallOfFameView: [],
  GvGGroupView: [],
  GvGGroupPoolView: [],
  GvGGuideView: [],
  GvGRuleTips: () => [[201643, 2016431, 2016432].map(GetLanguage)],
  GvGNoticeView: [],
  GvGNoticeEditView: [],
  GvGJoinServerListView: [],
  GvGRoadInfoView: [2],
  GvGRoadEnemyView: [1],
  GvGRoadExchangeView: [2],
  GvGFightInfoView: [1],
  GvGReportView: [1],
  GvGResultView: [
    {
      ...{ status: 1, kill_num: 3, reward_list: rewards },
      ...{ status_score: 100, self_score: 45, guild_score: 110, total_score: 255 },
      top_three: ["Sieglinde", "Ferdinand", "Ida"].map((name, i) => ({ name, kill_num: 7 - 2 * i, figure })),
    },
  ],
  GvGWeekResultView: [{ rank: 2, ranking: 2, old_ranking: 1, score: 640, reward_list: rewards }],
  GvGSeasonResultView: [{ ranking: 3, rank: 1, score: 1420, reward_list: rewards }],
}

/** Makes the player the leader of a guild that has fought one battle. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 2_500_000
  player.saved.goods[7003] = 320
  for (const line of ["lead Papiertiger", "gvg 8 3600"]) player.world.command(player, line)
}
