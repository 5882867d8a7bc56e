/*
 * Maps each pet to its table row, with empty arrays for a missing race or opening time.
 */
import { pets } from "./pets"

export default pets.map(({ id, name, icon, quality, race, isFestive, comes }) => ({
  id,
  name,
  icon,
  quality,
  type: race ? [race] : [],
  unitId: id,
  if_activity: Number(!!isFestive),
  open_time: comes ?? [],
}))
