/*
 * Lays out a confirmation that has to be typed. `txtWord` has no text here, because the view
 * writes the word into it on opening.
 */
import { Button, Edit, Label, Row, Window } from "../../../../ui/kit"

export default (
  <Window title="Dissolve the guild" width={620} gap={24}>
    <Label text="All members lose it, and it never comes back. To go on, write this word:" lines={3} width={540} />
    <Label name="txtWord" size="title" color="danger" width={540} />
    <Edit name="edit" width={460} align="center" />
    <Row gap={24}>
      <Button name="btnCancel" text="Cancel" look="quiet" width={220} />
      <Button name="btnSure" text="Dissolve" look="danger" width={220} />
    </Row>
  </Window>
)
