import { percent } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** What part of the price a place of the lucky cat gives back: by its picture where it has one, else in figures. */
export function showShare(view: BaseView, node: Node, { per, per_picture }: Row<"Lucky_cat_reward">): void {
  const picture = need(node, "imgPer", Sprite)
  picture.node.active = !!per_picture
  if (per_picture) view.loadIcon(picture, "act_rebate", per_picture)
  need(node, "txtPer", Label).text = per_picture ? "" : percent(per / 100)
}
