import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/util/StringUtil"
import { addMotion, Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

const CLIP = "MessageView_fightltem"

/** Seconds in which it has landed on the hero's combat power, and those in which it becomes part of it. */
const [LANDS, JOINS] = [0.45, 0.3]
const STAYS = ConfigGlobal.word_stay_time / 1000

/** Jumps up beyond its size, settles, and joins the rest. It lies over the top bar, where nobody reads anything else. */
addMotion(CLIP, {
  // A moment longer than it shows: nobody sees it come back to rest.
  seconds: STAYS + 0.1,
  pose(at) {
    const time = at * (STAYS + 0.1)
    const landed = Math.min(time / LANDS, 1)
    const joined = Math.min(Math.max((time - STAYS + JOINS) / JOINS, 0), 1) ** 2
    return {
      y: -60 * (1 - landed) ** 3,
      scale: (1 + 0.2 * Math.sin(Math.min(landed * 1.6, 1) * Math.PI)) * (1 - 0.5 * joined),
      opacity: 1 - joined,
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
