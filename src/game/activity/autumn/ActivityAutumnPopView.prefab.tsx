/*
 * Fills the shared poster window with the festival's greeting, three pictures and the moon skin.
 */
import { PosterWindow } from "../common/parts"
import { moon } from "./skin"

export default (
  <PosterWindow
    title="Moon Festival"
    text="The lanterns are lit. Turn the moon wheel, solve riddles and try the cakes!"
    things={["stall", "moon_wheel", "moon_guest"]}
    {...moon}
  />
)
