import type {
  ClientData as ClientRecord,
  GoodsRefresh,
  KV,
  Messages,
  PlanInfo,
  PlayerInfoList,
  PowerInfo,
  PreviewInfo,
  RedPointInfo,
  SkinInfo,
} from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { tip } from "../../../ui/text/tip"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { BagEventDefine } from "../bag/BagDefine"
import { attributeText } from "./attributeText"
import {
  AWAKENED,
  type ClientData,
  LAST_TRANSFER,
  NeedClearData,
  PlayerAttr,
  RES_ID_LIST,
  RoleEventDefine,
  RolePreviewState,
  type RoleRedPointSystemEnum,
  SkinType,
} from "./RoleDefine"

declare global {
  interface Singletons {
    RoleDataCache: RoleDataCache
  }
}

type TextAttr =
  | PlayerAttr.ROLE_ATTR_NAME
  | PlayerAttr.ROLE_ATTR_HEAD_URL
  | PlayerAttr.ROLE_ATTR_GUILD_NAME
  | PlayerAttr.ROLE_ATTR_SLAVE_NAME
type RoleValue = number | string | readonly PowerInfo[]

const texts: readonly PlayerAttr[] = [
  PlayerAttr.ROLE_ATTR_NAME,
  PlayerAttr.ROLE_ATTR_HEAD_URL,
  PlayerAttr.ROLE_ATTR_GUILD_NAME,
]
/** Others have them, the player's own record doesn't. */
const othersOnly: readonly PlayerAttr[] = [PlayerAttr.ROLE_ATTR_POWER_SHOW, PlayerAttr.ROLE_ATTR_SLAVE_NAME]

const TELLING_LEVELS = [5, 10, 16, 20, 25, 30]

const JOB_DOT = "MainView/tab-1/tab-11/btnJob"
const AWAKE_DOT = "MainView/tab-1/tab-16"

/** The player's own character as the server told it last. Nearly every screen asks here; nothing is ever asked of the server. */
export class RoleDataCache {
  hasInit = false
  /** Only keys that are here from the start are ever written. */
  readonly roleInfo = freshRecord()
  readonly functionList = new Set<number>()
  /** Owned looks by their type and id. */
  readonly skinList = new Map<number, Map<number, SkinInfo>>()
  /** The worn look of each type. */
  readonly usedSkinList = new Map<number, number>()
  readonly rolePreviewInfo = new Map<number, RolePreviewState>()
  readonly rolePreviewRed = new Map<number, boolean>()
  rolePreviewList: readonly Row<"Pre_func">[] = []
  /** Levels of the awakening's imprints. */
  readonly roleAwakeInfo = new Map<number, number>()
  /** The tutorial that goes on next; 0 when all are done. */
  guideId = 0
  readonly clentDatas = new Map<number, Map<string, string>>()
  /** What the server wants hidden. */
  hideList: readonly number[] = []
  readonly cacheSubscribeList = new Set<number>()
  readonly goodsCfgIdToRefreshInfo = new Map<number, GoodsRefresh>()
  /** Counts of the server's red dots, by system and module. */
  readonly systemToRedInfos = new Map<number, Map<number, number>>()
  readonly planIdToInfo = new Map<number, PlanInfo>()
  curPlan = 0
  /** The plan of each mode, from place 1 on. */
  presetList: number[] = []
  /** The same as the preset window has it, until it is sent. */
  curPresetList: number[] = []
  curPreset = 1

  constructor() {
    const awakeningGoods = [ConfigGlobal.jobs_wakeup_cost[0]![0], ConfigGlobal.jobs_wakeup_props_convert[0]![0]]
    normalEvent.on(BagEventDefine.GOODS_INFO_UPDATE, (_stack: number, gtid: number) => {
      if (awakeningGoods.includes(gtid)) this.#showAwakeRed()
    })
  }

  GetRoleAttr(id: TextAttr): string
  GetRoleAttr(id: PlayerAttr.ROLE_ATTR_POWER_INFO): readonly PowerInfo[]
  GetRoleAttr(id: number): number | undefined
  GetRoleAttr(id: number): RoleValue | undefined {
    return this.roleInfo.get(id)
  }

  GetGOLD = () => this.#number(PlayerAttr.ROLE_ATTR_GOLD)
  GetDiamond = () => this.#number(PlayerAttr.ROLE_ATTR_DIAMOND)
  GetLevel = () => this.#number(PlayerAttr.ROLE_ATTR_LVL)
  GetExp = () => this.#number(PlayerAttr.ROLE_ATTR_EXP)
  GetRoleId = () => this.#number(PlayerAttr.ROLE_ATTR_ID)
  GetRoleName = () => this.GetRoleAttr(PlayerAttr.ROLE_ATTR_NAME)
  GetVip = () => this.#number(PlayerAttr.ROLE_ATTR_VIP)
  GetServerId = () => this.#number(PlayerAttr.ROLE_ATTR_SERVER)
  /** One of the role's values; what screens show is `GetPowerInfoByID(0)`. */
  GetPower = () => this.#number(PlayerAttr.ROLE_ATTR_CUR_POWER)
  GetJob = () => this.#number(PlayerAttr.ROLE_ATTR_CUR_JOB)
  GetJobTimes = () => this.#number(PlayerAttr.ROLE_ATTR_JOB_TIMES)
  GetHeadUrl = () => this.GetRoleAttr(PlayerAttr.ROLE_ATTR_HEAD_URL)
  GetGender = () => this.#number(PlayerAttr.ROLE_ATTR_GENDER)
  GetGuildId = () => this.#number(PlayerAttr.ROLE_ATTR_GUILD_ID)
  GetGuildName = () => this.GetRoleAttr(PlayerAttr.ROLE_ATTR_GUILD_NAME)
  HasGuild = () => this.GetGuildId() !== 0
  checkHasInit = () => this.hasInit

  GetPowerInfoByID(type: number): number {
    return this.GetRoleAttr(PlayerAttr.ROLE_ATTR_POWER_INFO).find(entry => entry.type === type)?.power ?? 0
  }

  /** The five signs that stand for a player on screen. */
  GetShowId(roleId = this.GetRoleId()): string {
    // biome-ignore format: the order of the signs
    const [a, b, c, d, e] = (roleId & 0x7ffffff).toString(16).padStart(5, "0")
    return `${d}${a}${e}${c}${b}`.toUpperCase()
  }

  // What the server tells

  initRoleInfo({ role_info }: Messages["role.role_info_s2c"]): void {
    if (role_info?.info_list) {
      for (const { k, v } of role_info.info_list.kv) this.#write(k, v)
      for (const { k, s } of role_info.info_list.ks) this.#write(k, s)
    }
    for (const id of role_info?.function_list ?? []) this.functionList.add(id)
    loginControl.activeServerInfo()
    this.#showJobRed()
    normalEvent.emit(CommonEventDefine.UPDATE_MAIN_ROLE_RED_POINT)
    this.hasInit = true
    normalEvent.emit(RoleEventDefine.ROLE_INFO_INIT)
  }

  UpdateChangeInfo({ change_list }: Messages["role.role_info_change_s2c"]): void {
    const { kv, ks }: PlayerInfoList = change_list ?? { kv: [], ks: [] }
    const changed: Partial<Record<number, true>> = {}
    for (const { k, v } of kv) {
      this.#write(k, v)
      changed[k] = true
      if (k === PlayerAttr.ROLE_ATTR_LVL) reportLevel(v)
    }
    for (const { k, s } of ks) {
      if (!this.#write(k, s)) continue
      changed[k] = true
      if (k === PlayerAttr.ROLE_ATTR_HEAD_URL) normalEvent.emit(RoleEventDefine.ROLE_INFO_UPDATE_HEADURL)
    }
    if (changed[PlayerAttr.ROLE_ATTR_LVL] || changed[PlayerAttr.ROLE_ATTR_CUR_JOB]) {
      this.#showJobRed()
      this.#showAwakeRed()
    }
    if (changed[PlayerAttr.ROLE_ATTR_GUILD_ID]) normalEvent.emit(CommonEventDefine.UPDATE_MAIN_GUILD_RED_POINT)
    normalEvent.emit(RoleEventDefine.ROLE_INFO_UPDATE, changed)
  }

  roleResChange({ change_info }: Messages["role.role_resource_change_s2c"]): void {
    for (const { gtid, num } of change_info) {
      const id = RES_ID_LIST[gtid]
      if (!id || !configGoods.getDataByKey(gtid)) continue
      this.roleInfo.set(id, num)
      normalEvent.emit(RoleEventDefine.ROLE_RES_UPDATE, id)
    }
  }

  rolePowerChange(list: readonly PowerInfo[]): void {
    const before = this.GetPowerInfoByID(0)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_POWER_INFO, list)
    const change = this.GetPowerInfoByID(0) - before
    if (before && change) {
      audioMgr.playSound("common_reward")
      ISN("MessageView").showFightTip(change)
    }
    normalEvent.emit(RoleEventDefine.ROLE_ATTR_POWER)
  }

  UpdateRename({ code, name }: Messages["role.role_rename_s2c"]): void {
    if (code) return
    tip(200577)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_NAME, name)
    uiMgr.close("PlayerRenameView")
    normalEvent.emit(RoleEventDefine.ROLE_RENAME)
  }

  UpdateGender({ code, gender }: Messages["role.role_change_gender_s2c"]): void {
    if (code) return
    tip(200578)
    this.roleInfo.set(PlayerAttr.ROLE_ATTR_GENDER, gender)
    uiMgr.close("PlayerGenderView")
    normalEvent.emit(RoleEventDefine.ROLE_REGENDER)
  }

  /** The guild's own store knows first. */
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

  /** Whether the player may use a function already; a closed one can say what it waits for. */
  CheckFuncOpen(id: OpenFunction, showTip = false): boolean {
    if (this.functionList.has(id)) return true
    if (showTip) ISN("MessageView").showFlyTip(configNewFuncOpen.getDataByKey(id)?.openCondition || GetLanguage(200114))
    return false
  }

  UpdateHideList({ list }: Messages["role.role_show_control_s2c"]): void {
    this.hideList = list
    normalEvent.emit(RoleEventDefine.HIDE_LIST_UPDATE)
  }

  isHaveHideByType(type: number): boolean {
    return this.hideList.includes(type)
  }

  /** Each question for leave to send messages is asked once in a run. */
  clickSubscribe(id: number): void {
    this.cacheSubscribeList.add(id)
  }

  GetIsClickSubscribe(id: number): boolean {
    return this.cacheSubscribeList.has(id)
  }

  // Looks

  GetSkinList = () => this.skinList
  GetUsedSkinList = () => this.usedSkinList

  GetTypeUsedSkin(type: SkinType): number | undefined {
    return type === SkinType.Job ? this.#number(PlayerAttr.ROLE_ATTR_STYLE) : this.usedSkinList.get(type)
  }

  UpdateSkin(list: readonly SkinInfo[]): void {
    if (!list.length) return
    for (const skin of list) this.#skinsOf(skin.type).set(skin.cfg_id, skin)
    normalEvent.emit(RoleEventDefine.ROLE_SKIN_LIST)
  }

  UpdateUsedSkin(list: readonly KV[]): void {
    for (const { k, v } of list) this.usedSkinList.set(k, v)
  }

  UpdateSkinChange({ figure }: Messages["role.role_change_skin_s2c"]): void {
    if (!figure) return
    const { k: type, v: id } = figure
    this.usedSkinList.set(type, id)
    const owned = this.#skinsOf(type)
    if (!owned.has(id)) owned.set(id, { type, cfg_id: id, level: 1 })
    normalEvent.emit(RoleEventDefine.ROLE_SKIN_CHANGE)
  }

  UpdateSkinLevel({ skin_id, skin_lv }: Messages["role.role_skin_upgrade_lv_s2c"]): void {
    const dress = this.skinList.get(SkinType.Dress)?.get(skin_id)
    if (dress) dress.level = skin_lv
    normalEvent.emit(RoleEventDefine.ROLE_SKIN_LEVEL_UP)
  }

  /** Whether what the player owns buys the look, or the next level of an owned dress. */
  CanUnLockSkin(id: number): boolean {
    const dress = this.skinList.get(SkinType.Dress)?.get(id)
    if (!dress) return ownsAll(configSkin.getDataByKey(id)?.condition)
    const next = configFashion_skin.getDataByKeys("skin_id", id, "skin_level", dress.level + 1)
    const price = configFashion_skin.getDataByKeys("skin_id", id, "skin_level", dress.level)?.expend
    return !!next && ownsAll(price?.slice(0, 1))
  }

  GetSkinRed(): number {
    return configSkin.getDatas()?.filter(({ id }) => this.CanUnLockSkin(id)).length ?? 0
  }

  CheckSkinRed(): void {
    ISN("RedPointMgr").changeValue("skin_red", this.GetSkinRed())
  }

  CheckSkinTitleRed(): void {
    const others = [
      ISN("CustomeHeadDataCache")?.GetIsRed(),
      ISN("TitleDataCache")?.CanUnLockTitle(),
      ISN("FrameDataCache")?.CanUnLockFrame(),
      ISN("BubbleDataCache")?.CanUnLockBubble(),
    ]
    const count = others.reduce<number>((sum, red = 0) => sum + red, this.GetSkinRed())
    ISN("RedPointMgr").changeValue("skinTitle_red", count)
  }

  /** Some looks are only known from a day on. */
  checkSkinCanShow(id: number): boolean {
    const skin = configSkin.getDataByKey(id)
    return !!skin && (!skin.open_time.length || TimeUtil.checkOpenTime(skin.open_time))
  }

  // Jobs and awakening

  /** 1 when the next transfer is due. */
  GetJobRed(): number {
    const job = configJobs.getDataByKey(this.GetJob())
    if (!job || job.change_times >= LAST_TRANSFER) return 0
    return Number(this.GetLevel() >= ConfigGlobal.transfer_job_level[job.change_times]!)
  }

  /** How many things can be awakened or raised. */
  GetAwakeRed(): number {
    const job = configJobs.getDataByKey(this.GetJob())
    const level = this.GetLevel()
    const { jobs_wakeup_condition, jobs_wakeup_cost, transfer_job_level } = ConfigGlobal
    if (!job || level < jobs_wakeup_condition || !this.CheckFuncOpen(OpenFunction.FUNC_JOBS_WAKEUP)) return 0
    const cost = jobs_wakeup_cost[0]!
    const isDue = !this.awakeAllPos()
      ? ownsAll([cost])
      : job.change_times < AWAKENED
        ? level >= transfer_job_level[LAST_TRANSFER]!
        : ownsAll([[cost[0]!, 1]])
    const raisable = job.passive_imprint.filter(id => {
      const imprint = this.roleAwakeInfo.get(id)
      const row = imprint && configJobs_wakeup.getDataByKeys("id", id, "level", imprint)
      return row && ownsAll(row.cost.slice(0, 1))
    })
    return Number(isDue) + raisable.length
  }

  getAwakeInfo = () => this.roleAwakeInfo

  awakeAllPos(): boolean {
    const imprints = configJobs.getDataByKey(this.GetJob())?.passive_imprint ?? []
    return imprints.every(id => (this.roleAwakeInfo.get(id) ?? 0) > 0)
  }

  updateAwakeList({ list }: Messages["jobs_wakeup.jobs_wakeup_info_s2c"]): void {
    this.roleAwakeInfo.clear()
    for (const { k, v } of list) this.roleAwakeInfo.set(k, v)
    normalEvent.emit(RoleEventDefine.Awake_Info_Update)
    this.#showAwakeRed()
  }

  updateAwakeInfo({ id, lv }: { id: number; lv: number }): void {
    this.roleAwakeInfo.set(id, lv)
    normalEvent.emit(RoleEventDefine.Awake_Info_Update)
    this.#showAwakeRed()
  }

  // What opens next

  ModifyRolePreviewData({ preview_list }: Messages["role.role_preview_s2c"]): void {
    this.rolePreviewInfo.clear()
    this.rolePreviewRed.clear()
    for (const preview of preview_list) this.#takePreview(preview)
    this.UpdateRolePreviewSort()
    if (preview_list.length) this.#showPreviewRed()
    normalEvent.emit(RoleEventDefine.ROLE_PREVIEW_UPDATE)
  }

  UpdayeRolePreviewData({ preview_info }: Messages["role.role_preview_reward_s2c"]): void {
    const before = new Map(this.rolePreviewRed)
    for (const preview of preview_info) this.#takePreview(preview)
    this.UpdateRolePreviewSort()
    if (preview_info.some(({ config_id: id }) => this.rolePreviewRed.get(id) !== before.get(id))) this.#showPreviewRed()
    const news = preview_info.findLast(({ state }) => state === RolePreviewState.Reward)
    if (news) uiMgr.openView("PreviewNewFuncView", news.config_id)
    normalEvent.emit(RoleEventDefine.ROLE_PREVIEW_UPDATE)
  }

  /** Rewards first, then what is still to come, then what is done. */
  UpdateRolePreviewSort(): void {
    const order = [RolePreviewState.Reward, RolePreviewState.NotFinish, RolePreviewState.Finish]
    const place = ({ id }: Row<"Pre_func">) => order.indexOf(this.GetRolePreviewState(id))
    this.rolePreviewList = [...(configPre_func.getDatas() ?? [])].sort((a, b) => place(a) - place(b) || a.id - b.id)
  }

  GetRolePreviewState(id: number): RolePreviewState {
    return this.rolePreviewInfo.get(id) ?? RolePreviewState.NotFinish
  }

  GetRolePreviewRed(): number {
    return Number([...this.rolePreviewRed.values()].includes(true))
  }

  GetRolePreviewList = () => this.rolePreviewList

  // Small records that features keep on the server

  updateClientData(list: readonly ClientRecord[]): void {
    const touched: Partial<Record<number, true>> = {}
    for (const { sys_id, data } of list) {
      let values = this.clentDatas.get(sys_id)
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
    return Number(this.getClientData(system, key)) || 0
  }

  // Refills and the server's red dots

  updateGoodsFefreshInfo(list: readonly GoodsRefresh[]): void {
    if (!list.length) return
    for (const refill of list) this.goodsCfgIdToRefreshInfo.set(refill.cfg_id, refill)
    normalEvent.emit(RoleEventDefine.ROLE_GOODS_REFRESH_UPDATE)
  }

  getGoodsFrfreshInfo(gtid: number): GoodsRefresh | undefined {
    return this.goodsCfgIdToRefreshInfo.get(gtid)
  }

  setRedInfo({ system, detail_list }: RedPointInfo): void {
    let counts = this.systemToRedInfos.get(system)
    if (!counts) {
      counts = new Map()
      this.systemToRedInfos.set(system, counts)
    }
    for (const { module, num } of detail_list) counts.set(module, num)
  }

  getRedPointBySystem(system: RoleRedPointSystemEnum): ReadonlyMap<number, number> | undefined {
    return this.systemToRedInfos.get(system)
  }

  getRedNumByModule(system: RoleRedPointSystemEnum, module: number): number {
    return this.systemToRedInfos.get(system)?.get(module) ?? 0
  }

  // Plans

  /** The server lists a plan once the player has it. */
  checkPlanUnlock(id: number): boolean {
    return this.planIdToInfo.has(id)
  }

  getPlanName(id: number): string {
    return this.planIdToInfo.get(id)?.name || format(GetLanguage(201061), GetLanguage(200662 + id))
  }

  /** Whether the preset window holds what has not been sent. */
  judgeIsChanged(): boolean {
    return this.presetList.some((plan, mode) => this.curPresetList[mode] !== plan)
  }

  /** An attribute's value as players read it. */
  getAttrValueShow(attribute: number, value: number, abbreviate: boolean): string {
    const kind = configAttribute.getDataByKey(attribute)?.show_type
    return attributeText(kind, value, abbreviate ? StringUtil.GetNumString : String)
  }

  #number(id: PlayerAttr): number {
    return this.roleInfo.get(id) as number
  }

  #write(id: number, value: RoleValue): boolean {
    if (!this.roleInfo.has(id)) return false
    this.roleInfo.set(id, value)
    return true
  }

  #skinsOf(type: number): Map<number, SkinInfo> {
    let skins = this.skinList.get(type)
    if (!skins) {
      skins = new Map()
      this.skinList.set(type, skins)
    }
    return skins
  }

  #takePreview({ config_id, state }: PreviewInfo): void {
    this.rolePreviewInfo.set(config_id, state)
    this.rolePreviewRed.set(config_id, state === RolePreviewState.Reward)
  }

  #showPreviewRed(): void {
    ISN("RedPointMgr").changeValue("preview_red", this.GetRolePreviewRed())
  }

  #showJobRed(): void {
    ISN("RedPointMgr").changeValue(JOB_DOT, this.GetJobRed())
  }

  #showAwakeRed(): void {
    ISN("RedPointMgr").changeValue(AWAKE_DOT, this.GetAwakeRed())
    normalEvent.emit(CommonEventDefine.UPDATE_MAIN_ROLE_RED_POINT)
  }
}

function freshRecord(): Map<number, RoleValue> {
  const ids = Object.values(PlayerAttr).filter(id => typeof id === "number")
  const record = new Map<number, RoleValue>()
  for (const id of ids) if (!othersOnly.includes(id)) record.set(id, texts.includes(id) ? "" : 0)
  return record.set(PlayerAttr.ROLE_ATTR_POWER_INFO, [])
}

/** Whether the player has every one of the goods. Nothing to pay is nothing to buy. */
function ownsAll(costs: readonly (readonly number[])[] = []): boolean {
  const bag = ISN("BagModel")
  return costs.length > 0 && costs.every(([gtid = 0, num = 0]) => bag.getGoodsCountByGoodsGtid(gtid) >= num)
}

function reportLevel(level: number): void {
  sdkControl.logRoleLevel(level, String(IS(LoginDataCache).loginServer?.id ?? ""))
  if (TELLING_LEVELS.includes(level)) NativeToJs.hwLogEventApi(`level_${level}`)
}
