import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { requestWhenOpen } from "../common/gate"
import { DrawEventDefine, type Draws } from "./DrawDefine"
import { HorseCarnivalDataCache } from "./HorseCarnivalDataCache"

declare global {
  interface Singletons {
    HorseCarnivalControl: HorseCarnivalControl
  }
}

/** Speaks with the server about the pools and wheels of all events. After each draw, claim and choice it tells the state. */
export class HorseCarnivalControl {
  constructor() {
    const cache = IS(HorseCarnivalDataCache)
    netManager.addEventListener("act.act_mount_carnival_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_mount_carnival_draw_s2c", answer =>
      normalEvent.emit(DrawEventDefine.OnHorseCarnivalLottery, answer),
    )
    netManager.addEventListener("act.act_mount_carnival_count_reward_s2c", message => cache.updateReward(message))
    requestWhenOpen(type => this.send_24_16(type), ...ConfigGlobal.mount_draw_expend.map(([type]) => type))
  }

  send_24_16(act_type: number): void {
    netManager.send("act.act_mount_carnival_info_c2s", { act_type })
  }

  send_24_17(act_type: number, type: Draws): void {
    netManager.send("act.act_mount_carnival_draw_c2s", { act_type, type })
  }

  /** Claims what a number of draws brings. */
  send_24_18(act_type: number, id: number): void {
    netManager.send("act.act_mount_carnival_count_reward_c2s", { act_type, id })
  }

  /** Chooses what a prize gives. */
  send_24_66(act_type: number, drop_id: number, choose: number): void {
    netManager.send("act.act_mount_carnival_choose_c2s", { act_type, drop_id, choose })
  }
}
