/*
 * Shows one piece in a panel, which can come from three sources: another player's data, a preview
 * built from the config table, or the player's own equipment. `#show` finds the piece, closes the
 * view if it can't be displayed, and otherwise fills the panel and centres it. For the player's
 * own pieces, a button can lead to EquipFigureView, and a changed look redraws the details.
 */
import type { EquipInfo, KV } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { HIDDEN_LOOK, OWN_LOOK } from "../../../../config/contract/equipment"
import type { Pairs } from "../../../../config/pairs"
import { Clip } from "../../../../engine/components/Clip"
import { Label } from "../../../../engine/components/Label"
import { layOut } from "../../../../engine/components/Layout"
import { Sprite } from "../../../../engine/components/Sprite"
import { BaseView } from "../../../../ui/view/BaseView"
import { PiecePanel } from "../../../shared/loadouts/PiecePanel"
import { EquipEventDefine } from "../EquipDefine"

/** Details of a piece. `id` is an `equip_id`, or a config id with `isFake`. `otherEquip`: another player's piece. */
export class EquipDetailView extends BaseView {
  declare openArgs: [id: number, isFake?: boolean, otherEquip?: EquipInfo]
  readonly #model = ISN("EquipModel")
  #panel!: PiecePanel

  override onInit(): void {
    this.#panel = new PiecePanel(this, this.need("middle/piece"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.EQUIP_FIGURE_UPDATE, this.#onLook)
  }

  override onAfterOpen(): void {
    this.#show()
    this.need("middle", Clip).play()
  }

  #onLook(): void {
    const [, isFake] = this.openArgs
    // A preview has no look of its own to refresh.
    if (!isFake) this.#show()
  }

  #show(): void {
    const [id, isFake, otherEquip] = this.openArgs
    // Another player's piece takes precedence over `id`. `previewOf` reads `id` as a config id,
    // the model as an `equip_id`.
    const piece = otherEquip ?? (isFake ? previewOf(id) : this.#model.getEquipInfoByEquipId(id))
    // Another player's piece may be missing in this client's tables.
    const part = piece && configEquipment.getDataByKey(piece.config_id)?.part
    // Hidden before closing, so that an unfilled panel doesn't appear.
    this.need("middle").active = !!part
    if (!piece || !part) {
      this.close()
      return
    }
    this.#panel.show(piece, true)
    this.#panel.showWearer(piece, ISN("RoleDataCache").GetJob())
    // The button needs a real piece of the player and the model's consent for this location.
    this.#showLook(part, !isFake && !otherEquip && this.#model.checkFigureTipShow(part))
    // Centre the panel at its new height.
    const { node } = this.#panel
    // Has to run before the height is read, because the button and the attributes change it. A
    // height of 500 gives y = 250.
    layOut(node)
    node.y = node.height / 2
  }

  #showLook(location: number, isOwn: boolean): void {
    const button = this.need("middle/piece/btnLook")
    button.active = isOwn
    if (!isOwn) return
    const look = this.#model.getEquipFigureByLocation(location)
    this.need("middle/piece/btnLook/txtLook", Label).text = GetLanguage(
      look === OWN_LOOK ? Texts.LookAsWorn : look === HIDDEN_LOOK ? Texts.LookHidden : Texts.LookChosen,
    )
    // Grey means that no other piece's look has been chosen: the location shows the worn piece
    // itself or nothing.
    this.need("middle/piece/btnLook/imgLook", Sprite).grey = look === OWN_LOOK || look === HIDDEN_LOOK
    this.onClick(button, () => uiMgr.openView("EquipFigureView", location))
  }
}

/** Creates a piece with the default attributes of its table row. */
function previewOf(config_id: number): EquipInfo | undefined {
  const row = configEquipment.getDataByKey(config_id)
  // An unknown config id ends in undefined, and `#show` then closes the view.
  if (!row) return undefined
  // Turns pairs into message entries: [[3, 120]] becomes [{ k: 3, v: 120 }]. A missing list
  // becomes an empty one, and missing numbers become 0.
  const list = (pairs: Pairs = []): KV[] => pairs.map(([k = 0, v = 0]) => ({ k, v }))
  const [base, rand] = row.preAttr
  return {
    equip_id: -1,
    config_id,
    equip_lv: row.level,
    location: 0,
    tab: 0,
    base_attr: list(base),
    rand_attr: list(rand),
  }
}
