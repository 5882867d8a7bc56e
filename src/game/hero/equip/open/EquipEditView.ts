import { Texts } from "../../../../../build/generated/texts"
import { Button } from "../../../../engine/components/Button"
import { Clip } from "../../../../engine/components/Clip"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { type Look, pressedOf, sheetOf, textOn } from "../../../../ui/kit/paper"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { PiecePanel } from "../../../shared/loadouts/PiecePanel"
import { confirm } from "../../../shared/message/confirm"
import { ClientData } from "../../role/RoleDefine"
import { EquipChangeType, EquipEventDefine, EquipQuality } from "../EquipDefine"
import { EquipModel } from "../EquipModel"
import { explainHats } from "./explainHats"

/** The tutorial on comparing pieces. */
const COMPARE_GUIDE = 1010
/** Seconds between two taps that count, and those in which the server's answer may come. */
const [TAP_PAUSE, ANSWER_TIME] = [0.2, 1]
/** Seconds until what was taken off may be put on again: the same button does it, and the finger may still be tapping. */
const SWAP_PAUSE = 0.7
/** From this quality on a piece lies in its own light. */
const SHINES_FROM = EquipQuality.PURPLE
/** How round the corners of its buttons are. */
const ROUND = 29

/** Sets a new piece beside the one worn in its place, to be worn or sold. */
export class EquipEditView extends BaseView {
  declare openArgs: [equipId: number]
  override poolTime = -1
  readonly #model = IS(EquipModel)
  #worn!: PiecePanel
  #offered!: PiecePanel
  #currentEquipId = 0
  #wearingEquipId = 0
  /** What was worn when the view opened. */
  #oriWearEquipId = 0
  #curLocation = 0
  #curIcon = ""
  #isAllHigher = false
  #waitingBack = false
  #answerTimer = 0
  #canWear = true
  #pause = 0
  #shine = 0

  override onInit(): void {
    this.#worn = new PiecePanel(this, this.need("panels/worn"))
    this.#offered = new PiecePanel(this, this.need("panels/offered"))
    this.onClick("panels/offered/buttons/btnWear", () => this.#wear())
    this.onClick("panels/offered/buttons/btnSell", () => this.#trySell())
  }

  override leave(): void {
    const worn = this.#model.getEquipByLocation(this.#curLocation)?.equip_id ?? 0
    if (worn !== this.#oriWearEquipId) normalEvent.emit(EquipEventDefine.EQUIP_TRY_PLAY_ROLE_EFFECT, this.#curLocation)
    this.#oriWearEquipId = worn
    this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.EQUIP_LIST_INIT, () => this.#onChange(EquipChangeType.UPDATE))
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#onChange)
    this.addEvent(EquipEventDefine.EQUIP_REMOVE, this.#onRemove)
  }

  override onAfterOpen(): void {
    const [equipId] = this.openArgs
    const piece = this.#model.getEquipInfoByEquipId(equipId)
    // It may have been sold or put on while the view was coming.
    if (!piece || piece.location) {
      this.close()
      return
    }
    const { part, icon } = configEquipment.getDataByKey(piece.config_id)!
    this.#canWear = true
    this.#currentEquipId = equipId
    this.#curLocation = part
    this.#curIcon = icon
    this.#wearingEquipId = this.#oriWearEquipId = this.#model.getEquipByLocation(part)?.equip_id ?? 0
    this.#layOut()
    this.need("panels", Clip).play()
  }

  override onBeforeClose(): void {
    this.#model.clearEquipRemindByIcon(this.#curIcon)
    this.#currentEquipId = this.#wearingEquipId = this.#oriWearEquipId = this.#curLocation = 0
    this.#curIcon = ""
    this.#waitingBack = false
    this.#shine = 0
    explainHats("EquipTempBagView")
  }

  #layOut(): void {
    const offered = this.#model.getEquipInfoByEquipId(this.#currentEquipId)
    if (!offered) {
      this.leave()
      return
    }
    const worn = this.#model.getEquipInfoByEquipId(this.#wearingEquipId)
    this.#worn.node.active = !!worn
    this.need("panels/offered/buttons/btnSell").active = !!worn
    if (worn) {
      this.#worn.show(worn)
      this.#explain()
    }
    this.#offered.show(offered)
    this.#isAllHigher = this.#offered.compare(offered, worn)
    // A hasty finger takes the green button, so that one is always the wiser choice. The places stay.
    const isGain = this.need("panels/offered/head/imgBetter").active
    this.#paint("btnWear", isGain ? "go" : "quiet")
    this.#paint("btnSell", isGain ? "quiet" : "go")
    this.need("panels/offered/head/imgNew").active = this.#model.checkNeedShowRemindIcon(this.#curIcon)
    this.#showLight(configEquipment.getDataByKey(offered.config_id)!.quality)
    normalEvent.emit(EquipEventDefine.EQUIP_EDIT_VIEW_OPEN)
  }

  #paint(name: string, look: Look): void {
    const path = `panels/offered/buttons/${name}`
    this.need(path, Sprite).picture = sheetOf(look, ROUND)
    this.need(path, Button).pressedPicture = pressedOf(look, ROUND)
    Object.assign(this.need(`${path}/Label`, Label), textOn(look))
  }

  #showLight(quality: EquipQuality): void {
    this.removeUIEffect(this.#shine)
    this.#shine = 0
    if (quality < SHINES_FROM) return
    const place = this.need("panels/offered/head/shine")
    this.#shine = this.addUIEffect("prefab/ui-effect/Qx_tx_zhuangbei_beiguang", place, -1, { x: 0, y: 0 }, 0.8)
  }

  #wear(): void {
    if (!this.#canWear || this.#waitingBack) return
    this.#rest(TAP_PAUSE)
    if (!this.#isWearable()) {
      tip(Texts.WrongCalling)
      return
    }
    ISN("EquipControl").reqWearEquip(this.#currentEquipId)
    this.#model.clearEquipRemindByIcon(this.#curIcon)
    if (!this.#wearingEquipId) {
      normalEvent.emit(EquipEventDefine.EQUIP_TRY_PLAY_ROLE_EFFECT, this.#curLocation)
      this.close()
      return
    }
    this.#waitingBack = true
    this.removeTimer(this.#answerTimer)
    this.#answerTimer = this.addTimer(ANSWER_TIME, 1, () => {
      this.#waitingBack = false
    })
  }

  #rest(seconds: number): void {
    this.#canWear = false
    this.removeTimer(this.#pause)
    this.#pause = this.addTimer(seconds, 1, () => {
      this.#canWear = true
    })
  }

  #isWearable(): boolean {
    const piece = this.#model.getEquipInfoByEquipId(this.#currentEquipId)
    if (!piece) return false
    const { wearable } = configEquipment.getDataByKey(piece.config_id)!
    return !wearable || wearable === configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.type
  }

  /** The piece that was worn becomes the one on offer: it can be sold now, or worn again. */
  #onChange(type: EquipChangeType): void {
    if (type !== EquipChangeType.UPDATE) return
    this.removeTimer(this.#answerTimer)
    this.#waitingBack = false
    const worn = this.#model.getEquipByLocation(this.#curLocation)?.equip_id ?? 0
    if (worn !== this.#wearingEquipId) {
      this.#currentEquipId = this.#wearingEquipId
      this.#wearingEquipId = worn
      this.#rest(SWAP_PAUSE)
    }
    this.#layOut()
  }

  #trySell(): void {
    if (this.#waitingBack) return
    if (!this.#isAllHigher || !this.#isWearable()) {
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
    audioMgr.playSound("common_jinbi")
    ISN("EquipControl").reqSellEquip([this.#currentEquipId])
    this.leave()
  }

  #onRemove(equipId: number): void {
    if (equipId === this.#currentEquipId) this.leave()
  }

  #explain(): void {
    if (ISN("RoleDataCache").getClientDataByNum(ClientData.Equip, "replaceable_num")) return
    ISN("RoleControl").send_3_29(ClientData.Equip, 1, "replaceable_num", "1")
    ISN("GuideModel").openGuide(COMPARE_GUIDE)
  }
}
