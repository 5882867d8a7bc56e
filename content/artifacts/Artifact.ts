import { both } from "../both"
import { forged, found } from "./artifacts"

export default [...forged, ...found].map(({ id, name, model, icon, quality }) => ({
  id,
  name: both(name),
  path: `prefab/look/artifact_${model}`,
  icon,
  icon_small: icon,
  quality,
}))
