import colours from "../system/Color.json"
import { groupOf, qualities, RANDOM, SLOTS } from "./gems"

export default qualities.map(id => ({
  id,
  max_level: 4 * id,
  mainattr_groups: SLOTS.map(slot => groupOf(id, slot)),
  // The least and the highest number of random attributes of a new gem.
  viceattr_num: [Math.floor(id / 3), Math.min(3, Math.ceil(id / 2))],
  viceattr_group: groupOf(id, RANDOM),
  quality_exp: 60 * id * id,
  frame: `quality${id}`,
  color: colours.find(colour => colour.id === id)!.name,
}))
