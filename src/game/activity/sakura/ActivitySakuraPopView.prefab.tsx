/*
 * Fills the shared poster with the festival's greeting, three pictures and the blossom skin.
 */
import { PosterWindow } from "../common/parts"
import { blossom } from "./skin"

export default (
  <PosterWindow
    title="Blossom Festival"
    text="The cherry tree is in bloom and lamps drift on the pond. Hang up a wish!"
    things={["teahouse", "wishes", "puzzle"]}
    {...blossom}
  />
)
