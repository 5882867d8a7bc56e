import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"

/** The state of the preview of a decoration. */
export enum Preview {
  Begins = 1,
  Ends = 2,
}

/** On `normalEvent`. */
export const ParkingEventDefine = {
  /** Entries of the log have arrived. */
  PARKING_LOG_UPDATE: event("PARKING_LOG_UPDATE"),
  /** Fight reports have arrived. */
  PARKING_RECORD_UPDATE: event("PARKING_RECORD_UPDATE"),
  /** The server has marked fight reports as seen. */
  PARKING_RECORD_READ: event("PARKING_RECORD_READ"),
  /** The player's own mounts have changed: where they are parked, and their levels. */
  PARKING_CAR_LIST_UPDATE: event("PARKING_CAR_LIST_UPDATE"),
  /** Another car park is shown, or its parked mounts have changed. */
  PARKING_CUR_PARKING_INFO_UPDATE: event("PARKING_CUR_PARKING_INFO_UPDATE"),
  /** The player has tapped one of the own mounts. */
  PARKING_CHANGE_CUR_SEL_CAR: event<[mount: number]>("PARKING_CHANGE_CUR_SEL_CAR"),
  /** The player has selected another decoration, or another place for one. */
  PARKING_CHANGE_CUR_SEL_DECORATE: event("PARKING_CHANGE_CUR_SEL_DECORATE"),
  /** The preview of a decoration begins or ends. */
  PARKING_SKIN_PREVIEW_STATUS: event<[status: Preview]>("PARKING_SKIN_PREVIEW_STATUS"),
  /** The preview shows a decoration. Follows PARKING_SKIN_PREVIEW_STATUS. */
  PARKING_SKIN_PREVIEW_SWITCH_ITEM: event<[decoration: number]>("PARKING_SKIN_PREVIEW_SWITCH_ITEM"),
  /** The results of a search have arrived. */
  PARKING_SPACE_UPDATE: event("PARKING_SPACE_UPDATE"),
  /** The name of the shown car park has changed, or whether it is a favourite. */
  PARKING_NAME_ROOT_INFO_CHANGE: event("PARKING_NAME_ROOT_INFO_CHANGE"),
  /** Decorations of the shown car park have changed. */
  PARKING_SKIN_INFO_CHANGE: event("PARKING_SKIN_INFO_CHANGE"),
}

/** Positions of decorations. The floor also determines the pictures of the spots and the stage. */
export enum DEC_TYPE {
  TYPE_DOOR = 1,
  TYPE_FLOOR = 2,
  TYPE_FANCE = 3,
  TYPE_LIGHT = 4,
  TYPE_DEC = 5,
  TYPE_SPOT = 6,
  TYPE_STAGE = 7,
}

/** The text ids of the names of the positions. */
export const TYPE_TO_TEXT: Readonly<Record<number, number>> = {
  [DEC_TYPE.TYPE_DOOR]: Texts.House,
  [DEC_TYPE.TYPE_FLOOR]: Texts.Land,
  [DEC_TYPE.TYPE_FANCE]: Texts.Fence,
  [DEC_TYPE.TYPE_LIGHT]: Texts.Lamps,
  [DEC_TYPE.TYPE_DEC]: Texts.Ornament,
}

/** The rank lists of the cross-server car park, with their text ids and their ids of `Ranktype`. */
export enum RankTabType {
  serverRank = 1,
  captureRank = 2,
  defendRank = 3,
}
export const TabName = {
  [RankTabType.serverRank]: Texts.Realms,
  [RankTabType.captureRank]: Texts.Heroes,
  [RankTabType.defendRank]: Texts.Fighters,
}
export const tabToRankid = {
  [RankTabType.serverRank]: 1043,
  [RankTabType.captureRank]: 1044,
  [RankTabType.defendRank]: 1045,
}

export function extOf(list: readonly KV[], key: number): number {
  return list.find(({ k }) => k === key)?.v ?? 0
}
