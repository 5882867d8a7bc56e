/*
 * Lays out a window for pasting a recorded fight, with a result label and two buttons, which the
 * view class finds by their names.
 */
import { Button, Edit, Label, Row, Well, Window } from "../../../ui/kit"

export default (
  <Window title="Fight again" height={900}>
    <Edit name="ebFight" multiline height={420} max={200000} placeholder="Paste a recorded fight here" />
    <Well grow>
      <Label name="txtResult" text="Its result will stand here" color="soft" lines={5} />
    </Well>
    <Row gap={16} justify="center">
      <Button name="btnRun" text="Decide" look="sky" width={240} />
      <Button name="btnShow" text="Watch" width={240} />
    </Row>
  </Window>
)
