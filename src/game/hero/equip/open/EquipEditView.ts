/*
 * Compares a new piece with the one worn at the same location and lets the player wear or sell it.
 * Wearing over another piece keeps the view open: once the model reports the swap, the two ids
 * trade places and the removed piece is on offer. `#layOut` redraws from these ids and leaves when
 * the offered piece no longer exists. Exits through `leave` also announce a changed outfit, so
 * that its effect can play. Closing clears the ids and may start the tutorial about looks.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ClientData, ClientDataUpdate } from "../../../../config/contract/clientData"
import { EquipChangeType } from "../../../../config/contract/equipment"
import { Clip } from "../../../../engine/components/Clip"
import { quickTaps } from "../../../../engine/quickTaps"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { PiecePanel } from "../../../shared/loadouts/PiecePanel"
import { confirm } from "../../../shared/message/confirm"
import { EquipEventDefine, EquipQuality } from "../EquipDefine"

/** The tutorial about comparing pieces. */
const COMPARE_GUIDE = 1010
/** The tutorial about the looks of head pieces. */
const HEAD_GUIDE = 50002
/** The lowest quality with a light effect. */
const LIGHT_QUALITY = EquipQuality.PURPLE

/** Compares a new piece with the worn one. The player wears or sells it. */
export class EquipEditView extends BaseView {
  declare openArgs: [equipId: number]
  override poolTime = -1
  readonly #model = ISN("EquipModel")
  #worn!: PiecePanel
  #offered!: PiecePanel
  /**
   * The piece on offer. After a swap, this is the one just taken off.
   */
  #currentEquipId = 0
  /**
   * The worn piece that the offer is compared with, or 0 if the location is empty.
   */
  #wearingEquipId = 0
  /**
   * Lets `leave` tell whether the outfit has changed in the meantime. It isn't updated by a swap.
   */
  #wornAtOpening = 0
  #location = 0
  #icon = ""
  #isBetter = false
  /**
   * Id of the running light effect, or 0 for none.
   */
  #shine = 0

  override onInit(): void {
    this.#worn = new PiecePanel(this, this.need("panels/worn"))
    this.#offered = new PiecePanel(this, this.need("panels/offered"))
    this.onClick("panels/offered/buttons/btnWear", () => this.#wear())
    this.onClick("panels/offered/buttons/btnSell", () => this.#trySell())
  }

  override leave(): void {
    const worn = this.#model.getEquipByLocation(this.#location)?.equip_id ?? 0
    // Several swaps cause one event, and swapping back to the first piece causes none: opened with
    // 11, then 22, then 11 again is no change.
    if (worn !== this.#wornAtOpening) normalEvent.emit(EquipEventDefine.EQUIP_TRY_PLAY_ROLE_EFFECT, this.#location)
    // A second call before the view has closed must not emit the event again.
    this.#wornAtOpening = worn
    this.close()
  }

  override registerUpdateHandler(): void {
    // A complete new list is handled like an update, as `#onChange` ignores other types.
    this.addEvent(EquipEventDefine.EQUIP_LIST_INIT, () => this.#onChange(EquipChangeType.UPDATE))
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#onChange)
    this.addEvent(EquipEventDefine.EQUIP_REMOVE, this.#onRemove)
  }

  override onAfterOpen(): void {
    const [equipId] = this.openArgs
    const piece = this.#model.getEquipInfoByEquipId(equipId)
    // The piece may have been sold or worn while the view was loading.
    if (!piece || piece.location) {
      this.close()
      return
    }
    const { part, icon } = configEquipment.getDataByKey(piece.config_id)!
    this.#currentEquipId = equipId
    this.#location = part
    this.#icon = icon
    this.#wearingEquipId = this.#wornAtOpening = this.#model.getEquipByLocation(part)?.equip_id ?? 0
    this.#layOut()
    // Starts after the layout, so the panels drop in with their content in place.
    this.need("panels", Clip).play()
  }

  override onBeforeClose(): void {
    // Needs `#icon`, so it has to run before the fields are cleared.
    this.#model.clearEquipRemindByIcon(this.#icon)
    this.#currentEquipId = this.#wearingEquipId = this.#wornAtOpening = this.#location = 0
    this.#icon = ""
    this.#shine = 0
    this.#startHeadTutorial()
  }

  #layOut(): void {
    const offered = this.#model.getEquipInfoByEquipId(this.#currentEquipId)
    if (!offered) {
      // The offered piece is gone from the model, for example because it was sold.
      this.leave()
      return
    }
    const worn = this.#model.getEquipInfoByEquipId(this.#wearingEquipId)
    this.#worn.node.active = !!worn
    // With nothing worn at the location, there is no comparison and the piece can only be worn,
    // not sold here.
    this.need("panels/offered/buttons/btnSell").active = !!worn
    if (worn) {
      this.#worn.show(worn)
      this.#startTutorial()
    }
    this.#offered.show(offered)
    // Kept for `#trySell`, which asks before selling a better piece.
    this.#isBetter = this.#offered.compare(offered, worn)
    const { icon, quality } = configEquipment.getDataByKey(offered.config_id)!
    this.need("panels/offered/head/imgNew").active = this.#model.checkNeedShowRemindIcon(icon)
    this.#showLight(quality)
    normalEvent.emit(EquipEventDefine.EQUIP_EDIT_VIEW_OPEN)
  }

  #showLight(quality: EquipQuality): void {
    // Runs at each layout, so the earlier light has to go first. Otherwise lights would pile up
    // after a swap, or stay behind a piece of lower quality.
    this.removeUIEffect(this.#shine)
    this.#shine = 0
    if (quality < LIGHT_QUALITY) return
    const place = this.need("panels/offered/head/shine")
    this.#shine = this.addUIEffect("prefab/ui-effect/Qx_tx_zhuangbei_beiguang", place, -1, { x: 0, y: 0 }, 0.8)
  }

  #wear(): void {
    if (!this.#model.isWearable(this.#currentEquipId)) {
      tip(Texts.WrongCalling)
      return
    }
    ISN("EquipControl").reqWearEquip(this.#currentEquipId)
    this.#model.clearEquipRemindByIcon(this.#icon)
    // If another piece was worn, the view stays open, and `#onChange` offers that one as soon as
    // the swap is reported.
    if (this.#wearingEquipId) return
    // Emitted directly, because `leave` would depend on the model already listing the new piece as
    // worn.
    normalEvent.emit(EquipEventDefine.EQUIP_TRY_PLAY_ROLE_EFFECT, this.#location)
    this.close()
  }

  /** After a swap, offers the removed piece, to be sold or worn again. */
  #onChange(type: EquipChangeType): void {
    if (type !== EquipChangeType.UPDATE) return
    const worn = this.#model.getEquipByLocation(this.#location)?.equip_id
    // Servers may report a swap in two messages. After the first, nothing is worn.
    if (worn && worn !== this.#wearingEquipId) {
      // The ids trade places. With 11 worn and 22 on offer, wearing 22 leaves 22 worn and 11 on
      // offer. The order matters: the old worn id has to be saved before it's overwritten.
      this.#currentEquipId = this.#wearingEquipId
      this.#wearingEquipId = worn
      // A quick second tap must not undo the swap.
      quickTaps.markChanged(this.need("panels/offered/buttons/btnWear"))
    }
    // Also runs without a swap, since either piece may have changed or disappeared.
    this.#layOut()
  }

  #trySell(): void {
    if (ISN("EquipControl").isWearing(this.#currentEquipId)) return
    // Only a piece that is both better and wearable needs a confirmation. Others are sold at once.
    if (!this.#isBetter || !this.#model.isWearable(this.#currentEquipId)) {
      this.#sell()
      return
    }
    confirm(GetLanguage(Texts.SellBetterPiece), () => this.#sell(), {
      ensure: GetLanguage(Texts.Cancel),
      cancel: GetLanguage(Texts.Yes),
      exchange: true,
    })
  }

  #sell(): void {
    ISN("EquipControl").reqSellEquip([this.#currentEquipId])
    // Doesn't wait for the answer. If a swap came before the sale, `leave` still announces the new
    // outfit.
    this.leave()
  }

  #onRemove(equipId: number): void {
    if (equipId === this.#currentEquipId) this.leave()
  }

  #startTutorial(): void {
    // The stored key makes this a one-time tutorial. It's reached only when there is a worn piece
    // to compare with.
    if (ISN("RoleDataCache").getClientDataByNum(ClientData.Equip, "replaceable_num")) return
    ISN("RoleControl").send_3_29(ClientData.Equip, ClientDataUpdate.SetKey, "replaceable_num", "1")
    ISN("GuideModel").openGuide(COMPARE_GUIDE)
  }

  /** Starts the tutorial about looks after the first new head piece, once per role. */
  #startHeadTutorial(): void {
    const guides = ISN("GuideModel")
    if (!guides.newHeadGuide) return
    // Cleared before the check below, so the request is used up even if the role has already seen
    // the tutorial.
    guides.newHeadGuide = 0
    if (ISN("RoleDataCache").getClientDataByNum(ClientData.Equip, "new_head")) return
    ISN("RoleControl").send_3_29(ClientData.Equip, ClientDataUpdate.SetKey, "new_head", "1")
    guides.openGuide(HEAD_GUIDE)
  }
}
