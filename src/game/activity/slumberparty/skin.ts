/*
 * Holds the one skin that the party's layouts share, so that they change together.
 */
import type { Skin } from "../common/parts"

export const party: Skin = { land: "night", look: "pink", sign: "night" }
