import { pets } from "../pets/pets"
import { panelSkills } from "./panel"

/** At the top level, spare pieces fold into a piece of the next quality. */
export default [...panelSkills, ...pets].map(({ goods, quality }) => ({
  id: goods,
  quality,
  cost: quality < 7 ? 5 : 0,
}))
