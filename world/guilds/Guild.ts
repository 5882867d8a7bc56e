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

/** Rows of `Guild_log`. */
export enum LogLine {
  Joined = 1,
  Left = 2,
  HuntWon = 3,
  HuntLost = 4,
  Grown = 5,
  Given = 6,
}
