/*
 * Keeps what the client reports about the club and derives the state of each reward from it. A
 * trigger request stores the reported values and may count a check-in day; `statesOf` then works
 * out from values, days and claimed keys whether a reward is closed, open or taken. No status is
 * saved, so the info reply, the updates and the test before a claim agree with each other. Both
 * trigger and claim end with `sendUpdate`, after the data has changed.
 */
import type { ForumRewardState, KV } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { CHECK_IN_DAYS, ClubReward, JOINED, RewardStatus } from "../../src/config/contract/gameClub"
import { type GoodsPair, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /**
     * `values` are the platform's values by type, `days` the check-in days, `last` the day of the last check-in, and
     * `taken` the claimed rewards as `type_id`.
     */
    gameClub: { values: Record<number, number>; days: number; last: number; taken: string[] }
  }
}

/** Rewards for taking part in the game club of the platform that hosts the game. */
export default feature({
  name: "gameClub",
  fresh: () => ({ values: {}, days: 0, last: 0, taken: [] }),

  requests: {
    // The local server sends no push notifications.
    "operate.operate_push_token_c2s": player => player.send("operate.operate_push_token_s2c", {}),

    "operate.operate_forum_info_c2s"(player) {
      player.send("operate.operate_forum_info_s2c", {
        reward_status: statesOf(player),
        task_process: progressOf(player),
      })
    },

    "operate.operate_forum_trigger_c2s"(player, { trigger_list }) {
      const club = player.data("gameClub")
      const { Forum_checkin, Forum_task } = player.world.tables
      // The first number of a row's first condition is the type of value it depends on.
      const conditions = [...Forum_checkin.rows, ...Forum_task.rows].map(row => row.condition[0]?.[0])
      // Types on which no reward depends are dropped, so a client can't fill the saved data with
      // them. A newer value replaces the older one.
      for (const { k, v } of trigger_list) if (k === JOINED || conditions.includes(k)) club.values[k] = v
      // Check-ins count for members, once a day: two triggers on the same day raise `days` by 1. A
      // missed day doesn't reset the count.
      if (club.values[JOINED] && club.last !== player.world.day()) {
        club.last = player.world.day()
        club.days++
      }
      player.send("operate.operate_forum_trigger_s2c", {})
      sendUpdate(player)
    },

    "operate.operate_forum_get_reward_c2s"(player, { type, config_id }) {
      // Looking the reward up among the states also checks the request: an unknown pair of type
      // and id finds nothing and is refused like a closed reward.
      const state = statesOf(player).find(state => state.type === type && state.config_id === config_id)
      if (state?.status !== RewardStatus.Open) {
        refuse(player, state?.status === RewardStatus.Taken ? Refusal.AlreadyTaken : Refusal.Invalid)
        return
      }
      // The key must have the same form as the one `statesOf` looks for. It is stored before
      // `sendUpdate`, which would otherwise still list the reward as open.
      player.data("gameClub").taken.push(`${type}_${config_id}`)
      player.send("operate.operate_forum_get_reward_s2c", {})
      reward(player, goodsOf(player, type, config_id))
      sendUpdate(player)
    },

    // The local server has no news for the club.
    "operate.operate_forum_red_point_c2s": player =>
      player.send("operate.operate_forum_red_point_s2c", { count_list: [] }),
  },
})

function sendUpdate(player: Player): void {
  player.send("operate.operate_forum_update_s2c", {
    reward_update_list: statesOf(player),
    task_update_list: progressOf(player),
  })
}

function statesOf(player: Player): ForumRewardState[] {
  const { Forum_checkin, Forum_task } = player.world.tables
  const state = (type: ClubReward, config_id: number, isReached: boolean) => {
    const isTaken = player.data("gameClub").taken.includes(`${type}_${config_id}`)
    return {
      type,
      config_id,
      status: isTaken ? RewardStatus.Taken : isReached ? RewardStatus.Open : RewardStatus.Closed,
    }
  }
  // Reads just the first pair of a condition: [[3, 5]] is met once the value of type 3 is at least
  // 5. An empty condition falls back to type 0 and target 0, which a count of 0 meets.
  const meets = ([[condition = 0, target = 0] = []]: readonly GoodsPair[]) => countOf(player, condition) >= target
  return [
    state(ClubReward.Join, 1, countOf(player, JOINED) > 0),
    ...Forum_checkin.rows.map(row => state(ClubReward.CheckIn, row.id, meets(row.condition))),
    ...Forum_task.rows.map(row => state(ClubReward.Task, row.id, meets(row.condition))),
  ]
}

function progressOf(player: Player): KV[] {
  const { Forum_task } = player.world.tables
  // The set merges tasks that share a type, so each type is reported once.
  const conditions = new Set([CHECK_IN_DAYS, ...Forum_task.rows.flatMap(row => row.condition[0]?.[0] ?? [])])
  return [...conditions].map(k => ({ k, v: countOf(player, k) }))
}

function countOf(player: Player, condition: number): number {
  const { days, values } = player.data("gameClub")
  // Check-in days are counted here by the server and are not among the reported values.
  return condition === CHECK_IN_DAYS ? days : (values[condition] ?? 0)
}

function goodsOf({ world: { tables } }: Player, type: number, id: number): readonly GoodsPair[] {
  if (type === ClubReward.Join) return ConfigGlobal.forum_first_reward
  // Every type besides joining and check-in is looked up as a task, so the pair has to be checked
  // through `statesOf` first.
  return (type === ClubReward.CheckIn ? tables.Forum_checkin : tables.Forum_task).getDataByKey(id)?.reward ?? []
}
