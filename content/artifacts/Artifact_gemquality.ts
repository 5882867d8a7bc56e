import { GEM_SLOTS } from "../../src/config/contract/gems"
import colours from "../system/Color.json"
import { groupOf, qualities, RANDOM } from "./gems"

export default qualities.map(id => ({
  id,
  max_level: 4 * id,
  mainattr_groups: GEM_SLOTS.map(slot => groupOf(id, slot)),
  // The least and the highest number of random attributes of a new gem.
  viceattr_num: [Math.floor(id / 3), Math.min(3, Math.ceil(id / 2))],
  viceattr_group: groupOf(id, RANDOM),
  quality_exp: 60 * id * id,
  frame: `quality${id}`,
  color: colours.find(colour => colour.id === id)!.name,
}))
