import type { Skin } from "../common/parts"

export const week: Skin = { land: "ruins", look: "blue", sign: "white" }
