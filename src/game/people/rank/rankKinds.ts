import { Texts } from "../../../../build/generated/texts"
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
  1001: players,
  1002: { ...players, prefix: Texts.Power },
  1003: stages,
  1004: arena,
  1005: guilds,
  1014: guilds,
  1036: stages,
  1037: arena,
  1038: guilds,
}
