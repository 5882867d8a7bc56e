import colours from "../system/Color.json"
import { BY_CHANCE, groupOf, qualities, SLOTS } from "./gems"

export default qualities.map(id => ({
  id,
  max_level: 4 * id,
  mainattr_groups: SLOTS.map(slot => groupOf(id, slot)),
  // How many a new gem has.
  viceattr_num: [Math.floor(id / 3), Math.min(3, Math.ceil(id / 2))],
  viceattr_group: groupOf(id, BY_CHANCE),
  quality_exp: 60 * id * id,
  frame: `quality${id}`,
  color: colours.find(colour => colour.id === id)!.name,
}))
