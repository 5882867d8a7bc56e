import { ChapterType } from "../enums"

type DuelTable =
  | "Pvp_chapter"
  | "Pk_chapter"
  | "Farm_pvp_chapter"
  | "Park_pvp_chapter"
  | "Cross_pvp_chapter"
  | "Family_brawl_chapter"
  | "Kf_war_chapter"
  | "Kf_war_chapter_monster"
  | "Capture_slave"

/** How a duel differs from the others. */
export interface DuelRules {
  readonly table: DuelTable
  /** Seconds, where the chapter's row gives none; 0 without a limit. */
  readonly time: number
  /** When both fall in the same frame, side 1 has won. */
  readonly attackerFirst?: boolean
  /** When time is up, side 1 has won if it has as many hit points left. */
  readonly comparesHp?: boolean
  /** What the players' chapter buffs are: ids of skills, or of rows that name one. */
  readonly buffs?: "Skill" | "Famliy_gvg_bufflist"
  /** What the server's own run of the fight asks for besides the result. */
  readonly ext?: "hpAndTime" | "hpAndSeconds" | "hpShare"
}

export const duelRules: ReadonlyMap<ChapterType, DuelRules> = new Map<ChapterType, DuelRules>([
  [ChapterType.Arena, { table: "Pvp_chapter", time: 40 }],
  [ChapterType.RoleSolo, { table: "Pk_chapter", time: 0 }],
  [ChapterType.CrossPvp, { table: "Cross_pvp_chapter", time: 120 }],
  [ChapterType.Farm, { table: "Farm_pvp_chapter", time: 120 }],
  [ChapterType.HalloweenPvp, { table: "Pvp_chapter", time: 120 }],
  [ChapterType.ParkPvp, { table: "Park_pvp_chapter", time: 120, attackerFirst: true, buffs: "Skill" }],
  [ChapterType.Slave, { table: "Capture_slave", time: 30, attackerFirst: true, buffs: "Skill" }],
  [
    ChapterType.Gvg,
    { table: "Family_brawl_chapter", time: 60, comparesHp: true, buffs: "Famliy_gvg_bufflist", ext: "hpShare" },
  ],
  [ChapterType.CrossWarPvp, { table: "Kf_war_chapter", time: 120, ext: "hpAndSeconds" }],
  [ChapterType.CrossWarMonster, { table: "Kf_war_chapter_monster", time: 120, ext: "hpAndTime" }],
])
