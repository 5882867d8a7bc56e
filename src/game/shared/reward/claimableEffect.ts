/** The path of the effect on claimable rewards. */
export const CLAIMABLE_EFFECT = "prefab/ui-effect/Qx_tx_tongyong_daojulingqu"
