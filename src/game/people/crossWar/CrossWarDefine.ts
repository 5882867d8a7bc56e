import type { Messages, SceneMove, SceneObj } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"

export {
  HOLY_MAP,
  HOLY_RADIUS,
  MoveOrder,
  SceneKind,
  SceneObjState,
  SceneObjType,
  SceneObjUpdateElem,
} from "../../../config/contract/realmWar"

/** What has changed on a map since it was drawn last. */
export enum RoleUpdateFlag {
  Not = 0,
  All = 1,
  Add = 2,
  Move = 4,
  Del = 8,
  Update = 16,
}

export enum RankTabType {
  personalRank = 1,
  combatRank = 2,
  killRank = 3,
  serverRank = 4,
}

/** Titles of the tabs. */
export const TabName: Readonly<Record<RankTabType, number>> = {
  [RankTabType.serverRank]: Texts.Realms,
  [RankTabType.personalRank]: Texts.Heroes,
  [RankTabType.combatRank]: Texts.Fighters,
  [RankTabType.killRank]: Texts.Hunters,
}

/** What the device keeps: the round that was announced last. */
export const ANNOUNCED = "CROSS_WAR_PREVIEW"
/** Hit points are told in ten-thousandths of the whole. */
export const FULL_HP = 10_000

/** Somebody or something on a map, with the last order to move. */
export interface SceneObjInfo extends SceneObj {
  moveInfo?: SceneMove | null
}

export const CrossWarEventDefine = {
  CROSS_WAR_JOB_CHANGE: event("CROSS_WAR_JOB_CHANGE"),
  CROSS_WAR_INFO_CHANGE: event("CROSS_WAR_INFO_CHANGE"),
  CROSS_WAR_SCENE_INFO_UPDATE: event("CROSS_WAR_SCENE_INFO_UPDATE"),
  CROSS_WAR_IDLE_REWARD_REFRESH: event("CROSS_WAR_IDLE_REWARD_REFRESH"),
  /** 0: a fight of the war begins, 1: it is over. */
  CROSS_WAR_BATTLE: event<[phase: number]>("CROSS_WAR_BATTLE"),
  /** 1: back to the map for choosing a place, 2: out of the war. */
  CROSS_WAR_LEAVE: event<[type: number]>("CROSS_WAR_LEAVE"),
  CROSS_WAR_WANTED_LIST: event<[list: Messages["cross_war.cross_war_kill_list_s2c"]["list"]]>("CROSS_WAR_WANTED_LIST"),
}
