/*
 * Lays out a question with two answers. `PlanConfirmView` fills `txtDesc` on opening and finds
 * both buttons by name.
 */
import { Button, Label, Row, Window } from "../../../ui/kit"

export default (
  <Window title="Plans" width={600} close={false} gap={24}>
    <Label name="txtDesc" lines={3} width={520} />
    <Row width={540} gap={24}>
      <Button name="btnCancel" text="Cancel" look="quiet" width={240} />
      <Button name="btnSure" text="Yes" width={240} />
    </Row>
  </Window>
)
