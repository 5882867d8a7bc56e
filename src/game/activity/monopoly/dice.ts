import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** How long a die rolls until everybody has seen the number. */
export const ROLL_SECONDS = 3
const TUMBLE_SECONDS = 0.9
/** By then the number lies there. */
export const SEEN_SECONDS = 1.6
const GAIN_SECONDS = 1.5

/** Throws a die: it tumbles, then shows the number. */
export function throwDie(view: BaseView, place: Node, number: number): void {
  audioMgr.playSound("shaizi")
  const id = view.addUIEffect("prefab/ui-effect/Qx_tx_shaizi", place, ROLL_SECONDS, { x: 0, y: 0 }, 1, die => {
    die.aniName = "chixu"
  })
  view.addTimer(TUMBLE_SECONDS, 1, () =>
    view.getUIEffect(id)?.node?.get(SpineSkeleton)?.setAnimation(0, String(number), false),
  )
}

/** What is won or lost flies up on a ribbon. */
export function showGain(view: BaseView, place: Node, { gtid, num }: Reward, sign: "+" | "-"): void {
  view.addUIEffect(
    "prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi_3",
    place,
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
