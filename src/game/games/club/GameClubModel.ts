import type { ForumRewardState, KV } from "../../../../build/generated/messages"
import { ClubReward, JOINED, RewardStatus } from "../../../config/contract/gameClub"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { countRed, countReds } from "../../../ui/red/countRed"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { GameClubDefine } from "./GameClubDefine"

declare global {
  interface Singletons {
    GameClubModel: GameClubModel
  }
}

/** A value of the platform about the player's activity. */
interface PlatformValue {
  dataType?: { type: number }
  value: number
}

/** The role level from which the platform's values are requested. */
const MIN_LEVEL = 15
/** Red type of the share button. */
const SHARE = 6
/** Red types of the club's pages. */
const PAGES = [1, 2, 3, 4, 5]
const REWARD_TYPES = [ClubReward.Join, ClubReward.CheckIn, ClubReward.Task]

/** Rewards, task progress and unseen activity of the platform's game club. */
export class GameClubModel {
  /** The platform's values by type. Undefined before the platform's first answer. */
  cache_list: KV[] | undefined
  /** Reward states by type and id, such as "3_12". */
  readonly cache_award_list = new Map<string, ForumRewardState>()
  /** Progress by condition id. */
  readonly cache_task_list = new Map<number, number>()
  /** The server's counts by red type. A dot is shown until the player has seen the current count. */
  readonly cache_red_list = new Map<number, number>()
  /** Passed to the platform when the share button opens another mini-program. */
  xcxOpenTag = false

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.#requestAll, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#requestAll, this)
  }

  /** Stores the platform's values and sends them to the server. */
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

  /** Returns 1 if the player hasn't seen the current count of a red type, otherwise 0. */
  CheckShowGameClubRed(redType: number): number {
    const count = this.cache_red_list.get(redType)
    return Number(count !== undefined && count !== ISN("GameSetting").Get(settingOf(redType)))
  }

  /** Marks the current count of a red type as seen. */
  UpdateGameSettingCache(redType: number): void {
    const count = this.cache_red_list.get(redType)
    if (count === undefined) return
    ISN("GameSetting").set(settingOf(redType), count)
  }

  GetRed(): number {
    const rewards = REWARD_TYPES.map(type => this.GetRedBySelectType(type))
    const pages = PAGES.map(page => this.CheckShowGameClubRed(page))
    return [...rewards, ...pages].reduce((sum, count) => sum + count, 0)
  }

  /** Returns the number of claimable rewards of a type. Hidden tasks don't count. */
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

  #requestAll(): void {
    if (ISN("RoleDataCache").GetLevel() >= MIN_LEVEL) ISN("SdkControl").getGameClubData()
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

function settingOf(redType: number) {
  return settings[redType - 1] ?? settings[0]
}

const model = () => ISN("GameClubModel")
countRed("GameClub_Redpoint", () => model().GetRed())
countRed("GameShare_Redpoint", () => model().CheckShowGameClubRed(SHARE))
countReds(
  () => PAGES,
  page => `GameClub_clickRedpoint${page}`,
  page => model().CheckShowGameClubRed(page),
)
countReds(
  () => REWARD_TYPES,
  type => `GameClub_Redpoint${type + 1}`,
  type => model().GetRedBySelectType(type),
)
