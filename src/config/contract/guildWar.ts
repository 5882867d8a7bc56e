/** What has become of a road, or of a home. */
export enum GvGRoadStatus {
  OwnBroken = 0,
  EnemyBroken = 1,
  Undecided = 2,
}

/** Why a guild takes part in this week's war, or doesn't. */
export enum GvGJoin {
  NotSignedUp = 0,
  Joined = 1,
  NoOpponent = 2,
  TooLate = 3,
}

/** Whose line-up is asked for. */
export enum GvGLine {
  Own = 1,
  Enemy = 2,
}

/** Who is ranked. */
export enum GvGWeekRankType {
  Guild = 1,
  Player = 2,
}

/** What the server counts for the war among the guild's red dots; the reports of road 1 are followed by the others'. */
export enum GvGRed {
  LineUps = 1,
  Reports = 2,
  Store = 5,
  Notice = 6,
}

/** The roads, from the top of the map down. */
export const GvGRoads = [1, 2, 3] as const

/** What a report of a road tells of. */
export enum GvGReport {
  /** Somebody has won several fights in a row. */
  Run = 1,
  Duel = 2,
  /** The road. */
  Fallen = 3,
}

/** The weeks of a season. */
export const GVG_ROUNDS = 4
/** The server's last step of a week. */
export const GVG_LAST_STEP = 15
