/*
 * Keeps the land and look that the school windows spread into their properties.
 */
import type { Skin } from "../common/parts"

export const term: Skin = { land: "autumn", look: "teal" }
