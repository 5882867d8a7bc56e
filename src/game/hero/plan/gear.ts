import { LOCATIONS } from "../../../config/contract/equipment"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { showPiece } from "../../shared/loadouts/showPiece"
import { emptyPictures } from "../equip/EquipDefine"

/** Looks up to this value mean that the player has chosen no look (0) or hides the piece (-1). */
const NO_LOOK = 0

/** Opens the details of a piece when its slot is tapped. */
export function wirePieces(view: BaseView, node: Node, setOf: () => number): void {
  for (const location of LOCATIONS)
    view.onClick(need(node, `slot${location}`), () => {
      const piece = ISN("EquipModel").getEquipByLocation(location, setOf())
      if (piece) uiMgr.openView("EquipDetailView", piece.equip_id)
    })
}

/** Shows the pieces of an equipment set. */
export function showPieces(view: BaseView, node: Node, set: number): void {
  const model = ISN("EquipModel")
  for (const location of LOCATIONS) {
    const slot = need(node, `slot${location}`)
    const piece = model.getEquipByLocation(location, set)
    showPiece(view, slot, piece, emptyPictures[location])
    const look = need(slot, "imgLook", Sprite)
    look.node.active = !!piece && model.checkFigureTipShow(location)
    look.grey = model.getEquipFigureByLocation(location) <= NO_LOOK
  }
}
