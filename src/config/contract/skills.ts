/** Conditions that unlock a skill slot. The server checks them. */
export enum SkillConditionType {
  ROLE_LEVEL = 1,
  TASK_PROGRESS = 2,
  CHAPTER = 3,
}
