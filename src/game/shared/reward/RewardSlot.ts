/*
 * Draws one reward in an item grid and animates its arrival. `show` has to run before `place`: it
 * switches the light on or off by quality, and `place` reads that state to choose the animation.
 * The reward that `show` keeps also answers `gtid` and the grid's callback.
 */
import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../widgets/ItemGrid"
import { countText, gemOf, rewardQuality } from "./rewards"

/** Rotation of a gem's picture in degrees, by the gem's place in the artifact. */
const gemAngles: Readonly<Record<number, number>> = { 1: 30, 2: 90, 3: 150, 4: -30, 5: -90, 6: -150 }
/** From this quality on, a reward has a light and a longer animation. */
const RARE = 5

/** A slot for a reward: `itemGrid`, with `light` behind it for rare goods. */
export class RewardSlot {
  readonly #slot: Node
  readonly #grid: ItemGrid
  #reward: Reward | null = null

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#slot = need(node, "itemGrid")
    // The callback looks up the reward when it runs, so it explains the one from the latest
    // `show`.
    this.#grid = new ItemGrid(view, this.#slot, () => this.#explain())
  }

  get gtid(): number {
    return this.#reward?.gtid ?? 0
  }

  show(reward: Reward): void {
    this.#reward = reward
    const { gtid, num } = reward
    const frame = need(this.#slot, "imgFrame", Sprite)
    const icon = need(this.#slot, "imgIcon", Sprite)
    const count = need(this.#slot, "num", Label)
    // A slot that showed a gem before would otherwise keep its rotation for the next reward.
    frame.node.angle = icon.node.angle = 0
    const quality = rewardQuality(reward)
    const light = need(this.node, "light", Sprite)
    light.node.active = quality >= RARE
    light.picture = `kit/rays-150/q${quality}`
    if (configGoods.getDataByKey(gtid)) {
      this.#grid.SetItemId(gtid)
      count.text = countText(reward)
      return
    }
    // From here on the reward has no entry in the goods table. It is a gem or unknown, and a count
    // of 0 leaves the label empty.
    count.text = num ? String(num) : ""
    const gem = gemOf(reward)
    const frameName = gem && configArtifact_gemquality.getDataByKey(gem.quality)?.frame
    const iconName = gem && configArtifact_gemsets.getDataByKey(gem.suit)?.icon
    this.view.loadIcon(frame, "icon_gem", frameName ?? "")
    this.view.loadIcon(icon, "icon_gem", iconName ?? "")
    // A gem at place 4 turns frame and icon by -30 degrees. A place without an entry stays
    // upright.
    if (gem) frame.node.angle = icon.node.angle = gemAngles[gem.pos] ?? 0
  }

  /** Lets the slot appear after `delay` seconds. Returns the delay for the next slot. */
  place(delay: number): number {
    const slot = this.#slot
    const light = need(this.node, "light")
    const isRare = light.active
    slot.setScale(0)
    light.setScale(0)
    // A rare slot shrinks from 1.6 to its full size in 0.24 seconds, the others grow from 0.3 in
    // 0.16. The light of a rare slot only grows once the slot has landed.
    const land = this.view
      .addTween(isRare ? 1.6 : 0.3, 1, isRare ? 0.24 : 0.16, (_, scale) => slot.setScale(scale))
      .easing(isRare ? EasingMethod.CUBIC_IN : EasingMethod.BACK_OUT)
      .delay(delay)
    if (isRare)
      land.call(() => {
        audioMgr.playSound("common_evolution")
        this.view
          .addTween(0, 1, 0.35, (_, scale) => light.setScale(scale))
          .easing(EasingMethod.BACK_OUT)
          .start()
      })
    land.start()
    // The next slot starts before this one has landed. With a delay of 0.1, a rare slot lands at
    // 0.34 but returns 0.25.
    return delay + (isRare ? 0.15 : 0.05)
  }

  /** Shows the slot without an animation. */
  rest(): void {
    this.#slot.setScale(1)
    need(this.node, "light").setScale(1)
  }

  /**
   * Does nothing before the first `show`, or for a reward that is neither goods nor a gem.
   */
  #explain(): void {
    if (!this.#reward) return
    const { gtid } = this.#reward
    if (configGoods.getDataByKey(gtid)) ISN("BagModel").OpenItemTips(gtid, this.#slot)
    else if (gemOf(this.#reward)) uiMgr.openView("ArtifactInfoTipsView", gtid, this.#slot)
  }
}
