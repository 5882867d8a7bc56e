/*
 * Announces the festival in a poster window, with a short text and three pictures.
 */
import { PosterWindow } from "../common/parts"
import { pond } from "./skin"

export default (
  <PosterWindow
    title="Frog Festival"
    text="The frogs are back! Feed their king, guard the pond and hop along."
    things={["wheel_go", "frog_king", "frog_game"]}
    {...pond}
  />
)
