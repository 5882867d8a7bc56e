/*
 * Lays out the list of won rounds. `chapter` is the row that the list uses for a round, and the
 * notice for an empty history shares the list's node.
 */
import { Empty, Label, List, Node, Sheet, Well, Window } from "../../../ui/kit"
import { Purse } from "../../shared/blocks"

const chapter = (
  <Sheet name="itemChapter" height={116} row pad={[12, 24]}>
    <Label name="txtChapter" size="name" align="left" />
    <Purse name="sprigs" width={140} still />
    <Purse name="tickets" width={140} still />
  </Sheet>
)

export default (
  <Window title="Won so far" height={928}>
    <Node name="chapters" width={632} grow>
      <Well inset={0} />
      <List name="scroll" pad={4} row={chapter} inset={8} />
      <Empty text="No round won yet" glyph="stone-pile" />
    </Node>
  </Window>
)
