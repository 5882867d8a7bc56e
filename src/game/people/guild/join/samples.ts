import type { Player } from "../../../../../world/Player"

const showGuilds = () => void uiMgr.getView("MainView")!.setIndex(6)

/** The player has no guild yet. */
export const samples = {
  GuildMainView: showGuilds,
  GuildMainApplyView: showGuilds,
  GuildCreateView: [],
  GuildListView: [],
  GuildInfoView: () => void ISN("GuildControl").send_29_1(2003),
}

export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  player.saved.goods[2] = 5000
}
