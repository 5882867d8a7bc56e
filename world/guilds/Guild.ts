import type { GuildFlagPart, GuildLogInfo } from "../../build/generated/messages"

/** A guild as it is kept. */
export interface Guild {
  id: number
  created: number
  name: string
  notice: string
  warNotice: string
  /** 1: whoever may join is in at once. */
  autoJoin: number
  /** The lowest level of those who may. */
  lowestLevel: number
  level: number
  /** Towards the next level, and what of it came today. */
  experience: number
  today: { day: number; experience: number }
  flag: GuildFlagPart[]
  country: number
  /** By role. */
  members: Record<number, { career: number; joined: number }>
  applicants: number[]
  log: GuildLogInfo[]
}

/** Rows of `Guild_career` that rules name. */
export enum Career {
  Leader = 1,
  Member = 4,
  /** Until they have given something. */
  Newcomer = 5,
}

/** What careers allow, as `Guild_career` numbers it. */
export enum Permission {
  Apply = 1,
  Name = 2,
  Official = 3,
  Expel = 4,
  Notice = 6,
  AutoJoin = 7,
  JoinLimit = 8,
  Flag = 9,
  NationFlag = 10,
  WarNotice = 11,
  WarPlans = 12,
}

/** Rows of `Guild_log`. */
export enum LogLine {
  Joined = 1,
  Left = 2,
  HuntWon = 3,
  HuntLost = 4,
  Grown = 5,
  Given = 6,
}
