import type { Messages } from "../../../../build/generated/messages"
import { ActivityMiningDataCache } from "./ActivityMiningDataCache"

declare global {
  interface Singletons {
    ActivityMiningControl: ActivityMiningControl
  }
}

/** Speaks with the server about the mining event. The client plays each round and reports how it went. */
export class ActivityMiningControl {
  constructor() {
    const cache = IS(ActivityMiningDataCache)
    netManager.addEventListener("act.act_mining_info_s2c", cache.UpdateMiningInfo, cache)
    netManager.addEventListener("act.act_mining_result_s2c", cache.UpdateResult, cache)
    netManager.addEventListener("act.act_mining_inherit_s2c", cache.UpdateInherit, cache)
    netManager.addEventListener("act.act_mining_settle_s2c", cache.UpdateSettle, cache)
  }

  send_24_126(): void {
    netManager.send("act.act_mining_info_c2s", {}, true)
  }

  /** How a round ended, and what the player holds now. */
  send_24_127(result: Messages["act.act_mining_result_c2s"]): void {
    netManager.send("act.act_mining_result_c2s", result, true)
  }

  /** The next level begins with the coins and pickaxes of this one. */
  send_24_128(id: number): void {
    netManager.send("act.act_mining_inherit_c2s", { id }, true)
  }

  /** Ends what has been begun of a level: it starts anew. */
  send_24_129(id: number): void {
    netManager.send("act.act_mining_settle_c2s", { id }, true)
  }
}
