/*
 * Lists the units of each stage with a place counted from 1, under the id that the stage has in
 * Seven_trial_stage.
 */
import { stages } from "./stages"

export default stages.map(({ units }, i) => ({
  id: i + 1,
  arrange: units.map(([unit, x, y], place) => [place + 1, unit, [x, y]]),
}))
