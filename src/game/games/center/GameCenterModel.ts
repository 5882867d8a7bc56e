import type { RewardIdStatus } from "../../../../build/generated/messages"
import { update } from "../../../base/update"
import { RewardStatus } from "../../../config/contract/gameClub"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { GameCenterDefine, type SmallGame } from "./GameCenterDefine"

declare global {
  interface Singletons {
    GameCenterModel: GameCenterModel
  }
}

/** The reward states of the small games. Each game pays one reward. */
export class GameCenterModel {
  #statusList: RewardIdStatus[] | undefined

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, () => ISN("GameCenterControl").reqRewardInfo(), this)
  }

  /** Undefined before the first reply. */
  get statusList(): readonly RewardIdStatus[] | undefined {
    return this.#statusList
  }

  getRewardInfo(gameId: SmallGame): RewardIdStatus | undefined {
    return this.#statusList?.find(({ id }) => id === gameId)
  }

  /** Claims the reward of a game that was won, unless it has been claimed before. */
  claimOnce(game: SmallGame): void {
    const stored = this.getRewardInfo(game)
    if (stored && stored.status !== RewardStatus.Taken) ISN("GameCenterControl").repTakeReward(game)
  }

  initInfoData(list: RewardIdStatus[]): void {
    this.#statusList = list
    normalEvent.emit(GameCenterDefine.GameCenterInfoUpdate)
  }

  updateInfoData({ id, status, reward_list }: RewardIdStatus): void {
    const stored = this.getRewardInfo(id)
    if (!stored) return
    if (stored.status !== RewardStatus.Taken && status === RewardStatus.Taken && reward_list.length)
      uiMgr.openView("GoodsGetView", reward_list)
    update(stored, { status, reward_list })
    normalEvent.emit(GameCenterDefine.GameCenterInfoUpdate)
  }
}
