import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Career, PermissionType } from "../../src/config/contract/guild"
import { lookOf } from "../heroName"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import type { World } from "../World"
import type { Guild } from "./Guild"
import * as guilds from "./guilds"

/** Number of bots that apply to a new guild. */
const CURIOUS = 4
/** Number of ids that are skipped when counting starts, because guilds dissolved before then may have had them. */
const ID_GAP = 100

export function isLedByBot(world: World, guild: Guild): boolean {
  return guilds
    .membersOf(world, guild)
    .some(member => member instanceof Bot && guild.members[member.id]!.career === Career.Leader)
}

export function isOpenTo(player: Player, guild: Guild): boolean {
  return guilds.isNear(player, guild) && player.saved.level >= guild.lowestLevel && !guilds.isFull(player.world, guild)
}

export function isGuildName(name: string): boolean {
  const [shortest, longest] = ConfigGlobal.guild_name_length
  return lookOf(name).length >= shortest && name.length <= longest
}

/** Whether a guild has the name or one that looks like it. A guild may change the capitals of its own name. */
export function isTakenName(world: World, name: string, own?: Guild): boolean {
  const look = lookOf(name)
  return guilds.guildsIn(world).some(guild => (guild === own ? guild.name === name : lookOf(guild.name) === look))
}

export function foundGuild(player: Player, name: string): Guild {
  const { world } = player
  const guild: Guild = {
    id: nextId(world),
    created: world.seconds(),
    name,
    notice: "",
    warNotice: "",
    autoJoin: 0,
    lowestLevel: 0,
    level: 1,
    experience: 0,
    today: { day: 0, experience: 0 },
    flag: [],
    country: 0,
    members: {},
    applicants: [],
    log: [],
  }
  guilds.addGuild(world, guild)
  guilds.addMember(guild, player, Career.Leader)
  for (const [i, stranger] of botsWithoutGuild(player, CURIOUS).entries())
    world.after(8 + 12 * i, () => {
      if (guilds.guildById(world, guild.id) && !guilds.guildOf(stranger)) apply(stranger, guild)
    })
  return guild
}

/** Returns an id that no guild has had, because chats, wars and hunts are stored by it. */
function nextId(world: World): number {
  const known = guilds.guildsIn(world).map(({ id }) => id)
  const counter = world.store.shared("guildCount", () => ({ last: Math.max(...known) + ID_GAP }))
  return ++counter.last
}

/** Returns bots without a guild whose strength is close to the player's. */
export function botsWithoutGuild(player: Player, count: number): Bot[] {
  return player.world.people.near(player, count, member => !guilds.guildOf(member))
}

/** Accepts the player at once if the guild does so automatically, or adds them to the applicants. */
export function apply(player: Player, guild: Guild): void {
  const { world } = player
  if (guild.autoJoin) {
    guilds.addMember(guild, player, Career.Newcomer)
    return
  }
  if (guild.applicants.includes(player.id)) return
  guild.applicants.push(player.id)
  guilds.sendApplicants(world, guild)
  if (!isLedByBot(world, guild)) return
  const officers = guilds.membersOf(world, guild).filter(member => guilds.hasPermission(member, PermissionType.Apply))
  const welcoming = officers.find(officer => officer instanceof Bot && officer.habits.has(Habit.Accept))
  const answer = (isWelcome: boolean) => () => {
    if (guild.applicants.includes(player.id)) answerApplication(guild, player, isWelcome && isOpenTo(player, guild))
  }
  ;(welcoming ?? officers[0])?.ask(Habit.Accept, answer(true), answer(false))
}

/** Sends a player the guilds that they have applied to and that haven't answered yet. */
export function sendApplied(player: Player): void {
  const applied = guilds.guildsIn(player.world).filter(({ applicants }) => applicants.includes(player.id))
  player.send("guild.guild_apply_list_s2c", { guild_ids: applied.map(({ id }) => id) })
}

/** Accepts the applicants for whom the guild is open. The others go on waiting. */
export function acceptApplicants(world: World, guild: Guild): void {
  for (const applicant of guild.applicants.flatMap(id => world.people.find(id) ?? []))
    if (isOpenTo(applicant, guild)) answerApplication(guild, applicant, true)
}

export function answerApplication(guild: Guild, applicant: Player, isWelcome: boolean): void {
  const { world } = applicant
  guild.applicants = guild.applicants.filter(id => id !== applicant.id)
  const before = guilds.guildOf(applicant)
  guilds.sendApplicants(world, guild)
  if (!isWelcome) sendApplied(applicant)
  else if (before !== guild) {
    if (before) guilds.removeMember(before, applicant)
    guilds.addMember(guild, applicant, Career.Newcomer)
  }
}
