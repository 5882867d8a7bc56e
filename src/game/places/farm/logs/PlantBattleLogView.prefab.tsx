/*
 * Lays out the fight log: a scrolling list of fight reports, and a notice for an empty log.
 */
import { Empty, List, Node } from "../../../../ui/kit"
import { FightReport } from "../../../shared/fights/fightReport"

export default (
  <Node width={652} height={720}>
    <List name="scroll" width={652} height={720} row={<FightReport />} />
    <Empty text="No fights yet" glyph="crossed-swords" />
  </Node>
)
