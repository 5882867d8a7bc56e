/*
 * Lays out the gift code window. RedeemCodeView finds the input and the button by the names `edit`
 * and `btnEnsure`.
 */
import { Button, Edit, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Gift code" width={600} gap={24}>
    <Label text="Codes are found in letters, on posters and among friends." color="soft" width={520} lines={2} />
    <Edit name="edit" width={460} align="center" exact />
    <Button name="btnEnsure" text="Redeem" width={240} />
  </Window>
)
