import { isShown } from "../common/gate"
import type { Draws } from "../draw/DrawDefine"
import { ActivityType } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"
import { SlumberPartyDataCache } from "./SlumberPartyDataCache"
import { type PillowScore, SlumberPartyEvent } from "./SlumberPartyDefine"

declare global {
  interface Singletons {
    SlumberPartyControl: SlumberPartyControl
  }
}

const { OpenGaCha, SlumberFight } = ActivityType

/** Sends and receives the messages of the pyjama party: its wheel and the pillow fight. */
export class SlumberPartyControl {
  constructor() {
    const cache = IS(SlumberPartyDataCache)
    netManager.addEventListener("act.act_mount_carnival_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_mount_carnival_draw_s2c", reply =>
      normalEvent.emit(SlumberPartyEvent.OnSlumberPartyLottery, reply),
    )
    netManager.addEventListener("act.act_mount_carnival_count_reward_s2c", message => cache.updateReward(message))
    netManager.addEventListener("act.act_pillow_info_s2c", message => cache.updateFightInfo(message))
    netManager.addEventListener("act.act_pillow_throw_s2c", message => cache.updateFightInfo(message))
    netManager.addEventListener("act.act_pillow_take_s2c", ({ reward_list }) => {
      uiMgr.openView("GoodsGetView", reward_list)
      normalEvent.emit(SlumberPartyEvent.OnPartyFightRewardUpdate)
      this.send_24_19(SlumberFight)
    })
    // Rewards of the pillow fight can be claimed until it closes. They count on both icons of the event.
    const fightRed = () => (isShown(SlumberFight) ? cache.FightRed : 0)
    countActivityRed(OpenGaCha, () => cache.getRedNum(OpenGaCha) + fightRed())
    countActivityRed(SlumberFight, fightRed)
  }

  send_24_16(act_type: number): void {
    netManager.send("act.act_mount_carnival_info_c2s", { act_type })
  }

  send_24_17(act_type: number, type: Draws): void {
    netManager.send("act.act_mount_carnival_draw_c2s", { act_type, type })
  }

  /** Claims a reward for the number of draws. */
  send_24_18(act_type: number, id: number): void {
    netManager.send("act.act_mount_carnival_count_reward_c2s", { act_type, id })
  }

  /** Requests the state of the pillow fight. */
  send_24_19(act_type: number): void {
    netManager.send("act.act_pillow_info_c2s", { act_type })
  }

  /** Throws one pillow or ten. */
  send_24_20(act_type: number, times: number): void {
    netManager.send("act.act_pillow_throw_c2s", { act_type, times })
  }

  /** Claims a reward of the pillow fight. `id` is the number of pillows or levels that it needs. */
  send_24_21(act_type: number, type: PillowScore, id: number): void {
    netManager.send("act.act_pillow_take_c2s", { act_type, type, id })
  }
}
