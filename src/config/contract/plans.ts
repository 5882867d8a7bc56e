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
