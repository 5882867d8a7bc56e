import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { PlayerAttr } from "../../../config/contract/character"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import type { PanelTabType } from "../../../ui/view/PanelTabType"

export {
  PlayerAttr,
  RoleAttr,
  RolePreviewState,
  RoleRedPointSystemEnum,
  SkinType,
} from "../../../config/contract/character"
export { PlanKey } from "../../../config/contract/plans"

/** Currencies that the character's record holds: goods to record. */
export const RES_ID_LIST: Readonly<Record<number, PlayerAttr | undefined>> = Object.fromEntries(
  [1, 2, 7, 9, 10, 11, 12, 101, 102, 103, 111, 112, 113, 201, 202, 203, 999].map(id => [id, id]),
)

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

/** How often a character can change to a higher job before it awakens, and the changes of an awakened one. */
export const LAST_TRANSFER = 5
export const AWAKENED = 6
