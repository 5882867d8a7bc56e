/*
 * Exchanges the puzzle messages with the server. Replies share an `act_type` field, and those of
 * other activities are ignored. An info reply goes to the data cache, which emits its own event,
 * while a start reply is written into the cache here and then announced.
 */
import { ActivityType } from "../../../config/contract/activities"
import { controlMgr } from "../../../core/controlMgr"
import { ActivitySakuraEvent } from "./SakuraDefine"

declare global {
  interface Singletons {
    ActivitySakuraControl: ActivitySakuraControl
  }
}

const act_type = ActivityType.SakuraGame

/** Sends the requests of the pipe puzzles and receives the replies. */
export class ActivitySakuraControl {
  constructor() {
    const cache = ISN("ActivitySakuraDataCache")
    netManager.addEventListener("act.act_mini_game_info_s2c", message => {
      if (message.act_type === act_type) cache.setLevels(message)
    })
    netManager.addEventListener("act.act_mini_game_start_s2c", ({ act_type: type, code, chapter_id }) => {
      if (type !== act_type || code) return
      // Both ids are set before the event, because its listeners read them: the list redraws
      // `curLevelId` and the board loads `playedLevel`.
      cache.curLevelId = chapter_id
      cache.playedLevel = chapter_id
      normalEvent.emit(ActivitySakuraEvent.OnSakuraGameStart)
    })
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.send_24_120()
  }

  send_24_120(): void {
    netManager.send("act.act_mini_game_info_c2s", { act_type })
  }

  /** Requests to start the selected puzzle. */
  send_24_121(): void {
    netManager.send("act.act_mini_game_start_c2s", { act_type, chapter_id: ISN("ActivitySakuraDataCache").curLevelId })
  }

  /** Reports a solved puzzle. */
  send_24_122(chapter_id: number): void {
    netManager.send("act.act_mini_game_result_c2s", { act_type, chapter_id, result: 1 })
  }
}
