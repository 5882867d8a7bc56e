/*
 * Shows the new pieces from EquipModel in a grid, where a tap opens the comparison for one piece
 * and a button sells them all. The list is fetched again at each equipment event, so pieces worn
 * or sold elsewhere drop out. When none are left, the window closes itself.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showPiece } from "../../../shared/loadouts/showPiece"
import { confirm } from "../../../shared/message/confirm"
import { EquipEventDefine } from "../EquipDefine"

class NewPiece extends ListItem<number> {
  override onRender(equipId: number): void {
    const model = ISN("EquipModel")
    showPiece(this.view, this.need("slot"), model.getEquipInfoByEquipId(equipId))
    // Marks the kind of piece for which `#trySell` is meant to ask first.
    this.need("imgBetter").active = model.checkIsBetterEquip(equipId)
  }

  override onTap(): void {
    ISN("EquipModel").tryOpenEquipEditView(this.data)
  }
}

/** Lists the new pieces that the player has neither worn nor sold, the best first. */
export class EquipTempBagView extends BaseView {
  readonly #model = ISN("EquipModel")
  #list!: UIList<NewPiece>

  override onInit(): void {
    this.#list = this.addList("scroll", NewPiece)
    this.onClick("btnSell", () => this.#trySell())
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.EQUIP_LIST_INIT, this.#show)
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const pieces = this.#model.getEmptyEquipIdList(true, 0)
    if (pieces.length) this.#list.datas = pieces
    else this.close()
  }

  #trySell(): void {
    // Without a better piece among the new ones, the sale needs no confirmation.
    if (!this.#model.checkHasEmptyBetterEquip()) {
      this.#sell()
      return
    }
    confirm(GetLanguage(Texts.SellBetterPieces), () => this.#sell())
  }

  #sell(): void {
    // Sells what the list shows, as a copy of its ids, so the request doesn't share the list's own
    // array. Before any data is set, the copy is empty.
    ISN("EquipControl").reqSellEquip([...(this.#list.datas ?? [])])
    this.close()
  }
}
