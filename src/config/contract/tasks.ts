export enum TaskType {
  Main = 1,
  Daily = 2,
  AdventureTitle = 3,
  Marry = 6,
}

export enum TaskState {
  Normal = 1,
  /** Completed. The reward can be claimed. */
  Complete = 2,
  Received = 3,
}

/** The state of a reward for an action outside the game. */
export enum SocialState {
  Open = 0,
  Done = 1,
  Claimed = 2,
}

/** The `opt` of a questionnaire's request. */
export enum SurveyStep {
  Submit = 1,
  Claim = 2,
}
