import { event } from "../../../base/event"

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

/** On `normalEvent`. */
export const PrivilegeEventDefine = {
  /** With the privilege that has changed; without when all are new. */
  ROLE_PRIVILEGE_UPDATE: event<[id?: number]>("ROLE_PRIVILEGE_UPDATE"),
  PRIVILEGE_CARD_UPDATE: event("PRIVILEGE_CARD_UPDATE"),
  /** With the card whose reward of the day was claimed. */
  PRIVILEGE_CARD_FETCH: event<[card: number]>("PRIVILEGE_CARD_FETCH"),
  /** What there is to do behind an entry of the gifts' window has changed. */
  ACITVITY_RED_UPDATE: event("ACITVITY_RED_UPDATE"),
}
