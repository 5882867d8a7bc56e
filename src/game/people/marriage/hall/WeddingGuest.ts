import { LabelUtil } from "../../../../core/util/LabelUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import { SceneRole } from "../../../shared/grounds/SceneRole"

/** Height of speech bubbles above the player's position. */
const TALK_HEIGHT = 130
/** Margins around the text of a speech bubble, both sides together. */
const MARGIN = { width: 30, height: 22 }
const FIREWORK = "prefab/ui-effect/Qx_tx_jiehun_2"
/** Duration of a rocket's effect in seconds. */
const FIREWORK_LASTS = 0.8

/** A player in the wedding hall: a guest or a partner. */
export class WeddingGuest extends SceneRole {
  protected override readonly showsTitles = false
  #talk = ""
  #isLed = false
  /** Speed of the animations. 1: normal. */
  #pace = 1

  /** Shows a speech bubble until the next call. An empty text hides it. */
  ShowTalk(text: string): void {
    this.#talk = text
    this.#refresh()
  }

  showNameState(isShown: boolean): void {
    this.isNamed = isShown
    this.#refresh()
  }

  /** Whether the scene places the player as a partner. Then name and title are hidden. */
  set isLed(value: boolean) {
    this.#isLed = value
    this.#refresh()
  }

  set pace(value: number) {
    this.#pace = value
  }

  /** Plays an animation once, and then "idle". */
  SetAnimation(name: string): void {
    const animator = this.model.GetAnimator()
    animator?.setAnimation(0, name, false)
    animator?.addAnimation(0, "idle", true)
  }

  playFire(): void {
    const effect = UIEffectAsset.alloc(FIREWORK, this.plate.parent!, FIREWORK_LASTS)
    effect.position = this.position
    audioMgr.playSound("hunli_lihua")
  }

  protected override onUpdate(dt: number): void {
    super.onUpdate(dt)
    const animator = this.model.GetAnimator()
    if (animator && animator.timeScale !== this.#pace) animator.timeScale = this.#pace
  }

  protected override onDestroy(): void {
    const animator = this.model.GetAnimator()
    if (animator) animator.timeScale = 1
    super.onDestroy()
  }

  protected override showPlate(plate: Node): void {
    super.showPlate(plate)
    need(plate, "nodeChat").y = TALK_HEIGHT
    this.#refresh()
  }

  /** Updates the name plate if it has loaded. */
  #refresh(): void {
    const { node } = this.plate
    if (!node) return
    showTalk(node, this.#talk)
    need(node, "nodeSelf").active = !this.#isLed
    for (const part of ["slip", "txtName"]) need(node, `nodeSelf/node/${part}`).active = this.isNamed
    this.refreshBreak()
  }
}

/** Shows a text in the speech bubble of a name plate or of the dog. An empty text hides the bubble. */
export function showTalk(node: Node, text: string): void {
  need(node, "nodeChat").active = !!text
  const label = need(node, "nodeChat/nodeTxt/txtChat", Label)
  if (!text || text === label.text) return
  label.text = text
  const { width, height } = LabelUtil.measureSize(label)
  const bubble = need(node, "nodeChat/nodeTxt")
  bubble.width = width + MARGIN.width
  bubble.height = height + MARGIN.height
}
