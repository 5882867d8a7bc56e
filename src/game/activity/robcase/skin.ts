/*
 * Holds the land, look and sign that the event's layouts share.
 */
import type { Skin } from "../common/parts"

export const crime: Skin = { land: "ruins", look: "violet", sign: "orange" }
