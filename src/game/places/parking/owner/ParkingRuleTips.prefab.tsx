/*
 * Lays out a window with one long scrolling text.
 */
import { ScrollText, Window } from "../../../../ui/kit"

export default (
  <Window title="Rules" width={640}>
    <ScrollText text="txtRules" width={592} height={830} />
  </Window>
)
