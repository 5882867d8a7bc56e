import { FixMath } from "../../../base/FixMath"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/util/StringUtil"
import { addMotion, Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

const CLIP = "MessageView_fightltem"

/** Seconds that the number needs to settle. */
const LANDS = 0.45
/** Seconds that the number needs to disappear. */
const JOINS = 0.3
const STAYS = ConfigGlobal.word_stay_time / 1000

/** The number grows, settles over the combat power in the top bar, then shrinks and fades. */
addMotion(CLIP, {
  // Slightly longer than the number is shown, so that the end of the clip, which resets the node, isn't visible.
  seconds: STAYS + 0.1,
  pose(at) {
    const time = at * (STAYS + 0.1)
    const landed = Math.min(time / LANDS, 1)
    const joined = FixMath.clamp01((time - STAYS + JOINS) / JOINS) ** 2
    return {
      y: -60 * (1 - landed) ** 3,
      scale: (1 + 0.2 * Math.sin(Math.min(landed * 1.6, 1) * Math.PI)) * (1 - 0.5 * joined),
      opacity: 1 - joined,
    }
  },
})

/** Shows a change of combat power in the top bar. */
export class PowerTip {
  #hideTimer = 0

  show(item: Node, delta: number): void {
    normalTimer.stop(this.#hideTimer)
    item.active = false
    const grows = delta >= 0
    for (const [name, sign, shown] of [
      ["txtAdd", "+", grows],
      ["txtMinus", "-", !grows],
    ] as const) {
      const label = need(item, name, Label)
      label.node.active = shown
      if (shown) label.text = sign + StringUtil.GetNumString(Math.abs(delta))
    }
    item.active = true
    item.get(Clip)!.play(CLIP)
    this.#hideTimer = normalTimer.start(STAYS, 1, () => {
      item.active = false
    })
  }
}
