import type { EquipInfo, Reward } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { EquipChangeType } from "../../../config/contract/equipment"

/** On `normalEvent`. */
export const EquipEventDefine = {
  /** The complete list was received. */
  EQUIP_LIST_INIT: event("EQUIP_LIST_INIT"),
  /** Follows the events of the single pieces after each change. `source`: where new pieces come from. */
  EQUIP_LIST_UPDATE: event<[type: EquipChangeType, source: number]>("EQUIP_LIST_UPDATE"),
  /** A piece was changed. `piece` is its `equip_id`. */
  EQUIP_INFO_UPDATE: event<[piece: number]>("EQUIP_INFO_UPDATE"),
  /** A piece was added. `piece` is its `equip_id`. `source`: where it comes from. */
  EQUIP_ADD: event<[piece: number, source: number]>("EQUIP_ADD"),
  /** A piece was sold. `piece` is its `equip_id`. */
  EQUIP_REMOVE: event<[piece: number]>("EQUIP_REMOVE"),
  /** Without `change`, only the end time of the upgrade has changed. */
  BOX_INFO_UPDATE: event<[change?: BoxChangeType]>("BOX_INFO_UPDATE"),
  /** The player has picked an entry in `EquipConditionListView`. */
  AUTO_OPEN_CONDITION_CHANGE: event<[change: ConditionChange]>("AUTO_OPEN_CONDITION_CHANGE"),
  /** `EquipConditionListView` has closed. `of` names the setting that it was open for. */
  CONDITION_LIST_VIEW_CLOSE: event<[of: Omit<ConditionChange, "selectValue">]>("CONDITION_LIST_VIEW_CLOSE"),
  /** New looks were unlocked. `hasHead`: a head piece is among them. */
  EQUIP_GOT_UPDATE: event<[hasHead: boolean]>("EQUIP_GOT_UPDATE"),
  /** The look of a location was changed. */
  EQUIP_FIGURE_UPDATE: event<[location: number]>("EQUIP_FIGURE_UPDATE"),
  /** Boxes were opened. `piece`: the best new one. `sellsAll`: all will be sold. `tellsKept`: say that some are kept. */
  OPEN_EQUIP_EDITOR_VIEW: event<[piece: number, sellsAll: boolean, tellsKept?: boolean]>("OPEN_EQUIP_EDITOR_VIEW"),
  /** The appearance of the worn equipment has changed. */
  EQUIP_SKIN_UPDATE: event("EQUIP_SKIN_UPDATE"),
  /** Automatic opening has started or stopped. */
  AUTO_OPEN_STATUS_CHANGE: event("AUTO_OPEN_STATUS_CHANGE"),
  /** Pieces were sold. */
  EQUIP_SELL: event<[proceeds: readonly Reward[]]>("EQUIP_SELL"),
  /** Another piece is worn at the location. */
  EQUIP_TRY_PLAY_ROLE_EFFECT: event<[location: number]>("EQUIP_TRY_PLAY_ROLE_EFFECT"),
  /** A new piece from a box is shown. */
  EQUIP_EDIT_VIEW_OPEN: event("EQUIP_EDIT_VIEW_OPEN"),
  /** The hero wears another preset, or a preset was unlocked. */
  EQUIP_TAB_INFO_UPDATE: event("EQUIP_TAB_INFO_UPDATE"),
  /** A preset has a new name. */
  EQUIP_TAB_NAME_CHANGE: event<[tab: number]>("EQUIP_TAB_NAME_CHANGE"),
}

export enum EquipQuality {
  WHITE = 1,
  GREEN,
  BLUE,
  PURPLE,
  GOLD,
  ORANGE,
  RED,
  PINK,
  MULTICOLOR,
  GILT,
}

export enum BoxChangeType {
  lvUp = 1,
  expAdd = 2,
}

/** Locations whose pieces are visible on the character. */
export const locationToCanFigure: ReadonlySet<number> = new Set(ConfigGlobal.equip_skin)

/** The display order of the base attributes. */
export const attrToIndex: ReadonlyMap<number, number> = new Map(ConfigGlobal.base_attr.map((id, i) => [id, i]))

export function inBaseOrder(attributes: EquipInfo["base_attr"]): EquipInfo["base_attr"] {
  const place = (id: number) => attrToIndex.get(id) ?? attrToIndex.size
  return [...attributes].sort((a, b) => place(a.k) - place(b.k))
}

/** Returns the name of a job type for equipment. */
export function nameOfJobType(type: number): string {
  return GetLanguage(ConfigGlobal.equip_type.find(([id]) => id === type)?.[1] ?? 0)
}

/** The pictures of empty slots, by location. */
export const emptyPictures = [
  "",
  "zjm_ui_wuqi",
  "zjm_ui_goushi",
  "zjm_ui_mianshi",
  "zjm_ui_hujian",
  "zjm_ui_kaijia",
  "zjm_ui_bijia",
  "zjm_ui_shoutao",
  "zjm_ui_yaodai",
  "zjm_ui_hutui",
  "zjm_ui_xiezi",
] as const

/** Text colours of quality names: a light one for dark backgrounds, and a dark one for light backgrounds. */
export const qualityColours: Readonly<Record<number, readonly [light: number, dark: number]>> = {
  [EquipQuality.WHITE]: [0xc1bdb0, 0x533e2a],
  [EquipQuality.GREEN]: [0x59c590, 0x247343],
  [EquipQuality.BLUE]: [0x7dacf8, 0x2f4582],
  [EquipQuality.PURPLE]: [0xd879ff, 0x6e0f8b],
  [EquipQuality.GOLD]: [0xf3cf43, 0x976b00],
  [EquipQuality.ORANGE]: [0xfc8c1f, 0xa74c00],
  [EquipQuality.RED]: [0xfe4646, 0x9c0909],
  [EquipQuality.PINK]: [0xcd6989, 0xaa0068],
  [EquipQuality.MULTICOLOR]: [0x3cd0eb, 0x0563fa],
  [EquipQuality.GILT]: [0xe3770d, 0xe3770d],
}

/** What `EquipConditionListView` offers for selection. */
export type ConditionKind = "quality" | "attr" | "multiNum" | "delay" | "artifactattr" | "artifactquality"

/** A selection in `EquipConditionListView`. Every open settings view receives it and must check `typeStr`. */
export interface ConditionChange {
  typeStr: ConditionKind
  /** The setting: the row, and the slot in the row. */
  listIdx: number
  idx: number
  /** For "multiNum", the pair of required box level and batch size. */
  selectValue: number | readonly number[]
}
