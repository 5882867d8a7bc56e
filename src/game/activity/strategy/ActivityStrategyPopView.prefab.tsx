/*
 * Fills the shared poster window with the event's title, a short pitch and three pictures.
 */
import { PosterWindow } from "../common/parts"
import { skin } from "./skin"

export default (
  <PosterWindow
    title="Hero for a Week"
    text="Build a second hero from nothing: pieces, pets, callings, and a plan for each fight."
    things={["podium_blue", "light-bulb", "gift_blue"]}
    {...skin}
  />
)
