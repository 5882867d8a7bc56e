import type { Messages } from "../../../../build/generated/messages"

declare global {
  interface Singletons {
    ActivityMiningControl: ActivityMiningControl
  }
}

/** Requests and replies of the mining event. Rounds are played on the client, which reports their results. */
export class ActivityMiningControl {
  constructor() {
    const cache = ISN("ActivityMiningDataCache")
    netManager.addEventListener("act.act_mining_info_s2c", cache.UpdateMiningInfo, cache)
    netManager.addEventListener("act.act_mining_result_s2c", cache.UpdateResult, cache)
    netManager.addEventListener("act.act_mining_inherit_s2c", cache.UpdateInherit, cache)
    netManager.addEventListener("act.act_mining_settle_s2c", cache.UpdateSettle, cache)
  }

  send_24_126(): void {
    netManager.send("act.act_mining_info_c2s", {}, true)
  }

  /** Reports the result of a round, with the player's coins and pickaxes. */
  send_24_127(result: Messages["act.act_mining_result_c2s"]): void {
    netManager.send("act.act_mining_result_c2s", result, true)
  }

  /** Carries the coins and pickaxes of a finished level over to the next level. */
  send_24_128(id: number): void {
    netManager.send("act.act_mining_inherit_c2s", { id }, true)
  }

  /** Restarts a level from its first round. */
  send_24_129(id: number): void {
    netManager.send("act.act_mining_settle_c2s", { id }, true)
  }
}
