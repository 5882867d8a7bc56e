import { event } from "../../../base/event"

export enum AchievementState {
  /** Collected, and can't be raised at the moment. */
  Normal = 0,
  /** Can be collected or raised. */
  Reward = 1,
  Lock = 2,
}

/** On `normalEvent`. */
export const AchievementEventDefine = {
  /** The collections of the handbook have changed. */
  AchievementUpdate: event("AchievementUpdate"),
}
