import { panelSkills } from "../skills/panel"

/** One of each of six families: two are there from the start, finer ones cost more. */
const lent = [0, 2, 13, 15, 19, 28].flatMap(place => panelSkills[place] ?? [])

export default lent.map(({ id, quality }, i) => ({
  id,
  level: 10,
  is_unlock: i < 2 ? 1 : 0,
  unlock_cost: i < 2 ? 0 : 15 * quality,
}))
