/*
 * Requests the effect under `parent`, then starts its skeleton and fills its labels in the
 * callback, which is where the node becomes available.
 */
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { UIEffectAsset } from "../../../ui/model/UIEffectAsset"
import { need } from "../../../ui/view/need"

/** Shows for a moment what an upgraded treasure box has changed. */
export function showBoxEffect(parent: Node, what: string, before: string, now: string): void {
  const effect = UIEffectAsset.alloc("prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi_2", parent, 1.5, (_, node) => {
    need(node, "Qx_tx_zhuangyuan_zimu", SpineSkeleton).setAnimation(0, "hulu", false)
    // The keys are the names of the labels under `flyLabel` in the prefab, and must stay equal to
    // them.
    const texts = { flyLabelDesc: what, flyOriNum: before, flyNowNum: now }
    for (const [name, text] of Object.entries(texts)) need(node, `flyLabel/${name}`, Label).text = text
  })
  effect.position = { x: 0, y: 350 }
  effect.depth = 20
}
