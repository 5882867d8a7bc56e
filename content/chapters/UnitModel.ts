/*
 * Gives each beast a copy of model 201, or of 301 for bosses, with its own id and prefab path.
 */
import models from "../battle/UnitModel.json"
import { beasts, modelOf } from "./beasts"

const [small, large] = [201, 301].map(id => models.find(model => model.id === id)!)
const people = ["bandit", "captain", "knight"]

export default beasts.map(({ name, isBoss }) => ({
  ...(isBoss ? large : small),
  id: modelOf(name),
  path: `prefab/model/${people.includes(name) ? "person" : "beast"}_${name}`,
}))
