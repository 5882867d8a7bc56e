/*
 * Uses the shared choice window as it is.
 */
import { ChoiceWindow } from "../../shared/packs/choiceParts"

export default <ChoiceWindow />
