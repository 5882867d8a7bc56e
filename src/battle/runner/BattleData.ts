import { ChapterType, RecordSource, type UnityType } from "../enums"
import type { UnitData } from "../unit/UnitData"
import type { Command } from "./Record"

/** One side of a duel, or one player of a team fight. */
export class PlayerData {
  /** The player's unit, then the pets. */
  units: UnitData[] = []
  /** The player's position in a team fight, from 1. */
  pos = 1

  /** `id`: 1 or 2 for the sides of a duel, the role id in a team fight. */
  constructor(public id: number) {}
}

/** Damage or healing in the server's calculation of the guild's boss fight. */
export interface CombatEntry {
  /** `Player`. Any other type means the boss. */
  def_type: UnityType
  /** Role id of the player who was hit. */
  def_id: number
  hurt: number
  /** 1: damage. Otherwise healing. */
  type: number
  /** 1: the unit dies. */
  is_kill: number
}

/** Hit points of a unit in the server's calculation. */
export interface ServerHpState {
  unit_type: UnityType
  /** Number of lives that the boss has lost. */
  unit_index: number
  role_id: number
  hp: number
}

/** The input of a fight. The fight changes the unit data, so create a new object for each fight. */
export class BattleData {
  serverId = 0
  chapterType = ChapterType.Main
  chapterId?: number
  /** Can be as large as a time in milliseconds. */
  seed?: number
  /** Main chapter: 1 repeats the part before the boss. */
  chapterMode = 0
  /** 1: a replay. */
  recordType = 0
  collects?: Command[]
  /** The side that has won the stored fight. Its units don't die in the replay. 0: none. */
  recordWin?: number
  source = RecordSource.default
  /** 2: manual casts are recorded and sent with the result. 3: the casts in `operators` are repeated. */
  battleCheckout?: number
  key?: unknown
  index?: unknown
  playerList = new Map<number, PlayerData>()
  /** Mirrors the field, so that the local player is on the left as side 2. */
  playerImage = false
  /** The local player is side 2, whether the field is mirrored or not. */
  isDefender = false
  /** Time since the fight's start on the server: seconds in the war between realms, milliseconds in team fights. */
  passTime = 0
  combatList?: CombatEntry[]
  hpSateList?: ServerHpState[]
  openServerDay = 0
  buffs?: number[]
  operators?: Command[]
  /** 1: the player cast manually, so that only the casts in `operators` are repeated. */
  manualOperator?: number
  monster?: UnitData
}
