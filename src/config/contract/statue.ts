export enum StatueRowState {
  BuffUnlock = 0,
  /** Locked by the player: a refresh keeps it. */
  BuffLock = 1,
  /** The statue's level is high enough, but the row isn't unlocked yet. */
  LevelUnlockable = 2,
  LevelLock = 3,
}
