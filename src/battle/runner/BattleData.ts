import { ChapterType, RecordSource, type UnityType } from "../enums"
import type { UnitData } from "../unit/UnitData"
import type { Command } from "./Record"

/** One side of a fight, or one player of a fight of many. */
export class PlayerData {
  /** The player's own unit first, then the pets. */
  units: UnitData[] = []
  /** The player's place in a fight of many. */
  pos = 1

  /** 1 or 2 for the two sides of a duel, the role's id in a fight of many. */
  constructor(public id: number) {}
}

/** What the server's own fight against the guild's boss did to a unit. */
export interface CombatEntry {
  /** `Player`, or any other kind for the boss. */
  def_type: UnityType
  /** The role of the player who was hit. */
  def_id: number
  hurt: number
  /** 1 damage, else healing. */
  type: number
  /** 1: the unit dies. */
  is_kill: number
}

/** What a unit of the server's own fight has left. */
export interface ServerHpState {
  unit_type: UnityType
  /** Lives that the boss has lost. */
  unit_index: number
  role_id: number
  hp: number
}

/** What starts a fight. Whoever fills it gives it away: its unit data serves one fight. */
export class BattleData {
  serverId = 0
  chapterType = ChapterType.Main
  chapterId?: number
  /** May be a clock's milliseconds. */
  seed?: number
  /** Main chapter: 1 repeats it instead of going on to its boss. */
  chapterMode = 0
  /** 1: a stored fight is shown again. */
  recordType = 0
  collects?: Command[]
  /** The side that won the stored fight, 0 for none: its units don't die when it is shown. */
  recordWin?: number
  source = RecordSource.default
  /** 2: manual casts are collected and sent with the result. 3: those in `operators` are cast again. */
  battleCheckout?: number
  key?: unknown
  index?: unknown
  playerList = new Map<number, PlayerData>()
  /** The local player is the second side, and stands on the left all the same. */
  playerImage = false
  /** The local player is the second side, wherever that stands. */
  isDefender = false
  /** How long the fight ran on the server before: seconds in the cross-server war, milliseconds in team dungeons. */
  passTime = 0
  combatList?: CombatEntry[]
  hpSateList?: ServerHpState[]
  openServerDay = 0
  buffs?: number[]
  operators?: Command[]
  /** 1: the fight was played by hand, so only `operators` cast. */
  manualOperator?: number
  monster?: UnitData
}
