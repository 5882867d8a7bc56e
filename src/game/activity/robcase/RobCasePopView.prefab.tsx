/*
 * Fills the shared PosterWindow with the event's title, its story, three pictures and the skin.
 */
import { PosterWindow } from "../common/parts"
import { crime } from "./skin"

export default (
  <PosterWindow
    title="The candy robbery"
    text="All the sweets of the realm are gone! The tracks lead into the old ruins. Bring a light."
    things={["wheel_violet", "stall_pink", "find"]}
    {...crime}
  />
)
