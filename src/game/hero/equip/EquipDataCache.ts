import type { EquipInfo, KV, Messages } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../config/contract/character"
import { EquipChangeType, FigurePart, LOCATIONS } from "../../../config/contract/equipment"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { countRed } from "../../../ui/red/countRed"
import { heroKey } from "../../shared/heroKey"
import { owned } from "../../shared/prices"
import { RoleEventDefine } from "../role/RoleDefine"
import { BoxChangeType, EquipEventDefine, EquipQuality, locationToCanFigure } from "./EquipDefine"

declare global {
  interface Singletons {
    EquipDataCache: EquipDataCache
  }
}

type BoxInfo = Messages["equip.equip_box_info_s2c"]

/** The pieces that automatic opening keeps. */
interface OpenCondition {
  /** The lowest quality. */
  quality: EquipQuality
  /** Two conditions of two random attributes each. 0: any attribute. */
  attr: { isUsing: boolean; attr: number[] }[]
}

/** The tutorial about upgrading the box. */
const BOX_GUIDE = 50003
/** Seconds between the messages about better chances and about larger batches. */
const SECOND_MESSAGE = 1.5

/** The received state of equipment, treasure box, looks and presets, and the settings of automatic opening. */
export class EquipDataCache {
  /** The pieces of all presets, worn or not. */
  equipList: EquipInfo[] = []
  boxInfo: BoxInfo = { lv: 1, exp: 0, etime: 0 }
  /** The preset in use, and the names of those that are unlocked. */
  tabInfo: Messages["equip.equip_tab_info_s2c"] = { tab: 1, unlock_list: [{ k: 1, s: "" }] }
  readonly locationToFigure = new Map<number, number>()
  /** Config ids of all pieces that the player has ever owned. */
  readonly equipCidToGot = new Set<number>()
  openCondition: OpenCondition = defaultCondition()
  /** Whether automatic opening stops when the player has the maximum of arena tickets. */
  autoStopByGetTicket = false
  selectAutoMultiNum = 1
  hasLoadInfo = false
  /** Whether the box's level has been received. The first received level isn't an upgrade, so no message is shown. */
  #hasBoxInfo = false
  #isBoxExplained = false
  /** Automatic opening waits for the list of pieces after a reconnect. */
  #resumesWithList = false

  constructor() {
    normalEvent.on(RoleEventDefine.ROLE_RES_UPDATE, this.#onCurrency, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onReconnect, this)
  }

  clear(): void {
    normalEvent.off(RoleEventDefine.ROLE_RES_UPDATE, this.#onCurrency, this)
    normalEvent.off(LoginEventDefine.RECONNECT_NET_LINK, this.#onReconnect, this)
  }

  // Pieces

  initEquipList(list: readonly EquipInfo[]): void {
    this.equipList = list.filter(isKnown)
    normalEvent.emit(EquipEventDefine.EQUIP_LIST_INIT)
    if (!this.#resumesWithList) return
    this.#resumesWithList = false
    ISN("EquipModel").tryReStartAutoOpen()
  }

  updateEquipList(type: EquipChangeType, changeList: readonly EquipInfo[], subType: number): void {
    if (type === EquipChangeType.ADD) for (const piece of changeList.filter(isKnown)) this.#add(piece, subType)
    else this.#change(type, type === EquipChangeType.UPDATE ? changeList.filter(isKnown) : changeList)
    normalEvent.emit(EquipEventDefine.EQUIP_LIST_UPDATE, type, subType)
  }

  #add(piece: EquipInfo, subType: number): void {
    const { part, icon, unlock_level, quality } = configEquipment.getDataByKey(piece.config_id)!
    if (locationToCanFigure.has(part)) ISN("EquipModel").trySetEquipRemindIcon(icon, unlock_level)
    if (quality > EquipQuality.GOLD) askForRating()
    this.equipList.push(piece)
    normalEvent.emit(EquipEventDefine.EQUIP_ADD, piece.equip_id, subType)
  }

  #change(type: EquipChangeType, changes: readonly EquipInfo[]): void {
    const model = ISN("EquipModel")
    const before = LOCATIONS.map(location => model.getWearEquipCfgIdByLocation(location))
    const byId = new Map(changes.map(piece => [piece.equip_id, piece]))
    for (let i = this.equipList.length - 1; i >= 0; i--) {
      const { equip_id } = this.equipList[i]!
      const change = byId.get(equip_id)
      if (!change) continue
      if (type === EquipChangeType.UPDATE) {
        this.equipList[i] = change
        normalEvent.emit(EquipEventDefine.EQUIP_INFO_UPDATE, equip_id)
      } else {
        this.equipList.splice(i, 1)
        normalEvent.emit(EquipEventDefine.EQUIP_REMOVE, equip_id)
      }
    }
    const now = LOCATIONS.map(location => model.getWearEquipCfgIdByLocation(location))
    if (now.some((cfgId, i) => cfgId && !before[i]) && !model.hasWaiting()) model.tryReStartAutoOpen(true)
    if (LOCATIONS.some((location, i) => locationToCanFigure.has(location) && now[i] !== before[i]))
      normalEvent.emit(EquipEventDefine.EQUIP_SKIN_UPDATE)
  }

  // The treasure box

  updateBoxInfo(box: BoxInfo): void {
    const before = this.boxInfo
    this.boxInfo = box
    let change: BoxChangeType | undefined
    if (before.lv && before.lv !== box.lv) {
      change = BoxChangeType.lvUp
      if (this.#hasBoxInfo) showBoxBenefits(before.lv, box.lv)
    } else if (before.exp !== box.exp) change = BoxChangeType.expAdd
    this.#hasBoxInfo = true
    this.#explainBox()
    normalEvent.emit(EquipEventDefine.BOX_INFO_UPDATE, change)
  }

  /** Returns 1 if the player can pay the next step towards the box's next level. */
  getBoxProgressRedPoint(): number {
    const step = this.#upgradableRow()?.expend[this.boxInfo.exp]
    return Number(!!step && owned(step[0]) >= step[1])
  }

  /** Returns 1 if every step is paid and the upgrade can start. */
  getBoxUpgradeRedPoint(): number {
    const row = this.#upgradableRow()
    return Number(!!row && this.boxInfo.exp >= row.expend.length)
  }

  /** Returns the row of the box's level. Returns undefined during an upgrade and at the highest level. */
  #upgradableRow() {
    const { lv, etime } = this.boxInfo
    return etime || lv >= configTreasure_level.rows.length ? undefined : configTreasure_level.getDataByKey(lv)
  }

  /** Starts the box tutorial once. While a window or another tutorial is open, it waits for the next change of gold. */
  #explainBox(): void {
    if (!this.#hasBoxInfo || this.boxInfo.lv > 1 || this.#isBoxExplained) return
    if (uiMgr.isOpenGuide || !uiMgr.isMainScreenFree()) return
    if (!this.getBoxProgressRedPoint() && !this.getBoxUpgradeRedPoint()) return
    this.#isBoxExplained = true
    ISN("GuideModel").openGuide(BOX_GUIDE)
  }

  // Unlocked looks, chosen looks and presets

  setEquipGot(configIds: readonly number[], initial = false): void {
    const known = configIds.filter(id => configEquipment.getDataByKey(id))
    for (const id of known) this.equipCidToGot.add(id)
    if (initial) return
    const hasHead = known.some(id => configEquipment.getDataByKey(id)!.part === FigurePart.Head)
    normalEvent.emit(EquipEventDefine.EQUIP_GOT_UPDATE, hasHead)
  }

  initEquipFigure(pairs: readonly KV[]): void {
    for (const { k, v } of pairs) this.locationToFigure.set(k, v)
  }

  updateFigure(pair: KV | null | undefined): void {
    if (!pair?.k) return
    this.locationToFigure.set(pair.k, pair.v)
    normalEvent.emit(EquipEventDefine.EQUIP_FIGURE_UPDATE, pair.k)
    normalEvent.emit(EquipEventDefine.EQUIP_SKIN_UPDATE)
  }

  updateTabInfo({ tab, unlock_list }: Messages["equip.equip_tab_info_s2c"]): void {
    this.tabInfo = { tab, unlock_list }
    normalEvent.emit(EquipEventDefine.EQUIP_TAB_INFO_UPDATE)
    normalEvent.emit(EquipEventDefine.EQUIP_SKIN_UPDATE)
  }

  // Settings of automatic opening, stored on the device for each role

  getRoleSaveStr(name: string): string {
    return heroKey(`${name}_`)
  }

  saveLocalOpenConditionData(): void {
    StorageUtil.set(this.getRoleSaveStr("autoOpenCondition"), this.openCondition)
  }

  loadLocalOpenConditionData(): boolean {
    const stored = StorageUtil.get<OpenCondition>(this.getRoleSaveStr("autoOpenCondition"))
    if (stored) this.openCondition = stored
    return !!stored
  }

  saveLocalStopByTicketData(): void {
    StorageUtil.set(this.getRoleSaveStr("autoStopByTicket"), this.autoStopByGetTicket)
  }

  loadLocalStopByTicketData(): boolean {
    const stored = StorageUtil.get<boolean>(this.getRoleSaveStr("autoStopByTicket"))
    if (stored !== "") this.autoStopByGetTicket = stored
    return stored !== ""
  }

  saveLocalSelectAutoMultiNum(): void {
    StorageUtil.set(this.getRoleSaveStr("selectAutoMultiNum"), this.selectAutoMultiNum)
  }

  loadLocalSelectAutoMultiNum(): boolean {
    const stored = StorageUtil.get<number>(this.getRoleSaveStr("selectAutoMultiNum"))
    if (stored) this.selectAutoMultiNum = stored
    return !!stored
  }

  #onCurrency(id: number): void {
    if (id === PlayerAttr.ROLE_ATTR_GOLD) this.#explainBox()
  }

  /** Replies may have been lost with the connection, so automatic opening waits for the list that the server sends. */
  #onReconnect(): void {
    this.#resumesWithList = true
  }
}

/** Keeps blue and better pieces with any attributes. */
function defaultCondition(): OpenCondition {
  return { quality: EquipQuality.BLUE, attr: [0, 1].map(() => ({ isUsing: true, attr: [0, 0] })) }
}

/** Whether a piece has a table row. Without one it can't be shown or compared. */
function isKnown({ config_id }: EquipInfo): boolean {
  const hasRow = !!configEquipment.getDataByKey(config_id)
  if (!hasRow) printLogErr("there is no equipment", config_id)
  return hasRow
}

/** Asks the player to rate the game, once per role and device. */
function askForRating(): void {
  const key = heroKey("GameEvaluatePop")
  if (StorageUtil.isOn(key)) return
  NativeToJs.storePraiseGuide()
  StorageUtil.set(key, 1)
}

/** Shows the benefits of a new box level: a better chance of the best quality, and larger batches. */
function showBoxBenefits(oldLevel: number, newLevel: number): void {
  const chances = configTreasure_level.getDataByKey(newLevel)?.pro_quality ?? []
  const quality = Math.max(0, ...chances.filter(([, rate]) => rate > 0).map(([quality]) => quality))
  const rateOf = (level: number) =>
    configTreasure_level.getDataByKey(level)?.pro_quality.find(entry => entry[0] === quality)?.[1] ?? 0
  const messages = ISN("MessageView")
  messages.onEquipBoxShowEffect(quality, rateOf(oldLevel), rateOf(newLevel))
  const sizeOf = (level: number) => ConfigGlobal.batch_auto_open_box.findLast(([from]) => from <= level)?.[1] ?? 0
  const [before, now] = [sizeOf(oldLevel), sizeOf(newLevel)]
  if (before !== now) normalTimer.start(SECOND_MESSAGE, 1, () => messages.onLevelUpShowEffect(before, now))
}

const cache = () => ISN("EquipDataCache")
countRed("btnBox/btnBuy", () => cache().getBoxProgressRedPoint())
countRed("btnBox/btnUpgrade", () => cache().getBoxUpgradeRedPoint())
countRed("boxUpgradeBtnUpgradeShow", () => cache().getBoxUpgradeRedPoint())
