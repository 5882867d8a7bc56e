import type { Skin } from "../common/parts"

export const week: Skin = { land: "snow", look: "blue", sign: "white" }
