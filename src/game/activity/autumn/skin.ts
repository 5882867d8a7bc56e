/*
 * Holds the look that the festival's shared windows are given.
 */
import type { Skin } from "../common/parts"

export const moon: Skin = { land: "moon", look: "coral", sign: "night" }
