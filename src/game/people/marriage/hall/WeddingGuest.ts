import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import { SceneRole } from "../../../shared/grounds/SceneRole"

const FIREWORK = "prefab/ui-effect/Qx_tx_jiehun_2"

/** Somebody at a wedding: they answer the dog, hug, and light rockets. */
export class WeddingGuest extends SceneRole {
  /** Says something until something else is said; "" for nothing. */
  ShowTalk(text: string): void {
    this.plate.whenReady(({ node }) => showTalk(node!, text))
  }

  showNameState(isShown: boolean): void {
    this.plate.whenReady(({ node }) => {
      need(node!, "nodeSelf/node/txtName").active = isShown
    })
  }

  playFire(): void {
    const { x, y } = this.position
    const effect = UIEffectAsset.alloc(FIREWORK, this.model.parent!, 2)
    effect.position = { x, y: y + 260 }
    audioMgr.playSound("hunli_lihua")
  }
}

export function showTalk(node: Node, text: string): void {
  need(node, "nodeChat").active = !!text
  const label = node.find("nodeChat/nodeTxt/txtChat") ?? need(node, "nodeChat/txtChat")
  label.get(Label)!.text = text
}
