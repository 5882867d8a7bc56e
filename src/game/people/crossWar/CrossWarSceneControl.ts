import type { Messages } from "../../../../build/generated/messages"
import type { Point } from "../../../base/V2"
import { ChapterType } from "../../../battle/enums"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { fightOf } from "../../shared/fights/fightOf"
import { CrossWarDataCache } from "./CrossWarDataCache"
import { CrossWarEventDefine, type MoveOrder, SceneKind, type SceneObjType } from "./CrossWarDefine"
import { CrossWarSceneDataCache } from "./CrossWarSceneDataCache"

declare global {
  interface Singletons {
    CrossWarSceneControl: CrossWarSceneControl
  }
}

const [BEGINS, OVER] = [0, 1]

/** Speaks with the server about what happens on the war's maps. */
export class CrossWarSceneControl implements Control {
  readonly #war = IS(CrossWarDataCache)
  readonly #scene = IS(CrossWarSceneDataCache)

  constructor() {
    controlMgr.addControl(this)
    const scene = this.#scene
    const hear = netManager.addEventListener.bind(netManager)
    hear("scene.scene_obj_add_s2c", ({ scene_obj_list }) => scene.add(scene_obj_list))
    hear("scene.scene_obj_static_s2c", ({ scene_obj_list }) => scene.add(scene_obj_list))
    hear("scene.scene_obj_update_elem_s2c", news => scene.update(news))
    hear("scene.scene_obj_del_s2c", ({ list }) => scene.remove(list.flatMap(({ list }) => list)))
    hear("scene.scene_obj_move_s2c", news => scene.move(news))
    hear("scene.scene_obj_attack_cd_s2c", ({ attack_cd }) => scene.coolDown(attack_cd))
    hear("scene.scene_leave_s2c", ({ type }) => this.leaveScene(type))
    hear("scene.scene_enter_s2c", ({ type, scene_base }) => {
      scene.forgetAll()
      scene.currenSceneType = type
      this.#war.scene_base = scene_base
      this.#war.clearActions()
    })
    hear("scene.scene_load_s2c", ({ scene_base }) => {
      this.#war.scene_base = scene_base
      scene.loadScene = 1
    })
    hear("scene.scene_battle_s2c", fight => {
      scene.battleAction = () => this.#fight(fight)
    })
  }

  onLogin(): void {}

  onReconnect(): void {}

  clear(): void {}

  /** Asks to move; the server's word moves the hero, but for steps of the stick. */
  reqMove(type: MoveOrder, pos?: Readonly<Point>, targetId?: number, targetType?: SceneObjType): void {
    const place = pos && { x: Math.floor(pos.x), y: Math.floor(pos.y) }
    netManager.send("scene.scene_obj_move_c2s", {
      move_info: { type, pos: place, target_id: targetId ?? 0, target_type: targetType ?? 0 },
    })
  }

  /** The server has decided the fight itself: it only hears that it was seen. */
  reqBattleResult(_chapterType: ChapterType | 0, _winner: number): void {
    netManager.send("scene.scene_battle_over_c2s", {})
    normalEvent.emit(CrossWarEventDefine.CROSS_WAR_BATTLE, OVER)
  }

  reqLeave(): void {
    netManager.send("scene.scene_leave_c2s", {})
  }

  /** The player leaves the battle map: for the one where places are chosen, or for good. */
  leaveScene(type: number = SceneKind.Select, notify = true): void {
    uiMgr.close("CrossWarDeadView")
    this.#scene.forgetAll()
    this.#war.clearActions()
    this.#scene.currenSceneType = type === SceneKind.Select ? SceneKind.Select : SceneKind.None
    if (notify) normalEvent.emit(CrossWarEventDefine.CROSS_WAR_LEAVE, type)
  }

  #fight({ type, id, random_seed, pass_sec, roles, monsters }: Messages["scene.scene_battle_s2c"]): void {
    const isDuel = type === ChapterType.CrossWarPvp
    const data = fightOf(type, id, random_seed, isDuel ? roles : roles.slice(0, 1), isDuel ? undefined : monsters[0])
    data.passTime = pass_sec
    data.playerImage = isDuel && roles[0]?.id !== ISN("RoleDataCache").GetRoleId()
    ISN("FightControl").show(data)
    normalEvent.emit(CrossWarEventDefine.CROSS_WAR_BATTLE, BEGINS)
  }
}
