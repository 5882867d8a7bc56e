/*
 * Keeps the guilds of a world in one shared record, keyed by guild id, and offers lookups,
 * messages and changes on it. Changes edit the guild object in place, then log the event and tell
 * the members. Messages are built from the state at that moment, so the order of edit and send
 * matters: a new member is entered before the news goes out, a leaving one is deleted after it.
 */
import type { GuildBriefInfo, GuildInfo, GuildMemberInfo, Messages } from "../../build/generated/messages"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { Career, MemberUpdate, PermissionType } from "../../src/config/contract/guild"
import { headOf } from "../character"
import { withdraw } from "../guildWar/withdraw"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { botGuilds } from "./botGuilds"
import { type Guild, LogLine } from "./Guild"

/** Number of entries on each tab of the log. */
const LOG_LENGTH = 60

export function guildsIn(world: World): Guild[] {
  return Object.values(recordIn(world))
}

export function guildById(world: World, id: number): Guild | undefined {
  return recordIn(world)[id]
}

/** Whether a guild is the player's own or belongs to the same game server. Without players, it belongs to all. */
export function isNear(player: Player, { members }: Guild): boolean {
  // Players have lower ids than bots, so they come first.
  const first = player.world.people.find(Number(Object.keys(members)[0]))
  return !first || !!members[player.id] || player.world.people.areNeighbours(player, first)
}

/**
 * Searches the members of each guild, so the player holds no copy to keep in step. The first match
 * wins, so a player must leave one guild before joining another.
 */
export function guildOf(player: Player): Guild | undefined {
  return guildsIn(player.world).find(({ members }) => members[player.id])
}

/**
 * Ids for which no person is found are dropped, so the result can be shorter than `members`.
 * `isFull` and `member_num` count the keys instead.
 */
export function membersOf(world: World, guild: Guild): Player[] {
  return Object.keys(guild.members).flatMap(id => world.people.find(Number(id)) ?? [])
}

/** Whether a guild has members who aren't bots. */
export function hasPlayers(world: World, guild: Guild): boolean {
  return membersOf(world, guild).some(member => !(member instanceof Bot))
}

export function addGuild(world: World, guild: Guild): void {
  recordIn(world)[guild.id] = guild
}

/**
 * Withdraws each member while the guild is still in the record, then deletes it. The guild object
 * keeps its members, but `guildOf` no longer finds it.
 */
export function removeGuild(world: World, guild: Guild): void {
  for (const id of Object.keys(guild.members)) withdraw(world, guild.id, Number(id))
  delete recordIn(world)[guild.id]
}

/** Whether a player's career has a permission. */
export function hasPermission(player: Player, permission: PermissionType): boolean {
  const career = guildOf(player)?.members[player.id]?.career ?? 0
  return !!player.world.tables.Guild_career.getDataByKey(career)?.permissions.includes(permission)
}

export function levelOf(world: World, { level }: Guild) {
  return world.tables.Guild_level.getDataByKey(level)!
}

export function isFull(world: World, guild: Guild): boolean {
  return Object.keys(guild.members).length >= levelOf(world, guild).max_num
}

// Messages

export function briefOf(guild: Guild): GuildBriefInfo {
  return {
    guild_id: guild.id,
    name: guild.name,
    level: guild.level,
    member_num: Object.keys(guild.members).length,
    join_limit_lv: guild.lowestLevel,
    guild_flag: guild.flag,
  }
}

export function infoOf(world: World, guild: Guild): GuildInfo {
  const leader = Object.keys(guild.members).find(id => guild.members[Number(id)]!.career === Career.Leader)
  return {
    ...briefOf(guild),
    create_time: guild.created,
    notice: guild.notice,
    leader_id: Number(leader),
    is_auto_join: guild.autoJoin,
    exp: guild.experience,
    country: guild.country,
    gvg_notice: guild.warNotice,
    member_list: membersOf(world, guild).map(member => memberInfoOf(guild, member)),
  }
}

export function memberInfoOf(guild: Guild, member: Player): GuildMemberInfo {
  const { career = 0, joined = 0 } = guild.members[member.id] ?? {}
  const { given, givenThisWeek, donations } = member.data("guild")
  return {
    role_id: member.id,
    role_name: member.saved.name,
    role_head: headOf(member),
    career,
    is_online: Number(member.isOnline),
    offline_time: member.lastSeen,
    donate_sum: given,
    donate_week: givenThisWeek,
    donate_count: donations,
    join_time: joined,
  }
}

export function sendGuild<K extends Extract<keyof Messages, `${string}_s2c`>>(
  world: World,
  guild: Guild,
  name: K,
  body: Messages[K],
): void {
  world.broadcast(name, body, membersOf(world, guild))
}

/** Sends all members the current values of some fields. */
export function sendChange(world: World, guild: Guild, ...fields: (keyof GuildInfo)[]): void {
  const info = infoOf(world, guild)
  // Each value goes into the slot for its type: a level of 3 becomes `val: 3` with an empty `str`.
  // Only the flag fills `list`.
  const up_list = fields.map(name => {
    const value = info[name]
    return {
      name,
      val: typeof value === "number" ? value : 0,
      str: typeof value === "string" ? value : "",
      list: name === "guild_flag" ? guild.flag : [],
    }
  })
  sendGuild(world, guild, "guild.guild_info_update_s2c", { update_list: { id: guild.id, up_list } })
}

export function sendMembers(world: World, guild: Guild, members: readonly Player[], type = MemberUpdate.Changed): void {
  const member_list = members.map(member => memberInfoOf(guild, member))
  sendGuild(world, guild, "guild.guild_members_change_s2c", { change_type: type, member_list })
}

export function sendApplicants(world: World, guild: Guild): void {
  const apply_list = guild.applicants.flatMap(id => {
    const who = world.people.find(id)
    return who ? { apply_uid: id, name: who.saved.name, role_lv: who.saved.level, head: headOf(who) } : []
  })
  // Goes only to members who may decide on applications, and also when the list is empty, so they
  // learn that the last applicant is gone.
  const deciding = membersOf(world, guild).filter(member => hasPermission(member, PermissionType.Apply))
  world.broadcast("guild.guild_apply_s2c", { apply_list }, deciding)
}

// Changes

/** Adds an entry to the guild's log. `replay`: id of the hunt that it is about. */
export function addLogEntry(world: World, guild: Guild, type: LogLine, words: readonly unknown[], replay = 0): void {
  // Counts on from the newest entry, which is last in the log, so ids keep rising while old
  // entries are dropped. The first entry gets 1.
  const guild_log_id = (guild.log.at(-1)?.guild_log_id ?? 0) + 1
  const line = { guild_log_id, log_time: world.seconds(), type, str_list: words.map(String), boss_replay_id: replay }
  const tabOf = (entry: { type: number }) => world.tables.Guild_log.getDataByKey(entry.type)?.type
  // The 60th entry from the end of the same tab, which has to make room. With 59 or fewer on the
  // tab, this is undefined and the filter below drops nothing.
  const surplus = guild.log.filter(entry => tabOf(entry) === tabOf(line)).at(-LOG_LENGTH)
  guild.log = [...guild.log.filter(entry => entry !== surplus), line]
}

/** Adds a member, and removes the player's applications to other guilds. */
export function addMember(guild: Guild, player: Player, career = Career.Member): void {
  const { world } = player
  // Covers the joined guild too, so an application there doesn't outlast the joining.
  for (const other of guildsIn(world)) {
    const applied = other.applicants.indexOf(player.id)
    if (applied < 0) continue
    other.applicants.splice(applied, 1)
    sendApplicants(world, other)
  }
  guild.members[player.id] = { career, joined: world.seconds() }
  addLogEntry(world, guild, LogLine.Joined, [player.saved.name])
  sendMembers(world, guild, [player], MemberUpdate.New)
  sendChange(world, guild, "member_num")
}

/** Removes a member. */
export function removeMember(guild: Guild, player: Player): void {
  const { world } = player
  // Sent before the deletion, so that the leaving player is still among the receivers and the row
  // still has the real career and join time.
  sendMembers(world, guild, [player], MemberUpdate.Left)
  delete guild.members[player.id]
  withdraw(world, guild.id, player.id)
  addLogEntry(world, guild, LogLine.Left, [player.saved.name])
  sendChange(world, guild, "member_num")
}

/** Adds experience to a guild, up to the limit of the day. Returns the amount that counted. */
export function addExperience(world: World, guild: Guild, experience: number): number {
  // The members of a dissolved guild may have a new one, and would take the experience for that guild's.
  if (!guildById(world, guild.id)) return 0
  const today = world.day()
  if (guild.today.day !== today) guild.today = { day: today, experience: 0 }
  // With a daily limit of 500 and 450 already counted, an offer of 100 gives 50, and the rest is
  // lost. The limit is that of the level before any rise below.
  const counted = Math.min(experience, levelOf(world, guild).max_exp - guild.today.experience)
  if (counted <= 0) return 0
  guild.today.experience += counted
  guild.experience += counted
  // One gain can bring several levels, so the need is read again after each. With 250 experience
  // and needs of 100, then 200, the guild rises once and keeps 150. A need of 0 ends the rise, and
  // experience then piles up.
  for (let needed = levelOf(world, guild).exp; needed && guild.experience >= needed; ) {
    guild.experience -= needed
    guild.level++
    needed = levelOf(world, guild).exp
    addLogEntry(world, guild, LogLine.Grown, [guild.level])
    sendChange(world, guild, "level")
  }
  sendGuild(world, guild, "guild.guild_resource_change_s2c", {
    change_info: [{ gtid: ItemIdDefine.GuildExp, num: guild.experience }],
  })
  return counted
}

/**
 * Makes the bots' guilds on first use. Callers add and delete entries on the returned object
 * itself, so it must be the stored one and not a copy.
 */
function recordIn(world: World): Record<number, Guild> {
  return world.store.shared("guilds", () => botGuilds(world))
}
