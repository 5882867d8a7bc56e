import { both } from "../both"
import { found, tamed } from "./mounts"

export default [...tamed, ...found].map(({ id, name, model, icon, quality, type, binds }) => ({
  id,
  name: both(name),
  type,
  path: `prefab/model/mount_${model}`,
  binds,
  icon,
  icon_small: icon,
  maxNum: 4,
  maxTime: 30000,
  quality,
  min_speed: 180,
  max_speed: 260,
}))
