/*
 * Keeps a score of affection for pairs of players and turns it into levels with rewards. Giving
 * flowers raises the score through addFavor, which writes the same sum to both players and then
 * sends both of them their new level and red dot. Claims are stored per friend, but a level also
 * has a limit over all friends, so the remaining claims are counted anew from the stored ones
 * whenever they are needed. A claim must therefore be written before the answers are built.
 * Finished weekly tasks whose rewards weren't claimed are paid by mail when the week ends.
 */
import type { KV, Messages } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { RoleRedPointSystemEnum } from "../../src/config/contract/character"
import { FRIENDS_PER_PAGE } from "../../src/config/contract/friends"
import { OpenFunction } from "../../src/config/contract/functions"
import { FavorGroup, FLOWER } from "../../src/config/contract/marriage"
import { FavorRed } from "../../src/config/contract/redDots"
import { headOf } from "../character"
import { countOf } from "../counts"
import { give, pay, reward } from "../economy"
import { feature } from "../Feature"
import { favorLevel, favorOf, groupOf, type Level } from "../favor"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { isCount, Refusal, refuse } from "../refuse"
import { mailUnclaimed } from "./mail"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    favor: {
      /** The affection between the player and others, by their ids. Both sides have the same score. */
      scores: Record<number, number>
      /** The levels whose rewards were claimed, by friend. */
      claimed: Record<number, number[]>
      /** Flowers bought today. */
      bought: number
      /** Flowers given this week. */
      flowers: number
      /** Weddings visited this week. */
      weddings: number
      /** The weekly tasks whose rewards were claimed. */
      received: number[]
    }
  }
}

const TASK_TYPE = 6

/**
 * Builds a new object on each call, as weekly does. For weekly this matters, because onDayEnd
 * changes the received array in place and players mustn't share it.
 */
const daily = () => ({ bought: 0 })
const weekly = () => ({ flowers: 0, weddings: 0, received: [] })

/** The affection between friends, which grows with flowers. */
export default feature({
  name: "favor",
  // Scores and claimed levels stand in neither of the two reset sets, so they outlast the day and
  // the week.
  fresh: () => ({ scores: {}, claimed: {}, ...daily(), ...weekly() }),
  daily,
  weekly,
  onEnter: sendMilestones,

  /** Mails the rewards of finished weekly tasks. */
  onDayEnd(player, isWeekEnd) {
    if (!isWeekEnd || !functionsOf(player).includes(OpenFunction.FUNC_FRIEND)) return
    const { Marry_task, NewFuncOpen } = player.world.tables
    const { received } = player.data("favor")
    // A task is done when its count reaches the third entry of its condition, or 1 if there is no
    // such entry. A condition without a count is taken as 0.
    const done = Marry_task.rows.filter(
      ({ id, condition }) => !received.includes(id) && (countOf(player, condition) ?? 0) >= (condition[2] ?? 1),
    )
    // Marks the tasks as received, so the filter above won't pick them a second time.
    received.push(...done.map(({ id }) => id))
    const goods = done.flatMap(row => row.reward)
    mailUnclaimed(player, goods, Number(NewFuncOpen.getDataByKey(OpenFunction.FUNC_FRIEND)?.desc))
  },

  counts: {
    [TaskKind.Flowers]: player => player.data("favor").flowers,
    [TaskKind.Weddings]: player => player.data("favor").weddings,
  },

  tasks: player => ({
    type: TASK_TYPE,
    rows: player.world.tables.Marry_task.rows,
    received: player.data("favor").received,
  }),

  requests: {
    "marry.favor_friend_info_c2s"(player, { page }) {
      // A page below 1 could give slice two negative indexes, which count from the end of the
      // list. A page past the end just gives an empty list.
      if (page < 1) {
        refuse(player, Refusal.Invalid)
        return
      }
      const friends = player.data("friend").friends.flatMap(id => player.world.people.find(id) ?? [])
      // Sorts by affection, and by id among equals, so that pages keep a stable order. The array
      // is a new one from flatMap, so the stored order of friends doesn't change.
      friends.sort((a, b) => favorOf(player, b) - favorOf(player, a) || a.id - b.id)
      player.send("marry.favor_friend_info_s2c", {
        page,
        left_times: flowersLeft(player),
        num: friends.length,
        reward_times: claimsLeft(player),
        friend_list: friends.slice((page - 1) * FRIENDS_PER_PAGE, page * FRIENDS_PER_PAGE).map(friend => ({
          role_id: friend.id,
          name: friend.saved.name,
          head: headOf(friend),
          cur_power: friend.power,
          favor: favorOf(player, friend),
          favor_lv: favorLevel(player, friend),
          gender: friend.data("role").gender,
          list: milestonesOf(player, friend),
          reward_times: [],
        })),
      })
    },

    "marry.favor_give_flower_c2s"(player, { friend_id, flower_id, num }) {
      const friend = player.world.people.find(friend_id)
      const isFriend = player.data("friend").friends.includes(friend_id)
      // Payment comes last in the chain because it takes the flowers: a wrong friend, item or
      // number is refused before anything is spent.
      if (!friend || !isFriend || flower_id !== FLOWER || !isCount(num)) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[FLOWER, num]])) refuse(player, Refusal.NotEnough)
      else {
        // The first entry of the item's effect is the affection per flower. If it is 10, then 3
        // flowers add 30 to the score on both sides.
        const [each = 0] = player.world.tables.Goods.getDataByKey(FLOWER)!.effect
        player.data("favor").flowers += num
        addFavor(player, friend, Number(each) * num)
      }
    },

    "marry.favor_reward_info_c2s"(player, { friend_id }) {
      const friend = player.world.people.find(friend_id)
      if (friend) sendRewards(player, friend)
      else refuse(player, Refusal.Invalid)
    },

    "marry.favor_reward_fetch_c2s"(player, { friend_id, favor_lv }) {
      const friend = player.world.people.find(friend_id)
      // A level that is out of reach, already claimed or used up over all friends isn't in this
      // list, so all these cases end in the same refusal.
      const level = friend && claimable(player, friend).find(({ level }) => level === favor_lv)
      if (!friend || !level) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { claimed } = player.data("favor")
      // Must happen before the calls below, which read this record to show the level as claimed
      // and to count the claims left.
      claimed[friend_id] = [...(claimed[friend_id] ?? []), favor_lv]
      player.send("marry.favor_reward_fetch_s2c", {})
      sendRewards(player, friend)
      sendMilestones(player)
      reward(player, level.reward)
    },

    "marry.favor_buy_flower_c2s"(player, { buy_count }) {
      const [currency = 0, price = 0] = player.world.tables.Goods.getDataByKey(FLOWER)!.price
      // With a limit of 10 and 7 flowers bought today, 3 are left, so a request for 4 is refused
      // before payment.
      if (!isCount(buy_count) || buy_count > flowersLeft(player)) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[currency, price * buy_count]])) refuse(player, Refusal.NotEnough)
      else {
        player.data("favor").bought += buy_count
        give(player, [[FLOWER, buy_count]])
        player.send("marry.favor_buy_flower_s2c", { left_times: flowersLeft(player) })
      }
    },

    "marry.favor_friend_lv_c2s"(player, { role_id }) {
      const friend = player.world.people.find(role_id)
      if (friend) player.send("marry.favor_friend_lv_s2c", { role_id, favor_lv: favorLevel(player, friend) })
      else refuse(player, Refusal.Invalid)
    },
  },

  console: {
    /** "favor Ida 300" sets the affection between Ida and the player. */
    favor(player, [name, score]) {
      const friend = player.world.people.all.find(({ saved }) => saved.name === name)
      // addFavor adds, so the wanted score is turned into a difference: from 120 to 300 it gets
      // 180.
      if (friend) addFavor(player, friend, Number(score) - favorOf(player, friend))
    },
  },
})

/**
 * Takes the player's side as the starting point and stores the sum on both sides, which keeps them
 * equal. A negative score lowers the affection. Both sides are written before sendFavor reads
 * them.
 */
export function addFavor(player: Player, other: Player, score: number): void {
  const sum = favorOf(player, other) + score
  player.data("favor").scores[other.id] = sum
  other.data("favor").scores[player.id] = sum
  sendFavor(player, other)
}

/** Sends two players their affection after it or their relationship has changed, which decides the group of levels. */
export function sendFavor(player: Player, other: Player): void {
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ] as const) {
    one.send("marry.favor_give_flower_s2c", {
      update_info: { role_id: friend.id, favor: favorOf(one, friend), favor_lv: favorLevel(one, friend) },
    })
    // A new score or group of levels can change what is claimable, so the red dot is counted
    // again.
    sendMilestones(one)
  }
}

/** Returns the levels with a milestone reward: all of a group but the first. Married couples have none. */
function milestones(player: Player, friend: Player): readonly Level[] {
  // The index is falsy for the first level, which drops it.
  return groupOf(player, friend).filter(({ level_group }, i) => i && level_group !== FavorGroup.Married)
}

/**
 * Lists a level as 1 if claimed and 0 if not. With milestones 2 and 3 and a claim for 2, the
 * result is 2: 1 and 3: 0.
 */
function milestonesOf(player: Player, friend: Player): KV[] {
  const claimed = player.data("favor").claimed[friend.id] ?? []
  return milestones(player, friend).map(({ level }) => ({ k: level, v: Number(claimed.includes(level)) }))
}

/**
 * A level needs enough affection, no earlier claim with this friend, and a claim left over all
 * friends. A level missing from the map counts as having none left.
 */
function claimable(player: Player, friend: Player): Level[] {
  const left = new Map(claimsLeft(player).map(({ k, v }) => [k, v]))
  const claimed = player.data("favor").claimed[friend.id] ?? []
  return milestones(player, friend).filter(
    ({ level, favorability }) =>
      favorability <= favorOf(player, friend) && !claimed.includes(level) && (left.get(level) ?? 0) > 0,
  )
}

/** Returns how often each level's reward can still be claimed, over all friends. */
function claimsLeft(player: Player): KV[] {
  // Joins the claims with all friends. If level 2 was claimed with two friends and its
  // reward_times is 3, one claim is left. Ending a friendship in friend.ts doesn't touch this
  // record, so those claims still count.
  const claimed = Object.values(player.data("favor").claimed).flat()
  const levels = player.world.tables.Favorability_level.rows
  return pairsOf(
    Object.fromEntries(
      levels.map(({ level, reward_times }) => [level, reward_times - claimed.filter(one => one === level).length]),
    ),
  )
}

function flowersLeft(player: Player): number {
  return ConfigGlobal.familiarity_gift_buy_limit - player.data("favor").bought
}

function sendRewards(player: Player, friend: Player): void {
  const answer: Messages["marry.favor_reward_info_s2c"] = {
    friend_id: friend.id,
    list: milestonesOf(player, friend),
    reward_times: claimsLeft(player),
  }
  player.send("marry.favor_reward_info_s2c", answer)
}

function sendMilestones(player: Player): void {
  // sendFavor also comes here for the other player, who may have no session. The count over all
  // friends is then skipped.
  if (!player.session) return
  const friends = player.data("friend").friends.flatMap(id => player.world.people.find(id) ?? [])
  // Counts friends, not levels: a friend with three claimable levels adds 1. Friends without
  // affection are ruled out first, which saves the longer check.
  const num = friends.filter(friend => favorOf(player, friend) && claimable(player, friend).length).length
  player.send("role.role_red_point_change_s2c", {
    red_point_info: {
      system: RoleRedPointSystemEnum.System_Favor,
      detail_list: [{ module: FavorRed.Milestones, num }],
    },
  })
}
