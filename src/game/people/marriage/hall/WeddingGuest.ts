import { type Point, V2 } from "../../../../base/V2"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import { MoveType, SceneRole } from "../../../shared/grounds/SceneRole"

/** Where a bubble stands over somebody's head. */
const ABOVE_NAME = 120
const FIREWORK = "prefab/ui-effect/Qx_tx_jiehun_2"
const FIREWORK_LASTS = 1.3
const SKY = 110

/** Somebody at a wedding: they answer the dog, hug, and light rockets. */
export class WeddingGuest extends SceneRole {
  #talk = ""
  #isLed = false
  /** How fast it moves its limbs. */
  #pace = 1

  /** Says something until something else is said; "" for nothing. */
  ShowTalk(text: string): void {
    this.#talk = text
    this.#refresh()
  }

  showNameState(isShown: boolean): void {
    this.isNamed = isShown
    this.#refresh()
  }

  /** Nobody needs to be told who is marrying: the couple goes without names and titles. */
  set isLed(value: boolean) {
    this.#isLed = value
    this.#refresh()
  }

  set pace(value: number) {
    this.#pace = value
  }

  /** Plays something once, and stands again. */
  SetAnimation(name: string): void {
    const animator = this.model.GetAnimator()
    animator?.setAnimation(0, name, false)
    animator?.addAnimation(0, "idle", true)
  }

  /** Stands there at once. */
  placeAt({ x, y }: Readonly<Point>): void {
    this.agent.stop()
    this.moveType = MoveType.Stands
    this.agent.pos = new V2(x, y)
    this.model.aniName = "idle"
    this.model.position = this.plate.position = this.agent.pos
  }

  playFire(): void {
    const effect = UIEffectAsset.alloc(FIREWORK, this.plate.parent!, FIREWORK_LASTS)
    // From the lower end of the hall it has flown a while when it is seen, so that all burst in the sky.
    const { x, y } = this.position
    effect.position = { x, y: Math.max(y, SKY) }
    effect.scale = 2.4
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

  protected override showPlate(): void {
    super.showPlate()
    need(this.plate.node!, "nodeChat").y = this.model.modelHeight + ABOVE_NAME
    this.#refresh()
  }

  /** The plate may still be on its way. */
  #refresh(): void {
    const { node } = this.plate
    if (!node) return
    showTalk(node, this.#talk)
    need(node, "nodeSelf").active = !this.#isLed
    for (const part of ["slip", "txtName"]) need(node, `nodeSelf/node/${part}`).active = this.isNamed
    this.refreshBreak()
  }
}

/** Fills the bubble of a plate or of the dog. */
export function showTalk(node: Node, text: string): void {
  need(node, "nodeChat").active = !!text
  need(node, "nodeChat/nodeTxt/txtChat", Label).text = text
}
