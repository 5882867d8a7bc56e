/** What can be bought for good or for a while. */
export enum Privilege {
  /** Films needn't be watched. */
  NO_ADS = 1,
  /** The fight runs at double speed. */
  SPEED_ADS = 2,
}

/** What privilege cards do, with the number that their effects give. */
export enum PrivilegeCardEffect {
  PROPS = 1,
  /** More keys to a dungeon, by its mode. */
  SCRIPT = 2,
  /** Above 0 boxes open at double speed. */
  LAMSPEED = 3,
  /** More arena tickets. */
  CHALLENGE = 4,
  /** More raids on other farms at a time. */
  STEALVALUE = 5,
  /** More loot from them, in per cent. */
  STEALINCOME = 6,
  FIELDVALUE = 7,
  /** More watches, by film. */
  ADTIMES = 8,
  /** Above 0 the mine digs by itself. */
  AUTO_MINE = 9,
}

/** Rows of `Privilege_cardtype`. */
export enum CardType {
  Month = 1,
  Forever = 2,
  Farm = 3,
  Mine = 4,
  /** The only one without a reward each day. */
  Wing = 5,
}
