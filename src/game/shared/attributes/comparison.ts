import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { attributeText } from "./attributeText"

/** An attribute's value for the player and for another player. */
export interface Pair {
  id: number
  me_val: number
  other_val: number
}

/** Shows both values, and an arrow for whether the player's value is higher or lower. */
export function showPair(node: Node, name: string, { id, me_val, other_val }: Pair): void {
  const kind = configAttribute.getDataByKey(id)?.show_type
  need(node, "txtName", Label).text = name
  need(node, "txtMe", Label).text = attributeText(kind, me_val)
  need(node, "txtOther", Label).text = attributeText(kind, other_val)
  need(node, "up").active = me_val > other_val
  need(node, "down").active = me_val < other_val
}
