import { Button, Edit, Label, Row, Well, Window } from "../../../ui/kit"

export default (
  <Window title="Fight again" height={900}>
    <Label text="A recorded fight: type, chapter, seed, roles, operators" size="small" color="soft" />
    <Edit name="ebFight" multiline height={420} max={200000} />
    <Well grow>
      <Label name="txtResult" lines={5} />
    </Well>
    <Row gap={16} justify="center">
      <Button name="btnRun" text="Decide" look="sky" width={240} />
      <Button name="btnShow" text="Watch" width={240} />
    </Row>
  </Window>
)
