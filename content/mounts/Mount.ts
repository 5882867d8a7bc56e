/*
 * Builds one row per mount, tamed ones first. Model path and icons share one picture name, such as
 * `mount_boar`.
 */
import { both } from "../both"
import { found, pictureOf, tamed } from "./mounts"

export default [...tamed, ...found].map(mount => ({
  id: mount.id,
  name: both(mount.name),
  type: mount.type,
  path: `prefab/model/${pictureOf(mount)}`,
  binds: mount.binds,
  icon: pictureOf(mount),
  icon_small: pictureOf(mount),
  maxNum: 4,
  maxTime: 30000,
  quality: mount.quality,
  min_speed: 180,
  max_speed: 260,
}))
