/*
 * Lays out a tall window whose node `wanted` holds both the list of persons, each with a button,
 * and the text for an empty list.
 */
import { Button, Empty, List, Node, PersonRow, Window } from "../../../../ui/kit"

const row = (
  <PersonRow about={["txtPlace", "txtKills"]} height={132}>
    <Button name="btnGo" text="Go there" small width={140} />
  </PersonRow>
)

export default (
  <Window title="Wanted" width={684} height={860}>
    <Node name="wanted" width={652} grow>
      <List name="scroll" row={row} width={652} height={728} />
      <Empty text="Nobody is wanted" glyph="wanted-reward" />
    </Node>
  </Window>
)
