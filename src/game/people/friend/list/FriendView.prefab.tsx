/*
 * Lays out the tabbed friend window and its notice for empty pages.
 */
import { Empty, Node, Window } from "../../../../ui/kit"

export default (
  <Window width={684} tabs tab={140} height={1060}>
    <Node name="container" width={652} grow>
      <Empty text="Nobody here" glyph="person" />
    </Node>
  </Window>
)
