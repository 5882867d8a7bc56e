import { pets } from "../pets/pets"
import { panelSkills } from "./panel"

/** Turns surplus material of skills and pets at the highest level into the next quality. Event pets are excluded. */
export default [...panelSkills, ...pets.filter(({ isFestive }) => !isFestive)].map(({ goods, quality }) => ({
  id: goods,
  quality,
  cost: quality < 7 ? 5 : 0,
}))
