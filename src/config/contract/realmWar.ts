/** Kinds of objects on a war map. */
export enum SceneObjType {
  Player = 1,
  Monster = 2,
  /** A holy object, which realms capture from each other. */
  Holy = 3,
}

/** The changed property of an object on a war map. */
export enum SceneObjUpdateElem {
  Hp = 1,
  State = 2,
  ReviveTime = 3,
  /** Number of defeats that prolong the next revival. */
  ReviveNum = 4,
  Speed = 5,
}

export enum SceneObjState {
  Normal = 1,
  Battle = 2,
  Dead = 3,
}

/** Kinds of movement orders. */
export enum MoveOrder {
  Walk = 1,
  /** One step with the joystick. */
  Steer = 2,
  /** Walks to a target and fights it. */
  Attack = 3,
}

/** The map scene that is shown. */
export enum SceneKind {
  None = 0,
  /** The small map for choosing a landing point. */
  Select = 1,
  Battle = 2,
}

/** Where players go when they leave a map of the war. */
export enum MapExit {
  /** To the small map for choosing a landing point. */
  LandingMap = 1,
  /** Out of the war. */
  Home = 2,
}

/** The id of the holy objects' map. */
export const HOLY_MAP = 5

/** Radius around a holy object that players can't enter, in map units. */
export const HOLY_RADIUS = 1550

/** Settings of the war: ids of the table `Cross_war_kv`. */
export enum WarSetting {
  /** Price of another job. */
  ChangeJob = 1,
  /** Price of entering another realm. */
  Invade = 2,
  /** Length of the war, in seconds. */
  Invasion = 3,
  /** Idle income: seconds of an interval, …, highest number of seconds counted. */
  Idle = 4,
  /** Price of an immediate revival. */
  ReviveOnTheSpot = 7,
  /** Seconds until the revival in another realm, by number of defeats. */
  Rest = 8,
  /** Cooldown of the teleport, in seconds. */
  Transfer = 13,
  /** Cooldown of the sprint, in seconds. */
  Hurry = 14,
  /** Seconds until the revival in the own realm. */
  RestAtHome = 20,
  /** Lowest role level for taking part. */
  Level = 21,
}

/** The goods id of the reward for defeating players. */
export const MEDAL = 1052
/** The goods id of the reward for holy objects. */
export const SHARD = 1053

/** Ways to enter the battle map. */
export enum MapEntry {
  AtPoint = 1,
  AtLastPosition = 2,
}

/** Places where a defeated player can revive. */
export enum RevivalPlace {
  OnTheSpot = 1,
  Elsewhere = 2,
}

/** The result of another player's attack, for the attacked player. */
export enum RaidResult {
  Won = 1,
  Lost = 2,
}
