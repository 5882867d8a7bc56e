/** Keys in the `ext_list` of a captive's record. */
export enum CaptiveExt {
  /** The player's part of the main chapter. */
  Stage = 1,
  HeldUntil = 2,
  Place = 3,
  SafeUntil = 4,
}

/** Income from captives while their master is offline or online. Each kind has its own limit. */
export enum IncomeType {
  Offline = 0,
  Online = 1,
}

/** The players among whom a search looks for captives. */
export enum SearchType {
  Anybody = 0,
  Friends = 1,
  Ranks = 2,
}

/** The purpose of a capture fight. */
export enum CombatType {
  /** To capture another player, or to escape. */
  Own = 1,
  /** To free another player's captive. */
  Help = 2,
}
