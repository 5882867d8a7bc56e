/*
 * Fills the shared poster window with the event's title, an invitation and three pictures.
 */
import { PosterWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default (
  <PosterWindow
    title="Night of Pumpkins"
    text="Knock, ring, and fill your bag: tonight the sweets fight back."
    things={["stall_orange", "pumpkin", "wheel_violet"]}
    {...pumpkins}
  />
)
