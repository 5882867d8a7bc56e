/*
 * Answers client requests about guilds, from founding, searching and joining to ranks, settings
 * and donations, and lets bots take part. A handler typically looks up the player's guild, checks
 * the request and either refuses it or changes the guild through the shared guild helpers. Where
 * something costs goods, paying is the last check before the change, so a refused request costs
 * nothing. Joining, leaving and dissolving don't announce the player's new state here:
 * afterChanges compares the current guild with the one last told to the session and sends the
 * difference. Donations of players and bots both end in donate.
 */
import { Texts } from "../../build/generated/texts"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { PlayerAttr } from "../../src/config/contract/character"
import { ErrorId } from "../../src/config/contract/errors"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { ApplyAnswer, Career, GuildSearch, PermissionType } from "../../src/config/contract/guild"
import { shuffled } from "../chance"
import { type GoodsPair, give, pay, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { type Guild, LogLine } from "../guilds/Guild"
import * as guilds from "../guilds/guilds"
import {
  acceptApplicants,
  answerApplication,
  apply,
  botsWithoutGuild,
  foundGuild,
  isGuildName,
  isLedByBot,
  isOpenTo,
  isTakenName,
  sendApplied,
} from "../guilds/joining"
import { settings } from "../guilds/settings"
import { withoutMarks } from "../heroName"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { Refusal, refuse, refuseWith } from "../refuse"
import type { Session } from "../Session"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    guild: {
      /** Donations in total and this week, in guild experience, and the number of donations today. */
      given: number
      givenThisWeek: number
      donations: number
    }
  }
}

/**
 * Guilds on one page of the search, and also the greatest number of recommended guilds.
 */
const PAGE = 10
/** Bots don't leave a guild with this number of members or fewer. */
const FAITHFUL = 6
/**
 * Guild experience in the reward for one donation, or 0 if the reward has no such entry. The same
 * amount is added to the donor's record and offered to the guild.
 */
const given = ConfigGlobal.guild_donate_reward.find(([gtid]) => gtid === ItemIdDefine.GuildExp)?.[1] ?? 0
const daily = () => ({ donations: 0 })
const weekly = () => ({ givenThisWeek: 0 })

/** Id of the guild that each client was sent as its own. 0: none. */
const told = new WeakMap<Session, number>()

/** Guilds: their members, settings, donations and log. */
export default feature({
  name: "guild",

  fresh(player) {
    // Bots have already donated on earlier days.
    const before = player instanceof Bot ? given * (player.number % 7) : 0
    // Bot number 10 on open day 4 has 10 % 7 = 3 donations' worth for this week and 3 * 4 = 12 in
    // total. Players start with 0 in both.
    return { given: before * player.world.openDay(), givenThisWeek: before, ...daily() }
  },
  daily,
  weekly,

  /** Sends the reset number of donations. */
  onNewDay(player) {
    const guild = guilds.guildOf(player)
    if (player.session && guild) guilds.sendMembers(player.world, guild, [player])
  },

  addInfo(player, info) {
    const guild = guilds.guildOf(player)
    info.kv.push({ k: PlayerAttr.ROLE_ATTR_GUILD_ID, v: guild?.id ?? 0 })
    info.ks.push({ k: PlayerAttr.ROLE_ATTR_GUILD_NAME, s: guild?.name ?? "" })
  },

  /** Informs clients after they have gained or lost a guild. */
  afterChanges(player) {
    const { session, world } = player
    const guild = guilds.guildOf(player)
    // This is undefined for a session that was told nothing yet, which differs from 0, so the
    // first run always gets past the check below. A player without a guild then only has 0
    // recorded: the quit message needs a nonzero known id. A direct change from guild 3 to guild 5
    // sends the info of 5 without a quit message.
    const known = session && told.get(session)
    if (!session || known === (guild?.id ?? 0)) return
    told.set(session, guild?.id ?? 0)
    if (guild) {
      player.send("guild.guild_info_s2c", { guild_info: guilds.infoOf(world, guild) })
      if (guilds.hasPermission(player, PermissionType.Apply)) guilds.sendApplicants(world, guild)
    } else if (known) player.send("guild.guild_quit_s2c", {})
  },

  habits: {
    /** Lets bots apply to guilds of players. Some leave another guild for that. */
    [Habit.Accept](member) {
      const { world } = member
      const own = guilds.guildOf(member)
      // A bot gives up its guild only if another bot leads it and its own career number is at
      // least that of Career.Member.
      const mayGo = !own || (own.members[member.id]!.career >= Career.Member && isLedByBot(world, own))
      if (!mayGo || (own && Object.keys(own.members).length <= FAITHFUL)) return
      const goal = guilds.guildsIn(world).find(guild => !isLedByBot(world, guild) && isOpenTo(member, guild))
      // Only the first suitable guild counts. A bot already waiting there does nothing more,
      // instead of applying to a second one.
      if (!goal || goal.applicants.includes(member.id)) return
      // A bot that has a guild moves only to one with autoJoin, so it doesn't give up its place
      // for an application that may stay unanswered.
      if (own && !goal.autoJoin) return
      if (own) guilds.removeMember(own, member)
      apply(member, goal)
    },
  },

  hours: { "10:00": letBotsDonate, "15:00": letBotsDonate, "20:00": letBotsDonate },

  requests: {
    "guild.guild_info_c2s"(player, { guild_id }) {
      const guild = guilds.guildById(player.world, guild_id)
      if (guild) player.send("guild.guild_info_s2c", { guild_info: guilds.infoOf(player.world, guild) })
      else refuse(player, Refusal.Invalid)
    },

    "guild.guild_members_info_c2s"(player, { guild_id }) {
      const { world } = player
      const guild = guilds.guildById(world, guild_id)
      if (!guild) {
        refuse(player, Refusal.Invalid)
        return
      }
      const member_list = guilds.membersOf(world, guild).map(member => guilds.memberInfoOf(guild, member))
      player.send("guild.guild_members_info_s2c", { guild_id, member_list })
    },

    "guild.guild_create_c2s"(player, { name: wanted }) {
      const { world } = player
      // The checks below and the new guild use the name without marks, not the one the client
      // sent.
      const name = withoutMarks(wanted)
      if (isTakenName(world, name)) refuse(player, Refusal.NameTaken)
      else if (guilds.guildOf(player) || !isGuildName(name)) refuse(player, Refusal.Invalid)
      else if (!pay(player, ConfigGlobal.create_guild_cost)) refuse(player, Refusal.NotEnough)
      else {
        const guild = foundGuild(player, name)
        player.send("guild.guild_create_s2c", { code: 0, guild_info: guilds.infoOf(world, guild) })
      }
    },

    "guild.guild_search_c2s"(player, { type, search_key, page }) {
      const all = guilds.guildsIn(player.world).filter(guild => guilds.isNear(player, guild))
      // A key of nothing but spaces becomes empty and so matches the name of each nearby guild.
      const key = search_key.trim().toLowerCase()
      if (type === GuildSearch.ByText) sendFound(all.filter(({ name }) => name.toLowerCase().includes(key)))
      else if (type === GuildSearch.Recommended) {
        const open = all.filter(guild => isOpenTo(player, guild))
        // Up to 10 open guilds are sent in their usual order. From 11 on, a random 10 are picked,
        // so repeated requests can show different ones.
        sendFound(open.length > PAGE ? shuffled(open).slice(0, PAGE) : open)
      } else sendFound(all.slice((page - 1) * PAGE, page * PAGE), Math.max(1, Math.ceil(all.length / PAGE)))

      // Text search and recommendations send a single page. The plain list is cut into pages
      // counted from 1: 23 guilds make 3 pages, and page 3 is slice 20 to 30 with the last 3
      // guilds. An empty list still reports 1 page.
      function sendFound(found: readonly Guild[], page_num = 1): void {
        player.send("guild.guild_search_s2c", { type, guild_list: found.map(guilds.briefOf), page, page_num })
      }
    },

    "guild.guild_join_c2s"(player, { guild_id }) {
      const guild = guilds.guildById(player.world, guild_id)
      if (!guild || guilds.guildOf(player) || !isOpenTo(player, guild)) {
        // The full guild is reported first, even if the player also has a guild already. An
        // unknown guild id is merely invalid.
        refuse(player, guild && guilds.isFull(player.world, guild) ? Refusal.GuildFull : Refusal.Invalid)
        return
      }
      apply(player, guild)
      player.send("guild.guild_join_s2c", { guild_id })
    },

    "guild.guild_quick_join_c2s"(player) {
      const open = guilds.guildsIn(player.world).filter(guild => guild.autoJoin && isOpenTo(player, guild))
      // Takes a random candidate. It is undefined if no guild is open, which is refused below with
      // a different code than already having a guild.
      const [guild] = shuffled(open)
      if (guilds.guildOf(player)) refuse(player, Refusal.Invalid)
      else if (!guild) refuse(player, ErrorId.NotNow)
      else apply(player, guild)
    },

    "guild.guild_apply_list_c2s": sendApplied,

    "guild.guild_apply_c2s"(player) {
      const guild = guilds.guildOf(player)
      if (guild && guilds.hasPermission(player, PermissionType.Apply)) guilds.sendApplicants(player.world, guild)
      else refuse(player, Refusal.Invalid)
    },

    "guild.guild_approve_c2s"(player, { apply_uid, type }) {
      const guild = guilds.guildOf(player)
      const applicant = player.world.people.find(apply_uid)
      // The id must still be on the guild's list of applicants, so nobody can be brought in who
      // hasn't applied.
      const isAsked = guild?.applicants.includes(apply_uid) && guilds.hasPermission(player, PermissionType.Apply)
      if (!guild || !isAsked || !applicant) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Only accepting needs room. Applicants can still be turned down while the guild is full.
      if (type === ApplyAnswer.Accept && guilds.isFull(player.world, guild)) {
        refuse(player, Refusal.GuildFull)
        return
      }
      answerApplication(guild, applicant, type === ApplyAnswer.Accept)
      player.send("guild.guild_approve_s2c", { apply_uid })
    },

    "guild.guild_setting_c2s"(player, wish) {
      const { world } = player
      const guild = guilds.guildOf(player)
      const setting = settings[wish.k]
      // The setting's read method turns the request into the fields to change. Without a result
      // the request is refused below, before anything is paid.
      const changed = setting?.read(world, wish)
      if (setting?.field === "name" && isTakenName(world, withoutMarks(wish.s), guild))
        refuse(player, Refusal.NameTaken)
      else if (!guild || !setting || !changed || !guilds.hasPermission(player, setting.permission))
        refuse(player, Refusal.Invalid)
      else if (!pay(player, setting.cost?.(guild) ?? [])) refuse(player, Refusal.NotEnough)
      else {
        // Everything that read returned lands on the guild object, so read must return nothing but
        // guild fields that this setting may change. The cost was worked out before this line,
        // from the guild's old values.
        Object.assign(guild, changed)
        // The author of the notice has already read it.
        if (setting.field === "gvg_notice") player.data("guildWar").notice = guild.warNotice
        guilds.sendChange(world, guild, setting.field)
        // This runs after any accepted change while autoJoin is on, so switching it on also deals
        // with those who were already waiting.
        if (guild.autoJoin) acceptApplicants(world, guild)
        player.send("guild.guild_setting_s2c", {})
      }
    },

    "guild.guild_kick_out_c2s"(player, { role_id }) {
      const guild = guilds.guildOf(player)
      const other = player.world.people.find(role_id)
      // Someone outside the guild counts as career 0, which is refused unless the expel list of
      // the player's career contains 0.
      const career = guild?.members[role_id]?.career ?? 0
      if (
        !guild ||
        !other ||
        !guilds.hasPermission(player, PermissionType.Expel) ||
        !careerOf(player)?.expel.includes(career)
      ) {
        refuse(player, Refusal.Invalid)
        return
      }
      guilds.removeMember(guild, other)
      player.send("guild.guild_kick_out_s2c", { role_id })
    },

    "guild.guild_change_career_c2s"(player, { role_id, career }) {
      const { world } = player
      const guild = guilds.guildOf(player)
      const other = guild?.members[role_id]
      const row = world.tables.Guild_career.getDataByKey(career)
      const own = careerOf(player)
      // Two separate rules apply: recall lists the careers that the player may hand out, and
      // low_job lists the current careers of members whom the player may change.
      const isFine = guilds.hasPermission(player, PermissionType.Official) && own?.recall.includes(career)
      const isAbove = role_id !== player.id && own?.low_job.includes(other?.career ?? 0)
      // If the table allows 2 holders and there are 2, another is refused. A missing or zero
      // number means no limit. Leader is exempt, since the present leader still holds that career
      // at this point.
      const holders = Object.values(guild?.members ?? {}).filter(member => member.career === career).length
      if (
        !guild ||
        !other ||
        !isFine ||
        !isAbove ||
        (career !== Career.Leader && row?.number && holders >= row.number)
      ) {
        refuse(player, Refusal.Invalid)
        return
      }
      other.career = career
      // Handing over the lead demotes the player in the same step, so the guild keeps exactly one
      // leader. This relies on isAbove having ruled out the player's own id: otherwise the new
      // leader would be demoted at once.
      if (career === Career.Leader) guild.members[player.id]!.career = Career.Member
      // Both are sent, since the player's own career changes too when the lead is handed over.
      guilds.sendMembers(world, guild, [player, world.people.find(role_id)!])
      if (career === Career.Leader) guilds.sendChange(world, guild, "leader_id")
      // A new career can change who may handle applications, so the applicants are sent again.
      guilds.sendApplicants(world, guild)
    },

    "guild.guild_quit_c2s"(player) {
      const guild = guilds.guildOf(player)
      // A leader has to hand over the lead or dissolve the guild instead. The client of a player
      // who quits hears of it through afterChanges.
      if (!guild || guild.members[player.id]!.career === Career.Leader) refuse(player, Refusal.Invalid)
      else guilds.removeMember(guild, player)
    },

    "guild.guild_dissolve_c2s"(player) {
      const guild = guilds.guildOf(player)
      // The comparison also fails for a player without a guild, so the code below can rely on a
      // guild.
      if (guild?.members[player.id]?.career !== Career.Leader) {
        refuse(player, Refusal.Invalid)
        return
      }
      guilds.removeGuild(player.world, guild)
    },

    "guild.guild_donate_c2s"(player) {
      const guild = guilds.guildOf(player)
      // The number of donations today is the index of the price, so each donation has its own.
      // With 3 prices, a fourth donation finds index 3 undefined and is refused as over the limit.
      const cost = ConfigGlobal.guild_donate_cost[player.data("guild").donations]
      if (!guild) refuse(player, Refusal.Invalid)
      else if (!cost) refuseWith(player, Texts.DonationLimitReached)
      else if (!pay(player, [cost])) refuse(player, Refusal.NotEnough)
      else {
        // This is the same object that donate changes, so the reply below carries the new totals.
        const record = player.data("guild")
        const gained = donate(guild, player)
        // Shows the guild experience really gained instead of the nominal amount, and drops
        // entries of 0, such as when the guild gained nothing.
        const goods = ConfigGlobal.guild_donate_reward
          .map(([gtid, num]): GoodsPair => [gtid, gtid === ItemIdDefine.GuildExp ? gained : num])
          .filter(([, num]) => num)
        // Guild experience is left out here because donate has already added it to the guild. It
        // only appears in the list of rewards shown.
        give(
          player,
          goods.filter(([gtid]) => gtid !== ItemIdDefine.GuildExp),
        )
        player.send("goods.goods_show_s2c", { type: 0, reward_list: rewardsOf(goods) })
        player.send("guild.guild_donate_s2c", {
          donate_sum: record.given,
          donate_week: record.givenThisWeek,
          donate_count: record.donations,
        })
      }
    },

    "guild.guild_log_c2s"(player, { guild_log_id: known }) {
      // Sends only entries with a higher id than the last one the client knows, or an empty list
      // to a player without a guild.
      const log = guilds.guildOf(player)?.log ?? []
      player.send("guild.guild_log_s2c", { log_list: log.filter(({ guild_log_id }) => guild_log_id > known) })
    },
  },

  console: {
    /** "guild Origami": joins that guild, or founds it if there is none of that name. "guild": leaves the guild. */
    guild(player, words) {
      const name = words.join(" ")
      const own = guilds.guildOf(player)
      // The player leaves the present guild even if it is the one named, and joins it again below.
      // Founding a guild this way costs nothing.
      if (own) guilds.removeMember(own, player)
      const known = guilds.guildsIn(player.world).find(guild => guild.name === name)
      if (known) guilds.addMember(known, player)
      else if (name) foundGuild(player, name)
    },

    /** "lead Origami": joins that guild as its leader, and lets some bots apply. */
    lead(player, words) {
      const { world } = player
      world.command(player, `guild ${words.join(" ")}`)
      const guild = guilds.guildOf(player)
      if (!guild) return
      // Former leaders are demoted before the player is promoted, so that only one leader remains.
      for (const member of Object.values(guild.members)) if (member.career === Career.Leader) member.career = 2
      guild.members[player.id]!.career = Career.Leader
      for (const stranger of botsWithoutGuild(player, 3)) apply(stranger, guild)
    },

    /** "guildExp 5000": adds experience to the player's guild. */
    guildExp(player, [amount]) {
      const guild = guilds.guildOf(player)
      if (!guild) return
      // Today's count starts at minus the amount, for example -5000, before the same amount is
      // added.
      guild.today.experience = -Number(amount)
      guilds.addExperience(player.world, guild, Number(amount))
    },

    /** "applicants 3": lets 3 bots apply to the player's guild. */
    applicants(player, [count]) {
      const guild = guilds.guildOf(player)
      // A missing, zero or unreadable count means one bot.
      if (guild) for (const stranger of botsWithoutGuild(player, Number(count) || 1)) apply(stranger, guild)
    },
  },
})

/**
 * Returns the table row with the rights of the player's career. Without a guild it looks up career
 * 0, so callers must allow for a missing row.
 */
function careerOf(player: Player) {
  const career = guilds.guildOf(player)?.members[player.id]?.career ?? 0
  return player.world.tables.Guild_career.getDataByKey(career)
}

/** Returns the experience that the guild has gained. It can be less than the player's contribution. */
function donate(guild: Guild, player: Player): number {
  const { world } = player
  const record = player.data("guild")
  // The player's own totals grow by the full amount, even if the guild gains less. Price and daily
  // limit aren't checked here: that is up to the caller.
  record.given += given
  record.givenThisWeek += given
  record.donations++
  // The player must be a member of this guild, or this fails.
  const own = guild.members[player.id]!
  // The first donation turns a newcomer into a full member.
  if (own.career === Career.Newcomer) own.career = Career.Member
  guilds.addLogEntry(world, guild, LogLine.Given, [player.saved.name])
  const gained = guilds.addExperience(world, guild, given)
  guilds.sendMembers(world, guild, [player])
  return gained
}

/**
 * Runs at the three hours listed above with an even chance for each bot, so a bot donates 1.5
 * times a day on average. Bots pay nothing.
 */
function letBotsDonate(world: World): void {
  for (const guild of guilds.guildsIn(world))
    for (const member of guilds.membersOf(world, guild))
      if (member instanceof Bot && Math.random() < 0.5) donate(guild, member)
}
