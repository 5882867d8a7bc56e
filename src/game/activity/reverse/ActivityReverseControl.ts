import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"

declare global {
  interface Singletons {
    ActivityReverseControl: ActivityReverseControl
  }
}

/** Requests and replies of the reverse war. */
export class ActivityReverseControl {
  constructor() {
    const cache = ISN("ActivityReverseDataCache")
    netManager.addEventListener("act.act_reverse_war_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_reverse_war_chapter_pass_s2c", message => {
      cache.updateChapter(message)
      uiMgr.openView("ActivityReverseDungeonResultView", message)
    })
    netManager.addEventListener("act.act_reverse_war_monster_unlock_s2c", ({ update_info }) => {
      cache.updateMonster(update_info)
      tip(Texts.MonsterUnlocked)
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

  /** Opens the chapters after a fight. */
  backToChapters(): void {
    uiMgr.openView("ActivityReverseView")
    uiMgr.openView("ActivityReverseDungeonView")
  }

  /** Requests the state of the event. */
  send_24_110(): void {
    netManager.send("act.act_reverse_war_info_c2s", {})
  }

  /** Reports the stars of a fight. 0 is a loss. */
  send_24_111(chapter: number, star: number): void {
    netManager.send("act.act_reverse_war_chapter_pass_c2s", { chapter, star })
  }

  /** Unlocks a monster. */
  send_24_112(monster_id: number): void {
    netManager.send("act.act_reverse_war_monster_unlock_c2s", { monster_id })
  }

  /** Changes the line-up: pairs of place and monster. Monster 0 empties a place. */
  send_24_113(monster_list: KV[]): void {
    netManager.send("act.act_reverse_war_monster_equip_c2s", { monster_list })
  }

  /** Claims a free star reward. */
  send_24_114(id: number): void {
    netManager.send("act.act_reverse_war_get_day_reward_c2s", { id })
  }

  /** Claims the supply. */
  send_24_115(): void {
    netManager.send("act.act_reverse_war_get_time_reward_c2s", {})
  }
}
