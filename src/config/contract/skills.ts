/** Conditions that unlock a skill slot. The server checks them. */
export enum SkillConditionType {
  ROLE_LEVEL = 1,
  TASK_PROGRESS = 2,
  CHAPTER = 3,
}

/** The slots for skills that players fill themselves. Slot 1 belongs to their job. */
export const SKILL_PLACES: readonly number[] = [2, 3, 4, 5, 6]

/** The `type` of updates after an upgrade. */
export const SKILL_UPGRADED = 2

/** All slots for skills. */
export const ALL_SKILL_PLACES: readonly number[] = [1, ...SKILL_PLACES]
