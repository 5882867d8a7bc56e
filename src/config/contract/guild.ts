/** What a career allows. `Activity`, `AutoJoin` and `JoinLimit` are only the server's business. */
export enum PermissionType {
  /** To take in applicants, and to say who may apply. */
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

/** What members can make shorter for each other. */
export enum HelpType {
  Box = 1,
  Science = 2,
  Farm = 3,
}

/** What there is to set about a guild. */
export enum GuildSetting {
  Name = 1,
  Notice = 2,
  AutoJoin = 3,
  JoinLimit = 4,
  Flag = 5,
  NationFlag = 6,
  GVGNotice = 7,
}

/** Where guilds are looked for. */
export enum GuildSearch {
  ByText = 1,
  Recommended = 2,
  All = 3,
}

/** Whose damage a list of ranks tells. */
export enum GuildRank {
  Solo = 1,
  Team = 2,
}

/** The rows of `Activity_schedule` that the program knows. */
export enum GuildSchedule {
  Grounds = 1,
  Quiz = 2,
  Hunt = 3,
  War = 4,
}

/** Rows of `Guild_career` that rules name. */
export enum Career {
  Leader = 1,
  Member = 4,
  /** Until they have given something. */
  Newcomer = 5,
}

/** How somebody's wish to join is answered. */
export enum ApplyAnswer {
  Accept = 1,
  Refuse = 2,
}
