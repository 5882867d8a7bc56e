import type { After } from "../../../../tools/samples"
import { publish } from "../../../../world/features/chat"
import { LogLine } from "../../../../world/guilds/Guild"
import { addLogEntry, guildOf, membersOf } from "../../../../world/guilds/guilds"
import { apply } from "../../../../world/guilds/joining"
import type { Player } from "../../../../world/Player"
import { Bot } from "../../../../world/people/Bot"
import { HOUR } from "../../../base/seconds"
import { update } from "../../../base/update"
import { Channel, ChatContentType } from "../../../config/contract/chat"
import { Career } from "../../../config/contract/guild"

/**
 * Number of members who are online. More would crowd the guild's grounds, and the list of members would look the same in
 * both orders.
 */
const ONLINE = 8

/** The hero enters where the edges of the screen cut no signs. */
const showGrounds = () => {
  ISN("GuildDataCache").enterPos = { x: 260, y: -200 }
  uiMgr.getView("MainView")!.setIndex(6)
}

export const samples = {
  GuildMapSceneView: showGrounds,
  GuildApplyView: [],
  GuildLimitTipsView: (after: After) => {
    // When the window has dropped in.
    after("GuildApplyView", applicants =>
      applicants.after(0.3, () => uiMgr.openView("GuildLimitTipsView", applicants.need("limit/btnLimit"))),
    )
    uiMgr.openView("GuildApplyView")
  },
  GuildSettingTipsView: (after: After) => {
    after("GuildView", hall =>
      hall.after(0.3, () => uiMgr.openView("GuildSettingTipsView", hall.need("actions/btnSettings"))),
    )
    uiMgr.openView("GuildView")
  },
  GuildMemberView: () => [[...ISN("GuildDataCache").GetMemberList().values()].at(-1)],
}

/** Makes the player the leader of a busy guild with applicants and help requests. */
export function prepare(player: Player, name = "Origami"): void {
  const { world } = player
  player.saved.goods[3] = 200_000
  update(player.saved.goods, { 2: 5000, 7001: 1840, 7002: 3 })
  for (const line of [`lead ${name}`, "help 7"]) world.command(player, line)
  const guild = guildOf(player)!
  update(guild, { experience: 1460, country: 3 })
  // Heroes of other samples who have led the guild.
  for (const member of membersOf(world, guild))
    if (!(member instanceof Bot) && member !== player) guild.members[member.id]!.career = Career.Member
  for (const stranger of world.people.strangers.slice(30)) {
    stranger.saved.server_id = player.saved.server_id
    apply(stranger, guild)
  }
  const others = membersOf(world, guild).filter(member => member instanceof Bot)
  for (const [i, member] of others.entries()) {
    member.forcedOnline = i < ONLINE
    // Prevents the reset of weekly data.
    member.saved.day = world.day()
    update(member.data("guild"), { givenThisWeek: 100 * ((5 * i) % 8), given: 100 * (12 + ((7 * i) % 9)) })
    const deed = [LogLine.HuntWon, LogLine.Grown, LogLine.HuntWon, LogLine.HuntLost][i % 4]!
    addLogEntry(world, guild, i % 2 ? LogLine.Joined : LogLine.Given, [member.saved.name])
    addLogEntry(world, guild, deed, [deed === LogLine.Grown ? 2 : i + 1])
    for (const line of guild.log.slice(-2)) line.log_time -= (others.length - i) * 5 * HOUR
  }
  player.saved.day = world.day()
  update(player.data("guild"), { givenThisWeek: 500, given: 3400 })
  publish(others[0]!, Channel.Guild, { type: ChatContentType.Conetnt, content: "Who is coming to the hunt tonight?" })
}
