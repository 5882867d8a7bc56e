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

/** The state of the daily gift of slingshot energy. */
export enum PebbleGift {
  None = 0,
  Ready = 1,
  Taken = 2,
}

export enum PillowScore {
  /** Score of the player. */
  Own = 1,
  /** Score of the whole realm. */
  Realm = 2,
}

/** Kinds of cells on the dice board: `type` of `Monopoly`. */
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

/** The effect of a roll on the dice board. */
export enum Gain {
  Luck = 2,
  City = 4,
  Wheel = 5,
  Loss = 6,
}

/** Kinds of ore in the mining game: the first number in `effect` of `Mining_soil`. */
export enum OreKind {
  Plain = 0,
  /** Clears its row. */
  Blast = 1,
  Gift = 2,
  /** Stays when it is mined. */
  Lasting = 3,
}

/** The paid tiers of an event pass, in requests for gifts. */
export enum Tier {
  High = 1,
  Middle = 2,
}

/** Strategy event: the slot of skills and pets that aren't unlocked yet. */
export const LOCKED = -1

/** Types of conditions of the strategy event's milestones: a number of trophies, or a number of won chapters. */
export enum MilestoneKind {
  Laurels = 1,
  Chapters = 2,
}

/** The first number of `get_way`: the step costs an ad or a bundle. Steps with other values are free. */
export enum StepPrice {
  Ad = 1,
  Bundle = 2,
}

/** The `type` of a row of `Seven_trial_unit`, on the field of the slingshot games. */
export enum SlingUnit {
  Obstacle = 1,
  Mud = 2,
  /** Can be defeated. */
  Target = 3,
}

/** Mining game: the level of a gift, which opens into a pickaxe. */
export const GIFT_LEVEL = 21

/** The row of `Monopoly` for the cell with lucky events. */
export const LUCKY_CELL = 4
/** The row of `Monopoly` for the cell with bad events. */
export const UNLUCKY_CELL = 14

/** Whether a message about the lucky cat replaces the list of winners or adds to it. */
export enum WinnerUpdate {
  Replace = 1,
  Append = 2,
}

/** Partner festival: whether the player can invite another one. */
export enum PartnerState {
  Free = 0,
  Invited = 2,
  Taken = 3,
}

/** Partner festival: the answer to an invitation. */
export enum InvitationAnswer {
  Accept = 1,
  Refuse = 2,
}

/** Reverse war: the value in `monster_list` of monsters that the player owns. */
export const MONSTER_OWNED = 1

/** Dice board: the roll that frees players from the police. */
export const FREEING_ROLL = 6

/** Dice board: the number of cells. */
export const CELL_COUNT = 20

/** Mining game: the number of rounds in each level. */
export const ROUNDS_PER_LEVEL = 5

/** Partner festival: the players who are suggested as partners, in requests. */
export enum Candidates {
  /** Players of similar combat power. */
  Equals = 1,
  Guild = 2,
  Strongest = 3,
}

/** Partner festival: the lists of a player's flowers, in requests. */
export enum FlowerList {
  Sent = 1,
  Received = 2,
}

/** Events of seven days, in messages about their final reward. */
export enum SevenDays {
  /** A player's first seven days. */
  First = 1,
  /** The trial, which is repeated. */
  Trial = 2,
}
