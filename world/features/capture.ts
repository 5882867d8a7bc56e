/*
 * Lets players win each other in duels and collect what their captives earn. Player requests, bot
 * habits and calls for help ask `refusalOf` first and then go through `fightFor`, so the rules of
 * who may take or free whom are in one place. Who holds whom comes from the captivity functions,
 * while the record here keeps the protection time, two income accounts, the offered ids and the
 * fight records. Income is brought up to date by `countIncome`: on entering, every second while
 * online, and before it is shown or collected.
 */
import type { CaptureRoleInfo, CaptureVideoInfo } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { TaskKind } from "../../content/tasks/kinds"
import { DAY } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { CaptiveExt, CombatType, IncomeType, SearchType } from "../../src/config/contract/capture"
import { PlayerAttr } from "../../src/config/contract/character"
import { Channel, ChatContentType, ChatLinkType } from "../../src/config/contract/chat"
import { canCapture, captivesOf, captivitiesUnder, captivityOf, masterOf } from "../capture/captivity"
import { release, safeUntilOf } from "../capture/custody"
import { fightFor, sendRecordDot } from "../capture/fights"
import { countIncome, goodsOf, type Income, wageOf } from "../capture/income"
import { figureOf, publicInfoOf } from "../character"
import { countOf } from "../counts"
import { duelResultOf, duelStartOf, endDuel, repeatDuel, replayOf, showDuel } from "../duels"
import { give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Bot, Habit } from "../people/Bot"
import { canDefeat, helperAgainst } from "../people/helpers"
import { Refusal, refuse } from "../refuse"
import { publish } from "./chat"

declare module "../Feature" {
  interface PlayerData {
    capture: {
      /** Until when a freed player can't be captured, in server seconds. `safeUntilOf` includes expired captivities. */
      safeUntil: number
      /**
       * Indexed by `IncomeType`, so the order of the two must match the enum.
       */
      income: [offline: Income, online: Income]
      /** The time until which the income was counted. */
      paidUntil: number
      /** Ids of the players that the last search found. */
      offered: number[]
      /** The time from which another search is possible. */
      searchAt: number
      /**
       * Oldest first, which `attackersOf` relies on to list the latest attacker first.
       */
      records: CaptureVideoInfo[]
    }
  }
}

const MAX_NICKNAME_LENGTH = 8
const RANK_LIST_SIZE = 50
/** The power of the players that a search finds, relative to the player's. */
const shares = [0.65, 0.85, 1.1]
/** Bots with this many captives look for no more. */
const MAX_BOT_CAPTIVES = 2

/** Players capture each other in duels. Captives earn income for their master until they escape or are freed. */
export default feature({
  name: "capture",
  fresh: ({ world }) => ({
    safeUntil: 0,
    income: [
      { seconds: 0, coins: 0 },
      { seconds: 0, coins: 0 },
    ],
    paidUntil: world.seconds(),
    offered: [],
    searchAt: 0,
    records: [],
  }),

  onEnter(player) {
    // The time away has to go to the offline account before `everySecond` starts counting for the
    // online one.
    countIncome(player, IncomeType.Offline)
    sendRecordDot(player)
  },

  everySecond: player => countIncome(player, IncomeType.Online),

  habits: {
    /** Captured bots ask for help in the chat. Free ones capture a human player or another bot. */
    [Habit.Duel](member) {
      if (masterOf(member)) {
        callForHelp(member)
        return
      }
      if (captivesOf(member).length >= MAX_BOT_CAPTIVES) return
      const { world } = member
      const isMatch = ({ power }: Player) => power > 0.6 * member.power && power < 1.3 * member.power
      // Human players come before bots in the search below, so a bot is taken only when no human
      // qualifies. `isBotTarget` applies to the humans alone.
      const players = world.store.roles
        .map(role => world.player(role))
        .filter(player => isMatch(player) && isBotTarget(player))
      const target = [...players, ...world.people.near(member, 4)].find(
        other => !refusalOf(member, CombatType.Own, other),
      )
      // `refusalOf` allows taking somebody else's captive, but bots leave those alone. They don't
      // look for a second target then.
      if (target && !masterOf(target)) fightFor(member, CombatType.Own, target)
    },
  },

  onChatCard(from, to, type) {
    const master = type === ChatLinkType.SlaveHelp && masterOf(from)
    if (!master) return false
    // Bots that can't win or don't accept requests send another one, if there is any.
    const canHelp = (one: Player) => !refusalOf(one, CombatType.Help, from)
    // A human is never replaced. A bot stays the one who is asked if it accepts requests and can
    // win, or if no other helper is found.
    const isUnable = to instanceof Bot && !(to.habits.has(Habit.Accept) && canDefeat(to, master))
    const helper = (isUnable && helperAgainst(master, master, canHelp)) || to
    helper.ask(Habit.Accept, () => {
      // Tested again, because the captive may be free by the time the request is accepted.
      if (!refusalOf(helper, CombatType.Help, from)) fightFor(helper, CombatType.Help, from)
    })
    return true
  },

  requests: {
    "capture_slave.capture_slave_info_c2s"(player, { role_id }) {
      // An id of 0 asks for the player's own record.
      const hero = role_id ? player.world.people.find(role_id) : player
      if (!hero) {
        refuse(player, Refusal.Invalid)
        return
      }
      const master = masterOf(hero)
      player.send("capture_slave.capture_slave_info_s2c", {
        role_info: recordOf(hero),
        master_info: master && recordOf(master),
        slaves_info: captivesOf(hero).map(captive => recordOf(captive)),
      })
    },

    "capture_slave.capture_slave_search_c2s"(player, { type }) {
      const { people } = player.world
      const record = player.data("capture")
      if (type === SearchType.Anybody) {
        // Drops heroes who have become protected or otherwise out of reach since the last search.
        // New ones are drawn only when nobody is left, and this doesn't move `searchAt`.
        record.offered = record.offered.filter(id => canBeFound(player, people.find(id)))
        if (!record.offered.length) offer(player)
      }
      const emptyReply = { type, hate_list: [], next_time: 0 }
      const recordsOf = (ids: readonly number[]) => ids.flatMap(id => people.find(id) ?? []).map(hero => recordOf(hero))
      if (type === SearchType.Anybody)
        player.send("capture_slave.capture_slave_search_s2c", {
          ...emptyReply,
          null_list: recordsOf(record.offered),
          hate_list: recordsOf(attackersOf(player)),
          next_time: record.searchAt,
        })
      else if (type === SearchType.Friends) {
        const friends = player.data("friend").friends.flatMap(id => people.find(id) ?? [])
        // Less strict than the test for `offered`: friends who are protected or already held still
        // appear, and the combat request decides about them.
        const null_list = friends.filter(canCapture).map(hero => recordOf(hero))
        player.send("capture_slave.capture_slave_search_s2c", { ...emptyReply, null_list })
      } else player.send("capture_slave.capture_slave_search_s2c", { ...emptyReply, null_list: rankedFor(player) })
    },

    "capture_slave.capture_slave_refresh_c2s"(player) {
      const record = player.data("capture")
      const now = player.world.seconds()
      if (record.searchAt > now) {
        refuse(player, Refusal.Invalid)
        return
      }
      offer(player)
      record.searchAt = now + ConfigGlobal.capture_slave_research[0]
      player.send("capture_slave.capture_slave_refresh_s2c", {
        null_list: record.offered.flatMap(id => player.world.people.find(id) ?? []).map(hero => recordOf(hero)),
        next_time: record.searchAt,
      })
    },

    "capture_slave.capture_slave_combat_c2s"(player, { type, slave_id }) {
      if (repeatDuel(player, ChapterType.Slave)) return
      const prize = player.world.people.find(slave_id)
      // `refusalOf` returns 0 for an allowed fight, so a missing hero or an unknown `type` needs
      // an error code of its own.
      const code = prize && type in CombatType ? refusalOf(player, type, prize) : Refusal.Invalid
      if (!prize || code) {
        refuse(player, code)
        player.send("capture_slave.capture_slave_combat_s2c", { code, seed: 0 })
        return
      }
      // The result is built with the `rival` that `fightFor` returns, not with the prize, since
      // the one who is fought over need not be the opponent.
      const { duel, rival } = fightFor(player, type, prize)
      showDuel(
        player,
        duel,
        ["capture_slave.capture_slave_combat_s2c", duelStartOf(duel)],
        ["capture_slave.capture_slave_result_s2c", duelResultOf(duel, rival)],
      )
    },

    "capture_slave.capture_slave_result_c2s": (player, { win_id }) =>
      endDuel(player, ChapterType.Slave, win_id === player.id),

    "capture_slave.capture_slave_free_c2s"(player, { role_id }) {
      const captive = heldBy(player, role_id)
      if (captive) {
        release(captive)
        sendRecordDot(captive)
      } else refuse(player, Refusal.NotCaptive)
      player.send("capture_slave.capture_slave_free_s2c", { code: captive ? 0 : Refusal.NotCaptive, role_id })
    },

    "capture_slave.capture_slave_rename_c2s"(player, { target_id, slave_name }) {
      const captive = heldBy(player, target_id)
      const name = slave_name.trim()
      // Spreading the string counts code points, so a character that takes two units in `length`
      // counts as 1. A name made of spaces is empty after `trim` and is refused.
      const code: number = !captive
        ? Refusal.NotCaptive
        : !name || [...name].length > MAX_NICKNAME_LENGTH
          ? Refusal.Invalid
          : 0
      // There is a captivity here, since the hero was just found among the player's captives.
      if (captive && !code) captivityOf(captive)!.mark = name
      else refuse(player, code)
      player.send("capture_slave.capture_slave_rename_s2c", { code, target_id, slave_name: name })
    },

    "capture_slave.capture_slave_effect_c2s"(player, { target_id }) {
      player.send("capture_slave.capture_slave_effect_s2c", {
        code: heldBy(player, target_id) ? 0 : Refusal.NotCaptive,
      })
    },

    "capture_slave.capture_slave_reward_c2s"(player, { type }) {
      // Adds the time since the last count, so that the reply shows the income up to now.
      countIncome(player)
      const income = incomeOf(player, type)
      player.send("capture_slave.capture_slave_reward_s2c", {
        type,
        sum_second: income.seconds,
        reward_list: rewardsOf(goodsOf(income)),
        coin_speed: captivesOf(player).reduce((sum, captive) => sum + wageOf(captive), 0),
      })
    },

    "capture_slave.capture_slave_reward_get_c2s"(player, { type }) {
      countIncome(player)
      const income = incomeOf(player, type)
      // Collecting too early leaves the account as it is, and it goes on growing.
      if (income.seconds < ConfigGlobal.capture_slave_collecttime) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Worked out before the reset, because the goods depend on the values that are cleared next.
      const goods = goodsOf(income)
      update(income, { seconds: 0, coins: 0 })
      give(player, goods)
      player.send("capture_slave.capture_slave_reward_get_s2c", { type, reward_list: rewardsOf(goods) })
    },

    "capture_slave.capture_slave_video_c2s"(player) {
      player.send("capture_slave.capture_slave_video_s2c", { video_list: player.data("capture").records })
    },

    "capture_slave.capture_slave_look_c2s"(player, { vid_list }) {
      for (const record of player.data("capture").records) if (vid_list.includes(record.vid)) record.ext = []
      sendRecordDot(player)
    },

    "capture_slave.capture_slave_video_play_c2s"(player, { vid, source }) {
      player.send("capture_slave.capture_slave_video_play_s2c", replayOf(player, vid, source))
    },
  },

  console: {
    /** "worked 290" adds 290 seconds of work to the online and to the offline income. */
    worked(player, [seconds]) {
      const record = player.data("capture")
      // The start of each captivity moves back too, so that the added seconds lie within it. The
      // loop then moves `paidUntil` back once per account, which counts the same stretch for both.
      for (const work of captivitiesUnder(player)) work.since -= Number(seconds)
      for (const kind of [IncomeType.Offline, IncomeType.Online]) {
        record.paidUntil -= Number(seconds)
        countIncome(player, kind)
      }
    },
    /** A much stronger bot captures the player. */
    caught(player) {
      // A share of 3 asks for a bot with about three times the player's power. Nobody is found
      // while the player is protected, for example.
      const [hunter] = player.world.people.rivals(player, [3], other => !refusalOf(other, CombatType.Own, player))
      if (hunter) fightFor(hunter, CombatType.Own, player)
      return masterOf(player)?.saved.name ?? "nobody"
    },
    /** A captured bot asks for help in the chat. */
    plea(player) {
      const captive = player.world.people.near(player, 60, member => !!masterOf(member)).at(-1)
      if (captive) callForHelp(captive)
      return captive?.saved.name ?? "nobody"
    },
  },
})

function recordOf(hero: Player, place = 0): CaptureRoleInfo {
  const { world } = hero
  const held = captivityOf(hero)
  const info_list = publicInfoOf(hero, hero.power)
  if (held?.mark) info_list.ks.push({ k: PlayerAttr.ROLE_ATTR_SLAVE_NAME, s: held.mark })
  // Looks up the chapter after the finished parts: 12 of them give key 13, and no count gives key
  // 1. A key without a row, as after the last chapter, falls back to stage 1.
  const stage = world.tables.Chapter.getDataByKey((countOf(hero, [TaskKind.Parts]) ?? 0) + 1)?.index ?? 1
  const extras = {
    [CaptiveExt.Stage]: stage,
    [CaptiveExt.HeldUntil]: held?.until ?? 0,
    [CaptiveExt.Place]: place,
    [CaptiveExt.SafeUntil]: safeUntilOf(hero),
  }
  return { role_id: hero.id, info_list, ext_list: pairsOf(extras), figure: figureOf(hero) }
}

/** Returns the players with the most captives. With equal numbers, the stronger player comes first. */
function rankedFor(player: Player): CaptureRoleInfo[] {
  return player.world.people.all
    .filter(other => player.world.people.areNeighbours(player, other) && canCapture(other))
    .map(hero => ({ hero, held: captivesOf(hero).length }))
    .sort((a, b) => b.held - a.held || b.hero.power - a.hero.power)
    .slice(0, RANK_LIST_SIZE)
    .map(({ hero }, i) => recordOf(hero, i + 1))
}

/** Whether a search can find a player. */
function canBeFound(player: Player, other?: Player): boolean {
  // Leaves out the limit on captives: a player who has no room can still search, and is refused
  // only on starting the fight.
  return !!other && !refusalOf(player, CombatType.Own, other, false)
}

/** Searches for players to capture, other ones than before if possible. */
function offer(player: Player): void {
  const record = player.data("capture")
  const before = new Set(record.offered)
  const isNew = (other: Player) => !before.has(other.id) && canBeFound(player, other)
  record.offered = player.world.people.rivals(player, shares, isNew).map(({ id }) => id)
}

/** Returns the ids of the players who have recently attacked the player, the last one first. */
function attackersOf(player: Player): number[] {
  const [days, most] = ConfigGlobal.capture_slave_enemy
  const since = player.world.seconds() - days * DAY
  const attackers = player.data("capture").records.flatMap(({ time, atk_info_list }) => {
    const id = atk_info_list.kv.find(({ k }) => k === PlayerAttr.ROLE_ATTR_ID)?.v ?? 0
    return time > since && id !== player.id ? [id] : []
  })
  // `Set` keeps the first occurrence, which after reversing is the latest attack. Attackers [7, 9,
  // 7, 4] become [4, 7, 9], and with `most` at 2 the result is [4, 7]. The reversed array is a new
  // one, so the records keep their order.
  return [...new Set(attackers.reverse())].slice(0, most)
}

/** Returns the error id that forbids a fight, 0 if it is allowed. */
function refusalOf(fighter: Player, cause: CombatType, prize: Player, checksLimit = true): number {
  const { world } = fighter
  const { people } = world
  // The order of the tests decides which error the player gets when several apply.
  if (!canCapture(fighter) || !canCapture(prize)) return Refusal.NotOpen
  const master = masterOf(prize)
  // This branch is about freeing a captive, either another one or oneself. Escaping with `Own`
  // needs nothing but a master. Help must come from somebody else who is a neighbour of the
  // master, and a master can't free the own captive by a fight.
  if (cause === CombatType.Help || prize === fighter) {
    if (!master) return Refusal.NotCaptive
    const mayHelp = prize !== fighter && people.areNeighbours(fighter, master)
    return master === fighter || (cause === CombatType.Help && !mayHelp) ? Refusal.Invalid : 0
  }
  if (master === fighter) return Refusal.AlreadyYours
  // A neighbour's captor may belong to another game server.
  const isNear = people.areNeighbours(fighter, prize) && people.areNeighbours(fighter, master ?? prize)
  // A captive can't capture its own master and has to win its freedom first.
  if (masterOf(fighter) === prize || !isNear) return Refusal.Invalid
  if (safeUntilOf(prize) > world.seconds()) return Refusal.HeroProtected
  // Reached only when a new captive would be gained, so a full house doesn't prevent helping or
  // escaping.
  return checksLimit && captivesOf(fighter).length >= ConfigGlobal.capture_slave_limit ? Refusal.TowerFull : 0
}

/** Whether bots can attack a player: once a day, and only after the player's first search. */
function isBotTarget(player: Player): boolean {
  const { offered, records } = player.data("capture")
  const { world } = player
  // An attack by a human also uses up the day, while the player's own attacks don't count.
  return !!offered.length && !records.some(record => isAttack(record, player) && world.day(record.time) === world.day())
}

/** Whether a record is an attack by another player. */
function isAttack({ atk_info_list }: CaptureVideoInfo, player: Player): boolean {
  // The attacker's id is one entry in a list of attributes. Without such an entry the record
  // counts as an attack by another player.
  return !atk_info_list.kv.some(({ k, v }) => k === PlayerAttr.ROLE_ATTR_ID && v === player.id)
}

function heldBy(master: Player, id: number): Player | undefined {
  // Serves as the ownership test for freeing, renaming and the effect request: the id of somebody
  // else's captive gives undefined.
  return captivesOf(master).find(captive => captive.id === id)
}

function incomeOf(player: Player, type: number): Income {
  // A `type` other than `Online` means the offline account, so a number sent by the client can't
  // index past the two entries.
  return player.data("capture").income[type === IncomeType.Online ? IncomeType.Online : IncomeType.Offline]
}

function callForHelp(captive: Player): void {
  const held = captivityOf(captive)
  // Players on other game servers than the captor's can't help.
  if (!held || masterOf(captive)?.saved.server_id !== captive.saved.server_id) return
  // In this order: the captor, the captive, the time of the call and the end of the captivity.
  const args_list = [held.master, captive.id, captive.world.seconds(), held.until]
  publish(captive, Channel.World, {
    type: ChatContentType.Share,
    links: [{ pos: 1, type: ChatLinkType.SlaveHelp, args_list, string_list: [] }],
    lang_args: { id: Texts.CaptiveCallsForHelp, arg_list: [] },
  })
}
