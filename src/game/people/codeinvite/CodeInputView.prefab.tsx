/*
 * Lays out a box for the code, with a maximum of 24, above a confirm button.
 */
import { Button, Edit, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Who invited you?" width={560}>
    <Label text="Enter the code you were given" width={480} />
    <Edit width={440} max={24} align="center" exact />
    <Button name="btnConfirm" text="Confirm" width={240} />
  </Window>
)
