/*
 * Adapts the shared event wheel to the festival through `rules` and a ring class of its own. The
 * ring tells the view when the light starts and lands, and the view plays the matching animation
 * on the effect behind the wheel. On top of what the base class shows, each place gets a glow by
 * the quality of its goods, and the best prize gets a picture of its own if there is a file.
 */
import { ActivityType } from "../../../config/contract/activities"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { need } from "../../../ui/view/need"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { Ring } from "../common/Ring"

const WHEEL = "prefab/ui-effect/Qx_tx_fhj_qiyuan"
const GLOW = "prefab/ui-effect/Qx_tx_fuhuojieqiyuan_beiguang"
/** The animations of `GLOW` by the quality of the goods, from 0. */
const glows = ["", "huanglv", "huanglv", "lan", "lan", "cheng1", "cheng2", "hong", "hong", "hong", "hong"]
const WHEEL_SIZE = 2.2
const GLOW_SIZE = 0.7
const FLASH_SECONDS = 1
/** The pictures of the best prizes, in their order. Without files the goods are shown. */
const ATLAS = "act_sakura_turn"
const previews = ["04", "01", "02", "03"].map(number => `fhj_qiyuan_dajiang_${number}`)

/** Also animates the light behind the wheel, and flashes where the light stops. */
class WishingRing extends Ring {
  declare readonly view: ActivitySakuraTurnView

  /**
   * The animation starts before the base move, so a move that lands at once would still end on
   * `idle`.
   */
  protected override move(target: number, then: () => void): void {
    this.view.playWheel("skill1")
    super.move(target, then)
  }

  protected override flash(place: number): void {
    super.flash(place)
    const light = need(this.slots[place]!, "light")
    this.view.addUIEffect(GLOW, light, FLASH_SECONDS, undefined, GLOW_SIZE, (_, node) => animate(node, "zhongjian"))
  }

  override land(place: number): void {
    super.land(place)
    this.view.playWheel("idle")
  }
}

/** The wishing wheel. The light on a prize has the colour of its quality. */
export class ActivitySakuraTurnView extends EventWheelView {
  override readonly rules: EventWheel = {
    findsClaims: true,
    type: () => ActivityType.SakuraTurn,
    guarantees: "grand and listed",
    ring: WishingRing,
    spin: { seconds: 1, sound: "yinghua_qiyuan", marksStops: true },
    skipKey: "SkipSakuraTurnAnim",
    // The store opens for the festival itself, while the packs and rates get the type that they
    // are called with.
    store: () => uiMgr.openView("ActivitySakuraStoreView", ActivityType.Sakura),
    packs: type => uiMgr.openView("ActivitySakuraGiftView", type),
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }
  #wheel = 0
  /** The effect of each place, and its animation. */
  readonly #glows: { id: number; animation: string }[] = []

  override onAfterOpen(): void {
    // Forgets the glows of an earlier opening. Otherwise `show` would find the same animation
    // noted and skip adding the effect.
    this.#glows.length = 0
    this.bestIndex = 0
    // The id is stored before the base class opens, so `playWheel` can already find the effect.
    this.#wheel = this.addUIEffect(WHEEL, this.need("turn/img"), -1, undefined, WHEEL_SIZE)
    super.onAfterOpen()
  }

  override show(): void {
    super.show()
    for (const [i, slot] of this.slots.entries()) {
      // Quality 5 gives `cheng1`. Unknown goods count as quality 0, and a quality above 10 has no
      // entry; both end as an empty name, which means no glow.
      const animation = glows[configGoods.getDataByKey(slot.itemId)?.quality ?? 0] ?? ""
      // A glow is replaced only when its animation changes, so repeated updates don't restart it.
      if (this.#glows[i]?.animation === animation) continue
      this.removeUIEffect(this.#glows[i]?.id ?? 0)
      const place = need(slot.node, "select")
      const id = animation
        ? this.addUIEffect(GLOW, place, -1, undefined, GLOW_SIZE, (_, node) => animate(node, animation, true))
        : 0
      // Noted even without an effect, with id 0, so the next `show` can skip this place.
      this.#glows[i] = { id, animation }
    }
  }

  override showBest(): void {
    // Chosen before the base call, so a change of `bestIndex` in it doesn't matter here. The index
    // wraps around: with four pictures, index 5 gives the second, `01`.
    const picture = previews[this.bestIndex % previews.length]!
    super.showBest()
    if (resourceMgr.hasFile(`ui/atlas/${ATLAS}/${picture}`))
      this.loadIcon(this.need("best/imgIcon", Sprite), ATLAS, picture)
  }

  playWheel(animation: "idle" | "skill1"): void {
    // Only `idle` loops. Without an effect the call does nothing.
    animate(this.getUIEffect(this.#wheel)?.node, animation, animation === "idle")
  }
}

function animate(effect: Node | null | undefined, animation: string, loops = false): void {
  effect?.get(SpineSkeleton)?.setAnimation(0, animation, loops)
}
