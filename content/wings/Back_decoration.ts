import { both } from "../both"
import { found, grown } from "./wings"

export default [...grown, ...found].map(({ id, spine, icon, quality, name }) => ({
  id,
  name: both(name),
  path: spine,
  icon_small: icon,
  quality,
}))
