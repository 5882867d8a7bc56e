/*
 * Pairs the `toys` land with the `blue` look as one `Skin`.
 */
import type { Skin } from "../common/parts"

export const toys: Skin = { land: "toys", look: "blue" }
