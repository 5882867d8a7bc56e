import { pets } from "../pets/pets"
import { panelSkills } from "./panel"

/** At the top level, spare pieces fold into a piece of the next quality; those of festivals are kept. */
export default [...panelSkills, ...pets.filter(({ isFestive }) => !isFestive)].map(({ goods, quality }) => ({
  id: goods,
  quality,
  cost: quality < 7 ? 5 : 0,
}))
