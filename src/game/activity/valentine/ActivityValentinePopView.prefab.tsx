/*
 * Configures the shared poster window with the event's invitation text, three pictures and the
 * garden skin.
 */
import { PosterWindow } from "../common/parts"
import { garden } from "./skin"

export default (
  <PosterWindow
    title="Garden for Two"
    text="The benches have room for two. Find somebody, give flowers, and fill a pass together!"
    things={["letter_danger", "bench_danger", "bouquet_danger"]}
    {...garden}
  />
)
