import { Sprite } from "../ui/kit"

export const path = "prefab/ui-effect/Qx_tx_dianji"

/** The effect that is shown where the player taps. */
export default <Sprite size={140} picture="boot/snips" components={[{ type: "Clip", clip: "pop" }]} />
