import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

const medals = [1, 2, 3]

/** Shows a rank on the kit's `Medal`. 0: no rank. */
export function showMedal(node: Node, place: number): void {
  show(node, place, medals.includes(place))
}

/** Shows a rank on the kit's `Medal` as a number, also the first three. 0: no rank. */
export function showRankNumber(node: Node, place: number): void {
  show(node, place, false)
}

function show(node: Node, place: number, hasMedal: boolean): void {
  for (const medal of medals) {
    const picture = need(node, `rank${medal}`, Sprite)
    picture.node.active = hasMedal && medal === place
    // In right-to-left languages the view is mirrored, but not the medal's digit.
    picture.mirrored = uiMirror
  }
  const number = need(node, "txtPlace", Label)
  number.text = place > 0 ? String(place) : ""
  number.node.active = !hasMedal
}
