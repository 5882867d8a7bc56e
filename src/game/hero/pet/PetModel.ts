import type { KV, PetInfo, PetTabInfo } from "../../../../build/generated/messages"
import type { AttribDefine } from "../../../config/contract/attributes"
import { PET_PLACES } from "../../../config/contract/pets"
import type { Pairs } from "../../../config/pairs"
import { withBonuses } from "../../shared/attributes/withBonuses"
import { LoadoutQueries } from "../../shared/loadouts/LoadoutTabs"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import type { SkillPlace } from "../../shared/loadouts/skills"
import { isKnown } from "../../shared/looks/looks"
import { firstOf, owned } from "../../shared/prices"

declare global {
  interface Singletons {
    PetModel: PetModel
  }
}

/** Queries about the player's pets. */
export class PetModel extends LoadoutQueries<PetTabInfo> {
  protected override readonly tabs = ISN("PetDataCache")
  /** Slots for which a request is pending. */
  readonly pendingSlots = new PendingSlots()

  // Worn pets

  checkPosUnlock(pos: number): boolean {
    return this.tabs.posToUnlock.has(pos)
  }

  getPetByPos(pos: number): PetInfo | undefined {
    return this.tabs.pets.find(pet => pet.pos === pos)
  }

  getWearPetList(): PetInfo[] {
    return this.tabs.pets.filter(({ pos }) => pos)
  }

  /** Returns the first free slot without a pending request for another pet. */
  getEmptyPos(pet: number): number | undefined {
    const free = PET_PLACES.filter(pos => this.checkPosUnlock(pos) && !this.getPetByPos(pos))
    return this.pendingSlots.find(pet, free)
  }

  tryShowPosLockTips(pos: number): void {
    ISN("MessageView").showFlyTip(configPet_pos.getDataByKey(pos)?.desc ?? "")
  }

  /** Returns the content of a slot in a loadout. A slot unlocks in all loadouts at once. */
  placeOf(tab: number, pos: number): SkillPlace {
    if (!this.checkPosUnlock(pos)) return "locked"
    const id = this.getTabInfo(tab)?.pos_info.find(({ k }) => k === pos)?.v
    return id ? { id, level: this.getPetInfoByPetId(id)?.level } : "empty"
  }

  // Owned pets

  getPetInfoByPetId(petId: number): PetInfo | undefined {
    return this.tabs.petIdToInfo.get(petId)
  }

  /** Whether a pet is visible yet. Some appear on a later day. */
  checkPetCanShow(petId: number): boolean {
    return isKnown(configPet.getDataByKey(petId))
  }

  /** Returns the price of a pet's next level. Undefined at the highest level. */
  priceOfNext(petId: number): Pairs | undefined {
    const level = this.getPetInfoByPetId(petId)?.level ?? 0
    return configPetlevel.getDataByKeys("id", petId, "level", level + 1)?.expend
  }

  checkPetCanUpgrade(petId: number): boolean {
    if (!this.getPetInfoByPetId(petId) || !this.checkPetCanShow(petId)) return false
    return !!this.priceOfNext(petId)?.every(([gtid = 0, count = 0]) => owned(gtid) >= count)
  }

  checkPetCanCompose(petId: number): boolean {
    return this.checkPetCanShow(petId) && this.getPetComposeNum(petId).v > 0
  }

  checkAnyPetCompose(): boolean {
    return this.tabs.pets.some(({ pet_id }) => this.checkPetCanCompose(pet_id))
  }

  /** Returns the pieces of a pet at its highest level, and how many pieces of the next quality they make. */
  getPetComposeNum(petId: number): KV {
    const level = this.getPetInfoByPetId(petId)?.level
    if (!level || this.priceOfNext(petId)) return { k: 0, v: 0 }
    const [piece] = firstOf(configPetlevel.getDataByKeys("id", petId, "level", level)?.expend)
    const mix = configMix.getDataByKey(piece)
    const isPossible = !!mix?.cost && this.checkHasPetByQuality(mix.quality + 1)
    return { k: piece, v: isPossible ? Math.floor(owned(piece) / mix.cost) : 0 }
  }

  getAllComposePet(): KV[] {
    return this.tabs.pets.map(({ pet_id }) => this.getPetComposeNum(pet_id)).filter(({ v }) => v > 0)
  }

  checkHasPetByQuality(quality: number): boolean {
    return this.tabs.pets.some(({ pet_id, level }) => level > 0 && configPet.getDataByKey(pet_id)?.quality === quality)
  }

  // Attributes of pets

  getPetAttrInfoByCfgId(petId: number): ReadonlyMap<number, number> | undefined {
    return this.tabs.petCfgIdToAttr.get(petId)
  }

  getPetAttrByAttrId(petId: number, attrId: number): number {
    return this.getPetAttrInfoByCfgId(petId)?.get(attrId) ?? 0
  }

  /** Returns a value with all bonuses of a pet. The result isn't rounded. */
  getPetFactAttrValue(base: number, petId: number, attrId: AttribDefine): number {
    return withBonuses(base, attrId, id => this.getPetAttrByAttrId(petId, id) + this.getPetAttrByAttrId(0, id))
  }
}
