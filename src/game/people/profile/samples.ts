/*
 * Pairs the profile views with sample values, and sets up a player with goods, profile data and
 * heroes in three other realms.
 */
import type { Player } from "../../../../world/Player"
import { DAY } from "../../../base/seconds"
import { update } from "../../../base/update"

export const samples = {
  PlayerInfoView: [],
  PlayerRenameView: [],
  PlayerGenderView: [],
  PlayerMbtiView: [3],
  FlagSelectView: [1],
  PlayerLanguageView: [],
  PlayerServerView: [],
}

/** Gives the hero a complete profile, and the account heroes in other realms. */
export function prepare(player: Player): void {
  update(player.saved.goods, { 2: 25_000, 3: 200_000 })
  update(player.data("role"), { gender: 2, mbti: 3, flag: 3, renames: 1 })
  player.world.command(player, "title 1")
  player.data("cosmetics").Title.worn = 1
  const { world, saved } = player
  saved.last_login_time = world.seconds()
  // The heroes get levels 52, 33 and 14 and were last played 1, 4 and 7 days ago, so the list has
  // different ages to sort and show.
  for (const [i, realm] of ["game2", "game3", "game4"].entries())
    update(world.addHero(saved.uid, realm).saved, {
      level: 52 - 19 * i,
      last_login_time: saved.last_login_time - (3 * i + 1) * DAY,
    })
}
