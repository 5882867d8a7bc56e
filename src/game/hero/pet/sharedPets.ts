import { parseObjects } from "../../shared/loadouts/sharedSkills"
import { PET_PLACES } from "./PetModel"

/** One place of a set of pets that a player shows to others, as chat messages carry it. */
export interface SharedPet {
  pos: number
  /** −1 where the place is locked, 0 where it is empty. */
  pet_id: number
  level: number
}

export const LOCKED_PLACE = -1

/** Always one entry a place. It was written by another player's device: what can't be read is an empty place. */
export function readSharedPets(text: string): SharedPet[] {
  const list = parseObjects<SharedPet>(text)
  return PET_PLACES.map(pos => {
    const { pet_id, level } = list.find(entry => entry.pos === pos) ?? {}
    const id = Number.isSafeInteger(pet_id) ? Number(pet_id) : 0
    if (id !== LOCKED_PLACE && !configPet.getDataByKey(id)) return { pos, pet_id: 0, level: 0 }
    return { pos, pet_id: id, level: Number.isSafeInteger(level) ? Number(level) : 0 }
  })
}
