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
