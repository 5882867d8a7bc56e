/** Goods of the moon festival that the code refers to. */
export enum AutumnGoods {
  Ticket = 1040,
  Coin = 1041,
  /** Can be exchanged for pass experience. */
  PassItem = 1042,
  Pebble = 1043,
  Cracker = 1051,
}

/** The ids of the moon festival's cards, in display order. */
export const CardItemList: readonly number[] = [1045, 1046, 1047, 1048, 1049]

/** Currencies of the Halloween event. */
export enum HalloweenGoods {
  /** Pays for draws on the wheel. */
  Ticket = 1058,
  /** Buys goods in the event's store. */
  Coin = 1059,
  /** A bonus of each draw. Can be exchanged for experience of the pass. */
  PassItem = 1060,
}

/** Goods of the candy robbery. */
export enum RobCaseGoods {
  /** A bonus of each draw of the wheel. Can be exchanged for experience of the pass. */
  PassItem = 1153,
  /** The currency of the event's store. */
  Coin = 1154,
  /** The price of a draw. */
  Ticket = 1155,
}

/** The strategy event's currency for unlocking and rebuilding. */
export const IDEA = 1038
/** The strategy event's trophy for won chapters. */
export const LAUREL = 1039

/** The currency of the dice game. */
export const DICE_COIN = 1401
/** A die of the dice game. Each roll costs one. The moon festival uses the same goods. */
export const DIE = AutumnGoods.PassItem
/** The id of the dice game's bundle with the double card. */
export const DOUBLE_CARD = 19015

/** The goods that a victory over the seven-day trial's boss costs. */
export const BOSS_TICKET = 1081
