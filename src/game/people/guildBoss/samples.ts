/*
 * Provides what each guild boss view needs to open by itself, and a guild in which the views have
 * something to show. An entry holds the view's arguments, returns them, or sends the request whose
 * reply leads to the view.
 */
import { guildOf, membersOf } from "../../../../world/guilds/guilds"
import type { Player } from "../../../../world/Player"
import { Bot, Habit } from "../../../../world/people/Bot"
import { update } from "../../../base/update"
import { prepare as lead } from "../guild/samples"

export const samples = {
  // Before the hunt begins.
  MultiWaitView: () => void ISN("GuildWarControl").reqGuildBossEnter(),
  MultiEnterView: () => void ISN("GuildWarControl").reqGuildBossInfo(),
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
  MultiRankView: () => void ISN("GuildControl").send_29_20(2, 1),
  MultiRewardView: () => {
    // The damage ranks would cover the view.
    ISN("GuildControl").send_29_20 = () => {}
    const reward_list = [{ gtid: 7001, num: 560, type: 0 }]
    // Every share is earned and shown with these values: today_num 1 shows the daily ones, and
    // is_kill 1 the beast's.
    return [{ level: 4, online: 1, is_kill: 1, rank: 3, today_num: 1, reward_list }]
  },
}

/** Makes the player the leader of a guild whose members have fought in the den today. */
export function prepare(player: Player): void {
  // Must come first, because the lines below rely on the player having a guild.
  lead(player, "Teestunde")
  player.data("den").best = 74_000
  player.data("hunt").isSignedUp = true
  for (const member of membersOf(player.world, guildOf(player)!))
    if (member instanceof Bot) update(member, { habits: new Set(Object.values(Habit)) })
  const bots = membersOf(player.world, guildOf(player)!).filter(member => member instanceof Bot)
  // One member beats their best, and finds a golden chest.
  for (const [i, bot] of bots.entries()) bot.data("den").best = i ? Number.MAX_SAFE_INTEGER : 1
  // Runs while the extreme bests are still set, so that only the first bot can beat its own.
  for (const line of ["den 6", "hunted", "hunt 420"]) player.world.command(player, line)
  // Replaces the extreme bests with a falling series for the rank list: 421300, 328614, 256319 and
  // so on.
  for (const [i, bot] of bots.entries()) bot.data("den").best = Math.round(421_300 * 0.78 ** i)
}
