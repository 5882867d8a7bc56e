import { Texts } from "../../../../build/generated/texts"
import { RankList } from "../../../config/contract/ranks"
import { openGuild } from "./public/openGuild"

/** How the rows of a rank list are shown, and what a tap on a row opens. */
export interface RankKind {
  /** The text before abbreviated scores. The podium of guilds leaves it out. */
  prefix?: Texts
  /** The text after the scores in the list, which are then not abbreviated. The podium shows them abbreviated. */
  suffix?: Texts
  isOfGuilds?: boolean
  /** Opens the player or guild with this id. */
  open(id: number): void
}

const players = { open: (id: number) => ISN("FriendControl").reqOtherRoleNotice(id) }
const stages: RankKind = { ...players, prefix: Texts.RankOfStage }
const arena: RankKind = { suffix: Texts.PointsInWar, open: id => ISN("PvpControl").reqArenaRoleInfo(id) }
const guilds: RankKind = { prefix: Texts.Power, isOfGuilds: true, open: openGuild }

/** By id of `Ranktype`. */
export const rankKinds: Readonly<Record<number, RankKind>> = {
  [RankList.Level]: players,
  [RankList.Power]: { ...players, prefix: Texts.Power },
  [RankList.Road]: stages,
  [RankList.Arena]: arena,
  [RankList.Guilds]: guilds,
  [RankList.GuildHunt]: guilds,
  [RankList.CrossRoad]: stages,
  [RankList.CrossArena]: arena,
  [RankList.CrossGuilds]: guilds,
}
