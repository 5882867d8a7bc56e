import { event } from "../../../../base/event"

/** The tower shoots at monsters within this distance. */
export const AttackRange = 500
/** A monster within this distance of the tower ends the game. */
export const HitRange = 120
/** Skill points at the start. */
export const defaultPoint = 3
/** Speed of the monsters in units per second. */
export const MoveSpeed = 100
/** Seconds between two arrivals. */
export const bornTime = 0.5
/** The tower's position. */
export const RoleBirthPoint = { x: 0, y: 0 }
/** The camera looks at a point below the tower, because the buttons cover the lower part of the screen. */
export const CAMERA_Y = -200
/** The corners at which monsters arrive, in turn. */
export const BirthPoint = [
  { x: 300, y: 500 },
  { x: -300, y: 500 },
  { x: 300, y: -500 },
  { x: -300, y: -500 },
] as const

export const TowerGameEventDefine = { TowerGameUpdateInfo: event("TowerGameUpdateInfo") }

/** The tower's upgrades. The values are ids of `Towerdefence`. */
export enum Upgrade {
  Power = 1,
  Speed = 2,
}

/** The model of each monster type, from type 1. */
export const models: readonly string[] = [
  "Qx_jy_banlanjuxi",
  "Qx_jy_baobaoxueshanlang",
  "Qx_jy_shuyao",
  "Qx_jy_juxingwugong",
]
