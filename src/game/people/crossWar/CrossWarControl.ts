/*
 * Keeps the local state of the war in step with the server. The constructor subscribes handlers
 * that write replies to the two data caches and then emit events or open views. The `req` methods
 * send messages, and a few of them also adjust local state first. Login discards the map of an
 * earlier session, while a reconnect asks for it again. Positions use two scales, that of the
 * landing map and that of the battle map, which is larger by `LANDING_SCALE`.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { update } from "../../../base/update"
import type { Point } from "../../../base/V2"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { OpenFunction } from "../../../config/contract/functions"
import { HOLY_MAP, MapEntry, type RevivalPlace, SceneKind } from "../../../config/contract/realmWar"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { tip } from "../../../ui/text/tip"
import { ActivityEventDefine } from "../../activity/framework/ActivityDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CrossWarEventDefine, LANDING_SCALE, previewSeen } from "./CrossWarDefine"

declare global {
  interface Singletons {
    CrossWarControl: CrossWarControl
  }
}

/** Sends the requests of the war between realms and handles the replies. For its maps, see `CrossWarSceneControl`. */
export class CrossWarControl implements Control {
  readonly #war = ISN("CrossWarDataCache")
  readonly #scene = ISN("CrossWarSceneDataCache")

  constructor() {
    controlMgr.addControl(this)
    const war = this.#war
    // Bound because the handlers call it as a plain function, which would lose `this`.
    const emit: typeof normalEvent.emit = normalEvent.emit.bind(normalEvent)
    const listen = netManager.addEventListener.bind(netManager)
    listen("cross_war.cross_war_info_s2c", ({ job, serv_list, history_report }) => {
      war.job = job
      war.server_list = serv_list
      war.report_his = history_report
      emit(CrossWarEventDefine.CROSS_WAR_INFO_CHANGE)
    })
    listen("cross_war.cross_war_choose_job_s2c", ({ new_job }) => {
      war.job = new_job
      emit(CrossWarEventDefine.CROSS_WAR_JOB_CHANGE)
    })
    listen("cross_war.cross_war_idle_reward_s2c", ({ last_time, report_list }) => {
      war.las_reward_time = last_time
      war.report_list = report_list
      emit(CrossWarEventDefine.CROSS_WAR_IDLE_REWARD_REFRESH)
      // The reply opens the view, so the view finds the time and the reports already stored.
      uiMgr.openView("CrossWarOutlinePopView")
    })
    listen("cross_war.cross_war_get_idle_reward_s2c", ({ new_last_time }) => {
      war.las_reward_time = new_last_time
      // The reports belong to the rewards just claimed, so none are left to show.
      war.report_list = []
      emit(CrossWarEventDefine.CROSS_WAR_IDLE_REWARD_REFRESH)
    })
    listen("cross_war.cross_war_battle_report_s2c", report => {
      // The views of the map must be gone before the report appears, which a timer opens once
      // after a short delay.
      for (const view of ["CrossWarDeadView", "CrossWarMapOverView", "CrossWarEnterMapView"] as const) uiMgr.close(view)
      normalTimer.start(0.5, 1, () => uiMgr.openView("CrossWarBattleReportView", report))
    })
    listen("cross_war.cross_war_scene_info_s2c", info => this.#onSceneInfo(info))
    listen("cross_war.cross_war_revive_s2c", () => {
      uiMgr.close("CrossWarDeadView")
      // Drops a defeat view that is still waiting; otherwise it could open after the revival.
      war.roleDeadAction = undefined
    })
    listen("cross_war.cross_war_scene_select_s2c", () => {
      uiMgr.openView("CrossWarMapOverView")
      emit(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE)
    })
    listen("cross_war.cross_war_goods_show_s2c", ({ reward_list }) => {
      // Queued rather than opened, since the rewards should wait until the battle map is visible.
      // An empty list adds nothing.
      if (reward_list.length) war.rewardActions.push(() => uiMgr.openView("GoodsGetView", reward_list))
    })
    listen("cross_war.cross_war_kill_list_s2c", ({ list }) => emit(CrossWarEventDefine.CROSS_WAR_WANTED_LIST, list))
    listen("cross_war.cross_war_is_holy_open_s2c", ({ is_holy_open }) => {
      // Only a player whose chosen map is the holy one is sent back to the overview when it is
      // closed.
      if (!is_holy_open && war.scene_base === HOLY_MAP) uiMgr.openView("CrossWarMapOverView", 1)
    })
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, () => this.checkShowPreview())
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.checkShowPreview())
    // Some servers send the activities before the player's role.
    normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, () => this.checkShowPreview())
  }

  /**
   * Starts without a map: requests the state of the war and drops fights and queued actions of an
   * earlier session.
   */
  onLogin(): void {
    this.reqCrossWarInfo()
    this.#scene.battleAction = undefined
    this.#scene.clearActions()
    this.#scene.currenSceneType = SceneKind.None
    // After a lost connection the view may still be open, but its map is no longer valid.
    uiMgr.close("CrosswarMapSceneView")
  }

  /** Requests the current map again, if the player is on one. */
  onReconnect(): void {
    // Read before `reset()`, so that the request and the view below use the kind of map the player
    // was on.
    const { currenSceneType } = this.#scene
    if (!currenSceneType) return
    this.#scene.reset()
    this.#scene.battleAction = undefined
    this.#war.clearActions()
    // `None` has returned above, so the value sent is one more than the kind of an actual map.
    netManager.send("cross_war.cross_war_reconnect_c2s", { val: currenSceneType + 1 })
    if (!uiMgr.getOpenView("CrosswarMapSceneView")) uiMgr.openView("CrosswarMapSceneView", currenSceneType)
  }

  /** Opens the war from the main screen: the map that the player is on, or the view that comes before it. */
  open(): void {
    const { serv_id, scene_base, pos, isAtHome } = this.#war
    // The order matters: a player without a server or on their own one gets the main view even if
    // a map is stored. The cooldown comes before both ways of entering, and it still blocks in the
    // second in which it ends.
    if (!serv_id || isAtHome) uiMgr.openView("CrossWarView")
    else if (!scene_base) uiMgr.openView("CrossWarMapOverView")
    else if (this.#scene.transferCdTime >= TimeUtil.serverTime) tip(Texts.ReturnOnCooldown)
    else if (pos) {
      uiMgr.openView("CrosswarMapSceneView", SceneKind.Battle)
      // `reqCrossWarSceneEnter` expects units of the landing map and multiplies them again. With a
      // scale of 8, x = 1003 becomes 125 here and is sent as 1000, so the player may land up to 7
      // units short of the last position.
      this.reqCrossWarSceneEnter(MapEntry.AtLastPosition, {
        x: Math.floor(pos.x / LANDING_SCALE),
        y: Math.floor(pos.y / LANDING_SCALE),
      })
    } else {
      uiMgr.openView("CrosswarMapSceneView")
      // Without a last position the player has to choose a landing point first, so this requests
      // the landing map instead of the battle map.
      this.reqCrossWarSceneTransfer(scene_base, { x: 0, y: 0 })
    }
  }

  /** Queues the preview of a war, unless the hero has already seen it in this round. */
  checkShowPreview(): void {
    // Several events lead here, in any order, so each condition is checked anew and a call that
    // comes too early simply returns.
    const war = ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
    if (war?.state !== ActivityState.Open || StorageUtil.get(previewSeen()) === war.round) return
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_KF_WAR)) return
    // Repeated updates of the activities would otherwise queue the same preview again.
    if (!uiMgr.ViewIsAddPop("CrossWarPreview")) uiMgr.addPopView("CrossWarPreview", war.round)
  }

  reqCrossWarInfo(): void {
    netManager.send("cross_war.cross_war_info_c2s", {})
  }

  reqCrossWarJobSel(job: number): void {
    netManager.send("cross_war.cross_war_choose_job_c2s", { job })
  }

  reqCrossWarIdelReward(): void {
    netManager.send("cross_war.cross_war_idle_reward_c2s", {})
  }

  reqCrossWarGetIdelReward(): void {
    netManager.send("cross_war.cross_war_get_idle_reward_c2s", {})
  }

  reqCrossWarSceneInfo(): void {
    netManager.send("cross_war.cross_war_scene_info_c2s", {})
  }

  reqCrossWarSceneSelect(serv_id: number): void {
    netManager.send("cross_war.cross_war_scene_select_c2s", { serv_id })
  }

  /** Requests the landing map of a scene. */
  reqCrossWarSceneTransfer(scene_base: number, { x, y }: Readonly<Point>): void {
    // Stored before the reply, so `open()` already sees the chosen map. A later scene message
    // overwrites it with the server's value.
    this.#war.scene_base = scene_base
    netManager.send("cross_war.cross_war_scene_transfer_c2s", {
      scene_base,
      pos: { x: Math.floor(x), y: Math.floor(y) },
    })
  }

  /** Reports that the player has moved the landing map. `point` is in its units. */
  reqCrossWarSceneTransferSlide(point: Readonly<Point>): void {
    netManager.send("cross_war.cross_war_scene_transfer_slide_c2s", { pos: toBattleMap(point) })
  }

  /** Requests the battle map. `point` is in units of the landing map. */
  reqCrossWarSceneEnter(type: MapEntry, point: Readonly<Point>): void {
    // A fight still waiting from before must not start on the map that is about to load.
    this.#scene.battleAction = undefined
    netManager.send("cross_war.cross_war_scene_enter_c2s", { type, pos: toBattleMap(point) })
  }

  reqCrossWarRevive(type: RevivalPlace): void {
    // Switched off when the request is sent; the reply doesn't switch it on again.
    this.#scene.autoBattle = false
    netManager.send("cross_war.cross_war_revive_c2s", { type })
  }

  reqCrossWarSceneTransferClose(): void {
    netManager.send("cross_war.cross_war_scene_transfer_close_c2s", {})
  }

  reqSceneSpeed(): void {
    netManager.send("cross_war.cross_war_scene_speed_c2s", {})
  }

  reqKillList(): void {
    netManager.send("cross_war.cross_war_kill_list_c2s", {})
  }

  reqHolyOpen(): void {
    netManager.send("cross_war.cross_war_is_holy_open_c2s", {})
  }

  #onSceneInfo(info: Messages["cross_war.cross_war_scene_info_s2c"]): void {
    const { serv_id, scene_base, pos, end_time, score, is_first, transfer_time, speed_time } = info
    // The two cooldowns belong to the scene cache, the rest to the war cache. The event follows
    // once both are filled, so listeners don't see a mix of old and new values.
    update(this.#war, { serv_id, scene_base, pos, end_time, score, is_first })
    this.#scene.transferCdTime = transfer_time
    this.#scene.speedCdTime = speed_time
    normalEvent.emit(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE)
  }
}

/** Converts a point of the landing map. */
function toBattleMap({ x, y }: Readonly<Point>): Point {
  // Rounds after scaling to keep the fraction: with a scale of 8, 12.4 gives 99, while rounding
  // first would give 96.
  return { x: Math.floor(x * LANDING_SCALE), y: Math.floor(y * LANDING_SCALE) }
}
