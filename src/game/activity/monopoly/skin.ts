/*
 * Holds the skin shared by the event's gift, store and task windows.
 */
import type { Skin } from "../common/parts"

export const town: Skin = { land: "town", look: "sky" }
