import type { Skin } from "../common/parts"

export const moon: Skin = { land: "dusk", look: "coral", sign: "night" }
