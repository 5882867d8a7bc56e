import { Texts } from "../../../../build/generated/texts"

/** The storage key of the round whose store the player has opened. */
export const STORE_SEEN = "RobCaseStoreRed"

/** The name of the pass's experience. */
export const PASS_POINTS = Texts.PassPoints
