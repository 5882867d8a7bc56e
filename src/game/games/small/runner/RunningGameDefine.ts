export enum RoleLevel {
  Level1 = 1,
  Level2 = 2,
  Level3 = 3,
  Level4 = 4,
  Level5 = 5,
  Level6 = 6,
}

/** The job and hair that each level is shown with, and its strength. */
export const levels: Readonly<Record<RoleLevel, { job: number; hair: number; strength: number }>> = {
  [RoleLevel.Level1]: { job: 1001, hair: 8, strength: 1 },
  [RoleLevel.Level2]: { job: 1121, hair: 5, strength: 2 },
  [RoleLevel.Level3]: { job: 1231, hair: 3, strength: 4 },
  [RoleLevel.Level4]: { job: 1312, hair: 6, strength: 8 },
  [RoleLevel.Level5]: { job: 1432, hair: 2, strength: 16 },
  [RoleLevel.Level6]: { job: 1521, hair: 7, strength: 32 },
}

/** The player picks up runners within this distance. */
export const DetectRange = 100
/** In units per second. */
export const ScrollSpeed = 250
/** `Left` and `Right` limit the squad. Runners appear above `Top` and are removed below `Bottom`. */
export const TrackEdge = { Left: -250, Right: 250, Top: 700, Bottom: -700 }
export const TrackSize = { x: 699.66, y: 719.56 }
/** Pieces of the track below this y position are moved to its far end. */
export const TRACK_END = -1000 - TrackSize.y / 2
/** Length of a segment. */
export const levelLength = 500
/** Index of the last segment. */
export const maxLevel = 17
/** The player's y position. */
export const PLAYER_Y = -300

/** The numbers of each gate, in the order in which they appear. */
export const ChooseLevelInfo: readonly (readonly [left: number, right: number])[] = [
  [3, 7],
  [1, -2],
  [5, -1],
  [1, 2],
  [-6, 8],
  [5, 9],
]
/** Runners that appear in each segment. Segments without runners can have a gate. */
export const levelRoleNum: readonly number[] = [0, 0, 2, 0, 3, 0, 3, 2, 0, 2, 2, 2, 0, 2, 2, 0, 0, 0]

/** The levels of runners, for a random number from 1 to 25. The first row with a larger `below` applies. */
export const chances: readonly (readonly [level: RoleLevel, below: number])[] = [
  [RoleLevel.Level1, 9],
  [RoleLevel.Level2, 16],
  [RoleLevel.Level3, 21],
  [RoleLevel.Level4, 24],
  [RoleLevel.Level5, 26],
]
