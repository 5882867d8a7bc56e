import type { Node } from "../../../engine/Node"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { BaseView } from "../../../ui/view/BaseView"

/** The animation names of the light effects, by quality. */
const colours = ["", "", "green", "blue", "purple", "golden", "orange", "red", "pink", "color"]
const BURST = "prefab/ui-effect/Qx_tx_chouka_gaoji"
const GLOW = "prefab/ui-effect/Qx_tx_chouka_gaoji_loop"
/** The lowest quality with a burst. */
const BURST_QUALITY = 2
/** The lowest quality with a glow. */
const GLOW_QUALITY = 4
/** Scale of a prize at which the burst starts. */
const BURST_SCALE = 0.5
/** Scale of a prize at which the glow starts. */
const GLOW_SCALE = 0.7
/** Scale of the lights. They end before the next prize. */
const LIGHT_SCALE = 0.7
/** Seconds. */
const POP_TIME = 0.2

/** Shows the permanent light of a quality, if it has one. */
export function showGlow(view: BaseView, light: Node, quality: number): void {
  if (quality >= GLOW_QUALITY) addLight(view, light, GLOW, -1, `${colourOf(quality)}_loop`)
}

/** Lets a prize grow from nothing, with the light effects of its quality on the node `light`. */
export function popIn(view: BaseView, node: Node, light: Node, quality: number): void {
  let isBurstDone = quality < BURST_QUALITY
  let isGlowDone = false
  node.setScale(0)
  view
    .addTween(0, 1, POP_TIME, (_, size) => {
      node.setScale(size)
      if (!isBurstDone && size >= BURST_SCALE) {
        isBurstDone = true
        addLight(view, light, BURST, 1, colourOf(quality))
      }
      if (!isGlowDone && size >= GLOW_SCALE) {
        isGlowDone = true
        showGlow(view, light, quality)
      }
    })
    .easing(EasingMethod.BACK_OUT)
    .start()
}

const colourOf = (quality: number) => colours[quality] ?? "color"

function addLight(view: BaseView, light: Node, url: string, seconds: number, animation: string): void {
  view.addUIEffect(url, light, seconds, { x: 0, y: 0 }, LIGHT_SCALE, effect => {
    effect.aniName = animation
  })
}
