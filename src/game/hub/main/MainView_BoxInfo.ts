import type { Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import type { Point } from "../../../base/V2"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { EquipChangeType } from "../../../config/contract/equipment"
import { OpenFunction } from "../../../config/contract/functions"
import { GainBuffType } from "../../../config/contract/gainBuffs"
import { PrivilegeCardEffect } from "../../../config/contract/privileges"
import { StringUtil } from "../../../core/util/StringUtil"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { platform } from "../../../engine/platform"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { EquipEventDefine } from "../../hero/equip/EquipDefine"
import { GainBuffEventDefine, GainBuffItemId } from "../../hero/gainBuff/GainBuffDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { owned } from "../../shared/prices"
import { frameOf } from "../../shared/widgets/frameOf"
import { GainBuff } from "../../shared/widgets/GainBuff"

/** Milliseconds after which taps work again if an opening hasn't finished. */
const OPENING_TIMEOUT = 5000
/** From this level on the player is asked for the app's permissions. */
const ASK_FROM_LEVEL = 3

/** Like `CommonEventDefine.FLY_COIN`, for experience. Only the main screen uses it. */
export const FLY_EXP = event<[from: Readonly<Point>]>("FLY_EXP")

/** The currencies that a sale brings, with their fly animations. */
const proceeds = [
  { name: "gold", gtid: 1, flight: CommonEventDefine.FLY_COIN },
  { name: "exp", gtid: 3, flight: FLY_EXP },
] as const
/** Seconds for which the amounts are shown. */
const GAINS_SHOW = 1.15

/** Seconds between the steps of an opening at normal speed: lid, light, equipment piece, window. */
const LIGHT_AFTER = 0.1
const PIECE_AFTER = 0.8
const CHOICE_AFTER = 0.5

/** The light's animation by the quality of the equipment piece; "" for none. */
const lights = ["", "", "green", "blue", "purple", "orange", "red", "pink", "color", "golden", "golden"]
const LIGHT = "prefab/ui-effect/Qx_tx_chouka"
/** Nodes for further pieces behind the best one, the nearest first. */
const BEHIND = [3, 4, 1, 2].map(i => `others/other${i}`)
/** From this quality on a piece has rays behind it. */
const RARE = 5

/** The treasure box. Opens boxes, shows the equipment found, and lets the player equip or sell it. */
export class MainView_BoxInfo extends BaseSubView {
  #chest!: SpineSkeleton
  #buff!: GainBuff
  /** When the current opening began, in milliseconds; 0 if none is running. */
  #openedAt = 0
  #saleTimer = 0
  #gainsTimer = 0
  /** Automatic opening has kept pieces, and continues when the player has worn or sold them. */
  #isChoicePending = false

  override onInit(): void {
    this.#chest = this.need("btnBox/chest", SpineSkeleton)
    this.#buff = new GainBuff(this.need("buff"), this, GainBuffType.BoxBuff, GainBuffItemId[GainBuffType.BoxBuff])
    this.onClick("btnBox", () => this.#onOpenClick())
    this.onClick("btnAuto", () => this.#onAutoOpenClick())
    this.onClick("btnLevel", () => uiMgr.openView("BoxUpgradeView"))
    const level = this.need("btnLevel")
    this.addRedPoint("btnBox", level, { x: level.width / 2 - 6, y: level.height / 2 - 4 })
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.OPEN_EQUIP_EDITOR_VIEW, this.#open)
    this.addEvent(EquipEventDefine.EQUIP_LIST_INIT, this.#showPiece)
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#onPieces)
    this.addEvent(EquipEventDefine.EQUIP_SELL, this.#onSold)
    this.addEvent(EquipEventDefine.AUTO_OPEN_STATUS_CHANGE, this.#showAuto)
    this.addEvent(RoleEventDefine.ROLE_INFO_INIT, this.#showAuto)
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#showAuto)
    this.addEvent(EquipEventDefine.BOX_INFO_UPDATE, this.#showLevel)
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#showCount)
    this.addEvent(BagEventDefine.GOODS_BOX_UPDATE, () => {
      this.#showCount()
      this.need("btnBox/imgCount", Clip).play()
    })
    this.addEvent(GainBuffEventDefine.GAINBUFF_INFO_UPDATE, () => this.#buff.update())
  }

  override onAfterOpen(): void {
    this.#openedAt = 0
    this.every(1, () => this.#buff.update())
    this.#buff.update()
    this.#showIdle()
    this.#showCount()
    this.#showLevel()
    this.#showAuto()
  }

  // Taps

  #onOpenClick(): void {
    if (ISN("RoleDataCache").GetLevel() >= ASK_FROM_LEVEL && !NativeToJs.PermissionCache) {
      NativeToJs.PermissionCache = true
      NativeToJs.checkPermissions()
    }
    if (this.#stopAndOffer() && ISN("EquipModel").tryOpenBox()) this.#chest.setAnimation(0, "idle")
  }

  #onAutoOpenClick(): void {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_AUTO_OPEN, true)) return
    if (this.#stopAndOffer()) uiMgr.openView("EquipAutoOpenView")
  }

  /**
   * Offers waiting pieces, and stops automatic opening unless it waits for that choice. Returns true if there were no
   * pieces and no opening is running.
   */
  #stopAndOffer(): boolean {
    const isOffered = !this.#isBusy && this.#showWaiting()
    if (!isOffered || !this.#isChoicePending) ISN("EquipModel").setAutoOpen(false)
    return !this.#isBusy && !isOffered
  }

  get #isBusy(): boolean {
    return this.#openedAt > 0 && platform.now() - this.#openedAt < OPENING_TIMEOUT
  }

  /** Opens the window for waiting pieces. Returns false if there are none, apart from those about to be worn. */
  #showWaiting(): boolean {
    const model = ISN("EquipModel")
    const waiting = model.getEmptyEquipIdList(true, 0).filter(id => !ISN("EquipControl").isWearing(id))
    if (waiting.length > 1) uiMgr.openView("EquipTempBagView")
    else if (waiting.length) model.tryOpenEquipEditView(waiting[0]!)
    return waiting.length > 0
  }

  // An opening

  #open(equipId: number, sellsAll: boolean, tellsKept = false): void {
    const speed = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.LAMSPEED) > 0 ? 2 : 1
    const piece = ISN("EquipModel").getEquipInfoByEquipId(equipId)
    this.#openedAt = platform.now()
    this.#isChoicePending = false
    if (!piece) {
      this.#showIdle()
      return
    }
    this.#chest.setAnimation(0, "skill2", false)
    this.#chest.timeScale = speed
    const { quality } = configEquipment.getDataByKey(piece.config_id)!
    this.after(LIGHT_AFTER / speed, () => this.#showLight(quality))
    this.after((LIGHT_AFTER + PIECE_AFTER) / speed, () => {
      this.#showPiece()
      if (sellsAll && ISN("EquipModel").isAutoOpen) this.#sellLater(speed)
      this.after(CHOICE_AFTER / speed, () => this.#end(sellsAll, tellsKept))
    })
  }

  #showLight(quality: number): void {
    audioMgr.playSound(`common_baoxiang${quality}`)
    if (!lights[quality]) return
    this.addUIEffect(LIGHT, this.need("btnBox/light"), 1.2, { x: 0, y: 0 }, 1, effect => {
      effect.aniName = lights[quality]!
    })
  }

  #sellLater(speed: number): void {
    this.removeTimer(this.#saleTimer)
    this.#saleTimer = this.after((ConfigGlobal.box_delay_time / 1000 + 0.5) / speed, () => {
      const model = ISN("EquipModel")
      if (!model.isAutoOpen) return
      const waiting = model.getEmptyEquipIdList(true, 0)
      // Earlier pieces may match the player's filter for pieces to keep.
      const unwanted = waiting.filter(id => !model.checkEquipIsConditionOk(id))
      if (unwanted.length) ISN("EquipControl").reqSellEquip(unwanted)
      if (unwanted.length < waiting.length) this.#end(false, true)
    })
  }

  #end(sellsAll: boolean, tellsKept: boolean): void {
    this.#openedAt = 0
    const model = ISN("EquipModel")
    if (tellsKept) tip(Texts.KeptByRule)
    if (sellsAll && model.isAutoOpen) return
    this.#isChoicePending = model.isAutoOpen
    // Automatic opening doesn't interrupt the player in other windows.
    if (model.isAutoOpen && !uiMgr.isMainScreenFree()) return
    this.#showWaiting()
    const { waitShwoReward } = model
    if (waitShwoReward?.length) uiMgr.openView("GoodsGetView", waitShwoReward)
    model.waitShwoReward = null
  }

  // Display

  #onPieces(type: EquipChangeType, subType: number): void {
    if (subType === 1) return
    if (type === EquipChangeType.ADD && subType === 0) ISN("EquipModel").setAutoOpen(false)
    this.#showPiece()
  }

  /** Shows the best waiting piece over the open box, and up to four others behind it. */
  #showPiece(): void {
    const model = ISN("EquipModel")
    const [best, ...others] = model
      .getEmptyEquipIdList(true, 0)
      .map(id => configEquipment.getDataByKey(model.getEquipInfoByEquipId(id)!.config_id)!)
    const shown = this.need("btnBox/piece")
    const isNew = !!best && !shown.active
    shown.active = !!best
    if (isNew) need(shown, "", Clip).play(best.quality >= RARE ? "triumph" : "emerge", true)
    if (best) {
      need(shown, "rays").active = best.quality >= RARE
      need(shown, "rays", Sprite).picture = `kit/rays-160/q${best.quality}`
      this.#showPaper("imgFrame", best.quality)
      this.loadIcon(need(shown, "imgIcon", Sprite), best.atlas, best.icon)
      for (const [i, name] of BEHIND.entries()) this.#showPaper(name, others[i]?.quality)
      this.#chest.setAnimation(0, "idle1")
    } else if (!this.#isBusy) this.#showIdle()
  }

  #showPaper(name: string, quality: number | undefined): void {
    const sprite = this.need(`btnBox/piece/${name}`, Sprite)
    sprite.node.active = quality !== undefined
    if (quality) this.loadIcon(sprite, ...frameOf(quality))
  }

  #showIdle(): void {
    this.#openedAt = 0
    this.#chest.timeScale = 1
    const isWaiting = ISN("EquipModel").hasWaiting()
    if (isWaiting) this.#showPiece()
    else {
      this.need("btnBox/piece").active = false
      this.#chest.setAnimation(0, "idle")
    }
  }

  /** Shows how much gold and experience a sale brought, and lets them fly to their counters. */
  #onSold(rewards: readonly Reward[]): void {
    this.#chest.setAnimation(0, "skill1", false)
    this.after(0.5, () => {
      if (!this.#isBusy) this.#showIdle()
      const place = this.need("btnBox").toWorld({ x: 0, y: 40 })
      const gains = this.need("gains")
      for (const { name, gtid, flight } of proceeds) {
        const num = rewards.reduce((sum, reward) => sum + (reward.gtid === gtid ? reward.num : 0), 0)
        need(gains, name).active = num > 0
        if (!num) continue
        need(gains, `${name}/txtNum`, Label).text = `+${StringUtil.GetNumString(num)}`
        // Automatic opening continues behind panels, but nothing should fly over them.
        if (this.parentView?.hasActivePanel()) normalEvent.emit(RoleEventDefine.ROLE_MONET_UPDATE)
        else normalEvent.emit(flight, place)
      }
      gains.active = true
      need(gains, "", Clip).play("float", true)
      this.removeTimer(this.#gainsTimer)
      this.#gainsTimer = this.after(GAINS_SHOW, () => {
        gains.active = false
      })
    })
  }

  #showCount(): void {
    const count = owned(ConfigGlobal.box_goods_id)
    this.need("btnBox/imgCount/txtNum", Label).text = StringUtil.GetNumString(count)
  }

  #showLevel(): void {
    const { lv } = ISN("EquipModel").getBoxInfo()
    this.need("btnLevel/txtLevel", Label).text = `Lv. ${lv}`
    const skeleton = `effect/screen/chest_${configTreasure_level.getDataByKey(lv)?.skin ?? 1}`
    if (skeleton === this.#chest.skeleton) return
    this.#chest.skeleton = skeleton
    if (!this.#isBusy) this.#showIdle()
  }

  #showAuto(): void {
    const { isAutoOpen } = ISN("EquipModel")
    if (!isAutoOpen) this.removeTimer(this.#saleTimer)
    this.need("btnAuto/gear").active = isAutoOpen
    this.need("btnAuto/lock").active = !ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_AUTO_OPEN)
  }
}
