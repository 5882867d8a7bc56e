import { Texts } from "../../../../build/generated/texts"

/** How the places of a rank are shown, and what a tap on somebody opens. */
export interface RankKind {
  /** The texts before and after a score, if any. */
  before?: Texts
  after?: Texts
  /** Scores stand in full in the list. */
  isFull?: boolean
  isOfGuilds?: boolean
  open(id: number): void
}

const players = { open: (id: number) => ISN("FriendControl").reqOtherRoleNotice(id) }
const road: RankKind = { ...players, before: Texts.RankOfStage }
const arena: RankKind = { after: Texts.PointsInWar, isFull: true, open: id => ISN("PvpControl").reqArenaRoleInfo(id) }
const guilds: RankKind = { before: Texts.Power, isOfGuilds: true, open: openGuild }

/** By the rows of `Ranktype`. */
export const rankKinds: Readonly<Record<number, RankKind>> = {
  1001: players,
  1002: { ...players, before: Texts.Power },
  1003: road,
  1004: arena,
  1005: guilds,
  1014: guilds,
  1036: road,
  1037: arena,
  1038: guilds,
}

function openGuild(id: number): void {
  if (id === ISN("RoleDataCache").GetGuildId()) ISN("MessageView").showFlyTip(GetLanguage(Texts.OwnGuild))
  else ISN("GuildControl").send_29_1(id)
}
