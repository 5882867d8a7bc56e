import { event } from "../../../../base/event"
import type { Point } from "../../../../base/V2"

export enum RoleLevel {
  Level1 = 1,
  Level2 = 2,
  Level3 = 3,
  Level4 = 4,
}

/** The job that characters of each level are shown with. */
export const JobFigureLevel: Readonly<Record<RoleLevel, number>> = {
  [RoleLevel.Level1]: 1111,
  [RoleLevel.Level2]: 1211,
  [RoleLevel.Level3]: 1311,
  [RoleLevel.Level4]: 1411,
}

/** Monsters within this distance of the player disappear. */
export const AttackRange = 100
/** Characters within this distance can join the player. */
export const DetectRange = 70

export const ComposeGameEventDefine = {
  /** The map of the merge game has opened. */
  COMPOSEGAME_SCENE_LOAD_FINISH: event("COMPOSEGAME_SCENE_LOAD_FINISH"),
}

/** The characters at the start of a game. The first one is the player. */
export const characters: readonly [level: RoleLevel, pos: Point][] = [
  [RoleLevel.Level1, { x: -200, y: -200 }],
  [RoleLevel.Level1, { x: 0, y: 0 }],
  [RoleLevel.Level1, { x: 300, y: 0 }],
  [RoleLevel.Level2, { x: 150, y: -400 }],
  [RoleLevel.Level2, { x: -500, y: 600 }],
]

/** The monsters at the start of a game, one of each type. */
export const monsters: readonly [model: string, pos: Point][] = [
  ["Qx_jy_banlanjuxi", { x: 100, y: 200 }],
  ["Qx_jy_baobaoxueshanlang", { x: -400, y: 300 }],
  ["Qx_jy_shuyao", { x: -300, y: -500 }],
  ["Qx_jy_juxingwugong", { x: 200, y: -100 }],
]
