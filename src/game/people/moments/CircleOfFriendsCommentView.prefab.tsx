/*
 * Lays out the comment dialog, whose view replaces the input's limit of 50 on opening.
 */
import { Button, Edit, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Comment">
    <Edit name="EditBox" width={600} height={150} multiline max={50} />
    <Label name="txtCount" size="small" color="soft" align="right" width={600} />
    <Button name="btnSend" text="Send" />
  </Window>
)
