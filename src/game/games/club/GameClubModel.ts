import type { ForumRewardState, KV } from "../../../../build/generated/messages"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { countRed, countReds } from "../../../ui/red/countRed"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { ClubReward, GameClubDefine, RewardStatus } from "./GameClubDefine"

declare global {
  interface Singletons {
    GameClubModel: GameClubModel
  }
}

/** One value of the platform. */
interface PlatformValue {
  dataType?: { type: number }
  value: number
}

/** From this level on the platform is asked. */
const LEVEL = 15
const JOINED = 1
/** What is new in the other program; the others are the club's own pages. */
const OTHER_PROGRAM = 6
const PAGES = [1, 2, 3, 4, 5]

/** What the player did in the platform's game club, what that is worth, and what is new there. */
export class GameClubModel {
  cache_list: KV[] | undefined
  /** By type and id: "3_12". */
  readonly cache_award_list = new Map<string, ForumRewardState>()
  /** How far the tasks' conditions are. */
  readonly cache_task_list = new Map<number, number>()
  readonly cache_red_list = new Map<number, number>()
  /** Whether another program is opened by itself. */
  xcxOpenTag = false

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.#ask, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#ask, this)
  }

  InitWXGameClubInfo(dataList: unknown): void {
    const values: readonly PlatformValue[] = Array.isArray(dataList) ? dataList : []
    this.cache_list = values.flatMap(({ dataType, value }) => (dataType ? { k: dataType.type, v: value } : []))
    ISN("GameClubControl").reqGameClubTriggerInfo(this.cache_list)
    normalEvent.emit(GameClubDefine.GameClubInfoBack)
  }

  updateGameClubInfo(list: readonly ForumRewardState[]): void {
    for (const state of list) this.cache_award_list.set(`${state.type}_${state.config_id}`, state)
  }

  updateGameClubTaskInfo(list: readonly KV[]): void {
    for (const { k, v } of list) this.cache_task_list.set(k, v)
  }

  updateGameClubRedInfo(list: readonly KV[]): void {
    for (const { k, v } of list) this.cache_red_list.set(k, v)
  }

  GetGameClubInfoByConfigId(type: ClubReward, configId: number): ForumRewardState | undefined {
    return this.cache_award_list.get(`${type}_${configId}`)
  }

  GetGameClubTaskByCondition(condition: number): number {
    return this.cache_task_list.get(condition) ?? 0
  }

  /** 1 while there is something that the player hasn't seen. */
  CheckShowGameClubRed(kind: number): number {
    const count = this.cache_red_list.get(kind)
    return Number(count !== undefined && count !== ISN("GameSetting").Get(settingOf(kind)))
  }

  /** The player looks at it now. */
  UpdateGameSettingCache(kind: number): void {
    const count = this.cache_red_list.get(kind)
    if (count === undefined) return
    ISN("GameSetting").set(settingOf(kind), count)
  }

  GetRed(): number {
    const types = [ClubReward.Join, ClubReward.CheckIn, ClubReward.Task]
    return (
      sumOf(types.map(type => this.GetRedBySelectType(type))) +
      sumOf(PAGES.map(page => this.CheckShowGameClubRed(page)))
    )
  }

  /** Rewards of a type that can be taken. Hidden tasks don't count. */
  GetRedBySelectType(type: ClubReward): number {
    return [...this.cache_award_list.values()].filter(
      state =>
        state.type === type &&
        state.status === RewardStatus.Open &&
        (type !== ClubReward.Task || configForum_task.getDataByKey(state.config_id)?.view === 1),
    ).length
  }

  GetValueByType(type: number): number {
    return this.cache_list?.find(({ k }) => k === type)?.v ?? 0
  }

  GetJoinGameClubTime(): number {
    return this.GetValueByType(JOINED)
  }

  IsJoinGameClub(): boolean {
    return this.GetJoinGameClubTime() > 0
  }

  SetxcxOpenTag(flag: boolean): void {
    this.xcxOpenTag = flag
  }

  GetxcxOpenTag(): boolean {
    return this.xcxOpenTag
  }

  #ask(): void {
    if (ISN("RoleDataCache").GetLevel() >= LEVEL) ISN("SdkControl").getGameClubData()
    ISN("GameClubControl").reqGameClubRed()
    ISN("GameClubControl").reqGameClubInfo()
  }
}

const settings = [
  GameSettingKey.GAMECLUMB_RED_1,
  GameSettingKey.GAMECLUMB_RED_2,
  GameSettingKey.GAMECLUMB_RED_3,
  GameSettingKey.GAMECLUMB_RED_4,
  GameSettingKey.GAMECLUMB_RED_5,
  GameSettingKey.GAMECLUMB_RED_6,
] as const

function settingOf(kind: number) {
  return settings[kind - 1] ?? settings[0]
}

function sumOf(counts: readonly number[]): number {
  return counts.reduce((sum, count) => sum + count, 0)
}

const model = () => ISN("GameClubModel")
countRed("GameClub_Redpoint", () => model().GetRed())
countRed("GameShare_Redpoint", () => model().CheckShowGameClubRed(OTHER_PROGRAM))
countReds(
  () => PAGES,
  page => `GameClub_clickRedpoint${page}`,
  page => model().CheckShowGameClubRed(page),
)
countReds(
  () => [ClubReward.Join, ClubReward.CheckIn, ClubReward.Task],
  type => `GameClub_Redpoint${type + 1}`,
  type => model().GetRedBySelectType(type),
)
