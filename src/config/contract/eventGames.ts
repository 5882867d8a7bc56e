export enum FindState {
  Locked = 0,
  Findable = 1,
  Found = 2,
}

export enum RiddleState {
  Locked = 0,
  Open = 1,
  Answered = 2,
}

/** The day's gift of pebbles. */
export enum PebbleGift {
  None = 0,
  Ready = 1,
  Taken = 2,
}

export enum PillowScore {
  /** For the player's own pillows. */
  Own = 1,
  /** For what the whole realm has cleared. */
  Realm = 2,
}

/** What a cell is: `type` in `Monopoly`. */
export enum CellKind {
  Start = 1,
  Chance = 2,
  Prison = 3,
  Police = 4,
  Roulette = 5,
  Tax = 6,
  GiftShop = 7,
  City = 8,
}

/** What came of a roll. */
export enum Gain {
  Luck = 2,
  City = 4,
  Wheel = 5,
  Loss = 6,
}

export enum OreKind {
  Plain = 0,
  /** Clears its whole row. */
  Blast = 1,
  Gift = 2,
  /** Never goes away. */
  Lasting = 3,
}

/** The paid tracks, as gifts name them. */
export enum Tier {
  High = 1,
  Middle = 2,
}
