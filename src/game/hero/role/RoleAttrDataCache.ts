import type { AttrObject, KV } from "../../../../build/generated/messages"
import { RoleEventDefine } from "./RoleDefine"

declare global {
  interface Singletons {
    RoleAttrDataCache: RoleAttrDataCache
  }
}

const PET = 1
const SKILL = 2

/** What the player's hero fights with, as the server reckons it. */
export class RoleAttrDataCache {
  /** An attribute keeps its last value when a list leaves it out. */
  readonly attrIdToValue = new Map<number, number>()

  getRoleAttrById(id: number): number {
    return this.attrIdToValue.get(id) ?? 0
  }

  updateRoleAttrByList(list: readonly KV[]): void {
    for (const { k, v } of list) this.attrIdToValue.set(k, v)
    normalEvent.emit(RoleEventDefine.ROLE_ATTR_LIST_UPDATE)
  }

  updateRoleAttrById(id: number, value: number): void {
    this.attrIdToValue.set(id, value)
    normalEvent.emit(RoleEventDefine.ROLE_ATTR_UPDATE, id)
  }

  /** What only single pets or skills get goes on to their own stores. */
  updateRoleAttrObj(list: readonly AttrObject[]): void {
    for (const { type, id, attr_list } of list) {
      if (type === PET) ISN("PetDataCache").updatePetAttrInfo(id, attr_list)
      else if (type === SKILL) ISN("SkillDataCache").updateSkillAttrInfo(id, attr_list)
    }
  }
}
