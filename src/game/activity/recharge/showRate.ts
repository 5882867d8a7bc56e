import { percent } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** Shows a slot's rebate rate: its picture if it has one, else the rate in percent. */
export function showRate(view: BaseView, node: Node, { per, per_picture }: Row<"Lucky_cat_reward">): void {
  const picture = need(node, "imgPer", Sprite)
  picture.node.active = !!per_picture
  if (per_picture) view.loadIcon(picture, "act_rebate", per_picture)
  need(node, "txtPer", Label).text = per_picture ? "" : percent(per / 100)
}
