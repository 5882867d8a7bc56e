import type { Player } from "../../../../world/Player"
import { prepare as lead } from "../guild/samples"

export const samples = {
  SingleEnterView: () => void ISN("GuildControl").send_29_21(1),
  SingleRankView: () => void ISN("GuildControl").send_29_20(1, 1),
  SingleBoxView: [],
  SingleRewardView: [
    {
      type: 6,
      dungeon_id: 60101,
      result: 0,
      ext: [91_400, 18, 91_400, 18].map((v, i) => ({ k: i + 2, v })),
      reward_list: [
        { gtid: 1001, num: 12, type: 0 },
        { gtid: 2, num: 30, type: 0 },
        { gtid: 7001, num: 410, type: 0 },
      ],
    },
  ],
}

/** The leader of a guild whose members have been down in the den today. */
export function prepare(player: Player): void {
  lead(player)
  // The week has begun for them, too.
  player.saved.day = player.world.day()
  player.data("den").best = 74_000
  player.world.command(player, "den 6")
}
