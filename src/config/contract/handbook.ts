/** What a set of the handbook consists of: `type` of `Illustrated`, and the first number of its conditions. */
export enum HandbookKind {
  Skill = 1,
  Pet = 2,
}
