import { Texts } from "../../build/generated/texts"
import { HOUR, MINUTE, sinceMidnight } from "../../src/base/seconds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Channel, ChatContentType, ChatLinkType } from "../../src/config/contract/chat"
import { GuildSchedule } from "../../src/config/contract/guild"
import { HuntSignUp, Stage } from "../../src/config/contract/hunt"
import { MailKind } from "../../src/config/contract/mail"
import { type GoodsPair, give, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import { type Guild, LogLine } from "../guilds/Guild"
import { addExperience, addLogEntry, guildOf, guildsIn, hasPlayers, membersOf, sendGuild } from "../guilds/guilds"
import { Hunt, type Hunter } from "../guilds/Hunt"
import { huntBoard, recordsIn, report } from "../guilds/huntRecords"
import { setRunning } from "../guilds/schedule"
import { hourOf } from "../Hours"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { TOO_LATE as HUNT_IS_OVER, Refusal, refuse, refuseWith } from "../refuse"
import type { World } from "../World"
import { publish } from "./chat"
import { sendMail } from "./mail"

declare module "../Feature" {
  interface PlayerData {
    hunt: {
      /** Whether the player has signed up for the next hunt. */
      isSignedUp: boolean
      /** Number of hunts that have paid today. After the first, only the boss's lives are rewarded. */
      paid: number
    }
  }
}

/** The last opening of the camps. It is saved, so that the hunt can begin again after a stop of the world. */
interface Opening {
  /** In server seconds. A hunt that begins again keeps its first one. */
  at: number
  /** Length of the camp and of the fight, in seconds. */
  camp: number
  fight: number
  /** Ids of the guilds whose hunt isn't over. */
  guilds: readonly number[]
}

/** Seconds for which the camp is open before the hunt. */
const CAMP = 10 * MINUTE
/** Seconds after the first opening in which a hunt can begin again. */
const LATEST_START = HOUR
/** Seconds in the fight after which a player has taken part. Players who see the boss fall take part in any case. */
const TAKES_PART = 30
/** Number of levels by which a hunt starts below the result of the last one. */
const EASIER = 2
/** Value of `code` for members who only receive the new number of participants. */
const OF_OTHERS = 1
const daily = () => ({ paid: 0 })

/** By guild id. Not saved. */
const hunts = new WeakMap<World, Map<number, Hunt>>()

/** The guild's hunt, twice a day. */
export default feature({
  name: "hunt",
  fresh: () => ({ isSignedUp: false, ...daily() }),
  botData: () => ({ isSignedUp: false, ...daily() }),
  daily,

  hours: Object.fromEntries(ConfigGlobal.league_gve_chapter_time.map(time => [hourOf(time, CAMP / MINUTE), openCamps])),

  onResume(world) {
    const { at, camp, fight, guilds } = openingIn(world)
    const interrupted = guildsIn(world).filter(({ id }) => guilds.includes(id))
    const canBegin = world.seconds() < at + LATEST_START && !delaysNextHunt(world, camp + fight)
    if (interrupted.length && canBegin) open(world, camp, fight, interrupted, at)
  },

  onEnter(player) {
    const hunt = huntOf(player)
    if (hunt) player.send("guild_boss.guild_boss_stage_s2c", { stage: hunt.stage, end_time: hunt.endsAt })
  },

  runningFight(player) {
    const hunt = huntOf(player)
    const hunter = hunt?.hunters.get(player.id)
    if (!hunt || !hunter || hunter.isGone || hunt.isOver) return undefined
    return { type: ChapterType.Team20, dungeon_id: hunt.level }
  },

  requests: {
    "guild_boss.guild_boss_info_c2s"(player) {
      const { world } = player
      const guild = guildOf(player)
      if (!guild) {
        refuse(player, Refusal.Invalid)
        return
      }
      const hunt = huntOf(player)
      const seconds = hunt?.hunters.get(player.id)?.seconds ?? 0
      player.send("guild_boss.guild_boss_info_s2c", {
        stage: hunt?.stage ?? Stage.SignUp,
        end_time: hunt?.endsAt ?? nextHunt(world),
        level: hunt?.level ?? recordsIn(world).levels[guild.id] ?? 1,
        num: countSignedUp(world, guild),
        is_join: player.data("hunt").isSignedUp
          ? HuntSignUp.SignedUp
          : isLate(player, guild, hunt)
            ? HuntSignUp.TooLate
            : HuntSignUp.Open,
        is_today: Number(player.data("hunt").paid > 0),
        in_sec: seconds,
        has_join: Number(seconds > TAKES_PART),
      })
    },

    "guild_boss.guild_boss_sign_up_c2s"(player) {
      const guild = guildOf(player)
      if (!guild || isLate(player, guild, huntOf(player))) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.data("hunt").isSignedUp = true
      const num = countSignedUp(player.world, guild)
      for (const member of membersOf(player.world, guild))
        member.send("guild_boss.guild_boss_sign_up_s2c", { num, code: member === player ? 0 : OF_OTHERS })
    },

    "guild_boss.guild_boss_enter_c2s"(player) {
      const hunt = huntOf(player)
      if (hunt && player.data("hunt").isSignedUp) {
        hunt.enter(player)
        return
      }
      refuseWith(player, HUNT_IS_OVER)
      // The player may still be in the camp of a hunt that ended during a lost connection.
      player.send("guild_boss.guild_boss_exit_s2c", {})
    },

    "guild_boss.guild_boss_exit_c2s"(player) {
      huntOf(player)?.leave(player)
    },

    "guild_boss.guild_boss_rank_c2s"(player, { report_id }) {
      const guild = guildOf(player)
      if (guild) player.send("guild_boss.guild_boss_rank_s2c", huntBoard(player, guild, report_id))
    },
  },

  console: {
    /** "hunt 20 60": starts a hunt with 20 seconds of camp and 60 seconds of fight. */
    hunt({ world }, [camp, fight]) {
      open(world, Number(camp) || 20, Number(fight) || 60)
    },

    /** "hunted": adds the result of a past hunt. */
    hunted(player) {
      const guild = guildOf(player)
      const hunters = guild ? membersOf(player.world, guild).slice(0, 9) : []
      const damage = Object.fromEntries(hunters.map(({ id, power }) => [id, 40 * power]))
      if (guild) report(player.world, guild, 4, damage)
    },
  },
})

/** Whether the player joined the guild after the hunt had begun. */
function isLate(player: Player, { members }: Guild, hunt?: Hunt): boolean {
  return hunt?.stage === Stage.Fight && members[player.id]!.joined > hunt.endsAt - hunt.length
}

function huntOf(player: Player): Hunt | undefined {
  const guild = guildOf(player)
  return guild && hunts.get(player.world)?.get(guild.id)
}

/** Opens the camps of a daily hunt. A hunt that was missed is skipped if the next one would have to wait for it. */
function openCamps(world: World): void {
  const fight = world.tables.League_gve_chapter.rows[0]!.time
  if (delaysNextHunt(world, CAMP + fight)) return
  // If the computer has slept during a hunt, that hunt still exists.
  const earlier = [...(hunts.get(world)?.values() ?? [])]
  if (earlier.every(({ endsAt }) => endsAt <= world.seconds())) {
    for (const hunt of earlier) if (hunt.isOver) finish(hunt)
    hunts.delete(world)
  }
  open(world, CAMP, fight)
}

/** Whether the next daily hunt would have to wait for one that begins now and takes this many seconds. */
function delaysNextHunt(world: World, length: number): boolean {
  const untilNextCamp = nextHunt(world) - CAMP - world.seconds()
  return untilNextCamp > 0 && untilNextCamp <= length + MINUTE
}

function openingIn(world: World): Opening {
  return world.store.shared<Opening>("huntOpening", () => ({ at: 0, camp: 0, fight: 0, guilds: [] }))
}

/** Opens the camps of all guilds with players. Does nothing while a hunt is running. */
function open(world: World, camp: number, fight: number, guilds = guildsIn(world), at = world.seconds()): void {
  if (hunts.get(world)?.size) return
  const opened = world.seconds()
  const running = guilds
    .filter(guild => hasPlayers(world, guild))
    .map(guild => new Hunt(world, guild, opened + camp, fight))
  const current = new Map(running.map(hunt => [hunt.guild.id, hunt]))
  hunts.set(world, current)
  Object.assign(openingIn(world), { at, camp, fight, guilds: [...current.keys()] } satisfies Opening)
  setRunning(world, GuildSchedule.Hunt, true)
  for (const { guild } of running) postInvitation(world, guild)
  const update = () => {
    if (hunts.get(world) !== current) return
    for (const hunt of [...running]) {
      if (hunt.stage === Stage.Camp)
        hunt.callBots(member => willHunt(member) && world.seconds() - opened >= camp * delayOf(member))
      hunt.everySecond()
      if (!hunt.isOver) continue
      running.splice(running.indexOf(hunt), 1)
      // Clients show the end of the fight before the result.
      world.after(2, () => hunts.get(world) === current && finish(hunt), true)
    }
    if (running.length) world.after(1, update)
    else setRunning(world, GuildSchedule.Hunt, false)
  }
  world.after(1, update)
}

/** Posts an invitation in the guild chat. A tap on it opens the hunt. */
function postInvitation(world: World, guild: Guild): void {
  const [leader] = membersOf(world, guild).sort((a, b) => guild.members[a.id]!.career - guild.members[b.id]!.career)
  const links = [{ pos: 1, type: ChatLinkType.GuildBossNotice, args_list: [], string_list: [] }]
  if (leader)
    publish(leader, Channel.Guild, {
      type: ChatContentType.Share,
      links,
      lang_args: { id: Texts.HuntInvitation, arg_list: [] },
    })
}

function willHunt(member: Bot): boolean {
  return member.isOnline && member.habits.has(Habit.Duel)
}

/** Returns when a bot enters the camp, as a share of the camp's time. Half of the bots enter at once. */
function delayOf({ number }: Bot): number {
  return (0.8 * Math.max(0, (number % 10) - 4)) / 5
}

function countSignedUp(world: World, guild: Guild): number {
  const isComing = (who: Player) => (who instanceof Bot ? willHunt(who) : who.data("hunt").isSignedUp)
  return membersOf(world, guild).filter(isComing).length
}

function nextHunt(world: World): number {
  const times = ConfigGlobal.league_gve_chapter_time.map(sinceMidnight)
  const moments = [0, 1].flatMap(day => times.map(time => world.midnight(day) + time))
  return moments.find(moment => moment > world.seconds()) ?? 0
}

// Rewards

function finish(hunt: Hunt): void {
  const { world, guild, broken, level, hunters } = hunt
  hunts.get(world)?.delete(guild.id)
  const opening = openingIn(world)
  opening.guilds = opening.guilds.filter(id => id !== guild.id)
  sendGuild(world, guild, "guild_boss.guild_boss_stage_s2c", { stage: Stage.SignUp, end_time: nextHunt(world) })
  const records = recordsIn(world)
  records.levels[guild.id] = Math.max(1, level + broken - EASIER)
  const ranked = [...hunters.values()].sort((a, b) => b.damage - a.damage)
  const beaten = Math.max(level + broken - 1, level)
  const id = report(world, guild, beaten, Object.fromEntries(ranked.map(({ who, damage }) => [who.id, damage])))
  addLogEntry(world, guild, broken ? LogLine.HuntWon : LogLine.HuntLost, [beaten], id)
  const { family_exp_basic, family_exp_defeat } = world.tables.League_gve_chapter.getDataByKey(beaten)!
  const experience = [...family_exp_basic, ...(broken ? family_exp_defeat : [])]
  addExperience(
    world,
    guild,
    experience.reduce((sum, [, amount]) => sum + amount, 0),
  )
  // Players who have left the guild since the fight are paid too.
  for (const member of new Set([...membersOf(world, guild), ...ranked.map(({ who }) => who)]))
    if (!(member instanceof Bot) && member.data("hunt").isSignedUp) award(hunt, member, ranked, beaten)
}

/** Rewards a player who had signed up. Those who didn't fight get the reward for signing up by mail. */
function award({ world, broken, isSlain }: Hunt, player: Player, ranked: readonly Hunter[], level: number): void {
  const record = player.data("hunt")
  const place = ranked.findIndex(({ who }) => who === player) + 1
  const hunter = ranked[place - 1]
  const online = Number(!!hunter && (hunter.seconds >= TAKES_PART || (isSlain && !hunter.isGone)))
  const { League_gve_chapter, League_gve_chapter_rank } = world.tables
  const { reward_enroll, reward_participate, reward_defeat } = League_gve_chapter.getDataByKey(level)!
  const isFirst = record.paid === 0
  const goods: GoodsPair[] = [
    ...(isFirst ? reward_enroll : []),
    ...(isFirst && online ? reward_participate : []),
    ...(broken ? reward_defeat : []),
    ...(isFirst ? (League_gve_chapter_rank.getDataByKey(place)?.reward_rank ?? []) : []),
  ]
  record.isSignedUp = false
  record.paid++
  if (!place || !player.isOnline) {
    sendMail(player, MailKind.HuntResult, { goods: summed(goods) })
    return
  }
  give(player, summed(goods))
  player.send("guild_boss.guild_boss_result_s2c", {
    level,
    online,
    is_kill: Number(broken > 0),
    rank: place,
    today_num: record.paid,
    reward_list: rewardsOf(summed(goods)),
  })
}
