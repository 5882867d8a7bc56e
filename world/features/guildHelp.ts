/*
 * Lets guild members shorten each other's timers. The requests of all guilds lie in one list in
 * the world's store. requestsIn drops expired ones whenever it reads the list, and ownOf and
 * openIn pick from the rest by asker or guild. ask adds a request, posts it in the guild chat and
 * has bots answer after a while, and help records a helper, shortens the asker's timer and informs
 * the guild.
 */
import type { GuildHelpInfo } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { HOUR } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Channel, ChatContentType, ServerCard } from "../../src/config/contract/chat"
import { ALL_REQUESTS, HelpList } from "../../src/config/contract/guild"
import { between } from "../chance"
import { headOf } from "../character"
import { reward } from "../economy"
import { feature } from "../Feature"
import type { Guild } from "../guilds/Guild"
import { guildOf, levelOf, membersOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { Refusal, refuse, refuseWith } from "../refuse"
import type { World } from "../World"
import { publish } from "./chat"
import { timerOf } from "./hurry"

declare module "../Feature" {
  interface PlayerData {
    guildHelp: {
      /** Number of helps today. */
      helped: number
    }
  }
}

/** A request to shorten a timer. */
interface Request extends Omit<GuildHelpInfo, "name" | "head" | "help_num"> {
  /** The science or building whose timer it is. */
  part: number
}

/** Reduction per help: a share of the time left, in ten-thousandths, and the least number of seconds. */
const [PART, LEAST] = ConfigGlobal.guild_help_time
/** Bots request help with boxes and sciences only. */
const KINDS = 2
const daily = () => ({ helped: 0 })

/** Members help each other to shorten timers. */
export default feature({
  name: "guildHelp",
  fresh: daily,
  daily,

  onNewDay(player) {
    if (player.session) player.send("guild.guild_help_s2c", { new_daily_count: 0 })
  },

  habits: {
    /** Lets a bot request help if its last request is over and a player of its guild is online. */
    [Habit.Accept](member) {
      const guild = guildOf(member)
      const hasCompany =
        guild && membersOf(member.world, guild).some(other => !(other instanceof Bot) && other.isOnline)
      // The type follows the bot's number: bot 4 asks for type 1, bot 5 for type 2. The request
      // lasts an hour and isn't tied to a timer's time left.
      if (hasCompany && !ownOf(member).length)
        ask(member, guild, 1 + (member.number % KINDS), 0, member.world.seconds() + HOUR)
    },
  },

  /** Closes requests whose timer has ended, so that the player can request help again. */
  afterChanges(player) {
    const done = ownOf(player).filter(({ type, part }) => !timerOf(player, type, part))
    if (!done.length) return
    const { world } = player
    const guild = guildOf(player)
    for (const request of done) {
      // requestsIn keeps only requests that end after the present second, so this removes the
      // request at the next read. The guild is still sent the new end time first.
      request.end_time = world.seconds()
      if (guild) sendRequest(world, guild, request)
    }
    sendOwn(player)
  },

  requests: {
    "guild.guild_help_info_c2s"(player, { type }) {
      player.send("guild.guild_help_info_s2c", {
        type,
        daily_count: player.data("guildHelp").helped,
        help_list: (type === HelpList.Own ? ownOf(player) : openIn(player)).map(infoOf(player.world)),
      })
    },

    "guild.guild_help_status_c2s": sendOwn,

    "guild.guild_help_ask_c2s"(player, { type, sub_type }) {
      const guild = guildOf(player)
      // The request ends when the timer would end without help, so it expires even if nobody
      // responds.
      const timer = timerOf(player, type, sub_type)
      const isAsked = ownOf(player).some(help => help.type === type && help.part === sub_type)
      if (!guild || !timer || isAsked) {
        refuse(player, Refusal.Invalid)
        return
      }
      ask(player, guild, type, sub_type, player.world.seconds() + timer.left)
      player.send("guild.guild_help_ask_s2c", {})
      sendOwn(player)
    },

    "guild.guild_help_c2s"(player, { help_id }) {
      const record = player.data("guildHelp")
      // A request is meant if the client names its id or asks to help with all of them.
      const isMeant = ({ id }: Request) => [ALL_REQUESTS, id].includes(help_id)
      const isHelpedWith = ({ helpers }: Request) => helpers.includes(player.id)
      // openIn also returns the player's own requests, so these are taken out here.
      const open = openIn(player).filter(
        request => isMeant(request) && !isHelpedWith(request) && request.role_id !== player.id,
      )
      // Players on a slow connection may tap again before the first reply arrives. This isn't refused.
      const hasHelped = requestsIn(player.world).some(request => isMeant(request) && isHelpedWith(request))
      // There is no return after the refusal: with nothing open, the lines below pay nothing and
      // send the unchanged count.
      if (!open.length && !hasHelped) refuseWith(player, Texts.NoMoreHelpIsNeeded)
      // Helping goes on beyond the daily limit, but without reward. With a limit of 20, 18 helps
      // so far and 5 open requests, 2 are paid and the count rises to 23. After that the result is
      // negative and skipped. It must be worked out before the count is raised.
      const paid = Math.min(open.length, ConfigGlobal.guild_help_reward_limit - record.helped)
      for (const request of open) help(player, request)
      record.helped += open.length
      if (paid > 0)
        reward(
          player,
          ConfigGlobal.guild_help_reward.map(([gtid, num]) => [gtid, num * paid]),
        )
      player.send("guild.guild_help_s2c", { new_daily_count: record.helped })
    },
  },

  console: {
    /** "help 3": lets 3 members request help. */
    help(player, [count]) {
      const { world } = player
      const guild = guildOf(player)
      if (!guild) return
      const others = membersOf(world, guild).filter(member => member !== player)
      // Types go round as 1, 2, 3, so a fourth member asks for type 1 again.
      for (const [i, member] of others.slice(0, Number(count) || 1).entries())
        ask(member, guild, 1 + (i % 3), 0, world.seconds() + HOUR)
    },
  },
})

/**
 * The counter is shared by all guilds and only rises, so an id is never used twice, even after its
 * request is gone.
 */
function recordIn(world: World): { last: number; requests: Request[] } {
  return world.store.shared("guildHelp", () => ({ last: 0, requests: [] }))
}

/**
 * Each call puts a new array into the record, so don't keep a list for later: requests added since
 * would be missing. The request objects themselves stay the same, and changes to them last.
 */
function requestsIn(world: World): Request[] {
  const record = recordIn(world)
  record.requests = record.requests.filter(({ end_time }) => end_time > world.seconds())
  return record.requests
}

/** Returns the player's own requests, including those that have reached the limit of helpers. */
function ownOf(player: Player): Request[] {
  return requestsIn(player.world).filter(({ role_id }) => role_id === player.id)
}

/** Returns the requests in the player's guild that can still be helped with. */
function openIn(player: Player): Request[] {
  const { world } = player
  const guild = guildOf(player)
  if (!guild) return []
  const limit = levelOf(world, guild).help_limit
  // A request belongs to the guild its asker is in now. It disappears from the old guild's list
  // once the asker leaves.
  return requestsIn(world).filter(({ role_id, helpers }) => guild.members[role_id] && helpers.length < limit)
}

/**
 * Leaves out part, which clients aren't sent, and adds what they show of the asker. The asker must
 * still exist in the world.
 */
const infoOf =
  (world: World) =>
  ({ part: _, ...request }: Request): GuildHelpInfo => {
    const who = world.people.find(request.role_id)!
    return { ...request, name: who.saved.name, head: headOf(who), help_num: request.helpers.length }
  }

/**
 * Doesn't check for an earlier request for the same timer, so callers do that where it matters.
 */
function ask(player: Player, guild: Guild, type: number, part: number, end_time: number): void {
  const { world } = player
  const record = recordIn(world)
  const request = { id: ++record.last, role_id: player.id, type, part, end_time, helpers: [] }
  record.requests.push(request)
  sendRequest(world, guild, request)
  publish(player, Channel.Guild, {
    type: ChatContentType.Share,
    links: [{ pos: 1, type: ServerCard.GuildHelp, args_list: [request.id, type], string_list: [] }],
    lang_args: { id: Texts.GuildHelpCard, arg_list: [] },
  })
  for (const member of membersOf(world, guild))
    if (member !== player && member instanceof Bot && member.isOnline)
      world.after(between(5, 124), () => {
        // The request may have expired, filled up or left the guild during the delay of up to
        // about two minutes, so it is looked up again.
        const isOpen = openIn(player).some(({ id }) => id === request.id)
        if (isOpen && member.habits.has(Habit.Accept)) help(member, request)
      })
}

/** Adds a helper, and shortens the timer. */
function help(helper: Player, request: Request): void {
  const { world } = helper
  const guild = guildOf(helper)
  const asker = world.people.find(request.role_id)
  // A helper counts once per request. A repeated help changes nothing and isn't reported.
  if (!guild || !asker || request.helpers.includes(helper.id)) return
  request.helpers.push(helper.id)
  const timer = timerOf(asker, request.type, request.part)
  // With a share of 100 and a minimum of 60 seconds, 7200 seconds left lose 72, while 3600 would
  // lose 36 and so lose 60. If the timer is gone, the help still counts.
  timer?.shorten(Math.max(Math.round((timer.left * PART) / WHOLE), LEAST))
  sendRequest(world, guild, request)
  sendOwn(asker)
}

function sendRequest(world: World, guild: Guild, request: Request): void {
  world.broadcast("guild.guild_help_change_s2c", { update_list: [infoOf(world)(request)] }, membersOf(world, guild))
}

/**
 * Sends the complete list of the player's requests, so one that is over is simply absent from it.
 */
function sendOwn(player: Player): void {
  player.send("guild.guild_help_status_s2c", {
    status: ownOf(player).map(({ type, part }) => ({ type, sub_type: part, status: 1 })),
  })
}
