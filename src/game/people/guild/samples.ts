import type { Player } from "../../../../world/Player"

const showGrounds = () => void uiMgr.getView("MainView")!.setIndex(6)

export const samples = {
  GuildMapSceneView: showGrounds,
  GuildApplyView: [],
  GuildLimitTipsView: () => [uiMgr.getView("MainView")!.need("subRoots/boxRoot/btnBox")],
  GuildSettingTipsView: () => [uiMgr.getView("MainView")!.need("subRoots/boxRoot/btnBox")],
  GuildMemberView: () => [[...ISN("GuildDataCache").GetMemberList().values()].at(-1)],
}

/** Makes the player the leader of a guild with applicants and help requests. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  Object.assign(player.saved.goods, { 2: 5000, 7001: 1840, 7002: 3 })
  player.world.command(player, "lead Origami")
  player.world.command(player, "help 3")
}
