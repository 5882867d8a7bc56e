/*
 * Lays out a name field for up to 14 characters, a price and a button.
 */
import { Button, Edit, Window } from "../../../../ui/kit"
import { Price } from "../../../shared/blocks"

export default (
  <Window title="Your name" width={600} height={420} gap={24}>
    <Edit name="edit" width={460} align="center" max={14} />
    <Price name="price" />
    <Button name="btnRename" width={240} />
  </Window>
)
