import { event } from "../../../../base/event"

/** Monsters nearer than this are shot at, and those nearer than that end the game. */
export const AttackRange = 500
export const HitRange = 120
export const defaultPoint = 3
/** How fast monsters walk, in units a second. */
export const MoveSpeed = 100
/** Seconds between two arrivals. */
export const bornTime = 0.5
export const RoleBirthPoint = { x: 0, y: 0 }
/** Where monsters arrive, in turn. */
export const BirthPoint = [
  { x: 300, y: 500 },
  { x: -300, y: 500 },
  { x: 300, y: -500 },
  { x: -300, y: -500 },
] as const

export const TowerGameEventDefine = { TowerGameUpdateInfo: event("TowerGameUpdateInfo") }

/** What can be made better; the ids of `Towerdefence`. */
export enum Upgrade {
  Power = 1,
  Speed = 2,
}

/** How each type of monster looks. */
export const models: readonly string[] = [
  "Qx_jy_banlanjuxi",
  "Qx_jy_baobaoxueshanlang",
  "Qx_jy_shuyao",
  "Qx_jy_juxingwugong",
]
