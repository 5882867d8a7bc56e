export enum RoleLevel {
  Level1 = 1,
  Level2 = 2,
  Level3 = 3,
  Level4 = 4,
  Level5 = 5,
  Level6 = 6,
}

/** Calling and hair by which each level is known, and how much it is worth. */
export const levels: Readonly<Record<RoleLevel, { job: number; hair: number; strength: number }>> = {
  [RoleLevel.Level1]: { job: 1001, hair: 8, strength: 1 },
  [RoleLevel.Level2]: { job: 1121, hair: 5, strength: 2 },
  [RoleLevel.Level3]: { job: 1231, hair: 3, strength: 4 },
  [RoleLevel.Level4]: { job: 1312, hair: 6, strength: 8 },
  [RoleLevel.Level5]: { job: 1432, hair: 2, strength: 16 },
  [RoleLevel.Level6]: { job: 1521, hair: 7, strength: 32 },
}

export const DetectRange = 100
/** Units a second. */
export const ScrollSpeed = 250
export const TrackEdge = { Left: -250, Right: 250, Top: 700, Bottom: -700 }
export const TrackSize = { x: 699.66, y: 719.56 }
/** A piece of the track that has sunk below this is put to its far end again. */
export const TRACK_END = -1000 - TrackSize.y / 2
export const levelLength = 500
export const maxLevel = 17
/** Where the player runs. */
export const LINE = -300

/** What each gate adds, left and right, in the order in which they come. */
export const ChooseLevelInfo: readonly (readonly [left: number, right: number])[] = [
  [3, 7],
  [1, -2],
  [5, -1],
  [1, 2],
  [-6, 8],
  [5, 9],
]
/** How many runners come along in each part of the way; where none do there may be a gate. */
export const levelRoleNum: readonly number[] = [0, 0, 2, 0, 3, 0, 3, 2, 0, 2, 2, 2, 0, 2, 2, 0, 0, 0]

/** The levels of runners by chance: so many of 25. */
export const chances: readonly (readonly [level: RoleLevel, below: number])[] = [
  [RoleLevel.Level1, 9],
  [RoleLevel.Level2, 16],
  [RoleLevel.Level3, 21],
  [RoleLevel.Level4, 24],
  [RoleLevel.Level5, 26],
]
