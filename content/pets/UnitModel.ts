/*
 * Builds one model row per pet from a template: race 2 copies row 102, others, raceless pets
 * included, row 101.
 */
import models from "../battle/UnitModel.json"
import { pets } from "./pets"

const [walker, flyer] = [101, 102].map(id => models.find(model => model.id === id)!)

export default pets.map(({ id, model, race }) => ({
  ...(race === 2 ? flyer : walker),
  id,
  path: `prefab/model/beast_${model}`,
}))
