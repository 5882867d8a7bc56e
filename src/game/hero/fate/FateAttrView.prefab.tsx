/*
 * Lays out a window with lines for the worn cards' effects; its height of 524 fits ten lines of 50
 * plus 24.
 */
import { Empty, Node, Well, Window } from "../../../ui/kit"
import { CardLines } from "./fateBlocks"

export default (
  <Window container="root" live title="All cards together" width={640} gap={16}>
    <Node name="body" live width={580} height={524}>
      <Well width={580} inset={0} pad={0} />
      <CardLines width={560} count={10} top={12} bottom={12} />
      <Empty text="No card is worn" glyph="card-random" />
    </Node>
  </Window>
)
