/*
 * Holds the land, look and sign colour of this event.
 */
import type { Skin } from "../common/parts"

export const skin: Skin = { land: "snow", look: "blue", sign: "white" }
