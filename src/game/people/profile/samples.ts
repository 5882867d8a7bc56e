import type { Player } from "../../../../world/Player"

export const samples = {
  PlayerInfoView: [],
  PlayerRenameView: [],
  PlayerGenderView: [],
  PlayerMbtiView: [3],
  FlagSelectView: [1],
  PlayerLanguageView: [],
  PlayerServerView: [],
}

/** Gives the hero a complete profile. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  Object.assign(player.data("role"), { gender: 2, mbti: 3, flag: 3, renames: 1 })
  player.world.command(player, "title 1")
  player.data("cosmetics").Title.worn = 1
}
