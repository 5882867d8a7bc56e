import { both } from "../both"
import { relics } from "./relics"

/** What a relic does while it is worn: the server counts it into the hero's attributes. */
export default relics.map(({ skill, name, icon }, i) => ({
  id: skill,
  name: both(name),
  icon,
  type: 2,
  quality: 3 + (i % 4),
}))
