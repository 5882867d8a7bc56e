/** Keys in the details of a build plan. */
export enum PlanKey {
  Equip = 1,
  Skill = 2,
  Pet = 3,
  Statue = 4,
  Relic = 5,
  Wing = 6,
  Mount = 7,
  Artifact = 8,
}

/** Kinds of fights for which players choose a plan: rows of `Program_reset`. */
export enum PresetMode {
  WorldBoss = 1,
  Arena = 2,
  Trials = 3,
  GuildWar = 4,
  Tournament = 5,
}
