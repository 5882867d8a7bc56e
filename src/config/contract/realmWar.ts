/** What there is on a map. */
export enum SceneObjType {
  Player = 1,
  Monster = 2,
  /** Realms take them from each other. */
  Holy = 3,
}

/** What has changed about something on a map. */
export enum SceneObjUpdateElem {
  Hp = 1,
  State = 2,
  ReviveTime = 3,
  /** How many of its defeats make the next rest longer. */
  ReviveNum = 4,
  Speed = 5,
}

export enum SceneObjState {
  Normal = 1,
  Battle = 2,
  Dead = 3,
}

/** How somebody moves. */
export enum MoveOrder {
  Walk = 1,
  /** One step of the stick. */
  Steer = 2,
  /** Goes to a target and fights it. */
  Attack = 3,
}

/** Which of the war's maps is on the screen. */
export enum SceneKind {
  None = 0,
  /** For choosing where to land. */
  Select = 1,
  Battle = 2,
}

/** Where realms fight for the most. */
export const HOLY_MAP = 5

/** Around the middle of a holy object, in map units: nobody steps into it. */
export const HOLY_RADIUS = 1550

/** Settings of the war, by the rows of `Cross_war_kv`. */
export enum WarSetting {
  ChangeJob = 1,
  Invade = 2,
  /** Seconds in another realm. */
  Invasion = 3,
  /** Seconds of a step, and the most that count. */
  Idle = 4,
  ReviveOnTheSpot = 7,
  /** Seconds after each defeat, in another realm. */
  Rest = 8,
  /** Seconds between two leaps. */
  Transfer = 13,
  /** Seconds between two hurries. */
  Hurry = 14,
  RestAtHome = 20,
  Level = 21,
}

/** What opponents leave, and what holy objects do. */
export const [MEDAL, SHARD] = [1052, 1053]
