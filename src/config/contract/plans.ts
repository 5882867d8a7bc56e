/** What a build plan holds, by the keys of its details. */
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
