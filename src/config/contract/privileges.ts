/** Privileges that players buy, permanently or for a limited time. */
export enum Privilege {
  /** Rewards for ads are given without watching them. */
  NO_ADS = 1,
  /** Fights run at double speed. */
  SPEED_ADS = 2,
}

/** Effects of privilege cards. Each has a numeric value. */
export enum PrivilegeCardEffect {
  PROPS = 1,
  /** More dungeon keys, per fight mode. */
  SCRIPT = 2,
  /** Above 0: boxes open at double speed. */
  LAMSPEED = 3,
  /** More arena tickets. */
  CHALLENGE = 4,
  /** More simultaneous thefts from other farms. */
  STEALVALUE = 5,
  /** More loot from thefts, in percent. */
  STEALINCOME = 6,
  FIELDVALUE = 7,
  /** A higher daily limit, per ad. */
  ADTIMES = 8,
  /** Above 0: automatic mining. */
  AUTO_MINE = 9,
}

/** Ids of the table `Privilege_cardtype`. */
export enum CardType {
  Month = 1,
  Forever = 2,
  Farm = 3,
  Mine = 4,
  /** Has no daily reward. */
  Wing = 5,
}

/** The `type` of an update that removes a privilege. */
export const PRIVILEGE_REMOVED = 2
