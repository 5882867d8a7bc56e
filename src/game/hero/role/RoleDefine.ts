import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import type { PanelTabType } from "../../../ui/view/PanelTabType"
/** What the server tells of a character, its own player's and others'. Below 1000 stand currencies, by their goods. */
export enum PlayerAttr {
  ROLE_ATTR_GOLD = 1,
  ROLE_ATTR_DIAMOND = 2,
  ROLE_RELIC_FRAG = 7,
  ROLE_NUTRIENTS = 9,
  ROLE_BUILDING_POINT = 10,
  ROLE_SKIN_CLIP = 11,
  ROLE_HONOR_SCORE = 12,
  /** Refilled over time. */
  ROLE_SEED_GET = 101,
  ROLE_SEED_BUY = 102,
  ROLE_SEED_RARE = 103,
  ROLE_FERTILIZER_BUY = 111,
  /** Refilled over time. */
  ROLE_FERTILIZER_GET = 112,
  /** From friends. */
  ROLE_FERTILIZER_HELP = 113,
  ROLE_PARKING_COIN = 201,
  ROLE_CHANGE_POINT = 202,
  ROLE_CHANGE_GUILD = 203,
  /** Credit that pays for bundles, kept in hundredths. */
  ROLE_FAKE_RECHARE = 999,

  ROLE_ATTR_LVL = 1001,
  ROLE_ATTR_EXP = 1002,
  ROLE_ATTR_ID = 1003,
  ROLE_ATTR_NAME = 1004,
  ROLE_ATTR_VIP = 1005,
  ROLE_ATTR_SERVER = 1006,
  ROLE_ATTR_CUR_POWER = 1007,
  ROLE_ATTR_CUR_JOB = 1008,
  ROLE_ATTR_JOB_TIMES = 1009,
  /** The job whose look the character shows. */
  ROLE_ATTR_STYLE = 1010,
  ROLE_ATTR_RENAME = 1011,
  /** 0: not chosen yet. */
  ROLE_ATTR_GENDER = 1012,
  ROLE_ATTR_SKIN = 1013,
  ROLE_ATTR_HEAD_ID = 1014,
  ROLE_ATTR_HEAD_FRAME_ID = 1015,
  ROLE_ATTR_HEAD_URL = 1016,
  ROLE_ATTR_GUILD_ID = 1017,
  ROLE_ATTR_GUILD_NAME = 1018,
  /** Combat power by kind; kind 0 is the total. */
  ROLE_ATTR_POWER_INFO = 1019,
  /** Only told of other players. */
  ROLE_ATTR_POWER_SHOW = 1020,
  ROLE_ATTR_MBTI = 1021,
  /** Only told of other players: what their captor calls them. */
  ROLE_ATTR_SLAVE_NAME = 1022,
  ROLE_ATTR_FLAG = 1023,
}

/** Currencies that the character's record holds: goods to record. */
export const RES_ID_LIST: Readonly<Record<number, PlayerAttr | undefined>> = Object.fromEntries(
  [1, 2, 7, 9, 10, 11, 12, 101, 102, 103, 111, 112, 113, 201, 202, 203, 999].map(id => [id, id]),
)

/** What units fight with: keys of the table Attribute. */
export enum RoleAttr {
  ATT = 1001,
  HP = 1002,
  ATT_SPEED = 1003,
  CRIT_RATE = 1004,
  CRIT_DAM = 1005,
  CRIT_DEF = 1006,
  HIT = 1007,
  MISS = 1008,
  SPEED = 1009,
  DETECTION_RANGE = 1010,
  ATT_RANGE = 1011,
  HP_RECOVERY = 1012,
  POWER_RECOVERY = 1013,
  ATT_HPSTEAL = 1014,
  SKILL_HPSTEAL = 1015,
  DOUBLE_HIT = 1016,
  COUNTER = 1017,
  ATT_RESIST = 1018,
  SKILL_RESIST = 1019,
  PARTNER_RESIST = 1020,
  RESIST = 1021,
  SUSPEND = 1022,
  VERTIGO = 1023,
  DEF = 1024,
  SUSPEND_DEF = 1025,
  VERTIGO_DEF = 1026,
  ATT_HPSTEAL_DEF = 1027,
  SKILL_HPSTEAL_DEF = 1028,
  TARGET_NUM = 1029,
}

/** On `normalEvent`. */
export const RoleEventDefine = {
  ROLE_INFO_INIT: event("ROLE_INFO_INIT"),
  /** With a map of what changed: `PlayerAttr` to true. */
  ROLE_INFO_UPDATE: event<[changed: Readonly<Partial<Record<number, true>>>]>("ROLE_INFO_UPDATE"),
  ROLE_INFO_UPDATE_HEADURL: event("ROLE_INFO_UPDATE_HEADURL"),
  /** With the currency. */
  ROLE_RES_UPDATE: event<[currency: number]>("ROLE_RES_UPDATE"),
  ROLE_ATTR_POWER: event("ROLE_ATTR_POWER"),
  ROLE_ATTR_POWER_INFO: event("ROLE_ATTR_POWER_INFO"),
  /** With the function. */
  ROLE_OPEN_FUNCTION_UPDATE: event<[id: OpenFunction]>("ROLE_OPEN_FUNCTION_UPDATE"),
  ROLE_RENAME: event("ROLE_RENAME"),
  ROLE_REGENDER: event("ROLE_REGENDER"),
  ROLE_SKIN_LIST: event("ROLE_SKIN_LIST"),
  ROLE_SKIN_CHANGE: event("ROLE_SKIN_CHANGE"),
  ROLE_SKIN_LEVEL_UP: event("ROLE_SKIN_LEVEL_UP"),
  HIDE_LIST_UPDATE: event("HIDE_LIST_UPDATE"),
  Awake_Info_Update: event("Awake_Info_Update"),
  ROLE_PREVIEW_UPDATE: event("ROLE_PREVIEW_UPDATE"),
  /** With a map of what changed: `ClientData` to true. */
  ROLE_CLIENT_DATA: event<[changed: Readonly<Partial<Record<number, true>>>]>("ROLE_CLIENT_DATA"),
  ROLE_GOODS_REFRESH_UPDATE: event("ROLE_GOODS_REFRESH_UPDATE"),
  ROLE_RED_POINT_LIST_UPDATE: event("ROLE_RED_POINT_LIST_UPDATE"),
  /** With the system. */
  ROLE_RED_DETAIL_UPDATE: event<[system: number]>("ROLE_RED_DETAIL_UPDATE"),
  PLAN_INFO_BACK: event("PLAN_INFO_BACK"),
  PLAN_SELECT_CHANGE: event("PLAN_SELECT_CHANGE"),
  /** With the plan. */
  PLAN_NAME_CHANGE: event<[plan: number]>("PLAN_NAME_CHANGE"),
  /** With the plan. */
  PLAN_INFO_UPDATE: event<[plan: number]>("PLAN_INFO_UPDATE"),
  /** With the mode's slot when the preset window changed it. */
  PLAN_PRESET_UPDATE: event<[slot?: number]>("PLAN_PRESET_UPDATE"),
  /** With a list of attributes made only to be shown. */
  ROLE_ATTR_LIST_UPDATE_VIRTUAL: event<[attributes: Messages["role.role_total_sp_info_s2c"]["list"]]>(
    "ROLE_ATTR_LIST_UPDATE_VIRTUAL",
  ),
  /** With the server's comparison of two players. */
  ROLE_ATTR_LIST_UPDATE_COMPARE: event<[reply: Messages["role.role_sp_cmp_s2c"]]>("ROLE_ATTR_LIST_UPDATE_COMPARE"),
  ROLE_ATTR_LIST_UPDATE: event("ROLE_ATTR_LIST_UPDATE"),
  /** With the attribute. */
  ROLE_ATTR_UPDATE: event<[attribute: number]>("ROLE_ATTR_UPDATE"),
  /** With the setting's key. */
  ROLE_SETTING_VALUE: event<[key: number]>("ROLE_SETTING_VALUE"),
  ROLE_MONET_UPDATE: event("ROLE_MONET_UPDATE"),
  /** With the page that the plan window is to show. */
  PLAN_JUMP_SET_INDEX: event<[page: PanelTabType]>("PLAN_JUMP_SET_INDEX"),
  /** With the plan. */
  PLAN_PRESET_CLICK: event<[plan: number]>("PLAN_PRESET_CLICK"),
  /** With the look chosen for a plan. */
  PLAN_WING_SKIN_EFFECT_SEL: event<[look: number]>("PLAN_WING_SKIN_EFFECT_SEL"),
  PLAN_HORSE_SKIN_EFFECT_SEL: event<[look: number]>("PLAN_HORSE_SKIN_EFFECT_SEL"),
  PLAN_ARTIFACT_SKIN_EFFECT_SEL: event<[look: number]>("PLAN_ARTIFACT_SKIN_EFFECT_SEL"),
}

export enum RolePreviewState {
  NotFinish = 0,
  /** The condition is met, the reward waits. */
  Reward = 1,
  Finish = 2,
}

/** Whose small records the server keeps. */
export enum ClientData {
  All = 0,
  Guide = 1,
  Battle = 2,
  Equip = 3,
  WXUSERINFO = 4,
  GmChat = 5,
  GmChatTime = 6,
  VipBtnRed = 7,
  ActivityStrategyRed = 8,
  CustomeHeadCheckRed = 9,
}

/** Records that are always sent whole. */
export const NeedClearData: ReadonlySet<ClientData> = new Set([ClientData.CustomeHeadCheckRed])

/** Whose red dots the server counts. */
export enum RoleRedPointSystemEnum {
  System_Farm = 10400,
  Qixi_Record = 10600,
  System_Parking = 16000,
  System_Slave = 17000,
  System_Favor = 20000,
  System_Guild = 101200,
}

/** What a build plan holds, by the keys of its details. */
export enum PlanKey {
  Equip = 1,
  Skill = 2,
  Pet = 3,
  Statue = 4,
  Relic = 5,
  Wing = 6,
  Mount = 7,
  Artifact = 8,
}

/** How often a character can change to a higher job before it awakens, and the changes of an awakened one. */
export const LAST_TRANSFER = 5
export const AWAKENED = 6

/** Kinds of looks. */
export enum SkinType {
  Job = 0,
  Hair = 1,
  Dress = 2,
}
