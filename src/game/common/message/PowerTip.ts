/*
 * Shows a gain or loss of combat power on a node that the caller hands in, then hides it after a
 * configured time. Each call first stops the timer of the call before, which would otherwise hide
 * the new tip too early.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/StringUtil"
import { addMotion, Clip } from "../../../engine/Clip"
import { Label } from "../../../engine/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

const CLIP = "MessageView_fightltem"

/** Jumps up beyond its size and settles, then rests. */
addMotion(CLIP, {
  seconds: 0.45,
  // Starts at y -60 and rises to 0; the scale peaks at 1.35 when `at` is 0.3125 and is back at 1
  // from 0.625 on.
  pose: at => ({ y: -60 * (1 - at) ** 3, scale: 1 + 0.35 * Math.sin(Math.min(at * 1.6, 1) * Math.PI) }),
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
    this.#hideTimer = normalTimer.start(ConfigGlobal.word_stay_time / 1000, 1, () => {
      item.active = false
    })
  }
}
