/** What opens a place for skills; the server decides. */
export enum SkillConditionType {
  ROLE_LEVEL = 1,
  TASK_PROGRESS = 2,
  CHAPTER = 3,
}
