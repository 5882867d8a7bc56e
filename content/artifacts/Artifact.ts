/*
 * Lists all artifacts, forged before found, with one picture name for the look and both icons.
 */
import { both } from "../both"
import { forged, found, pictureOf } from "./artifacts"

export default [...forged, ...found].map(artifact => ({
  id: artifact.id,
  name: both(artifact.name),
  path: `prefab/look/${pictureOf(artifact)}`,
  icon: pictureOf(artifact),
  icon_small: pictureOf(artifact),
  quality: artifact.quality,
}))
