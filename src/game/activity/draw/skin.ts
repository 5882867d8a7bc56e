/*
 * Pairs a land with a look for each skin, ready to be spread into the shared windows.
 */
import type { Skin } from "../common/parts"

export const carnival: Skin = { land: "town", look: "coral" }
export const forge: Skin = { land: "ruins", look: "violet" }
export const stars: Skin = { land: "night", look: "teal" }
