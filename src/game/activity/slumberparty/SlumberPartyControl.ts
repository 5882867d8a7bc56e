import { ActivityType } from "../../../config/contract/activities"
import type { PillowScore } from "../../../config/contract/eventGames"
import { isShown } from "../common/gate"
import { countActivityRed } from "../framework/activityReds"
import { SlumberPartyDataCache } from "./SlumberPartyDataCache"
import { SlumberPartyEvent } from "./SlumberPartyDefine"

declare global {
  interface Singletons {
    SlumberPartyControl: SlumberPartyControl
  }
}

const { OpenGaCha, SlumberFight } = ActivityType

/** Sends and receives the messages of the pillow fight. The wheel of the pyjama party uses `HorseCarnivalControl`. */
export class SlumberPartyControl {
  constructor() {
    const cache = IS(SlumberPartyDataCache)
    netManager.addEventListener("act.act_pillow_info_s2c", message => cache.updateFightInfo(message))
    netManager.addEventListener("act.act_pillow_throw_s2c", message => cache.updateFightInfo(message))
    netManager.addEventListener("act.act_pillow_take_s2c", ({ reward_list }) => {
      uiMgr.openView("GoodsGetView", reward_list)
      normalEvent.emit(SlumberPartyEvent.OnPartyFightRewardUpdate)
      this.send_24_19(SlumberFight)
    })
    // Rewards of the pillow fight can be claimed until it closes. They count on both icons of the event.
    const fightRed = () => (isShown(SlumberFight) ? cache.FightRed : 0)
    countActivityRed(OpenGaCha, () => ISN("HorseCarnivalDataCache").getRedNum(OpenGaCha) + fightRed())
    countActivityRed(SlumberFight, fightRed)
  }

  /** Requests the state of the pillow fight. */
  send_24_19(act_type: ActivityType): void {
    netManager.send("act.act_pillow_info_c2s", { act_type })
  }

  /** Throws one pillow or ten. */
  send_24_20(act_type: ActivityType, times: number): void {
    netManager.send("act.act_pillow_throw_c2s", { act_type, times })
  }

  /** Claims a reward of the pillow fight. `id` is the number of pillows or levels that it needs. */
  send_24_21(act_type: ActivityType, type: PillowScore, id: number): void {
    netManager.send("act.act_pillow_take_c2s", { act_type, type, id })
  }
}
