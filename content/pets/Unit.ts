import fighters from "../battle/Unit.json"
import { pets } from "./pets"

const [melee, ranged] = [101, 102].map(id => fighters.find(unit => unit.id === id)!)

export default pets.map(({ id, race, ranged: shoots }) => ({
  ...(shoots ? ranged : melee),
  id,
  model: id,
  petrace: race,
  // Enemies target the hero. Pets are only hit by area damage.
  hatred_type: 53,
}))
