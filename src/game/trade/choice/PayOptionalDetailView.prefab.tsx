/*
 * Uses the common choice window as it is.
 */
import { ChoiceWindow } from "../payment/public/choiceParts"

export default <ChoiceWindow />
