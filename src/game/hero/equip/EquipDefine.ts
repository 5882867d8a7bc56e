import type { EquipInfo, Reward } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { EquipChangeType } from "../../../config/contract/equipment"

export { EquipChangeType } from "../../../config/contract/equipment"

/** On `normalEvent`. */
export const EquipEventDefine = {
  /** The whole list has come. */
  EQUIP_LIST_INIT: event("EQUIP_LIST_INIT"),
  /** With the `EquipChangeType` and where new pieces come from: the last word on every change. */
  EQUIP_LIST_UPDATE: event<[type: EquipChangeType, source: number]>("EQUIP_LIST_UPDATE"),
  /** A piece has changed, come or gone; each event with its id. */
  EQUIP_INFO_UPDATE: event<[piece: number]>("EQUIP_INFO_UPDATE"),
  EQUIP_ADD: event<[piece: number, source: number]>("EQUIP_ADD"),
  EQUIP_REMOVE: event<[piece: number]>("EQUIP_REMOVE"),
  /** With a `BoxChangeType`, or without when only the upgrade's end changed. */
  BOX_INFO_UPDATE: event<[change?: BoxChangeType]>("BOX_INFO_UPDATE"),
  /** With a `ConditionChange`. */
  AUTO_OPEN_CONDITION_CHANGE: event<[change: ConditionChange]>("AUTO_OPEN_CONDITION_CHANGE"),
  /** With what the list was open for: `typeStr`, `listIdx`, `idx`. */
  CONDITION_LIST_VIEW_CLOSE: event<[of: Omit<ConditionChange, "selectValue">]>("CONDITION_LIST_VIEW_CLOSE"),
  /** True when a head piece is among the new looks. */
  EQUIP_GOT_UPDATE: event<[hasHead: boolean]>("EQUIP_GOT_UPDATE"),
  /** With the location whose look was chosen. */
  EQUIP_FIGURE_UPDATE: event<[location: number]>("EQUIP_FIGURE_UPDATE"),
  /** Boxes were opened: the leading piece, whether all are to be sold, whether to say that some are kept. */
  OPEN_EQUIP_EDITOR_VIEW: event<[piece: number, sellsAll: boolean, tellsKept?: boolean]>("OPEN_EQUIP_EDITOR_VIEW"),
  /** What the character wears looks different. */
  EQUIP_SKIN_UPDATE: event("EQUIP_SKIN_UPDATE"),
  AUTO_OPEN_STATUS_CHANGE: event("AUTO_OPEN_STATUS_CHANGE"),
  /** With what the sale brought. */
  EQUIP_SELL: event<[proceeds: readonly Reward[]]>("EQUIP_SELL"),
  /** With the location where another piece is worn now. */
  EQUIP_TRY_PLAY_ROLE_EFFECT: event<[location: number]>("EQUIP_TRY_PLAY_ROLE_EFFECT"),
  EQUIP_EDIT_VIEW_OPEN: event("EQUIP_EDIT_VIEW_OPEN"),
  EQUIP_TAB_INFO_UPDATE: event("EQUIP_TAB_INFO_UPDATE"),
  /** With the preset. */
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

/** Pieces are worn at locations 1 to 10. */
export const LOCATIONS = Array.from({ length: 10 }, (_, i) => i + 1)
export const HEAD = 2

/** What stands in for a look that was not chosen, and for one that hides the piece. */
export const OWN_LOOK = 0
export const HIDDEN = -1

/** Locations whose pieces are seen on the character. */
export const locationToCanFigure: ReadonlySet<number> = new Set(ConfigGlobal.equip_skin)

/** The place of a base attribute among the others. */
export const attrToIndex: ReadonlyMap<number, number> = new Map(ConfigGlobal.base_attr.map((id, i) => [id, i]))

export function inBaseOrder(attributes: EquipInfo["base_attr"]): EquipInfo["base_attr"] {
  const place = (id: number) => attrToIndex.get(id) ?? attrToIndex.size
  return [...attributes].sort((a, b) => place(a.k) - place(b.k))
}

/** The jobs of a type, as equipment names them. */
export function nameOfJobType(type: number): string {
  return GetLanguage(ConfigGlobal.equip_type.find(([id]) => id === type)?.[1] ?? 0)
}

/** What an empty place shows, by location. */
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

/** Names of qualities: on dark ground, and on light. */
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

/** The kinds of choices that the picker offers. */
export type ConditionKind = "quality" | "attr" | "multiNum" | "delay" | "artifactattr" | "artifactquality"

/** What the picker tells. Everybody who listens hears of every pick and minds his own kinds. */
export interface ConditionChange {
  typeStr: ConditionKind
  /** Which setting the pick is for. */
  listIdx: number
  idx: number
  /** For "multiNum" the pair of box level and batch size. */
  selectValue: number | readonly number[]
}
