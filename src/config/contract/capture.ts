/** What a record's `ext_list` tells. */
export enum CaptiveExt {
  /** How far the hero has come on the road. */
  Stage = 1,
  HeldUntil = 2,
  Place = 3,
  SafeUntil = 4,
}

/** What captives bring while their master is away, and while the master is here, each with a limit of its own. */
export enum IncomeType {
  Offline = 0,
  Online = 1,
}

/** Among whom captives are looked for. */
export enum SearchType {
  Anybody = 0,
  Friends = 1,
  Ranks = 2,
}

/** What a fight is for. */
export enum CombatType {
  /** Catches somebody, or lets the player escape. */
  Own = 1,
  /** Frees somebody else's captive. */
  Help = 2,
}
