/*
 * Connects the two frog games with the server. The constructor sets the listeners, which turn
 * replies into events for the views. The hammer game's info and chosen hammer are also stored in
 * `ActivityFrogDataCache`, whereas results are just passed on. The `send_` methods pack their
 * arguments into requests and return nothing, so an answer comes back through the listeners.
 */
import { ActivityType } from "../../../config/contract/activities"
import { controlMgr } from "../../../core/controlMgr"
import type { MoleRun } from "./ActivityFrogDataCache"
import { ActivityFrogEvent } from "./FrogDefine"

declare global {
  interface Singletons {
    ActivityFrogControl: ActivityFrogControl
  }
}

/**
 * Sent with the requests of the hammer game. Those of the flying game go without a type.
 */
const act_type = ActivityType.FrogGame

/** Messages of the frog festival's two games. */
export class ActivityFrogControl {
  constructor() {
    const cache = ISN("ActivityFrogDataCache")
    // `setMoleInfo` uses `this`, so the cache is passed along with it.
    netManager.addEventListener("act.act_tang_mole_info_s2c", cache.setMoleInfo, cache)
    netManager.addEventListener("act.act_tang_mole_choose_hammer_s2c", ({ choose_hammer }) => {
      // Stored before the event, so that listeners already find the new hammer in the cache.
      cache.curMoleHammer = choose_hammer
      normalEvent.emit(ActivityFrogEvent.OnTangMoleHammerUpdate)
    })
    netManager.addEventListener("act.act_tang_mole_start_s2c", () =>
      normalEvent.emit(ActivityFrogEvent.OnTangMoleGameStart),
    )
    netManager.addEventListener("act.act_tang_mole_result_s2c", ({ score, history_score, is_new_high }) =>
      normalEvent.emit(ActivityFrogEvent.OnTangMoleGameResult, score, history_score, is_new_high),
    )
    // The best score isn't stored, so a view has to request it with `send_24_130` when it opens.
    netManager.addEventListener("act.act_frog_bird_info_s2c", ({ history_score }) =>
      normalEvent.emit(ActivityFrogEvent.OnFlappyFrogInfoUpdate, history_score),
    )
    netManager.addEventListener("act.act_frog_bird_result_s2c", ({ score, history_score, is_new_high }) =>
      normalEvent.emit(ActivityFrogEvent.OnFlappyFrogGameResult, score, history_score, is_new_high),
    )
    controlMgr.addControl(this)
  }

  onLogin(): void {
    // The reply also tells the cache whether a new level has opened.
    this.send_24_126()
  }

  // The hammer game

  /** Requests the open levels, their best scores and the hammer. */
  send_24_126(): void {
    netManager.send("act.act_tang_mole_info_c2s", { act_type }, true)
  }

  send_24_127(choose_hammer: number): void {
    netManager.send("act.act_tang_mole_choose_hammer_c2s", { act_type, choose_hammer }, true)
  }

  /** Requests the start of a level. The game opens when the server replies. */
  send_24_128(chapter_id: number): void {
    netManager.send("act.act_tang_mole_start_c2s", { act_type, chapter_id }, true)
  }

  /** Reports the result of a run. */
  send_24_129({ level, isWon, hearts, kills, skills }: MoleRun): void {
    // The array starts at enemy 1, so kills of [3, 0, 2] become k 1 with v 3, k 2 with v 0 and k 3
    // with v 2.
    const kill_list = kills.map((v, i) => ({ k: i + 1, v }))
    // `isWon` is sent as 1 or 0. The run's `score` isn't sent; the reply brings one.
    const result = { result: Number(isWon), hp: hearts, kill_list, ultimate_cnt: skills }
    netManager.send("act.act_tang_mole_result_c2s", { act_type, chapter_id: level, ...result }, true)
  }

  // The flying game

  /** Requests the best score. */
  send_24_130(): void {
    netManager.send("act.act_frog_bird_info_c2s", {}, true)
  }

  send_24_131(): void {
    netManager.send("act.act_frog_bird_start_c2s", {}, true)
  }

  /** Reports the score of a flight. */
  send_24_132(score: number): void {
    // The result view shows the score from the reply, not this one.
    netManager.send("act.act_frog_bird_result_c2s", { score }, true)
  }
}
