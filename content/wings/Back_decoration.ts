/*
 * Lists the looks of all wings, the grown ones before the found.
 */
import { both } from "../both"
import { found, grown, pictureOf } from "./wings"

export default [...grown, ...found].map(({ id, spine, quality, name }) => ({
  id,
  name: both(name),
  path: spine,
  icon_small: pictureOf({ spine }),
  quality,
}))
