import { panelSkills } from "../skills/panel"

/** One skill of each of six families. Two are unlocked from the start. Better ones cost more. */
const skills = [0, 2, 13, 15, 19, 28].flatMap(place => panelSkills[place] ?? [])

export default skills.map(({ id, quality }, i) => ({
  id,
  level: 10,
  is_unlock: i < 2 ? 1 : 0,
  unlock_cost: i < 2 ? 0 : 15 * quality,
}))
