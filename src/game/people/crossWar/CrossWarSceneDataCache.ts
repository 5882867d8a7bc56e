import type { KV, Messages, SceneObj } from "../../../../build/generated/messages"
import type { Point } from "../../../base/V2"
import { SceneKind, SceneObjState, SceneObjType, SceneObjUpdateElem } from "../../../config/contract/realmWar"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { RoleUpdateFlag, type SceneObjInfo } from "./CrossWarDefine"

declare global {
  interface Singletons {
    CrossWarSceneDataCache: CrossWarSceneDataCache
  }
}

type Kind = "Add" | "Del" | "Move" | "Update"

/** The objects on the current map. Messages only mark changes; the visible scene applies them once per frame. */
export class CrossWarSceneDataCache {
  readonly roleMap = new Map<number, SceneObjInfo>()
  roleUpdateFlag: number = RoleUpdateFlag.Not
  readonly roleActions: Readonly<Record<Kind, Set<number>>> = {
    Add: new Set(),
    Del: new Set(),
    Move: new Set(),
    Update: new Set(),
  }
  /** Whether the player's character attacks opponents automatically. */
  autoBattle = false
  /** The targets of automatic battle. 1: all, 2: players, 3: monsters. */
  atkType = 1
  currenSceneType: SceneKind = SceneKind.None
  /** When the sprint is available again, in server seconds. */
  speedCdTime = 0
  /** When the teleport is available again, in server seconds. */
  transferCdTime = 0
  /** When the player can start the next fight, in server seconds, by `SceneObjType` of the opponent. */
  readonly attackCd: Record<number, number> = { 1: 0, 2: 0, 3: 0 }
  /** Starts the fight that the server has announced. The battle map runs it. */
  battleAction: (() => void) | undefined
  /** 1: the battle map has to load its land, 2: it has done so. */
  loadScene = 0

  clearActions(): void {
    for (const ids of Object.values(this.roleActions)) ids.clear()
  }

  /** Removes all objects, because the server will send them again. */
  reset(): void {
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

  /** Removes objects, but never the player's own character. */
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

  setAttackCooldowns(pairs: readonly KV[]): void {
    for (const { k, v } of pairs) this.attackCd[k] = v + 1
  }

  /** Returns the target of automatic battle: the valid object with the lowest id within `radius`. */
  getAutoBattleObj({ x, y }: Readonly<Point>, radius: number): SceneObjInfo | undefined {
    const own = ISN("RoleDataCache").GetRoleId()
    const server = ISN("RoleDataCache").GetServerId()
    const now = TimeUtil.serverTime
    const wantedType = [undefined, undefined, SceneObjType.Player, SceneObjType.Monster][this.atkType]
    let found: SceneObjInfo | undefined
    for (const object of this.roleMap.values()) {
      const { obj_id, obj_type, role, state, pos } = object
      if (found && obj_id > found.obj_id) continue
      if (obj_id === own || role?.serv_id === server || state !== SceneObjState.Normal) continue
      if ((wantedType && obj_type !== wantedType) || (this.attackCd[obj_type] ?? 0) > now) continue
      if (Math.hypot(pos.x - x, pos.y - y) <= radius) found = object
    }
    return found
  }

  /** Marks a change of an object. `replaced` are the kinds of changes that it makes obsolete. */
  #mark(kind: Kind, id: number, ...replaced: Kind[]): void {
    for (const other of replaced) this.roleActions[other].delete(id)
    this.roleActions[kind].add(id)
    this.roleUpdateFlag |= RoleUpdateFlag[kind]
  }
}
