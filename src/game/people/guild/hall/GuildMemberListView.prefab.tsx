import { Button, Label, List, Row, Well, Window } from "../../../../ui/kit"
import { MemberRow } from "./memberRow"

export default (
  <Window title="Members" width={684} height={1100}>
    <Row name="sort" width={640} gap={16} justify="end">
      <Label text="First come those who" color="soft" align="right" />
      <Button name="btnCareer" text="lead" look="quiet" small width={150} />
      <Button name="btnDonate" text="give most" look="quiet" small width={170} />
    </Row>
    <Well grow width={640}>
      <List name="scroll" row={<MemberRow acting />} />
    </Well>
  </Window>
)
