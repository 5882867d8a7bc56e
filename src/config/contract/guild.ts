/** Permissions of a career. Only the server checks `Activity`, `AutoJoin` and `JoinLimit`. */
export enum PermissionType {
  /** To accept applicants and to set the level limit. */
  Apply = 1,
  Name = 2,
  Official = 3,
  Expel = 4,
  Activity = 5,
  Notice = 6,
  AutoJoin = 7,
  JoinLimit = 8,
  Flag = 9,
  NationFlag = 10,
  GVGNotice = 11,
  EditGvg = 12,
}

/** Timed upgrades that other members can speed up. */
export enum HelpType {
  Box = 1,
  Science = 2,
  Farm = 3,
}

/** Settings of a guild. */
export enum GuildSetting {
  Name = 1,
  Notice = 2,
  AutoJoin = 3,
  JoinLimit = 4,
  Flag = 5,
  NationFlag = 6,
  GVGNotice = 7,
}

/** Kinds of guild searches. */
export enum GuildSearch {
  ByText = 1,
  Recommended = 2,
  All = 3,
}

/** The guild boss whose damage a rank list shows. */
export enum GuildRank {
  Solo = 1,
  Team = 2,
}

/** Rows of `Activity_schedule` that the code refers to. */
export enum GuildSchedule {
  Grounds = 1,
  Quiz = 2,
  Hunt = 3,
  War = 4,
}

/** Rows of `Guild_career` that the code refers to. */
export enum Career {
  Leader = 1,
  Member = 4,
  /** A member who has not donated yet. */
  Newcomer = 5,
}

/** The answer to an application. */
export enum ApplyAnswer {
  Accept = 1,
  Refuse = 2,
}

/** How a message changes the list of members. */
export enum MemberUpdate {
  New = 1,
  Left = 2,
  Changed = 3,
}

/** Kinds of quiz questions. */
export enum QuestionKind {
  Choice = 1,
  Open = 2,
}

/** The `help_id` that stands for all requests for help. */
export const ALL_REQUESTS = 0

/** The lists of help requests that clients can fetch. */
export enum HelpList {
  /** The requests of the whole guild. */
  Guild = 1,
  /** The player's own requests. */
  Own = 2,
}
