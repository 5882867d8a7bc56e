import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/util/StringUtil"
import { addMotion, Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

const CLIP = "MessageView_fightltem"

/** Seconds in which it has landed, and those in which it flies up to the hero's combat power, before it goes. */
const [LANDS, FLIES] = [0.45, 0.3]
const STAYS = ConfigGlobal.word_stay_time / 1000
/** From its place to where the main screen shows the whole. */
const WAY = { x: 90, y: 520 }

/** Jumps up beyond its size, settles, and joins the rest. */
addMotion(CLIP, {
  // A moment longer than it shows: nobody sees it come back to rest.
  seconds: STAYS + 0.1,
  pose(at) {
    const time = at * (STAYS + 0.1)
    const landed = Math.min(time / LANDS, 1)
    const flown = Math.min(Math.max((time - STAYS + FLIES) / FLIES, 0), 1) ** 2
    return {
      x: WAY.x * flown,
      y: -60 * (1 - landed) ** 3 + WAY.y * flown,
      scale: (1 + 0.35 * Math.sin(Math.min(landed * 1.6, 1) * Math.PI)) * (1 - 0.7 * flown),
      opacity: 1 - 0.6 * flown,
    }
  },
})

/** Tells how the combat power has changed. */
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
