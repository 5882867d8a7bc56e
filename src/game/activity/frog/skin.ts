import type { Skin } from "../common/parts"

export const pond: Skin = { land: "swamp", look: "go" }
