import type { Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ItemIdDefine } from "../../../config/contract/goods"
import { PrivilegeCardEffect } from "../../../config/contract/privileges"
import { textWith } from "../../../core/util/textWith"
import { tip } from "../../../ui/text/tip"
import { owned } from "../../shared/prices"
import { EquipEventDefine, EquipQuality } from "./EquipDefine"
import { EquipQueries } from "./EquipQueries"

declare global {
  interface Singletons {
    EquipModel: EquipModel
  }
}

const ANY_QUALITY = 0

/**
 * Opens treasure boxes: single ones, batches, or automatically. Automatic opening works in rounds. Each round opens a
 * batch, keeps the pieces that match the player's conditions, and sells the others. The reply to the sale starts the
 * next round. `MainView_BoxInfo` shows each round.
 */
export class EquipModel extends EquipQueries {
  isAutoOpen = false
  /** Pieces up to this quality are sold at once when the player opens a batch. */
  batchQuality = EquipQuality.WHITE
  /** Other goods from a box that the player opened. The main screen shows them after the piece. */
  waitShwoReward: readonly Reward[] | null = null
  /** Icons of new looks that are marked as new. */
  readonly waitRemindFigures = new Set<string>()

  // Manual opening

  /** Opens one box. If there is none, shows where to get more and returns false. */
  tryOpenBox(): boolean {
    if (this.#boxes <= 0) {
      uiMgr.openView("ItemGetWayView", ConfigGlobal.box_goods_id)
      return false
    }
    ISN("EquipControl").reqOpenBox()
    return true
  }

  tryMultiOpenBox(num: number, quality: EquipQuality): void {
    if (this.#boxes < num) tip(Texts.OutOfBoxes)
    else ISN("EquipControl").reqMutiOpenBox(num, quality)
  }

  /** Handles the new pieces from opened boxes. `equipIds` starts with the best piece. */
  doAfterOpenBox(equipIds: readonly number[]): void {
    const show = (...values: [id: number, sellsAll: boolean, tellsKept?: boolean]) =>
      normalEvent.emit(EquipEventDefine.OPEN_EQUIP_EDITOR_VIEW, ...values)
    const [first = 0] = equipIds
    // The server may give pieces that these tables lack.
    const known = equipIds.filter(id => this.getEquipInfoByEquipId(id))
    if (this.isAutoOpen && !known.length) {
      this.setAutoOpen(false)
      ISN("CommonControl").offerNewVersion()
    } else if (this.isAutoOpen && this.#boxes <= 0) {
      tip(Texts.LastBox)
      this.setAutoOpen(false)
    }
    if (!this.isAutoOpen) {
      show(first, false)
      return
    }
    const kept = known.filter(id => this.checkEquipIsConditionOk(id))
    if (!kept.length) {
      show(first, true)
      return
    }
    const rest = known.filter(id => !kept.includes(id))
    if (rest.length) ISN("EquipControl").reqSellEquip(rest)
    show(kept[0]!, false, true)
  }

  /** Opens the comparison of a new piece with the worn one. */
  tryOpenEquipEditView(equipId: number): void {
    const piece = this.getEquipInfoByEquipId(equipId)
    if (!piece) return
    const { part } = configEquipment.getDataByKey(piece.config_id)!
    if (this.getEquipByLocation(part) !== piece) uiMgr.openView("EquipEditView", equipId)
  }

  /** Marks a look as new, unless the player owns it or the hero's level unlocks it. */
  trySetEquipRemindIcon(icon: string, unlockLevel: number): void {
    if (!icon || (unlockLevel > 0 && ISN("RoleDataCache").GetLevel() >= unlockLevel)) return
    for (const id of this.cache.equipCidToGot) if (configEquipment.getDataByKey(id)?.icon === icon) return
    this.waitRemindFigures.add(icon)
  }

  clearEquipRemindByIcon(icon: string): void {
    this.waitRemindFigures.delete(icon)
  }

  checkNeedShowRemindIcon(icon: string): boolean {
    return this.waitRemindFigures.has(icon)
  }

  // Automatic opening

  getAutoOpen(): boolean {
    return this.isAutoOpen
  }

  setAutoOpen(on: boolean): void {
    if (on === this.isAutoOpen) return
    this.isAutoOpen = on
    normalEvent.emit(EquipEventDefine.AUTO_OPEN_STATUS_CHANGE)
  }

  /** Starts a round. */
  tryAutoMultiOpenBox(): void {
    const num = Math.min(this.getSelectAutoMultiNum(), this.#boxes)
    if (num <= 0) tip(Texts.OutOfBoxes)
    else ISN("EquipControl").reqMutiOpenBox(num, ANY_QUALITY)
  }

  /** Resumes after a pause, unless the player still has to decide about a piece. `force` ignores open windows. */
  tryReStartAutoOpen(force = false): void {
    if (!this.isAutoOpen) return
    if (!force && (uiMgr.getOpenView("EquipTempBagView") || uiMgr.getOpenView("EquipEditView"))) return
    const waiting = this.getEmptyEquipIdList(true, 0)
    if (!waiting.length) this.tryAutoMultiOpenBox()
    else if (!waiting.some(id => this.checkEquipIsConditionOk(id))) ISN("EquipControl").reqSellEquip(waiting)
  }

  /** Handles arena tickets and other goods from opened boxes. */
  onGetTicketByOpenBox(rewards: readonly Reward[]): void {
    if (!this.isAutoOpen) this.waitShwoReward = rewards
    else if (this.checkAutoStopByGetTicket() && this.hasAllTickets()) {
      this.setAutoOpen(false)
      tip(Texts.TicketsFull)
    }
  }

  hasAllTickets(): boolean {
    const most =
      ConfigGlobal.pvp_ticket_max + ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.CHALLENGE)
    return owned(ItemIdDefine.ArenaTicket) >= most
  }

  // Comparing pieces

  /** Whether a piece has the minimum quality and matches any of the active attribute conditions. */
  checkEquipIsConditionOk(equipId: number): boolean {
    const piece = this.getEquipInfoByEquipId(equipId)
    if (!piece) return false
    const { quality, attr } = this.cache.openCondition
    if (configEquipment.getDataByKey(piece.config_id)!.quality < quality) return false
    const used = attr.filter(({ isUsing }) => isUsing)
    const has = (id: number) => !id || piece.rand_attr.some(({ k }) => k === id)
    return !used.length || used.some(set => set.attr.every(has))
  }

  /** Whether the hero's calling can wear a piece. */
  isWearable(equipId: number): boolean {
    const piece = this.getEquipInfoByEquipId(equipId)
    if (!piece) return false
    const { wearable } = configEquipment.getDataByKey(piece.config_id)!
    return !wearable || wearable === configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.type
  }

  /** Whether a piece has no lower and at least one higher base attribute than the worn piece, or nothing is worn. */
  checkIsBetterEquip(equipId: number): boolean {
    const piece = this.getEquipInfoByEquipId(equipId)
    if (!piece) return false
    const worn = this.getEquipByLocation(configEquipment.getDataByKey(piece.config_id)!.part)
    if (!worn) return true
    const values = new Map(piece.base_attr.map(({ k, v }) => [k, v]))
    const gains = worn.base_attr.map(({ k, v }) => (values.get(k) ?? 0) - v)
    return gains.every(gain => gain >= 0) && gains.some(gain => gain > 0)
  }

  checkHasEmptyBetterEquip(): boolean {
    return this.getEmptyEquipIdList(false, 0).some(id => this.checkIsBetterEquip(id))
  }

  checkNumUnlock(size: number): boolean {
    return ConfigGlobal.batch_auto_open_box.some(([level, num]) => num === size && this.cache.boxInfo.lv >= level)
  }

  getMultiNumName(size: number): string {
    return GetLanguage(Texts.OneBox - 1 + size) || textWith(Texts.BoxCount, size)
  }

  // Settings of automatic opening

  tryLoadLocalInfo(): void {
    const { cache } = this
    if (cache.hasLoadInfo) return
    cache.loadLocalOpenConditionData()
    cache.loadLocalStopByTicketData()
    cache.loadLocalSelectAutoMultiNum()
    cache.hasLoadInfo = true
  }

  getQualityCondition(): EquipQuality {
    return this.cache.openCondition.quality
  }

  setQualityCodition(quality: number): void {
    this.cache.openCondition.quality = quality
    this.cache.saveLocalOpenConditionData()
  }

  getAttrConditionUseFlag(set: number): boolean {
    return this.cache.openCondition.attr[set]!.isUsing
  }

  setAttrConditionUseFlag(set: number, on: boolean): void {
    this.cache.openCondition.attr[set]!.isUsing = on
    this.cache.saveLocalOpenConditionData()
  }

  getAttrConditionByIdx(set: number, slot: number): number {
    return this.cache.openCondition.attr[set]!.attr[slot]!
  }

  setAttrConditionDetail(set: number, slot: number, attrId: number): void {
    this.cache.openCondition.attr[set]!.attr[slot] = attrId
    this.cache.saveLocalOpenConditionData()
  }

  checkAutoStopByGetTicket(): boolean {
    return this.cache.autoStopByGetTicket
  }

  setAutoStopByGetTicket(on: boolean): void {
    if (on === this.cache.autoStopByGetTicket) return
    this.cache.autoStopByGetTicket = on
    this.cache.saveLocalStopByTicketData()
  }

  getSelectAutoMultiNum(): number {
    return this.cache.selectAutoMultiNum
  }

  setSelectAutoMultiNum(size: number): void {
    if (size === this.cache.selectAutoMultiNum) return
    this.cache.selectAutoMultiNum = size
    this.cache.saveLocalSelectAutoMultiNum()
  }

  get #boxes(): number {
    return owned(ConfigGlobal.box_goods_id)
  }
}
