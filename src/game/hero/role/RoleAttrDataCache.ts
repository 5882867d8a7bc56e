import type { AttrObject, KV } from "../../../../build/generated/messages"
import { BonusTarget } from "../../../config/contract/character"
import { RoleEventDefine } from "./RoleDefine"

declare global {
  interface Singletons {
    RoleAttrDataCache: RoleAttrDataCache
  }
}

/** The received battle attributes of the player's hero. */
export class RoleAttrDataCache {
  /** Attributes that are missing in a received list keep their values. */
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

  /** Passes the attributes of single pets and skills on to the caches of these features. */
  updateRoleAttrObj(list: readonly AttrObject[]): void {
    for (const { type, id, attr_list } of list) {
      if (type === BonusTarget.Pet) ISN("PetDataCache").updatePetAttrInfo(id, attr_list)
      else if (type === BonusTarget.Skill) ISN("SkillDataCache").updateSkillAttrInfo(id, attr_list)
    }
  }
}
