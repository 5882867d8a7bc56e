/** What tasks ask for. Whoever builds the feature counts it in the world: see `counts` of a world feature. */
export enum TaskKind {
  Level = 1,
  /** Parts of the road behind the player. */
  Parts = 2,
  OpenBoxes = 3,
  WearPieces = 4,
  BoxLevel = 5,
  DefeatMonsters = 6,
  Power = 7,
  SellPieces = 8,
  /** Different skills owned, and those in use. */
  Skills = 9,
  UseSkills = 10,
  Pets = 11,
  UsePets = 12,
  /** Trials won; the condition may name which. */
  WinTrials = 13,
  DigBlocks = 14,
  /** Rewards taken that the road gave meanwhile. */
  Rest = 15,
  Summon = 16,
  ArenaFights = 17,
  DailyTasks = 18,
  /** Minutes in the game. */
  Minutes = 19,
  MountLevel = 20,
  Calling = 21,
  /** Oats given to mounts. */
  MountFood = 22,
  /** Money paid for bundles, in hundredths. */
  Recharge = 25,
  /** Flowers given this week, and weddings visited. */
  Flowers = 26,
  Weddings = 27,
  /** Days on which something was bought. */
  RechargeDays = 28,
  /** Different cards of the moon festival that are held. */
  MoonCards = 29,
  /** The game was shown to friends outside of it. */
  Shares = 30,
  /** Stars in a chapter of the slingshot, and of the bead game; the condition names the chapter. */
  SlingshotStars = 41,
  BeadStars = 42,
  /** Pipe puzzles solved; the condition names which. */
  Lamps = 43,
  /** Gates in the frog's best flight. */
  FrogGates = 44,
  /** Levels of the hammer game that were held. */
  PondLevels = 45,
  /** On the dice board. */
  TownThrows = 46,
  TownLaps = 47,
  /** Stars in a chapter of the beasts' war; the condition names the chapter. */
  WarStars = 48,
  /** Won in this war between realms. */
  WarHeroes = 61,
  WarMonsters = 62,
  WarPoints = 63,
}

/** What is had, not done: tasks for a while ask for all of it, of the others only what has been done since they began. */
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
