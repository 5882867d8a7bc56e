/*
 * Keeps what the server has sent about the player's own hero and answers questions about it.
 * Values of the hero's record go into the inherited `roleInfo`, either through `write` or
 * directly; open functions, client records, refills and red dots have collections of their own. A
 * change is stored before the event that announces it, so listeners can read the new state from
 * here. Replies with a code other than 0 change nothing.
 */
import type {
  ClientData as ClientRecord,
  GoodsRefresh,
  Messages,
  PlayerInfoList,
  PowerInfo,
  RedPointInfo,
} from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { getOrAdd } from "../../../base/getOrAdd"
import { decimal } from "../../../base/numbers"
import { PlayerAttr, type RoleRedPointSystemEnum } from "../../../config/contract/character"
import { type ClientData, NeedClearData } from "../../../config/contract/clientData"
import type { HiddenPart, OpenFunction } from "../../../config/contract/functions"
import { StringUtil } from "../../../core/util/StringUtil"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { tip } from "../../../ui/text/tip"
import { attributeText, ShowType } from "../../shared/attributes/attributeText"
import type { NotificationKind } from "../../shared/hurry/requestNotifications"
import { RES_ID_LIST, RoleEventDefine } from "./RoleDefine"
import { RolePlans } from "./RolePlans"

declare global {
  interface Singletons {
    RoleDataCache: RoleDataCache
  }
}

/** Levels that are reported to analytics. */
const REPORTED_LEVELS = [5, 10, 16, 20, 25, 30]

/**
 * The received state of the player's own hero. It sends no requests: `RoleControl` does. Its base classes contain one
 * subject each: `RoleRecord`, `RoleLooks`, `RoleJob`, `RolePreviews` and `RolePlans`.
 */
export class RoleDataCache extends RolePlans {
  /**
   * Ids are added and not removed, so a function that has opened stays open for as long as this
   * object lives.
   */
  readonly functionList = new Set<number>()
  /** The next tutorial to run. 0: all are finished. */
  guideId = 0
  /**
   * Records by system, then by key. The values are text; `getClientDataByNum` turns them into
   * numbers.
   */
  readonly clentDatas = new Map<number, Map<string, string>>()
  hideList: readonly HiddenPart[] = []
  readonly cacheSubscribeList = new Set<number>()
  readonly goodsCfgIdToRefreshInfo = new Map<number, GoodsRefresh>()
  /** Counts of the red dots that the server controls, by system and module. */
  readonly systemToRedInfos = new Map<number, Map<number, number>>()

  initRoleInfo({ role_info }: Messages["role.role_info_s2c"]): void {
    // Has to run before the values are written, since afterwards none would differ from the stored
    // ones. With 50 stored, a received 80 is listed and a received 50 isn't.
    const amounts = role_info.info_list.kv.filter(({ k, v }) => RES_ID_LIST[k] && this.roleInfo.get(k) !== v)
    for (const { k, v } of role_info.info_list.kv) this.write(k, v)
    for (const { k, s } of role_info.info_list.ks) this.write(k, s)
    for (const id of role_info.function_list) this.functionList.add(id)
    loginControl.activeServerInfo()
    // Set before the events, so listeners that check it already find it true.
    this.hasInit = true
    normalEvent.emit(RoleEventDefine.ROLE_INFO_INIT)
    // The amounts follow after the general event, when the whole record is in place.
    for (const { k } of amounts) normalEvent.emit(RoleEventDefine.ROLE_RES_UPDATE, k)
  }

  UpdateChangeInfo({ change_list }: Messages["role.role_info_change_s2c"]): void {
    // A missing list counts as empty. The event at the end is still emitted, with no ids in it.
    const { kv, ks }: PlayerInfoList = change_list ?? { kv: [], ks: [] }
    const changed: Partial<Record<number, true>> = {}
    for (const { k, v } of kv) {
      this.write(k, v)
      changed[k] = true
      // Reports levels that change during play. The level in the first record goes through
      // `initRoleInfo` and isn't reported.
      if (k === PlayerAttr.ROLE_ATTR_LVL) reportLevel(v)
    }
    for (const { k, s } of ks) {
      // The result of `write` decides whether a text counts as changed. The numbers above are
      // listed without that check.
      if (!this.write(k, s)) continue
      changed[k] = true
      if (k === PlayerAttr.ROLE_ATTR_HEAD_URL) normalEvent.emit(RoleEventDefine.ROLE_INFO_UPDATE_HEADURL)
    }
    normalEvent.emit(RoleEventDefine.ROLE_INFO_UPDATE, changed)
  }

  roleResChange({ change_info }: Messages["role.role_resource_change_s2c"]): void {
    for (const { gtid, num } of change_info) {
      // Translates the id of the goods into the id under which the record keeps the amount. Goods
      // that have no such id, or no entry in the table, are skipped.
      const id = RES_ID_LIST[gtid]
      if (!id || !configGoods.getDataByKey(gtid)) continue
      this.roleInfo.set(id, num)
      normalEvent.emit(RoleEventDefine.ROLE_RES_UPDATE, id)
    }
  }

  rolePowerChange(list: readonly PowerInfo[]): void {
    // Read before the new list replaces the old one, from which the total is taken.
    const before = this.GetPowerInfoByID(0)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_POWER_INFO, list)
    const change = this.GetPowerInfoByID(0) - before
    // The first known power, with 0 before it, gives no message, and neither does an unchanged
    // one. From 1200 to 1500 the message shows 300, and from 1500 to 1400 it shows -100.
    if (before && change) {
      audioMgr.playSound("common_reward")
      ISN("MessageView").showFightTip(change)
    }
    normalEvent.emit(RoleEventDefine.ROLE_ATTR_POWER)
  }

  UpdateRename({ code, name }: Messages["role.role_rename_s2c"]): void {
    // After a refusal the name stays and so does the window, in which the player can try another
    // one.
    if (code) return
    tip(Texts.NameSaved)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_NAME, name)
    uiMgr.close("PlayerRenameView")
    normalEvent.emit(RoleEventDefine.ROLE_RENAME)
  }

  UpdateGender({ code, gender }: Messages["role.role_change_gender_s2c"]): void {
    if (code) return
    tip(Texts.GenderChanged)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_GENDER, gender)
    uiMgr.close("PlayerGenderView")
    normalEvent.emit(RoleEventDefine.ROLE_REGENDER)
  }

  /** Called when the guild's state arrives, which is before the next change of the hero's record. */
  UpdateGuideInfo({ guild_id, name }: { guild_id: number; name: string }): void {
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_GUILD_ID, guild_id)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_GUILD_NAME, name)
  }

  // Functions

  UpdateFuncOpenList({ func_list }: Messages["role.role_open_function_s2c"]): void {
    for (const id of func_list) {
      this.functionList.add(id)
      normalEvent.emit(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, id)
    }
  }

  /** Returns whether a function is open. With `showTip`, a closed function shows its condition. */
  CheckFuncOpen(id: OpenFunction, showTip = false): boolean {
    if (this.functionList.has(id)) return true
    // `||` also replaces an empty condition by the general text, which `??` would not do.
    if (showTip)
      ISN("MessageView").showFlyTip(configNewFuncOpen.getDataByKey(id)?.openCondition || GetLanguage(Texts.NotOpenYet))
    return false
  }

  UpdateHideList({ list }: Messages["role.role_show_control_s2c"]): void {
    this.hideList = list
    normalEvent.emit(RoleEventDefine.HIDE_LIST_UPDATE)
  }

  isHaveHideByType(type: HiddenPart): boolean {
    return this.hideList.includes(type)
  }

  /** Marks a prompt for push messages as shown. Each prompt appears once per run. */
  clickSubscribe(id: NotificationKind): void {
    this.cacheSubscribeList.add(id)
  }

  GetIsClickSubscribe(id: NotificationKind): boolean {
    return this.cacheSubscribeList.has(id)
  }

  // Key-value records that features store on the server

  updateClientData(list: readonly ClientRecord[]): void {
    const touched: Partial<Record<number, true>> = {}
    for (const { sys_id, data } of list) {
      let values = this.clentDatas.get(sys_id)
      // Systems in `NeedClearData` start with a new map, others are merged. With `a` stored and
      // `b` received, the former end up with `b` alone, the latter with both. A map that was
      // fetched earlier is outdated after such a replacement.
      if (!values || NeedClearData.has(sys_id)) {
        values = new Map()
        this.clentDatas.set(sys_id, values)
      }
      for (const { k, s } of data) values.set(k, s)
      touched[sys_id] = true
    }
    normalEvent.emit(RoleEventDefine.ROLE_CLIENT_DATA, touched)
  }

  getClientDataInfo(system: ClientData): ReadonlyMap<string, string> | undefined {
    return this.clentDatas.get(system)
  }

  getClientData(system: ClientData, key: string): string | undefined {
    return this.clentDatas.get(system)?.get(key)
  }

  getClientDataByNum(system: ClientData, key: string): number {
    // Missing records and text that isn't a number both give 0: "12" becomes 12, and "abc" becomes
    // NaN and then 0.
    return Number(this.getClientData(system, key)) || 0
  }

  // Refills, and red dots that the server controls

  updateGoodsFefreshInfo(list: readonly GoodsRefresh[]): void {
    if (!list.length) return
    for (const refill of list) this.goodsCfgIdToRefreshInfo.set(refill.cfg_id, refill)
    normalEvent.emit(RoleEventDefine.ROLE_GOODS_REFRESH_UPDATE)
  }

  getGoodsFrfreshInfo(gtid: number): GoodsRefresh | undefined {
    return this.goodsCfgIdToRefreshInfo.get(gtid)
  }

  setRedInfo({ system, detail_list }: RedPointInfo): void {
    // Modules that `detail_list` lacks keep their counts, so a module's dot goes out when a 0
    // arrives for it.
    const counts = getOrAdd(this.systemToRedInfos, system, () => new Map())
    for (const { module, num } of detail_list) counts.set(module, num)
  }

  getRedPointBySystem(system: RoleRedPointSystemEnum): ReadonlyMap<number, number> | undefined {
    return this.systemToRedInfos.get(system)
  }

  getRedNumByModule(system: RoleRedPointSystemEnum, module: number): number {
    return this.systemToRedInfos.get(system)?.get(module) ?? 0
  }

  /** Formats the value of an attribute for display. `abbreviate` shortens plain amounts from 100,000 on. */
  getAttrValueShow(attribute: number, value: number, abbreviate: boolean): string {
    const kind = configAttribute.getDataByKey(attribute)?.show_type
    // Percentages and factors are written in full even if `abbreviate` is set. An attribute
    // without an entry in the table counts as a plain amount.
    const isAmount = kind !== ShowType.Percentage && kind !== ShowType.Factor
    return attributeText(kind, value, abbreviate && isAmount ? StringUtil.GetNumString : decimal)
  }
}

/**
 * Each level goes to `sdkControl`, with an empty server id if no login server is known. The second
 * report is limited to the listed levels: 10 sends `level_10`, 11 sends nothing.
 */
function reportLevel(level: number): void {
  sdkControl.logRoleLevel(level, String(IS(LoginDataCache).loginServer?.id ?? ""))
  if (REPORTED_LEVELS.includes(level)) NativeToJs.hwLogEventApi(`level_${level}`)
}
