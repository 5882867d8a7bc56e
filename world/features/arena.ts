/*
 * Lets neighbouring players duel for a weekly score, with a ticket as the price of a challenge. An
 * opponent request fills `offered`, and a combat request accepts only an id from that list, takes
 * the ticket and goes through `fight`, which leaves the outcome to `challenge` and writes a record
 * for both sides. Places aren't stored: `placesOf` sorts the neighbours anew for the rank list,
 * the contest and the reward mails. Tickets come from a daily refill and from purchases, whose
 * price depends on how many were bought that day.
 */
import type { ArenaRecord, Opponent } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { TaskKind } from "../../content/tasks/kinds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ArenaReward, TOURNAMENT_TICKET } from "../../src/config/contract/arena"
import { OpenFunction } from "../../src/config/contract/functions"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { MailKind } from "../../src/config/contract/mail"
import { PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { RankList } from "../../src/config/contract/ranks"
import { figureOf, headOf } from "../character"
import { type Contest, challenge } from "../contest"
import { countTask } from "../counts"
import { duelStartOf, endDuel, fighterOf, repeatDuel, replayOf, showDuel } from "../duels"
import { amountOf, give, pay } from "../economy"
import { feature } from "../Feature"
import { oncePer } from "../oncePer"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { isCount, Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { profileOf } from "./friend"
import { placeText, sendMail } from "./mail"
import { cardValue } from "./privilege"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    arena: {
      score: number
      /** The number of tickets bought today. */
      bought: number
      /** Whether the player has received today's free tickets. */
      isFilled: boolean
      /** Ids of the players who can be challenged. */
      offered: number[]
      /**
       * Newest first, cut to `MAX_RECORDS` by `remember`. Fights as challenger and as defender are
       * mixed here, and `challengesOf` counts from this list.
       */
      history: ArenaRecord[]
    }
  }
}

/** The power of the offered opponents, relative to the player's. */
const shares = [0.7, 0.85, 1, 1.3, 1.8]
const MAX_RECORDS = 30
const RANK_LIST_SIZE = 100
/** The number of times per day that bots challenge a player, online or not. */
const BOT_CHALLENGES = 3

const contest: Contest = {
  type: ChapterType.Arena,
  worth: ConfigGlobal.pvp_s,
  maxChange: ConfigGlobal.pvp_k,
  range: ConfigGlobal.pvp_score_change_range,
  recordOf: player => player.data("arena"),
  // Counted among the viewer's neighbours. `indexOf` gives -1 for somebody who isn't listed, so a
  // result of 0 means no place.
  placeOf: (player, viewer) => placesOf(viewer).indexOf(player) + 1,
}

/**
 * The part of the record that belongs to one day. With `isFilled` back at false, `afterChanges`
 * hands out free tickets again.
 */
const daily = () => ({ bought: 0, isFilled: false })
const weekly = () => ({ score: ConfigGlobal.pvp_initial_score })

/** Duels between the players of one server. A season lasts a week. */
export default feature({
  name: "arena",
  fresh: () => ({ offered: [], history: [], ...daily(), ...weekly() }),
  daily,
  weekly,

  /** The scores of bots depend on their skill and rise each day of the season. */
  botData(member, draw) {
    const skill = member.number / member.world.people.bots.length
    // With skill 0.5, a draw of 0.5 and weekday 2, this is (40 - 15 + 10) * 3 = 105 points above
    // the initial score. With skill 0.1 and a draw of 0 it is negative, so weak bots sink as the
    // week goes on.
    const gain = (80 * skill - 15 + 20 * draw()) * (1 + member.world.weekday(member.grownDay))
    return { offered: [], history: [], ...daily(), score: ConfigGlobal.pvp_initial_score + Math.round(gain) }
  },

  habits: {
    // Takes just the first match, the one with the highest score. Bots call `fight` directly, so
    // they pay no ticket. The limit belongs to the challenged player: three challenges today, by
    // bots and humans together, keep further bots away.
    [Habit.Duel](member) {
      const [rival] = playersNear(member)
      if (rival && challengesOf(rival) < BOT_CHALLENGES) fight(member, rival)
    },
  },

  afterChanges(player) {
    const record = player.data("arena")
    if (record.isFilled || !isOpen(player)) return
    // Set before the amount is known, so a player whose tickets are at the limit gets none later
    // that day either. A player without access returns above, unmarked, and is served after
    // unlocking the arena.
    record.isFilled = true
    const { pvp_ticket_max, pvp_auto_add_num } = ConfigGlobal
    const more = cardValue(player, PrivilegeCardEffect.CHALLENGE)
    // With a maximum of 10, a daily 5, a card value of 2 and 9 tickets in hand, the space is 3 and
    // the player gets min(3, 7) = 3. Bought tickets can push the space below 0, and then nothing
    // is given.
    const space = pvp_ticket_max + more - amountOf(player, ItemIdDefine.ArenaTicket)
    const missing = Math.min(space, pvp_auto_add_num + more)
    if (missing > 0) give(player, [[ItemIdDefine.ArenaTicket, missing]])
  },

  /** Tickets can be bought again. */
  onNewDay(player) {
    if (player.session) player.send("arena.arena_buy_s2c", { chapter_type: ChapterType.Arena, buy_times: 0 })
  },

  hours: {
    "00:00": world => rewardPlaces(world, ArenaReward.Daily, MailKind.ArenaDay, Texts.ArenaDayMail),
    "Mon 00:00": world => rewardPlaces(world, ArenaReward.Season, MailKind.ArenaSeason, Texts.ArenaSeasonMail),
  },

  countedTasks: [TaskKind.ArenaFights],
  scores: { [RankList.Arena]: scoreOf, [RankList.CrossArena]: scoreOf },

  requests: {
    "arena.arena_info_c2s"(player) {
      const record = player.data("arena")
      if (!record.offered.length) offer(player)
      player.send("arena.arena_info_s2c", { enemy_list: opponentsOf(player), buy_times: record.bought })
    },

    "arena.arena_refresh_c2s"(player) {
      offer(player)
      player.send("arena.arena_refresh_s2c", { code: 0, enemy_list: opponentsOf(player) })
    },

    "arena.arena_rank_list_c2s"(player) {
      // The whole list is kept for `my_rank`, which can exceed the 100 rows that are sent. It is 0
      // while the player's arena is locked.
      const places = placesOf(player)
      const rank_list = places.slice(0, RANK_LIST_SIZE).map((who, i) => ({
        id: who.id,
        name: who.saved.name,
        rank: i + 1,
        score: scoreOf(who),
        lev: who.saved.level,
        head: headOf(who),
        title: figureOf(who).current_title,
      }))
      player.send("arena.arena_rank_list_s2c", {
        rank_list,
        my_rank: places.indexOf(player) + 1,
        my_score: scoreOf(player),
        end_time: player.world.nextMonday(),
      })
    },

    "arena.arena_role_info_c2s"(player, { role_id }) {
      const other = player.world.people.find(role_id)
      if (!other) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { other_equip_list, sp_list, ...profile } = profileOf(player, other)
      const arena_role = {
        ...profile,
        id: other.id,
        equip_list: other_equip_list,
        attr_list: sp_list,
        power: other.power,
      }
      player.send("arena.arena_role_info_s2c", { arena_role })
    },

    "arena.arena_combat_c2s"(player, { eid }) {
      // Must come before the payment: a request that `repeatDuel` handles costs no second ticket.
      if (repeatDuel(player, ChapterType.Arena)) return
      const rival = player.data("arena").offered.includes(eid) && player.world.people.find(eid)
      // Payment is tried only for an offered rival who exists, so a wrong id costs nothing.
      const isPaid = rival && pay(player, [[ItemIdDefine.ArenaTicket, 1]])
      if (!rival || !isPaid) {
        const code = rival ? Refusal.NotEnough : Refusal.Invalid
        refuse(player, code)
        player.send("arena.arena_combat_s2c", { code, seed: 0, vid: 0 })
        return
      }
      const { duel, result } = fight(player, rival)
      countTask(player, TaskKind.ArenaFights)
      // Replaces the list after a loss as well as after a win, so the next combat request must
      // name an id from the new one.
      offer(player)
      showDuel(player, duel, ["arena.arena_combat_s2c", duelStartOf(duel)], ["arena.arena_result_s2c", result])
      if (result.is_win) give(player, ConfigGlobal.pvp_win_reward)
    },

    "arena.arena_result_c2s": (player, { vid, wid }) => endDuel(player, ChapterType.Arena, wid === player.id, vid),

    "arena.arena_history_c2s"(player) {
      player.send("arena.arena_history_s2c", { history_list: player.data("arena").history })
    },

    "arena.arena_video_play_c2s"(player, { vid, source }) {
      player.send("arena.arena_video_play_s2c", replayOf(player, vid, source))
    },

    "arena.arena_buy_c2s"(player, { chapter_type, buy_count }) {
      const isTournament = chapter_type === ChapterType.CrossPvp
      const record = player.data(isTournament ? "tournament" : "arena")
      const { pvp_ticket_price, cross_pvp_ticket_price } = ConfigGlobal
      // The price list has one entry per purchase of the day, and those already used are cut off.
      // With prices [50, 50, 100] and 1 bought, two more cost 50 + 100 = 150. Three more are
      // invalid because only two prices are left, so the length of the list is the daily limit.
      const prices = (isTournament ? cross_pvp_ticket_price : pvp_ticket_price).slice(record.bought)
      if (!(isTournament || chapter_type === ChapterType.Arena) || !isCount(buy_count) || prices.length < buy_count)
        refuse(player, Refusal.Invalid)
      else if (
        !pay(player, [[ItemIdDefine.Diamond, prices.slice(0, buy_count).reduce((sum, price) => sum + price, 0)]])
      )
        refuse(player, Refusal.NotEnough)
      else {
        record.bought += buy_count
        give(player, [[isTournament ? TOURNAMENT_TICKET : ItemIdDefine.ArenaTicket, buy_count]])
        player.send("arena.arena_buy_s2c", { chapter_type, buy_times: record.bought })
      }
    },
  },
})

function isOpen(player: Player): boolean {
  return functionsOf(player).includes(OpenFunction.FUNC_PVP)
}

function scoreOf(player: Player): number {
  return isOpen(player) ? player.data("arena").score : 0
}

/** Returns the player and the neighbours who have unlocked the arena, the highest score first. */
function placesOf(player: Player): Player[] {
  const { people } = player.world
  return people.all
    .filter(other => people.areNeighbours(player, other) && isOpen(other))
    .sort((a, b) => scoreOf(b) - scoreOf(a))
}

/** Chooses the next opponents, other ones than before if possible. */
function offer(player: Player): void {
  const record = player.data("arena")
  const before = new Set(record.offered)
  const isNew = ({ id }: Player) => !before.has(id)
  // The human comes without the `isNew` test and may return in the next list. `rivals` adds the
  // others according to `shares`.
  const rivals = [...playersNear(player).slice(0, 1), ...player.world.people.rivals(player, shares, isNew)]
  record.offered = rivals.sort((a, b) => a.power - b.power).map(({ id }) => id)
}

/** Returns human players of similar power. */
function playersNear(player: Player): Player[] {
  // For power 1000, a match has more than 600 and less than 1600. The order of `placesOf` is kept,
  // so callers that take the first entry get the highest score.
  const isMatch = ({ power }: Player) => power > 0.6 * player.power && power < 1.6 * player.power
  return placesOf(player).filter(other => other !== player && !(other instanceof Bot) && isMatch(other))
}

function opponentsOf(player: Player): Opponent[] {
  return player.data("arena").offered.flatMap(id => {
    const other = player.world.people.find(id)
    if (!other) return []
    return { id, name: other.saved.name, power: other.power, score: other.data("arena").score, head: headOf(other) }
  })
}

/** Returns how often a player was challenged today. */
function challengesOf(player: Player): number {
  const { world } = player
  const { history } = player.data("arena")
  // The history also holds the player's own attacks, which the test on `def_role` leaves out.
  return history.filter(({ time, def_role }) => def_role.id === player.id && world.day(time) === world.day()).length
}

function fight(player: Player, rival: Player) {
  const fought = challenge(contest, player, rival)
  const { duel, result } = fought
  const { vid, time, winner: win_id } = duel
  // Equal in both records. The fields added below depend on the side: the enemy's name and head,
  // and the owner's score change.
  const both = { vid, time, win_id, atk_role: fighterOf(player), def_role: fighterOf(rival) }
  remember(player, {
    ...both,
    e_name: rival.saved.name,
    e_head: headOf(rival),
    my_score_change: result.my_score_change,
  })
  remember(rival, {
    ...both,
    e_name: player.saved.name,
    e_head: headOf(player),
    my_score_change: result.e_score_change,
  })
  return fought
}

function remember(player: Player, record: ArenaRecord): void {
  const { history } = player.data("arena")
  history.unshift(record)
  history.splice(MAX_RECORDS)
}

/** Sends the rewards of all ranks by mail. */
function rewardPlaces(world: World, type: ArenaReward, mail: MailKind, text: Texts): void {
  const rows = world.tables.Pvp_reward.getDataByList("type", type) ?? []
  // Sorts once per server and not once per role. This relies on the roles of a server having the
  // same neighbours.
  const placesFor = oncePer(({ saved }) => saved.server_id, placesOf)
  const placed = world.store.roles.map(saved => {
    const player = world.player(saved)
    return { player, place: placesFor(player).indexOf(player) + 1 }
  })
  for (const { player, place } of placed) {
    // Both ends of a range count. A place that no row covers gets no mail.
    const goods = rows.find(({ rank: [from, to] }) => from <= place && place <= to)?.reward
    if (!goods) continue
    // Only the daily reward is multiplied: 20 of an item become 60 after 3 nights.
    const nights = type === ArenaReward.Daily ? nightsSince(world, player.saved.day) : 1
    const content = nights > 1 ? placeText(Texts.ArenaNightsMail, nights, place) : placeText(text, place)
    sendMail(player, mail, { goods: goods.map(([id, num]) => [id, nights * num]), content })
  }
}

/** Returns the number of midnights since a day, up to the end of its season. It is 1 unless the world was off. */
function nightsSince(world: World, day: number): number {
  // For a day 100 with weekday 5, a world that is back on day 104 gives min(4, 7 - 5) = 2, because
  // later midnights belong to the next season.
  return Math.max(1, Math.min(world.day() - day, 7 - world.weekday(day)))
}
