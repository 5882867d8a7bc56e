import { both } from "../both"
import { found, pictureOf, tamed } from "./mounts"

export default [...tamed, ...found].map(mount => {
  const { id, name, model, quality, type, binds } = mount
  return {
    id,
    name: both(name),
    type,
    path: `prefab/model/mount_${model}`,
    binds,
    icon: pictureOf(mount),
    icon_small: pictureOf(mount),
    maxNum: 4,
    maxTime: 30000,
    quality,
    min_speed: 180,
    max_speed: 260,
  }
})
