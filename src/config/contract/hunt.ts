/** The stage of today's hunt. */
export enum Stage {
  SignUp = 0,
  Camp = 1,
  Fight = 2,
}

/** Kinds of chests in the den. */
export enum Chest {
  Plain = 1,
  Golden = 2,
}

/** Whether the player takes part in today's hunt. */
export enum HuntSignUp {
  Open = 0,
  SignedUp = 1,
  /** The player has joined the guild too late. */
  TooLate = 2,
}

/** The item that pays for a fight in the den. */
export const DEN_KEY = 7002

/** Keys in the `ext` of a hunt's damage ranks. */
export enum HuntKey {
  Time = 1,
  /** The boss's level. */
  Level = 2,
}

/** Who has entered the hunt's camp: `is_force` in `guild_boss_enter_s2c`. */
export enum CampEntry {
  /** Other members. They are added to the list. */
  Others = 0,
  /** The player. The message lists all members in the camp. */
  Player = 1,
}
