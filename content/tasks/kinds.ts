/** Kinds of tasks. Features count the progress: see `counts` and `countedTasks` in `world/Feature.ts`. */
export enum TaskKind {
  Level = 1,
  /** Completed parts of the main chapter. */
  Parts = 2,
  OpenBoxes = 3,
  WearPieces = 4,
  BoxLevel = 5,
  DefeatMonsters = 6,
  Power = 7,
  SellPieces = 8,
  /** Number of different skills that are owned, and of those in use. */
  Skills = 9,
  UseSkills = 10,
  Pets = 11,
  UsePets = 12,
  /** Won trials. The condition can name the mode. */
  WinTrials = 13,
  DigBlocks = 14,
  /** Collected idle rewards. */
  Rest = 15,
  Summon = 16,
  ArenaFights = 17,
  DailyTasks = 18,
  /** Minutes online. */
  Minutes = 19,
  MountLevel = 20,
  Calling = 21,
  /** Received oats. */
  MountFood = 22,
  /** Money paid for bundles, in hundredths. */
  Recharge = 25,
  /** Flowers given this week. */
  Flowers = 26,
  /** Visited weddings. */
  Weddings = 27,
  /** Days with a purchase. */
  RechargeDays = 28,
  /** Number of different cards of the moon festival that are owned. */
  MoonCards = 29,
  /** How often the game was shared with friends. */
  Shares = 30,
  /** Stars in a chapter of the slingshot or match-3 game. The condition names the chapter. */
  SlingshotStars = 41,
  BeadStars = 42,
  /** Solved pipe puzzles. The condition names the puzzle. */
  Lamps = 43,
  /** Best score in the flying game of the frog festival. */
  FrogGates = 44,
  /** Won levels of the hammer game. */
  PondLevels = 45,
  /** Throws and laps on the dice board. */
  TownThrows = 46,
  TownLaps = 47,
  /** Stars in a chapter of the beasts' war. The condition names the chapter. */
  WarStars = 48,
  /** Defeated heroes and monsters, and points, in the current war between realms. */
  WarHeroes = 61,
  WarMonsters = 62,
  WarPoints = 63,
}

/** Kinds that ask for a state, such as a level. For all others, events count only what was done since they started. */
export const lasting: ReadonlySet<TaskKind> = new Set([
  TaskKind.Level,
  TaskKind.Parts,
  TaskKind.WearPieces,
  TaskKind.BoxLevel,
  TaskKind.Power,
  TaskKind.Skills,
  TaskKind.UseSkills,
  TaskKind.Pets,
  TaskKind.UsePets,
  TaskKind.MountLevel,
  TaskKind.Calling,
  TaskKind.MoonCards,
  TaskKind.SlingshotStars,
  TaskKind.BeadStars,
  TaskKind.Lamps,
  TaskKind.FrogGates,
  TaskKind.PondLevels,
  TaskKind.WarStars,
  TaskKind.WarHeroes,
  TaskKind.WarMonsters,
  TaskKind.WarPoints,
])
