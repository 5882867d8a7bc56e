import { pets } from "../pets/pets"

/** Two are there from the start; finer ones cost more. */
const lent = [2101, 2202, 2301, 2402, 2501, 2701]

export default lent.map((id, i) => ({
  id,
  level: 10,
  is_unlock: i < 2 ? 1 : 0,
  unlock_cost: i < 2 ? 0 : 15 * pets.find(pet => pet.id === id)!.quality,
}))
