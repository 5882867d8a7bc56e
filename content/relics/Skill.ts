import { both } from "../both"
import { relics } from "./relics"

/** Skills of equipped relics. The server adds their effects to the hero's attributes. */
export default relics.map(({ skill, name, icon }, i) => ({
  id: skill,
  name: both(name),
  icon,
  type: 2,
  quality: 3 + (i % 4),
}))
