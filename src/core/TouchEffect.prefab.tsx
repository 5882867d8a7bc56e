import { Sprite } from "../ui/kit"

export const path = "prefab/ui-effect/Qx_tx_dianji"

/** What flies up where the player taps. */
export default <Sprite width={140} height={140} picture="boot/snips" components={[{ type: "Clip", clip: "pop" }]} />
