/*
 * Names the land, look and sign of the Halloween skin.
 */
import type { Skin } from "../common/parts"

export const pumpkins: Skin = { land: "pumpkins", look: "orange", sign: "night" }
