/*
 * Draws a piece of equipment into a slot by looking up its configuration row, then the frame for
 * the row's quality. Without a row, the slot gets a plain frame and a faint placeholder.
 */
import type { EquipInfo } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** Shows the picture, quality and level of a piece. `empty` is the picture of an empty slot. */
export function showPiece(
  view: BaseView,
  slot: Node,
  piece?: Pick<EquipInfo, "config_id" | "equip_lv">,
  empty = "",
): void {
  // `row` is undefined both without a piece and for an unknown `config_id`. Frame, icon and
  // opacity depend on it, so both cases look like an empty slot.
  const row = piece && configEquipment.getDataByKey(piece.config_id)
  const frameName = row && configColor.getDataByKey(row.quality)?.path
  view.loadIcon(need(slot, "imgFrame", Sprite), "icon_equip", frameName ?? "zjm_ui_pinzhikuangbai")
  const icon = need(slot, "imgIcon", Sprite)
  // Opacity is set in both cases, so a slot that is filled again after being empty doesn't stay
  // faint.
  icon.node.opacity = row ? 1 : 0.35
  if (row) view.loadIcon(icon, row.atlas, row.icon)
  else view.loadIcon(icon, "equip", empty)
  // The level depends on the piece, not on its row.
  need(slot, "txtLevel", Label).text = piece ? format("Lv.%s", piece.equip_lv) : ""
}
