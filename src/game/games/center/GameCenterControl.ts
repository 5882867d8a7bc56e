/*
 * Sends the two requests for small game rewards and passes the replies to `GameCenterModel`, which
 * stores them and announces the change. The model in turn calls this class, after login and to
 * claim a reward.
 */
import type { SmallGame } from "./GameCenterDefine"

declare global {
  interface Singletons {
    GameCenterControl: GameCenterControl
  }
}

/** Requests the rewards of the small games. */
export class GameCenterControl {
  constructor() {
    // Looked up at each reply, so the constructor itself doesn't need the model.
    const model = () => ISN("GameCenterModel")
    netManager.addEventListener("game_centre.game_centre_reward_info_s2c", ({ status_list }) =>
      model().initInfoData(status_list),
    )
    // This reply carries the state of a single game, while the one above replaces the whole list.
    netManager.addEventListener("game_centre.game_centre_take_reward_s2c", ({ reward_status }) =>
      model().updateInfoData(reward_status),
    )
    // For developers.
    Object.assign(globalThis, { GameCenterControl: this })
  }

  reqRewardInfo(): void {
    netManager.send("game_centre.game_centre_reward_info_c2s", {})
  }

  repTakeReward(gameId: SmallGame): void {
    netManager.send("game_centre.game_centre_take_reward_c2s", { game_id: gameId })
  }
}
