/*
 * Holds the land and look that the festival's prefabs spread into their windows, so that they
 * match.
 */
import type { Skin } from "../common/parts"

export const garden: Skin = { land: "garden", look: "danger" }
