/*
 * Shows the shared choice window in the garden look.
 */
import { ChoiceWindow } from "../../trade/payment/public/choiceParts"
import { garden } from "./skin"

export default <ChoiceWindow look={garden.look} />
