import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** The whole animation of a roll, in seconds. */
export const ROLL_SECONDS = 3
const TUMBLE_SECONDS = 0.9
/** The time after which the rolled number can be read, in seconds. */
export const READABLE_SECONDS = 1.6
const GAIN_SECONDS = 1.5

/** Plays the animation of a die that rolls and then shows `number`. */
export function showRoll(view: BaseView, parent: Node, number: number): void {
  audioMgr.playSound("shaizi")
  const id = view.addUIEffect("prefab/ui-effect/Qx_tx_shaizi", parent, ROLL_SECONDS, { x: 0, y: 0 }, 1, die => {
    die.aniName = "chixu"
  })
  view.addTimer(TUMBLE_SECONDS, 1, () =>
    view.getUIEffect(id)?.node?.get(SpineSkeleton)?.setAnimation(0, String(number), false),
  )
}

/** Shows won or lost goods on a ribbon that rises. */
export function showGain(view: BaseView, parent: Node, { gtid, num }: Reward, sign: "+" | "-"): void {
  view.addUIEffect(
    "prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi_3",
    parent,
    GAIN_SECONDS,
    { x: 0, y: 0 },
    1,
    ({ node }) => {
      if (!node) return
      const ribbon = need(node, "Node")
      view.loadGoodsIcon(need(ribbon, "imgIcon", Sprite), gtid)
      need(ribbon, "flyLabel", Label).text = `${sign}${num}`
    },
  )
}
