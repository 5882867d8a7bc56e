import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** The whole animation of a roll, in seconds. */
export const ROLL_SECONDS = 3
/** Time in which the die tumbles before it shows its number, in seconds. */
export const TUMBLE_SECONDS = 0.6
const GAIN_SECONDS = 1.5

/** Plays the animation of a die that rolls and then shows `number`. Returns the id of the effect. */
export function showRoll(view: BaseView, parent: Node, number: number): number {
  audioMgr.playSound("shaizi")
  return view.addUIEffect("prefab/ui-effect/Qx_tx_shaizi", parent, ROLL_SECONDS, { x: 0, y: 0 }, 1, (_, node) => {
    const die = node.get(SpineSkeleton)
    if (!die) return
    // These start when the skeleton has been loaded, or when a reused node becomes active.
    die.defaultAnimation = "chixu"
    die.nextAnimation = String(number)
    die.setAnimation(0, "chixu", false)
    die.addAnimation(0, String(number), false)
  })
}

/** Shows won or lost goods on a ribbon that rises. */
export function showGain(view: BaseView, parent: Node, { gtid, num }: Reward, sign: "+" | "-"): void {
  view.addUIEffect(
    "prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi_3",
    parent,
    GAIN_SECONDS,
    { x: 0, y: 0 },
    1,
    (_, node) => {
      const ribbon = need(node, "Node")
      view.loadGoodsIcon(need(ribbon, "imgIcon", Sprite), gtid)
      need(ribbon, "flyLabel", Label).text = `${sign}${num}`
    },
  )
}
