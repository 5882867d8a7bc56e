import type { Row } from "../../../config/Tables"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { LOCKED_FRAME, placeFrames } from "./RelicDefine"

/** Shows the icon and the frame of a relic, in grey if the player doesn't own it. */
export function showRelic(view: BaseView, node: Node, { id, type, icon }: Row<"Relic">): void {
  const isOwned = !!ISN("RelicModel").getRelicInfoByCfgId(id)
  const picture = need(node, "imgIcon", Sprite)
  view.loadIcon(need(node, "imgFrame", Sprite), "relic", isOwned ? (placeFrames[type - 1] ?? "") : LOCKED_FRAME)
  view.loadIcon(picture, "icon_relic", icon)
  picture.color = isOwned ? 0xffffff : 0x7a7a7a
}
