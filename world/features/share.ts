/*
 * Counts shares and hands out one-time rewards for share milestones, social tasks and a linked
 * account. Each claim is noted in the player's record, which later requests check before giving
 * anything. Shares arrive as client log messages and count towards both a daily limit and a
 * lasting total. Linking can be triggered from outside through `linkAccount`, which also informs
 * the client.
 */
import { Texts } from "../../build/generated/texts"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ClientLog } from "../../src/config/contract/clientData"
import { SocialState } from "../../src/config/contract/tasks"
import { give, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse, refuseWith } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    sharing: {
      /** Number of counted shares. */
      shares: number
      /**
       * Goes back to 0 through `daily`, while `shares` keeps growing.
       */
      sharesToday: number
      /** Claimed milestones. */
      paid: number[]
      /** States of social tasks: 1 claimable, 2 claimed. */
      social: Record<number, number>
      bound: boolean
      /**
       * Set with the claim, so the binding reward is given once.
       */
      isBindPaid: boolean
    }
  }
}

// Values of `opt`
const ONLY_NUMBER = 1
const ALL = 0

/** The number of shares that count per day. The server can't check whether a share has reached anybody. */
const DAILY_SHARES = 3

/**
 * Shared by `fresh` and the daily reset, so a field added here gets its start value in both.
 */
const daily = () => ({ sharesToday: 0 })

/** Rewards for shares, social tasks and linked accounts. */
export default feature({
  name: "sharing",
  fresh: () => ({ shares: 0, paid: [], social: {}, bound: false, isBindPaid: false, ...daily() }),
  daily,

  counts: { [TaskKind.Shares]: player => player.data("sharing").shares },

  console: {
    /** `bound`: links the guest account. */
    bound: player => linkAccount(player),
  },

  requests: {
    "operate.operate_share_info_c2s": player => sendShares(player, ALL),

    "role.role_client_log_c2s"(player, { type }) {
      // Other log types are ignored without a refusal.
      if (type !== ClientLog.Share) return
      const record = player.data("sharing")
      // Checked before counting: with 3 shares today, the fourth is refused and neither counter
      // moves.
      if (record.sharesToday >= DAILY_SHARES) {
        refuseWith(player, Texts.SharesTomorrow)
        return
      }
      record.sharesToday++
      record.shares++
      sendShares(player, ONLY_NUMBER)
    },

    // Battle logs for analysis, which the local server doesn't need.
    "role.client_log_c2s"() {},

    "operate.operate_share_reward_c2s"(player, { id }) {
      const { shares, paid } = player.data("sharing")
      const row = player.world.tables.Share.getDataByKey(id)
      // Milestones compare with the total and don't use it up, so 5 shares allow claims at both 3
      // and 5.
      if (!row || shares < row.num) refuse(player, Refusal.Invalid)
      else if (paid.includes(id)) refuse(player, Refusal.AlreadyTaken)
      else {
        // `paid` is the array in the player's record, so this also saves the claim.
        paid.push(id)
        // The client opens the reward window itself.
        give(player, row.reward)
        player.send("operate.operate_share_reward_s2c", { id })
      }
    },

    "operate.operate_facebook_info_c2s"(player) {
      player.send("operate.operate_facebook_info_s2c", {
        share_reward: pairsOf(player.data("sharing").social),
        like_reward: 0,
      })
    },

    /** Likes have no reward. */
    "operate.operate_facebook_like_reward_c2s": player =>
      player.send("operate.operate_facebook_like_reward_s2c", { like_reward: 0 }),

    "operate.operate_facebook_share_reward_c2s"(player, { id, type }) {
      const { social } = player.data("sharing")
      const row = player.world.tables.Facebookshare.getDataByKey(id)
      // Sets the state only if there is none, so a repeated report can't turn a claimed task (2)
      // back into a claimable one (1).
      if (row && type === SocialState.Done) social[id] ||= SocialState.Done
      else if (row && type === SocialState.Claimed && social[id] === SocialState.Done) {
        // Needs the claimable state first, and leaving it here makes a second claim fail.
        social[id] = SocialState.Claimed
        reward(player, [row.reward])
      } else {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("operate.operate_facebook_share_reward_s2c", { share_reward: pairsOf(social) })
    },

    "operate.operate_acc_bind_info_c2s": sendBinding,

    "operate.operate_acc_bind_reward_c2s"(player) {
      const record = player.data("sharing")
      // Requires a linked account and an unclaimed reward; either one missing leads to the same
      // refusal.
      if (!record.bound || record.isBindPaid) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.isBindPaid = true
      reward(player, ConfigGlobal.account_bind_reward)
    },
  },
})

export function linkAccount(player: Player): void {
  // Repeating this only sends the state again. `isBindPaid` is untouched, so linking twice doesn't
  // renew the reward.
  player.data("sharing").bound = true
  sendBinding(player)
}

function sendShares(player: Player, opt: number): void {
  const { shares, paid } = player.data("sharing")
  // Total and claimed milestones are included whatever `opt` says.
  player.send("operate.operate_share_info_s2c", { opt, num: shares, geted: paid })
}

function sendBinding(player: Player): void {
  const { bound, isBindPaid } = player.data("sharing")
  // The message carries both flags as 0 or 1.
  player.send("operate.operate_acc_bind_info_s2c", { bind_state: Number(bound), reward_state: Number(isBindPaid) })
}
