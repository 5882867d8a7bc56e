import { panelSkills } from "../skills/panel"

/** One skill of each of six families. Two are unlocked from the start. Better ones cost more. */
const ids = [1001, 1003, 1019, 1020, 1045, 1051]

export default ids.map((id, i) => ({
  id,
  level: 10,
  is_unlock: i < 2 ? 1 : 0,
  unlock_cost: i < 2 ? 0 : 15 * panelSkills.find(skill => skill.id === id)!.quality,
}))
