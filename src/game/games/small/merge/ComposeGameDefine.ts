import { event } from "../../../../base/event"
import type { Point } from "../../../../base/V2"

export enum RoleLevel {
  Level1 = 1,
  Level2 = 2,
  Level3 = 3,
  Level4 = 4,
}

/** The calling as which a character of each level is seen. */
export const JobFigureLevel: Readonly<Record<RoleLevel, number>> = {
  [RoleLevel.Level1]: 1111,
  [RoleLevel.Level2]: 1211,
  [RoleLevel.Level3]: 1311,
  [RoleLevel.Level4]: 1411,
}

/** How near the player has to come for a monster to run away, and for somebody to join. */
export const AttackRange = 100
export const DetectRange = 70

export const ComposeGameEventDefine = {
  COMPOSEGAME_SCENE_LOAD_FINISH: event("COMPOSEGAME_SCENE_LOAD_FINISH"),
}

/** Who stands where at the start; the first is the player. */
export const people: readonly [level: RoleLevel, at: Point][] = [
  [RoleLevel.Level1, { x: -200, y: -200 }],
  [RoleLevel.Level1, { x: 0, y: 0 }],
  [RoleLevel.Level1, { x: 300, y: 0 }],
  [RoleLevel.Level2, { x: 150, y: -400 }],
  [RoleLevel.Level2, { x: -500, y: 600 }],
]

/** By their types. */
export const monsters: readonly [model: string, at: Point][] = [
  ["Qx_jy_banlanjuxi", { x: 100, y: 200 }],
  ["Qx_jy_baobaoxueshanlang", { x: -400, y: 300 }],
  ["Qx_jy_shuyao", { x: -300, y: -500 }],
  ["Qx_jy_juxingwugong", { x: 200, y: -100 }],
]
