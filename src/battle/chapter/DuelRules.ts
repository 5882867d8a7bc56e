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

/** Settings of a type of duel. */
export interface DuelRules {
  readonly table: DuelTable
  /** Time limit in seconds for programs that verify fights, if the chapter's row has none. 0: no limit. */
  readonly time: number
  /** If both players die in the same frame, side 1 wins. */
  readonly attackerFirst?: boolean
  /** At the time limit the side with more hit points left wins; with equal points, side 1. */
  readonly comparesHp?: boolean
  /** The table to which the ids of the players' chapter buffs belong. */
  readonly buffs?: "Skill" | "Famliy_gvg_bufflist"
  /** Additional values that are calculated with the result when the server checks a fight. */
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
