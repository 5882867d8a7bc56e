import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Point } from "../../../base/V2"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { tip } from "../../../ui/text/tip"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { ActivityEventDefine, ActivityState, ActivityType } from "../../activity/framework/ActivityDefine"
import { CrossWarDataCache } from "./CrossWarDataCache"
import { ANNOUNCED, CrossWarEventDefine, HOLY_MAP, SceneKind } from "./CrossWarDefine"
import { CrossWarSceneDataCache } from "./CrossWarSceneDataCache"

declare global {
  interface Singletons {
    CrossWarControl: CrossWarControl
  }
}

/** The map for choosing a place shows the battle map so many times smaller. */
const SMALLER = 8
/** How the player comes to the battle map: at a chosen point, or where it stood last. */
const [AT_POINT, BACK] = [1, 2]

/** Speaks with the server about the war between realms; what happens on its maps is `CrossWarSceneControl`'s. */
export class CrossWarControl implements Control {
  readonly #war = IS(CrossWarDataCache)
  readonly #scene = IS(CrossWarSceneDataCache)

  constructor() {
    controlMgr.addControl(this)
    const war = this.#war
    const { emit } = normalEvent
    const tell: typeof emit = emit.bind(normalEvent)
    const hear = netManager.addEventListener.bind(netManager)
    hear("cross_war.cross_war_info_s2c", ({ job, serv_list, history_report }) => {
      war.job = job
      war.server_list = serv_list
      war.report_his = history_report
      tell(CrossWarEventDefine.CROSS_WAR_INFO_CHANGE)
    })
    hear("cross_war.cross_war_choose_job_s2c", ({ new_job }) => {
      war.job = new_job
      tell(CrossWarEventDefine.CROSS_WAR_JOB_CHANGE)
    })
    hear("cross_war.cross_war_idle_reward_s2c", ({ last_time, report_list }) => {
      war.las_reward_time = last_time
      war.report_list = report_list
      uiMgr.openView("CrossWarOutlinePopView")
    })
    hear("cross_war.cross_war_get_idle_reward_s2c", ({ new_last_time }) => {
      war.las_reward_time = new_last_time
      tell(CrossWarEventDefine.CROSS_WAR_IDLE_REWARD_REFRESH)
    })
    hear("cross_war.cross_war_battle_report_s2c", report => {
      for (const view of ["CrossWarDeadView", "CrossWarMapOverView", "CrossWarEnterMapView"] as const) uiMgr.close(view)
      normalTimer.start(0.5, 1, () => uiMgr.openView("CrossWarBattleReportView", report))
    })
    hear("cross_war.cross_war_scene_info_s2c", info => this.#onSceneInfo(info))
    hear("cross_war.cross_war_revive_s2c", () => {
      uiMgr.close("CrossWarDeadView")
      war.roleDeadAction = undefined
    })
    hear("cross_war.cross_war_scene_select_s2c", () => {
      uiMgr.openView("CrossWarMapOverView")
      tell(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE)
    })
    hear("cross_war.cross_war_goods_show_s2c", ({ reward_list }) => {
      if (reward_list.length) war.rewardActions.push(() => uiMgr.openView("GoodsGetView", reward_list))
    })
    hear("cross_war.cross_war_kill_list_s2c", ({ list }) => tell(CrossWarEventDefine.CROSS_WAR_WANTED_LIST, list))
    hear("cross_war.cross_war_is_holy_open_s2c", ({ is_holy_open }) => {
      if (!is_holy_open && war.scene_base === HOLY_MAP) uiMgr.openView("CrossWarMapOverView", 1)
    })
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, () => this.checkShowPreview())
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.checkShowPreview())
  }

  onLogin(): void {
    this.reqCrossWarInfo()
    this.#scene.battleAction = undefined
    this.#scene.clearActions()
    this.#scene.currenSceneType = SceneKind.None
    // After a lost line it may still be open, over a map that is gone.
    uiMgr.close("CrosswarMapSceneView")
  }

  /** On a map the server tells everything anew. */
  onReconnect(): void {
    const { currenSceneType } = this.#scene
    if (!currenSceneType) return
    this.#scene.forgetAll()
    this.#scene.battleAction = undefined
    this.#war.clearActions()
    netManager.send("cross_war.cross_war_reconnect_c2s", { val: currenSceneType + 1 })
    if (!uiMgr.getOpenView("CrosswarMapSceneView")) uiMgr.openView("CrosswarMapSceneView", currenSceneType)
  }

  clear(): void {}

  /** The main screen's way into the war: back to the map, or to its home. */
  open(): void {
    const { serv_id, scene_base, pos, isAtHome } = this.#war
    if (!serv_id || isAtHome) uiMgr.openView("CrossWarView")
    else if (!scene_base) uiMgr.openView("CrossWarMapOverView")
    else if (this.#scene.transferCdTime >= TimeUtil.serverTime) tip(Texts.JustComeFromThere)
    else if (pos) {
      uiMgr.openView("CrosswarMapSceneView", SceneKind.Battle)
      this.reqCrossWarSceneEnter(BACK, { x: Math.floor(pos.x / SMALLER), y: Math.floor(pos.y / SMALLER) })
    } else {
      uiMgr.openView("CrosswarMapSceneView")
      this.reqCrossWarSceneTransfer(scene_base, { x: 0, y: 0 })
    }
  }

  /** Announces each war once on this device, to those who may take part. */
  checkShowPreview(): void {
    const war = ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
    if (war?.state !== ActivityState.Open || !ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_KF_WAR)) return
    if (StorageUtil.get(ANNOUNCED) !== war.round && !uiMgr.ViewIsAddPop("CrossWarPreview"))
      uiMgr.addPopView("CrossWarPreview")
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

  /** To the map where a place is chosen. */
  reqCrossWarSceneTransfer(scene_base: number, { x, y }: Readonly<Point>): void {
    this.#war.scene_base = scene_base
    netManager.send("cross_war.cross_war_scene_transfer_c2s", {
      scene_base,
      pos: { x: Math.floor(x), y: Math.floor(y) },
    })
  }

  /** Another part of the map for choosing a place is seen now. */
  reqCrossWarSceneTransferSlide(point: Readonly<Point>): void {
    netManager.send("cross_war.cross_war_scene_transfer_slide_c2s", { pos: onMap(point) })
  }

  /** To the battle map. */
  reqCrossWarSceneEnter(type: typeof AT_POINT | typeof BACK, point: Readonly<Point>): void {
    this.#scene.battleAction = undefined
    netManager.send("cross_war.cross_war_scene_enter_c2s", { type, pos: onMap(point) })
  }

  reqCrossWarRevive(type: number): void {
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
    Object.assign(this.#war, { serv_id, scene_base, pos, end_time, score, is_first })
    this.#scene.transferCdTime = transfer_time
    this.#scene.speedCdTime = speed_time
    normalEvent.emit(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE)
  }
}

function onMap({ x, y }: Readonly<Point>): Point {
  return { x: Math.floor(x * SMALLER), y: Math.floor(y * SMALLER) }
}
