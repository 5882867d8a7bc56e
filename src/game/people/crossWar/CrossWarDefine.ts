import type { SceneMove, SceneObj, Wanted } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import type { MapExit } from "../../../config/contract/realmWar"
import { heroKey } from "../../shared/heroKey"

/** Bits for the changes on a map that are not drawn yet. */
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

/** Text ids of the tab titles. */
export const TabName: Readonly<Record<RankTabType, number>> = {
  [RankTabType.serverRank]: Texts.Realms,
  [RankTabType.personalRank]: Texts.Heroes,
  [RankTabType.combatRank]: Texts.Fighters,
  [RankTabType.killRank]: Texts.Hunters,
}

/** Returns the storage key of the round whose preview the hero saw last. */
export const previewSeen = () => heroKey("CROSS_WAR_PREVIEW")
/** The landing map shows the battle map smaller by this factor. */
export const LANDING_SCALE = 8

/** An object on a map with its last movement order. */
export interface SceneObjInfo extends SceneObj {
  moveInfo?: SceneMove | null
}

export const CrossWarEventDefine = {
  /** The player has chosen another role in the war. */
  CROSS_WAR_JOB_CHANGE: event("CROSS_WAR_JOB_CHANGE"),
  /** The state of the war has arrived: the player's role, the realms and the reports. */
  CROSS_WAR_INFO_CHANGE: event("CROSS_WAR_INFO_CHANGE"),
  /** The player's realm, map and position have arrived, or the server has confirmed the choice of a realm. */
  CROSS_WAR_SCENE_INFO_UPDATE: event("CROSS_WAR_SCENE_INFO_UPDATE"),
  /** The rewards for the time away from the war were claimed. */
  CROSS_WAR_IDLE_REWARD_REFRESH: event("CROSS_WAR_IDLE_REWARD_REFRESH"),
  /** 0: a fight starts, 1: it is over. */
  CROSS_WAR_BATTLE: event<[phase: number]>("CROSS_WAR_BATTLE"),
  /** The player has left a map of the war. */
  CROSS_WAR_LEAVE: event<[exit: MapExit]>("CROSS_WAR_LEAVE"),
  CROSS_WAR_WANTED_LIST: event<[list: Wanted[]]>("CROSS_WAR_WANTED_LIST"),
}
