/*
 * Gives each of the 30 floors of the egg game its row with the number of eggs on it.
 */
import { EGGS, eggsOn, floors } from "./eggs"

/**
 * The count comes from `eggsOn`, which the prize weights use too: floor 3 has 4 eggs, floor 4 has
 * 9 and floor 9 has 16.
 */
export default floors.map(layers => ({
  id: EGGS * 1000 + layers,
  layers,
  type: EGGS,
  group_id: 1,
  num: eggsOn(layers),
}))
