import type { KV, PetInfo, PetTabInfo } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { getOrAdd } from "../../../base/getOrAdd"
import { OpenFunction } from "../../../config/contract/functions"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { LoadoutTabs } from "../../shared/loadouts/LoadoutTabs"
import { PetEventDefine, type RaisedPet } from "./PetDefine"

declare global {
  interface Singletons {
    PetDataCache: PetDataCache
  }
}

/** The groups of red dots. */
type Family = "upgrade" | "equip" | "compose"

/** The key of the slot in a partial update of a pet. */
const POS = 1

export function redPathOf(family?: Family, end = ""): string {
  const page = format("MainView/tab-%s", PanelTabType.Main_Partner)
  return family ? `${page}/${family}${end}` : page
}

/** The received state of the player's pets, and the rules of their red dots. */
export class PetDataCache extends LoadoutTabs<PetTabInfo> {
  readonly petIdToInfo = new Map<number, PetInfo>()
  readonly posToUnlock = new Set<number>()
  /** Attributes by pet id. Those of id 0 apply to all pets. */
  readonly petCfgIdToAttr = new Map<number, Map<number, number>>()

  protected override readonly loadoutEvents = {
    changed: PetEventDefine.PET_TAB_INFO_UPDATE,
    chosen: PetEventDefine.PET_CUR_TAB_CHANGE,
  }

  protected override freshTab(tab: number): PetTabInfo {
    return { tab, name: "", pos_info: [] }
  }

  /** The player's pets, sorted by id. */
  get pets(): PetInfo[] {
    return [...this.petIdToInfo.values()].sort((a, b) => a.pet_id - b.pet_id)
  }

  /** Returns the ids of all visible pets by ascending quality. */
  getSortAllPetList(): number[] {
    const shown = configPet.rows.filter(({ id }) => ISN("PetModel").checkPetCanShow(id))
    return shown.sort((a, b) => a.quality - b.quality || a.id - b.id).map(({ id }) => id)
  }

  // Updates from the server

  updatePetInfo(list: readonly PetInfo[], isSilent = false): void {
    if (!list.length) return
    const raised: RaisedPet[] = []
    for (const info of list) {
      const { pet_id: petId, level: nowLevel } = info
      const before = this.petIdToInfo.get(petId)
      if (before && nowLevel > before.level) raised.push({ petId, oriLevel: before.level, nowLevel })
      this.petIdToInfo.set(petId, info)
      normalEvent.emit(before ? PetEventDefine.PET_INFO_UPDATE : PetEventDefine.PET_INFO_ADD, petId)
    }
    if (raised.length) {
      audioMgr.playSound("common_qianghua")
      raised.sort((a, b) => a.petId - b.petId)
      if (!uiMgr.getOpenView("PetInfoView")) uiMgr.openView("PetUpgradeFinishView", raised)
    }
    if (!isSilent) normalEvent.emit(PetEventDefine.PET_LIST_UPDATE)
  }

  updatePetPartData(petId: number, list: readonly KV[]): void {
    const info = this.petIdToInfo.get(petId)
    if (!info) return
    for (const { k, v } of list) if (k === POS) info.pos = v
    normalEvent.emit(PetEventDefine.PET_INFO_UPDATE, petId)
    normalEvent.emit(PetEventDefine.PET_LIST_UPDATE)
  }

  updatePosUnlock(list: readonly KV[], notifies: boolean): void {
    for (const { k } of list) this.posToUnlock.add(k)
    if (notifies) normalEvent.emit(PetEventDefine.PET_POS_UNLOCK)
  }

  /** Updates the attributes of one pet, or with a `petId` of 0 those of all pets. */
  updatePetAttrInfo(petId: number, list: readonly KV[] = []): void {
    if (!list.length) return
    const values = getOrAdd(this.petCfgIdToAttr, petId, () => new Map())
    for (const { k, v } of list) values.set(k, v)
    normalEvent.emit(PetEventDefine.PET_ATTR_UPDATE, petId)
  }

  // Red dots

  getPetEquipRedPoint(pos: number): number {
    const model = ISN("PetModel")
    const isFree = this.posToUnlock.has(pos) && !model.getPetByPos(pos)
    const hasSpare = () => this.pets.some(({ pet_id, pos: worn }) => !worn && model.checkPetCanShow(pet_id))
    return Number(isOpen() && isFree && hasSpare())
  }

  getPetUpgradeRedPoint(petId: number): number {
    return Number(isOpen() && ISN("PetModel").checkPetCanUpgrade(petId))
  }

  getPetComposeRedPoint(petId: number): number {
    return Number(isOpen() && ISN("PetModel").checkPetCanCompose(petId))
  }
}

function isOpen(): boolean {
  return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_PET)
}
