/*
 * Gives the tabbed window its size, with an almost empty body.
 */
import { Node, Window } from "../../../../ui/kit"

export default (
  <Window width={696} tabs tab={144} height={1080}>
    <Node width={10} height={10} />
  </Window>
)
