import { type PassTrack, ROAD_PASS } from "../../../config/contract/tracks"
import { PayEventDefine } from "../payment/PayDefine"
import { BattlePassDefine } from "./BattlePassDefine"

declare global {
  interface Singletons {
    BattlePassControl: BattlePassControl
  }
}

/**
 * Sends the requests about passes and receives the replies. The server sends the passes after the login by itself. The
 * permanent pass has messages of its own; the functions here choose the message by the id of the pass.
 */
export class BattlePassControl {
  constructor() {
    const cache = ISN("BattlePassDataCache")
    const on = netManager.addEventListener.bind(netManager)
    on("act.act_war_token_info_s2c", message => cache.updateInfo(message))
    on("war_token.war_token_info_s2c", message => cache.updateInfo(message))
    on("act.act_war_token_close_s2c", () => cache.updateClose(ROAD_PASS))
    on("war_token.war_token_close_s2c", ({ id }) => cache.updateClose(id))
    on("act.act_war_token_update_task_s2c", message => cache.updateTask(message))
    on("war_token.war_token_update_task_s2c", message => cache.updateTask(message))
    on("act.act_war_token_task_reward_s2c", message => cache.updateTaskReward(message))
    on("war_token.war_token_task_reward_s2c", message => cache.updateTaskReward(message))
    on("act.act_war_token_lev_reward_s2c", message => cache.updateLevReward(message))
    on("war_token.war_token_lev_reward_s2c", message => cache.updateLevReward(message))
    on("act.act_war_token_add_reward_s2c", message => cache.updateAddReward(message))
    on("war_token.war_token_add_reward_s2c", message => cache.updateAddReward(message))
    on("war_token.war_token_update_exp_s2c", message => cache.updateExp(message))
    on("war_token.war_token_claim_special_reward_s2c", message => cache.updateSpecialReward(message))
    normalEvent.on(PayEventDefine.PAY_RECHARGE_SUCCESS, () => {
      uiMgr.close("BuyBPView")
      normalEvent.emit(BattlePassDefine.BATTLE_PASS_TASK_INFO_UPDATE)
    })
  }

  /** Requests the pass of an event. */
  send_40_1(id: number): void {
    netManager.send("war_token.war_token_info_c2s", { id })
  }

  /** Claims the experience of a finished task. */
  send_40_4(id: number, task_id: number): void {
    if (id === ROAD_PASS) netManager.send("act.act_war_token_task_reward_c2s", { task_id })
    else netManager.send("war_token.war_token_task_reward_c2s", { id, task_id })
  }

  /** Claims the reward of a level on a track. See `PassTrack.Several` for several rewards at once. */
  send_40_5(id: number, take_lev: number, type: PassTrack): void {
    if (id === ROAD_PASS) netManager.send("act.act_war_token_lev_reward_c2s", { take_lev, type })
    else netManager.send("war_token.war_token_lev_reward_c2s", { id, take_lev, type })
  }

  /** Opens the box after the last level. */
  send_40_6(id: number): void {
    if (id === ROAD_PASS) netManager.send("act.act_war_token_add_reward_c2s", {})
    else netManager.send("war_token.war_token_add_reward_c2s", { id })
  }

  /** Claims the reward for a milestone of the total experience. */
  send_40_8(id: number, cfg_id: number): void {
    netManager.send("war_token.war_token_claim_special_reward_c2s", { id, cfg_id })
  }
}
