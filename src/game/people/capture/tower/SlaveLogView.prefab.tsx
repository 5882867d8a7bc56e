/*
 * Lays out the window for the fight log: one scrolling list of fight reports, with a notice in the
 * same area for when there are none.
 */
import { Empty, List, Node, Well, Window } from "../../../../ui/kit"
import { FightReport } from "../../../shared/fights/fightReport"

export default (
  <Window title="Fights for prisoners" width={684} height={1030}>
    <Node name="records" width={652} grow>
      <Well inset={0} />
      <List name="scroll" pad={4} row={<FightReport />} inset={8} />
      <Empty text="No fights yet" glyph="crossed-swords" />
    </Node>
  </Window>
)
