import type { KV, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { PlayerAttr, RoleRedPointSystemEnum } from "../../../config/contract/character"
import type { OpenFunction } from "../../../config/contract/functions"
import type { PanelTabType } from "../../../ui/view/PanelTabType"
import type { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"

/** The default dress. It is worn when the player takes a dress off. */
export const DEFAULT_DRESS = 9

/** Maps the `gtid` of a currency to its key in the hero's record. */
export const RES_ID_LIST: Readonly<Record<number, PlayerAttr | undefined>> = Object.fromEntries(
  [1, 2, 7, 9, 10, 11, 12, 101, 102, 103, 111, 112, 113, 201, 202, 203, 999].map(id => [id, id]),
)

/** Events on `normalEvent`. */
export const RoleEventDefine = {
  /** The hero's record has arrived: after each login and each reconnect. */
  ROLE_INFO_INIT: event("ROLE_INFO_INIT"),
  /** `changed` maps each changed `PlayerAttr` to true. */
  ROLE_INFO_UPDATE: event<[changed: Readonly<Partial<Record<number, true>>>]>("ROLE_INFO_UPDATE"),
  /** The hero's profile picture has changed. */
  ROLE_INFO_UPDATE_HEADURL: event("ROLE_INFO_UPDATE_HEADURL"),
  /** The amount of a currency has changed. `currency` is a `PlayerAttr`. */
  ROLE_RES_UPDATE: event<[currency: number]>("ROLE_RES_UPDATE"),
  /** The server has sent the hero's combat power. */
  ROLE_ATTR_POWER: event("ROLE_ATTR_POWER"),
  /** Follows ROLE_ATTR_POWER. */
  ROLE_ATTR_POWER_INFO: event("ROLE_ATTR_POWER_INFO"),
  /** A function has opened. Emitted for each one. */
  ROLE_OPEN_FUNCTION_UPDATE: event<[id: OpenFunction]>("ROLE_OPEN_FUNCTION_UPDATE"),
  /** The player's new name was accepted. */
  ROLE_RENAME: event("ROLE_RENAME"),
  /** The player's new gender was accepted. */
  ROLE_REGENDER: event("ROLE_REGENDER"),
  /** Looks that the player owns have arrived: all, or new ones. */
  ROLE_SKIN_LIST: event("ROLE_SKIN_LIST"),
  /** The hero wears another look. */
  ROLE_SKIN_CHANGE: event("ROLE_SKIN_CHANGE"),
  /** A dress has reached its next level. */
  ROLE_SKIN_LEVEL_UP: event("ROLE_SKIN_LEVEL_UP"),
  /** The list of hidden parts of the game has arrived. `isHaveHideByType` reads it. */
  HIDE_LIST_UPDATE: event("HIDE_LIST_UPDATE"),
  /** An imprint has been awakened, or the list of all imprints has arrived. */
  Awake_Info_Update: event("Awake_Info_Update"),
  /** The rewards for functions that open soon have changed. */
  ROLE_PREVIEW_UPDATE: event("ROLE_PREVIEW_UPDATE"),
  /** `changed` maps each changed `ClientData` system to true. */
  ROLE_CLIENT_DATA: event<[changed: Readonly<Partial<Record<number, true>>>]>("ROLE_CLIENT_DATA"),
  /** The time at which goods are refilled has changed. */
  ROLE_GOODS_REFRESH_UPDATE: event("ROLE_GOODS_REFRESH_UPDATE"),
  /** The server has sent the red dots of all systems. */
  ROLE_RED_POINT_LIST_UPDATE: event("ROLE_RED_POINT_LIST_UPDATE"),
  /** The red dots of one system have changed. */
  ROLE_RED_DETAIL_UPDATE: event<[system: RoleRedPointSystemEnum]>("ROLE_RED_DETAIL_UPDATE"),
  /** All build plans have arrived. */
  PLAN_INFO_BACK: event("PLAN_INFO_BACK"),
  /** The player uses another build plan. */
  PLAN_SELECT_CHANGE: event("PLAN_SELECT_CHANGE"),
  /** A build plan has a new name. */
  PLAN_NAME_CHANGE: event<[plan: number]>("PLAN_NAME_CHANGE"),
  /** The contents of one build plan have changed. */
  PLAN_INFO_UPDATE: event<[plan: number]>("PLAN_INFO_UPDATE"),
  /** `slot` is set if the player chose a plan on the preset page, and missing if the server sent its list. */
  PLAN_PRESET_UPDATE: event<[slot?: number]>("PLAN_PRESET_UPDATE"),
  /** The attributes for display, which `send_3_7(1)` requested. */
  ROLE_ATTR_LIST_UPDATE_VIRTUAL: event<[attributes: KV[]]>("ROLE_ATTR_LIST_UPDATE_VIRTUAL"),
  /** The attributes of two players. */
  ROLE_ATTR_LIST_UPDATE_COMPARE: event<[reply: Messages["role.role_sp_cmp_s2c"]]>("ROLE_ATTR_LIST_UPDATE_COMPARE"),
  /** The server has sent the attributes with which the hero fights. */
  ROLE_ATTR_LIST_UPDATE: event("ROLE_ATTR_LIST_UPDATE"),
  /** Never emitted, because nothing calls `updateRoleAttrById`. */
  ROLE_ATTR_UPDATE: event<[attribute: number]>("ROLE_ATTR_UPDATE"),
  /** A setting has changed. */
  ROLE_SETTING_VALUE: event<[key: GameSettingKey]>("ROLE_SETTING_VALUE"),
  /** Flying coins, diamonds or experience have landed, or an open panel has prevented their flight. */
  ROLE_MONET_UPDATE: event("ROLE_MONET_UPDATE"),
  /** Requests the plan window to show a page. */
  PLAN_JUMP_SET_INDEX: event<[page: PanelTabType]>("PLAN_JUMP_SET_INDEX"),
  /** The player opens the list of plans for a preset. `plan` is the selected one. */
  PLAN_PRESET_CLICK: event<[plan: number]>("PLAN_PRESET_CLICK"),
  /** The player has highlighted wings in a plan's chooser. */
  PLAN_WING_SKIN_EFFECT_SEL: event<[look: number]>("PLAN_WING_SKIN_EFFECT_SEL"),
  /** The player has highlighted a mount in a plan's chooser. */
  PLAN_HORSE_SKIN_EFFECT_SEL: event<[look: number]>("PLAN_HORSE_SKIN_EFFECT_SEL"),
  /** The player has highlighted an artifact in a plan's chooser. */
  PLAN_ARTIFACT_SKIN_EFFECT_SEL: event<[look: number]>("PLAN_ARTIFACT_SKIN_EFFECT_SEL"),
}

/** The red dot for new skins, titles, frames and photos. */
export const PROFILE_RED = "skinTitle_red"
