import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { runIfOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityReverseDataCache } from "./ActivityReverseDataCache"

declare global {
  interface Singletons {
    ActivityReverseControl: ActivityReverseControl
  }
}

/** Speaks with the server about the war in which the player leads the beasts. */
export class ActivityReverseControl {
  constructor() {
    const cache = IS(ActivityReverseDataCache)
    netManager.addEventListener("act.act_reverse_war_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_reverse_war_chapter_pass_s2c", message => {
      cache.updateChapter(message)
      // Stars of a fight that the war didn't outlast count for nothing.
      runIfOpen(ActivityType.Reverse, () => uiMgr.openView("ActivityReverseDungeonResultView", message))
    })
    netManager.addEventListener("act.act_reverse_war_monster_unlock_s2c", ({ update_info }) => {
      cache.updateMonster(update_info)
      tip(Texts.OneMoreForYourPack)
    })
    netManager.addEventListener("act.act_reverse_war_monster_equip_s2c", ({ equip_list }) =>
      cache.updateEquip(equip_list),
    )
    netManager.addEventListener("act.act_reverse_war_get_day_reward_s2c", ({ update_info }) =>
      cache.updateReward(update_info),
    )
    netManager.addEventListener("act.act_reverse_war_get_time_reward_s2c", ({ reward_time }) =>
      cache.updateTimeReward(reward_time),
    )
  }

  /** Where a fight leads as long as there is war. */
  backToChapters(): void {
    runIfOpen(ActivityType.Reverse, () => {
      uiMgr.openView("ActivityReverseView")
      uiMgr.openView("ActivityReverseDungeonView")
    })
  }

  send_24_110(): void {
    netManager.send("act.act_reverse_war_info_c2s", {})
  }

  /** A fight has ended, with or without stars. */
  send_24_111(chapter: number, star: number): void {
    netManager.send("act.act_reverse_war_chapter_pass_c2s", { chapter, star })
  }

  send_24_112(monster_id: number): void {
    netManager.send("act.act_reverse_war_monster_unlock_c2s", { monster_id })
  }

  /** Beasts by place; 0 empties it. */
  send_24_113(monster_list: KV[]): void {
    netManager.send("act.act_reverse_war_monster_equip_c2s", { monster_list })
  }

  send_24_114(id: number): void {
    netManager.send("act.act_reverse_war_get_day_reward_c2s", { id })
  }

  send_24_115(): void {
    netManager.send("act.act_reverse_war_get_time_reward_c2s", {})
  }
}
