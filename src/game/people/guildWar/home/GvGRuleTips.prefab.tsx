/*
 * Lays out a window around one scrolling text, `txtRule`.
 */
import { ScrollText, Window } from "../../../../ui/kit"

export default (
  <Window title="Rules" width={640}>
    <ScrollText text="txtRule" width={596} height={452} />
  </Window>
)
