import type { RewardIdStatus } from "../../../../build/generated/messages"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { GameCenterDefine, type SmallGame } from "./GameCenterDefine"

declare global {
  interface Singletons {
    GameCenterModel: GameCenterModel
  }
}

const TAKEN = 2

/** Which small games have paid their reward: each does so once. */
export class GameCenterModel {
  #statusList: RewardIdStatus[] | undefined

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, () => ISN("GameCenterControl").reqRewardInfo(), this)
  }

  /** Nothing until the server has told. */
  get statusList(): readonly RewardIdStatus[] | undefined {
    return this.#statusList
  }

  getRewardInfo(gameId: number): RewardIdStatus | undefined {
    return this.#statusList?.find(({ id }) => id === gameId)
  }

  /** For a game that has been won: asks for its reward, unless that was paid before. */
  claimOnce(game: SmallGame): void {
    const known = this.getRewardInfo(game)
    if (known && known.status !== TAKEN) ISN("GameCenterControl").repTakeReward(game)
  }

  initInfoData(list: RewardIdStatus[]): void {
    this.#statusList = list
    normalEvent.emit(GameCenterDefine.GameCenterInfoUpdate)
  }

  updateInfoData({ id, status, reward_list }: RewardIdStatus): void {
    const known = this.getRewardInfo(id)
    if (!known) return
    if (known.status !== TAKEN && status === TAKEN && reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
    Object.assign(known, { status, reward_list })
    normalEvent.emit(GameCenterDefine.GameCenterInfoUpdate)
  }
}
