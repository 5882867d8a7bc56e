import type { Row } from "../../../config/Tables"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** Shows the pictures of a lucky cat's slot: its icon and its rebate rate. */
export function showSlot(view: BaseView, node: Node, { icon_picture, per_picture }: Row<"Lucky_cat_reward">): void {
  view.loadIcon(need(node, "imgIcon", Sprite), "act_rebate", icon_picture)
  view.loadIcon(need(node, "imgPer", Sprite), "act_rebate", per_picture)
}
