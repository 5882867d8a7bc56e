import type { Skin } from "../common/parts"

export const toys: Skin = { land: "beach", look: "sky" }
