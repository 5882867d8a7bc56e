/*
 * Builds the event's poster with its invitation and three gifts, in the term's skin.
 */
import { PosterWindow } from "../common/parts"
import { term } from "./skin"

export default (
  <PosterWindow
    title="Back to School"
    text="The bell rings, the wheel of memories turns. Who sits in the front row?"
    gifts={3}
    {...term}
  />
)
