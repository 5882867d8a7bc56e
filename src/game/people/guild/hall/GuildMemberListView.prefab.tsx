/*
 * Lays out the member list below two sort buttons. The view moves the row named sort as a whole,
 * which keeps the label and both buttons together.
 */
import { Label, List, Row, SubTab, Well, Window } from "../../../../ui/kit"
import { MemberRow } from "./memberRow"

export default (
  <Window title="Members" width={684} height={1100}>
    <Row name="sort" width={534} gap={16} justify="end">
      <Label text="Sort by" color="soft" align="right" />
      <SubTab name="btnCareer" text="Rank" width={170} />
      <SubTab name="btnDonate" text="Gifts" width={170} />
    </Row>
    <Well grow width={640}>
      <List name="scroll" row={<MemberRow acting />} />
    </Well>
  </Window>
)
