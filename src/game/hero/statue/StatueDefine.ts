/** On `normalEvent`. */
export const StatueEventDefine = {
  /** With the whole statue. */
  HOME_FARM_STATUE_INFO_BACK: "HOME_FARM_STATUE_INFO_BACK",
  /** With the tab in which a line was carved, locked or let go. */
  HOME_FARM_STATUE_UPDATE_BUFF_LOCK: "HOME_FARM_STATUE_UPDATE_BUFF_LOCK",
  /** With the tab and its name. */
  HOME_FARM_STATUE_UPDATE_TAB_NAME: "HOME_FARM_STATUE_UPDATE_TAB_NAME",
  /** With the tab that is in use now. */
  HOME_FARM_STATUE_UPDATE_TAB_IDX: "HOME_FARM_STATUE_UPDATE_TAB_IDX",
} as const

export enum StatueRowState {
  BuffUnlock = 0,
  /** Stays when the others change. */
  BuffLock = 1,
  /** The statue is big enough for it, but it isn't carved yet. */
  LevelUnlockable = 2,
  LevelLock = 3,
}
