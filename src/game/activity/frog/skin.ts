/*
 * Names the land and look that the festival's screens share.
 */
import type { Skin } from "../common/parts"

export const pond: Skin = { land: "pond", look: "go" }
