/*
 * Carries the club's messages between the server and GameClubModel. The constructor subscribes to
 * three server messages, while the req methods only send and return nothing; answers arrive
 * through the subscriptions. The full info and later updates are handled alike, since the model
 * merges entries by key. GameClubInfoBack is emitted after both lists are stored, so its listeners
 * read the new state.
 */
import type { KV } from "../../../../build/generated/messages"
import type { ClubReward } from "../../../config/contract/gameClub"
import { GameClubDefine } from "./GameClubDefine"

declare global {
  interface Singletons {
    GameClubControl: GameClubControl
  }
}

/** Sends and receives the messages of the platform's game club. */
export class GameClubControl {
  constructor() {
    // Looks the model up when a message arrives, so creating the control doesn't need the model
    // yet.
    const model = () => ISN("GameClubModel")
    netManager.addEventListener("operate.operate_forum_info_s2c", ({ reward_status, task_process }) => {
      model().updateGameClubInfo(reward_status)
      model().updateGameClubTaskInfo(task_process)
      normalEvent.emit(GameClubDefine.GameClubInfoBack)
    })
    netManager.addEventListener("operate.operate_forum_update_s2c", ({ reward_update_list, task_update_list }) => {
      model().updateGameClubInfo(reward_update_list)
      model().updateGameClubTaskInfo(task_update_list)
      normalEvent.emit(GameClubDefine.GameClubInfoBack)
    })
    // Emits no GameClubInfoBack, so new counts alone don't make the club's view fill itself again.
    netManager.addEventListener("operate.operate_forum_red_point_s2c", ({ count_list }) =>
      model().updateGameClubRedInfo(count_list),
    )
  }

  reqGameClubInfo(): void {
    netManager.send("operate.operate_forum_info_c2s", {})
  }

  /** Sends the platform's values about the player's activity in the club. */
  reqGameClubTriggerInfo(trigger_list: KV[]): void {
    netManager.send("operate.operate_forum_trigger_c2s", { trigger_list })
  }

  /**
   * The type and config_id together name a reward, as in the model's keys: Join uses 1, Task the
   * id of a Forum_task row.
   */
  reqGameClubGetRewardInfo(type: ClubReward, config_id: number): void {
    netManager.send("operate.operate_forum_get_reward_c2s", { type, config_id })
  }

  reqGameClubRed(): void {
    netManager.send("operate.operate_forum_red_point_c2s", {})
  }

  /** Sends the device's token for push notifications. */
  reqFcmToken(token: string): void {
    netManager.send("operate.operate_push_token_c2s", { token })
  }
}
