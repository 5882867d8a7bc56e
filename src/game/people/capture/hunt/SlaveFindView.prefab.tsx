/*
 * Lays out a window with tabs around one small node.
 */
import { Node, Window } from "../../../../ui/kit"

export default (
  <Window width={684} tabs tab={190} height={976}>
    <Node width={10} height={10} />
  </Window>
)
