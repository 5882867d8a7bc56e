/*
 * Connects equipment messages to the rest of the game. The constructor registers the listeners:
 * most replies go straight into `EquipDataCache`, while opened boxes go to `EquipModel`. The `req`
 * methods change no local state, so their results show up only when a reply arrives. Automatic
 * opening runs in a circle through here: a batch reply can lead `EquipModel` to request a sale,
 * and the reply to that sale requests the next batch.
 */
import type { KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { confirm } from "../../shared/message/confirm"
import { EquipEventDefine } from "./EquipDefine"

declare global {
  interface Singletons {
    EquipControl: EquipControl
  }
}

/**
 * Sends and receives the messages about equipment, the treasure box, looks and presets. After a login, the server sends
 * the current state without a request.
 */
export class EquipControl {
  constructor() {
    // The cache is looked up once, so these listeners keep writing to this instance, whereas
    // `EquipModel` is looked up again for each message.
    const cache = ISN("EquipDataCache")
    netManager.addEventListener("equip.equip_info_s2c", ({ equip_list }) => cache.initEquipList(equip_list))
    netManager.addEventListener("equip.equip_change_s2c", ({ type, change_list, sub_type }) =>
      cache.updateEquipList(type, change_list, sub_type),
    )
    netManager.addEventListener("equip.equip_shop_s2c", this.#onSold, this)
    netManager.addEventListener("equip.equip_box_info_s2c", message => cache.updateBoxInfo(message))
    // A single piece is wrapped in a list so that it takes the same path as a batch.
    netManager.addEventListener("equip.equip_box_open_s2c", ({ equip_id }) =>
      ISN("EquipModel").doAfterOpenBox([equip_id]),
    )
    netManager.addEventListener("equip.equip_box_open_all_s2c", this.#onBatch, this)
    // `true` marks the complete list after a login, for which the cache emits no event about new
    // looks.
    netManager.addEventListener("equip.equip_book_list_s2c", ({ got_list }) => cache.setEquipGot(got_list, true))
    netManager.addEventListener("equip.equip_book_update_s2c", ({ add_list }) => cache.setEquipGot(add_list))
    netManager.addEventListener("equip.equip_figure_list_s2c", ({ figure_list }) => cache.initEquipFigure(figure_list))
    netManager.addEventListener("equip.equip_figure_s2c", ({ figure_list }) => cache.updateFigure(figure_list))
    netManager.addEventListener("equip.equip_tab_info_s2c", message => cache.updateTabInfo(message))
    netManager.addEventListener("equip.equip_change_tab_name_s2c", this.#onTabName, this)
  }

  reqEquipInfo(): void {
    netManager.send("equip.equip_info_c2s", {})
  }

  reqWearEquip(equip_id: number): void {
    netManager.send("equip.equip_wear_c2s", { equip_id })
  }

  /** Whether the server hasn't answered the request to wear a piece yet. */
  isWearing(equip_id: number): boolean {
    return netManager.isPending("equip.equip_wear_c2s", { equip_id })
  }

  /** Sells pieces. Asks the player first if one of them is precious. */
  reqSellEquip(equip_ids: number[]): void {
    const sell = () => netManager.send("equip.equip_shop_c2s", { equip_ids })
    // A piece that is missing from the list or from the table doesn't count as precious, so it
    // doesn't cause a question.
    const isPrecious = equip_ids.some(id => {
      const piece = ISN("EquipModel").getEquipInfoByEquipId(id)
      return piece && configEquipment.getDataByKey(piece.config_id)?.is_precious === 1
    })
    if (!isPrecious) {
      sell()
      return
    }
    confirm(GetLanguage(equip_ids.length > 1 ? Texts.SellPreciousPieces : Texts.SellPreciousPiece), sell)
  }

  reqBoxInfo(): void {
    netManager.send("equip.equip_box_info_c2s", {})
  }

  /** Pays the next step towards the box's next level. Starts the upgrade if every step is paid. */
  reqUpBoxLv(): void {
    netManager.send("equip.equip_box_lv_c2s", {})
  }

  reqOpenBox(): void {
    netManager.send("equip.equip_box_open_c2s", {})
  }

  /**
   * Automatic rounds pass a quality of 0, and `EquipModel` then picks what to sell after the
   * reply.
   */
  reqMutiOpenBox(num: number, quality: number): void {
    netManager.send("equip.equip_box_open_all_c2s", { num, quality })
  }

  reqEquipBookList(): void {
    netManager.send("equip.equip_book_list_c2s", {})
  }

  reqEquipFigureList(): void {
    netManager.send("equip.equip_figure_list_c2s", {})
  }

  /** `look`: the config id of a piece, 0 for the worn piece's own look, −1 to hide the piece. */
  reqEquipFigure(location: number, look: number): void {
    const figure: KV = { k: location, v: look }
    netManager.send("equip.equip_figure_c2s", { figure })
  }

  reqEquipSuitInfo(): void {
    netManager.send("equip.equip_tab_info_c2s", {})
  }

  reqEquipChooseSuitInfo(tab: number): void {
    netManager.send("equip.equip_choose_tab_c2s", { tab })
  }

  reqEquipChangeTabName(tab: number, name: string): void {
    netManager.send("equip.equip_change_tab_name_c2s", { tab, name })
  }

  /**
   * Either list of the reply can be empty. The ids are sorted because `doAfterOpenBox` expects the
   * best piece first. It must not be called without ids: during automatic opening it would take
   * that for unknown pieces and stop.
   */
  #onBatch({ equip_ids, reward }: Messages["equip.equip_box_open_all_s2c"]): void {
    if (reward.length) normalEvent.emit(EquipEventDefine.EQUIP_SELL, reward)
    if (equip_ids.length) ISN("EquipModel").doAfterOpenBox(ISN("EquipModel").sortBestFirst(equip_ids))
  }

  /**
   * Manual sales end here too, so the next round starts only if automatic opening is on and
   * `hasWaiting` returns false.
   */
  #onSold({ reward }: Messages["equip.equip_shop_s2c"]): void {
    const model = ISN("EquipModel")
    if (model.isAutoOpen && !model.hasWaiting()) model.tryAutoMultiOpenBox()
    normalEvent.emit(EquipEventDefine.EQUIP_SELL, reward)
  }

  #onTabName({ tab, name }: Messages["equip.equip_change_tab_name_s2c"]): void {
    // The reply carries just one name, so the cached entry is changed in place, before the event
    // tells listeners to read it.
    const entry = ISN("EquipDataCache").tabInfo.unlock_list.find(({ k }) => k === tab)
    if (entry) entry.s = name
    tip(Texts.NameSaved)
    uiMgr.close("TabRenameView")
    normalEvent.emit(EquipEventDefine.EQUIP_TAB_NAME_CHANGE, tab)
  }
}
