import { Node, Skeleton } from "../../../ui/kit"

export const path = "prefab/ui-effect/Qx_tx_diaoluo_shendeng"

/** A treasure box that a boss has dropped. */
export default (
  <Node width={120} height={120} components={[{ type: "Clip", clip: "pop", playOnLoad: true }]}>
    <Skeleton name="chest" skeleton="effect/screen/chest" defaultAnimation="idle" y={-18} scale={0.62} />
  </Node>
)
