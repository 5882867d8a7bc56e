import type { ActivityType } from "../../../config/contract/activities"
import { Draws } from "../../../config/contract/draws"
import { DrawEventDefine } from "./DrawDefine"

declare global {
  interface Singletons {
    HorseCarnivalControl: HorseCarnivalControl
  }
}

/**
 * The messages of all draw pools and wheels. The server sends the new state after each draw and choice, and when a new
 * round begins.
 */
export class HorseCarnivalControl {
  constructor() {
    const cache = ISN("HorseCarnivalDataCache")
    netManager.addEventListener("act.act_mount_carnival_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_mount_carnival_draw_s2c", reply =>
      normalEvent.emit(DrawEventDefine.OnHorseCarnivalLottery, reply),
    )
    netManager.addEventListener("act.act_mount_carnival_count_reward_s2c", message => cache.updateReward(message))
  }

  send_24_16(act_type: ActivityType): void {
    netManager.send("act.act_mount_carnival_info_c2s", { act_type })
  }

  send_24_17(act_type: ActivityType, type: Draws): void {
    netManager.send("act.act_mount_carnival_draw_c2s", { act_type, type })
  }

  /** Whether the server hasn't answered a draw yet. */
  isDrawing(act_type: ActivityType): boolean {
    const isPending = (type: Draws) => netManager.isPending("act.act_mount_carnival_draw_c2s", { act_type, type })
    return isPending(Draws.One) || isPending(Draws.Ten)
  }

  /** Claims a reward for the number of draws. `id` is its row. */
  send_24_18(act_type: ActivityType, id: number): void {
    netManager.send("act.act_mount_carnival_count_reward_c2s", { act_type, id })
  }

  /** Chooses an alternative for a prize. `drop_id` is the row of the prize. */
  send_24_66(act_type: ActivityType, drop_id: number, choose: number): void {
    netManager.send("act.act_mount_carnival_choose_c2s", { act_type, drop_id, choose })
  }
}
