/** Systems of the client that store key-value records on the server. */
export enum ClientData {
  All = 0,
  Guide = 1,
  Battle = 2,
  Equip = 3,
  WXUSERINFO = 4,
  GmChat = 5,
  GmChatTime = 6,
  VipBtnRed = 7,
  ActivityStrategyRed = 8,
  CustomeHeadCheckRed = 9,
}

/** What a client does with the records of a system. */
export enum ClientDataUpdate {
  SetList = 0,
  SetKey = 1,
  Request = 3,
}

/** Systems whose received records replace the stored ones. Records of other systems are merged. */
export const NeedClearData: ReadonlySet<number> = new Set([ClientData.CustomeHeadCheckRed])

/** The highest key of settings that the device stores. The server stores those above it. */
export const LAST_LOCAL_SETTING = 10_000

/** Types of entries in the client log. */
export enum ClientLog {
  Ad = 1,
  /** The player has started a share. */
  Share = 2,
  /** The intro video has ended. */
  Video = 3,
  /** The player has opened the game club. */
  GameClub = 4,
}
