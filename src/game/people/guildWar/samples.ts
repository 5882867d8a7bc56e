/*
 * Supplies sample arguments for opening the guild war's views, and a world in which those views
 * have something to show. An entry of `samples` is either an array of arguments or a function that
 * returns one after changing the shared data cache or control. `prepare` works on the world
 * instead: it sets up the player's guild first, then gives points to it and its rivals, then adds
 * a chat message and past heroes.
 */
import type { GvGReportRecord } from "../../../../build/generated/messages"
import { publish } from "../../../../world/features/chat"
import { guildOf, guildsIn, membersOf } from "../../../../world/guilds/guilds"
import { warIn } from "../../../../world/guildWar/War"
import type { Player } from "../../../../world/Player"
import { Channel, ChatContentType } from "../../../config/contract/chat"
import { foundGuilds } from "../guild/join/samples"

/**
 * Pairs of `gtid` and `num`, shared by the three result samples. Both values are present in each
 * pair, so the zero defaults never apply.
 */
const rewards = [
  [7003, 60],
  [1001, 40],
  [1, 20_000],
].map(([gtid = 0, num = 0]) => ({ gtid, num, type: 0 }))

/**
 * The three rows go by index with the three names in `top_three`, whose kills come to 7, 5 and 3.
 * A fourth name would need a fourth row.
 */
const figures = [
  [1111, 4, 2, 12061, 20041, 9],
  [1131, 8, 1, 14021, 20031, 13],
  [1001, 2, 2, 11031, 20021, 12],
].map(([job_figure = 0, hair_figure = 0, gender = 0, weapon = 0, hat = 0, skin = 0]) => ({
  job_figure,
  hair_figure,
  gender,
  mount_figure: 0,
  artifact_figure: 0,
  current_title: 0,
  equip_list: [
    { k: 1, v: weapon },
    { k: 2, v: hat },
  ],
  skin_list: [{ k: 2, v: skin }],
}))

export const samples = {
  GvGMapView: () => {
    // Otherwise the guide opens above the map.
    ISN("GvGDataCache").setOpenGuild()
    return []
  },
  GvGSignUpView: () => {
    // Without time info the start falls back to 0, and the steps below count from there.
    const { start_time = 0 } = ISN("GvGModel").getCurTimeInfo() ?? {}
    const [hour, day] = [3600, 86400]
    // Times are in seconds. For i = 1 this gives step 2, from one day after the start until an
    // hour before the fifth day is over.
    const timeList = [1, 2, 15].map((step, i) => ({
      step,
      start_time: start_time + day * i,
      end_time: start_time + day * (4 * i + 1) - hour,
    }))
    Object.assign(ISN("GvGDataCache"), { step: 1, factStep: 1, timeList })
    return []
  },
  GvGResultView: [
    {
      status: 1,
      kill_num: 3,
      reward_list: rewards,
      status_score: 100,
      self_score: 45,
      guild_score: 110,
      total_score: 255,
      top_three: ["Sieglinde", "Ferdinand", "Ida"].map((name, i) => ({
        name,
        kill_num: 7 - 2 * i,
        figure: figures[i]!,
      })),
    },
  ],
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
  // The outer array is the argument list, the inner one the single argument with the paragraphs.
  // As a function, it looks the texts up only when called.
  GvGRuleTips: () => [[201643, 2016431, 2016432].map(GetLanguage)],
  GvGNoticeView: [],
  GvGNoticeEditView: [],
  GvGJoinServerListView: [],
  GvGRoadInfoView: [2],
  GvGRoadEnemyView: [1],
  GvGRoadExchangeView: [2],
  GvGFightInfoView: [1],
  // Needs at least 14 guild members: `duel(5, ...)` takes members 5 and 13, and reading a missing
  // one throws.
  GvGReportView: () => {
    const members = [...ISN("GuildDataCache").GetMemberList().values()]
    const time = ISN("GvGModel").getCurTimeInfo()?.start_time ?? 0
    const roleOf = (i: number, left_hp: number) => {
      const { role_name: name, role_head: head } = members[i]!
      return { name, head, left_hp, ext: [] }
    }
    // A duel counts as won when the own fighter has health left: `duel(2, 0, 3100)` has status 0
    // and lies 80 seconds before the start.
    const duel = (i: number, left: number, enemyLeft: number): GvGReportRecord => ({
      type: 2,
      status: Number(left > 0),
      time: time - 40 * i,
      name: "",
      num: 0,
      battle_report: { vid: i, atk_role: roleOf(i, left), def_role: roleOf(i + 8, enemyLeft) },
    })
    const { role_name: name, role_head: head } = members[4]!
    const streak = { type: 1, status: 1, time: time - 100, name, head, num: 3 }
    // Newest first: 40, 80, 100, 160 and 200 seconds before the start.
    const reports = [duel(1, 6200, 0), duel(2, 0, 3100), streak, duel(4, 8800, 0), duel(5, 4500, 0)]
    // Replaces the request on the shared control, so asking for a road's report emits these
    // records at once, under the road asked for.
    ISN("GvGControl").reqGvGFightReport = road =>
      normalEvent.emit("GVG_FIGHT_REPORT_BACK" as never, ...([road, reports] as never))
    return [1]
  },
  GvGWeekResultView: [{ rank: 2, ranking: 2, old_ranking: 1, score: 640, reward_list: rewards }],
  GvGSeasonResultView: [{ ranking: 3, rank: 1, score: 1420, reward_list: rewards }],
}

/** Makes the player the leader of a guild that has fought one battle. */
export function prepare(player: Player): void {
  const war = warIn(player.world)
  player.saved.goods[3] = 2_500_000
  player.saved.goods[7003] = 320
  // The second week of the third season.
  war.number ||= 9
  // These must run before `guildOf`, whose result is used without a check.
  for (const line of ["lead Papiertiger", "gvg 8 3600"]) player.world.command(player, line)
  const guild = guildOf(player)!
  // Comes before `guildsIn`, so that guilds added here get points too.
  foundGuilds(player)
  war.guilds[guild.id] = 210
  war.seasonGuilds[guild.id] = { score: 210, battles: 1, wins: 1 }
  const others = guildsIn(player.world).filter(other => other !== guild)
  // The scores run 260, 185, 170 and so on, against the player's 210. Only the first of these
  // guilds has a win.
  for (const [i, { id }] of others.entries()) {
    // The best guild is ahead of the player's, the others follow.
    const score = i ? 200 - 15 * i : 260
    war.guilds[id] = score
    war.seasonGuilds[id] = { score, battles: 1, wins: Number(!i) }
  }
  guild.warNotice = "Upper road: the strong ones first. Everybody else stays together!"
  const words = { type: ChatContentType.Conetnt, content: "Middle road, hold the bridge!" }
  publish(membersOf(player.world, guild).at(-1)!, Channel.Guild, words)
  // `filter` makes a new array, so the sorting below leaves the guild's own order alone.
  const heroes = membersOf(player.world, guild).filter(({ id }) => id !== player.id)
  heroes.sort((a, b) => b.power - a.power)
  // Up to seven heroes: the first four fill season 1, the rest rounds 1 to 3 of season 2.
  // Multiplying by 5 modulo 7 mixes the scores without repeating one: 330, 505, 435, 365, 540,
  // 470, 400.
  war.fame = heroes
    .slice(0, 7)
    .map(({ id }, i) => ({ season: 1 + (i >> 2), round: 1 + (i % 4), role: id, score: 330 + 35 * ((5 * i) % 7) }))
}
