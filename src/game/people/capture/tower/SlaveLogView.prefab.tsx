import { Empty, List, Node, Well, Window } from "../../../../ui/kit"
import { FightReport } from "../../../shared/fights/fightReport"

export default (
  <Window title="Fights for prisoners" width={684} height={1030}>
    <Node name="records" width={652} grow>
      <Well left={0} right={0} top={0} bottom={0} />
      <List name="scroll" pad={4} row={<FightReport />} left={8} right={8} top={8} bottom={8} />
      <Empty text="No fights yet" glyph="crossed-swords" />
    </Node>
  </Window>
)
