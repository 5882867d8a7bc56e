import type { GuildFlagPart, GuildLogInfo } from "../../build/generated/messages"

/** The saved state of a guild. */
export interface Guild {
  id: number
  created: number
  name: string
  notice: string
  warNotice: string
  /** 1: applicants are accepted automatically. */
  autoJoin: number
  /** The level from which players may join. */
  lowestLevel: number
  level: number
  /** Experience towards the next level, and the experience gained today. */
  experience: number
  today: { day: number; experience: number }
  flag: GuildFlagPart[]
  country: number
  /** By role id. */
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
