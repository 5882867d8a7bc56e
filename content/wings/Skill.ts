import { both } from "../both"
import { found } from "./wings"

/** The server counts what they give into the hero's attributes. */
export default found.map(({ skill, art, icon, quality }) => ({
  id: skill,
  name: both(art),
  icon,
  quality,
  type: 2,
}))
