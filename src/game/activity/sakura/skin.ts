/*
 * Keeps the festival's land and look together in one shared value.
 */
import type { Skin } from "../common/parts"

export const blossom: Skin = { land: "blossom", look: "pink" }
