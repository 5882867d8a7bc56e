import { ChapterType } from "./enums"

/** The chapter in which each type of duel takes place. Client and server calculate duels from the same chapters. */
export const duelChapters = {
  [ChapterType.Arena]: 50001,
  [ChapterType.CrossPvp]: 150001,
  [ChapterType.RoleSolo]: 120001,
  [ChapterType.HalloweenPvp]: 50001,
  [ChapterType.ParkPvp]: 100001,
  [ChapterType.Farm]: 100001,
  [ChapterType.Slave]: 250001,
  [ChapterType.Gvg]: 140001,
} as const

/** A type of duel that client and server calculate from the server's seed. */
export type DuelType = keyof typeof duelChapters
