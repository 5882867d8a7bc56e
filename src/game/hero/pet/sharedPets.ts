import { PET_PLACES } from "../../../config/contract/pets"
import { LOCKED_PLACE, parseObjects } from "../../shared/loadouts/sharedSkills"

/** One slot of a shared loadout, as chat messages carry it. */
export interface SharedPet {
  pos: number
  /** −1: the slot is locked. 0: it is empty. */
  pet_id: number
  level: number
}

/**
 * Reads a shared loadout. Returns one entry for each slot. The text comes from another player's device: invalid entries
 * become empty slots.
 */
export function readSharedPets(text: string): SharedPet[] {
  const list = parseObjects<SharedPet>(text)
  return PET_PLACES.map(pos => {
    const { pet_id, level } = list.find(entry => entry.pos === pos) ?? {}
    const id = Number.isSafeInteger(pet_id) ? Number(pet_id) : 0
    if (id !== LOCKED_PLACE && !configPet.getDataByKey(id)) return { pos, pet_id: 0, level: 0 }
    return { pos, pet_id: id, level: Number.isSafeInteger(level) ? Number(level) : 0 }
  })
}
