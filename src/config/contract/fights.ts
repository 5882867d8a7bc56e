/** How the client runs a fight: `battle_checkout`. */
export enum BattleCheckout {
  /** With the roles of the reply. */
  TakesRoles = 1,
  /** Also records manual casts. */
  CollectsCasts = 2,
  /** Replays recorded casts. Only the client uses it. */
  RepeatsCasts = 3,
}

/** Keys in the `ext` of a started fight. */
export enum ChapterExt {
  /** Days since the server opened. */
  OpenDay = 1,
  /** A buff for all fighters. */
  Buff = 2,
}

/** Keys in the result of a fight against a boss with several lives. */
export enum BossResult {
  /** The lives that the boss has lost. */
  Lives = 1,
  Damage = 2,
}

/** The `part_type` of the boss's part, the last one of a stage. */
export const BOSS_PART = 1

/** Keys in the result of a fight in the guild's den. */
export enum DenResult {
  Damage = 2,
  /** The lives taken. */
  Lives = 3,
  /** The best damage of the week. */
  Best = 4,
}

/** Keys in the result of a fight against the boss of the seven-day trial. */
export enum TrialBossResult {
  /** The gain over the previous best damage. */
  Gain = 4,
  Damage = 7,
  Best = 8,
}

/** The key of the boss's level in `DenResult` and `TrialBossResult`. */
export const BOSS_LEVEL = 5

/** The key in the `ext` of a fight report whose value is 1 until the player has seen the report. */
export const UNSEEN = 1
