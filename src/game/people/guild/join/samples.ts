/*
 * Sets up a world for trying out the guild views: the player gets goods but no guild, and bots
 * found some guilds to choose from.
 */
import { flagFor } from "../../../../../world/guilds/botGuilds"
import { guildOf } from "../../../../../world/guilds/guilds"
import type { Player } from "../../../../../world/Player"
import { update } from "../../../../base/update"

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
  foundGuilds(player)
}

/** Founds guilds with bots of other realms, who move to the player's realm. */
export function foundGuilds(player: Player): void {
  const { world } = player
  const names = ["Paper Cranes", "Mondhasen", "Snail Mail", "Ink & Glue", "Falterfreunde"]
  // The index decides name, level and lowest level, so each run gives the same spread. Bot 3 takes
  // the fourth name, level 1 + (6 % 5) = 2 and lowest level 10 * (3 % 3) = 0.
  for (const [i, member] of world.people.strangers.slice(0, 30).entries()) {
    member.saved.server_id = player.saved.server_id
    // A bot that has a guild keeps it unchanged, though its realm has been set by now.
    if (guildOf(member)) continue
    world.command(member, `guild ${names[i % names.length]}`)
    const guild = guildOf(member)!
    update(guild, { flag: flagFor(guild.name), level: 1 + ((2 * i) % 5), lowestLevel: 10 * (i % 3) })
  }
}
