/** The state of a road or a base. */
export enum GvGRoadStatus {
  OwnBroken = 0,
  EnemyBroken = 1,
  Undecided = 2,
}

/** Whether the guild takes part in this week's war, or why not. */
export enum GvGJoin {
  NotSignedUp = 0,
  Joined = 1,
  NoOpponent = 2,
  TooLate = 3,
}

/** The guild whose line-up is requested. */
export enum GvGLine {
  Own = 1,
  Enemy = 2,
}

/** Kinds of weekly rank lists. */
export enum GvGWeekRankType {
  Guild = 1,
  Player = 2,
}

/** The war's keys among the guild's red dots. `Reports` is the key for road 1. The other roads follow it. */
export enum GvGRed {
  LineUps = 1,
  Reports = 2,
  Store = 5,
  Notice = 6,
}

/** The roads, from the top of the map down. */
export const GvGRoads = [1, 2, 3] as const

/** Kinds of entries in the battle report of a road. */
export enum GvGReportType {
  /** A player has won several fights in a row. */
  Kill = 1,
  Fight = 2,
  /** A guild has lost the road. */
  Break = 3,
}

/** Number of weeks in a season. */
export const GVG_ROUNDS = 4

/** The phases of a week. */
export enum GvGStep {
  NoInfo = 0,
  SignUp = 1,
  Matching = 2,
  Ready = 3,
  Adjust = 4,
  Waiting = 5,
  Fighting = 6,
  Showing = 7,
}

const { NoInfo, SignUp, Matching, Ready, Adjust, Waiting, Fighting, Showing } = GvGStep
/** The phase of each step of a week. The first row is before the battles, each other row is a battle. */
export const gvgPhases: readonly GvGStep[] = [
  ...[NoInfo, SignUp, Matching, Ready],
  ...[Adjust, Fighting, Showing, Waiting],
  ...[Adjust, Waiting, Fighting, Showing],
  ...[Adjust, Waiting, Fighting, Showing],
]
/** The last step of a week. */
export const GVG_LAST_STEP = gvgPhases.length - 1
/** The step in which the last battle of a week is fought. */
export const GVG_LAST_FIGHT = gvgPhases.lastIndexOf(Fighting)

/** The key of the combat power in `extra` of a player. */
export const POWER = 12
