import { pets } from "../pets/pets"

/** Two pets are unlocked from the start. Better ones cost more. */
const ids = [2101, 2202, 2301, 2402, 2501, 2701]

export default ids.map((id, i) => ({
  id,
  level: 10,
  is_unlock: i < 2 ? 1 : 0,
  unlock_cost: i < 2 ? 0 : 15 * pets.find(pet => pet.id === id)!.quality,
}))
