export enum StatueRowState {
  BuffUnlock = 0,
  /** Stays when the others change. */
  BuffLock = 1,
  /** The statue is big enough for it, but it isn't carved yet. */
  LevelUnlockable = 2,
  LevelLock = 3,
}
