import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

type Rank = Row<"Adventure_level">

/** Shows the badge of a rank. Hides the node if there is no rank. */
export function showBadge(view: BaseView, node: Node, rank: Rank | undefined): void {
  node.active = !!rank
  if (!rank) return
  view.loadIcon(need(node, "imgIcon", Sprite), "adventuretitle", rank.icon)
  need(node, "txtName", Label).text = GetLanguage(rank.language_id)
}

/** Shows an effect of a rank, and its value at the next rank if there is one. */
export function showEffect(node: Node, place: number, rank: Rank, next: Rank | undefined): void {
  const [attribute = 0, value = 0] = rank.effect[place] ?? []
  node.active = !!attribute
  if (!attribute) return
  const role = ISN("RoleDataCache")
  const grown = next?.effect[place]
  need(node, "txtDesc", Label).text = configAttribute.getDataByKey(attribute)?.desc ?? ""
  need(node, "txtNow", Label).text = role.getAttrValueShow(attribute, value, false)
  need(node, "next").active = !!grown
  if (grown) need(node, "next/txtNext", Label).text = role.getAttrValueShow(grown[0], grown[1], false)
}
