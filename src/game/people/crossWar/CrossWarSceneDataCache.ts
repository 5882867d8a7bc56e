import type { KV, Messages, SceneObj } from "../../../../build/generated/messages"
import type { Point } from "../../../base/V2"
import { TimeUtil } from "../../../core/util/TimeUtil"
import {
  RoleUpdateFlag,
  SceneKind,
  type SceneObjInfo,
  SceneObjState,
  SceneObjType,
  SceneObjUpdateElem,
} from "./CrossWarDefine"

declare global {
  interface Singletons {
    CrossWarSceneDataCache: CrossWarSceneDataCache
  }
}

type Kind = "Add" | "Del" | "Move" | "Update"

/** Who is on the war's map. News only mark what has changed; the map on the screen draws it once a frame. */
export class CrossWarSceneDataCache {
  readonly roleMap = new Map<number, SceneObjInfo>()
  roleUpdateFlag: number = RoleUpdateFlag.Not
  readonly roleActions: Readonly<Record<Kind, Set<number>>> = {
    Add: new Set(),
    Del: new Set(),
    Move: new Set(),
    Update: new Set(),
  }
  /** Looks for opponents by itself. */
  autoBattle = false
  /** Which opponents it looks for: 1 any, 2 players, 3 monsters. */
  atkType = 1
  currenSceneType: number = SceneKind.None
  speedCdTime = 0
  transferCdTime = 0
  /** Until when no fight may begin, by kind of opponent. */
  readonly attackCd: Record<number, number> = { 1: 0, 2: 0, 3: 0 }
  /** A fight that the server has announced; it begins on the battle map. */
  battleAction: (() => void) | undefined
  /** 1: the land of the map is to be loaded, 2: it has been. */
  loadScene = 0

  clear(): void {}

  clearActions(): void {
    for (const ids of Object.values(this.roleActions)) ids.clear()
  }

  /** Another map, or the same anew: what it showed is no longer true. */
  forgetAll(): void {
    this.roleMap.clear()
    this.clearActions()
    this.roleUpdateFlag = RoleUpdateFlag.All
  }

  add(objects: readonly SceneObj[]): void {
    for (const object of objects) {
      this.roleMap.set(object.obj_id, { ...object })
      this.#mark("Add", object.obj_id, "Move", "Del", "Update")
    }
  }

  update({ obj_id, update_list }: Messages["scene.scene_obj_update_elem_s2c"]): void {
    const object = this.roleMap.get(obj_id)
    if (!object) return
    for (const { key, val } of update_list) {
      if (key === SceneObjUpdateElem.Hp) object.hp = val
      else if (key === SceneObjUpdateElem.State) object.state = val
      else if (key === SceneObjUpdateElem.Speed) object.speed = val
      else if (key === SceneObjUpdateElem.ReviveTime && object.role) object.role.revive_time = val
      else if (key === SceneObjUpdateElem.ReviveNum && object.role) object.role.revive_count = val
    }
    this.#mark("Update", obj_id)
  }

  /** The player's own hero never goes. */
  remove(ids: readonly number[]): void {
    const own = ISN("RoleDataCache").GetRoleId()
    for (const id of ids) if (id !== own && this.roleMap.delete(id)) this.#mark("Del", id, "Move", "Add", "Update")
  }

  move({ obj_id, move_info, pos, speed }: Messages["scene.scene_obj_move_s2c"]): void {
    const object = this.roleMap.get(obj_id)
    if (!object) return
    object.moveInfo = move_info
    object.pos = pos
    if (move_info) object.speed = speed
    this.#mark("Move", obj_id)
  }

  coolDown(pairs: readonly KV[]): void {
    for (const { k, v } of pairs) this.attackCd[k] = v + 1
  }

  /** Whom automatic battle attacks: the first by number that stands near enough. */
  getAutoBattleObj({ x, y }: Readonly<Point>, radius: number): SceneObjInfo | undefined {
    const [own, server, now] = [
      ISN("RoleDataCache").GetRoleId(),
      ISN("RoleDataCache").GetServerId(),
      TimeUtil.serverTime,
    ]
    const wanted = [undefined, undefined, SceneObjType.Player, SceneObjType.Monster][this.atkType]
    let found: SceneObjInfo | undefined
    for (const object of this.roleMap.values()) {
      const { obj_id, obj_type, role, state, pos } = object
      if (found && obj_id > found.obj_id) continue
      if (obj_id === own || role?.serv_id === server || state !== SceneObjState.Normal) continue
      if ((wanted && obj_type !== wanted) || (this.attackCd[obj_type] ?? 0) > now) continue
      if (Math.hypot(pos.x - x, pos.y - y) <= radius) found = object
    }
    return found
  }

  #mark(kind: Kind, id: number, ...over: Kind[]): void {
    for (const other of over) this.roleActions[other].delete(id)
    this.roleActions[kind].add(id)
    this.roleUpdateFlag |= RoleUpdateFlag[kind]
  }
}
