/*
 * Lets a player enter another player's code once and claim rewards for those who entered their
 * own. Binding changes two records: the player keeps the host's id, and the host's count goes up.
 * That count decides which rewards the host may claim. Codes are computed from player ids, not
 * stored, so binding searches the players for a match.
 */
import { Texts } from "../../build/generated/texts"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { InviteState } from "../../src/config/contract/friends"
import { reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse, refuseWith } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    inviteCode: {
      /** The id of the player whose code was entered; 0 for none. */
      by: number
      /** The number of players who have entered the player's code. */
      invited: number
      /**
       * Ids of the rewards already collected, so that none is paid twice.
       */
      claimed: number[]
    }
  }
}

/** Invite codes, and the rewards for invited players. */
export default feature({
  name: "inviteCode",
  fresh: () => ({ by: 0, invited: 0, claimed: [] }),

  requests: {
    "operate.operate_code_invite_info_c2s": sendInfo,

    "operate.operate_code_invite_bind_c2s"(player, { code }) {
      const own = player.data("inviteCode")
      const host = player.world.people.all.find(other => codeOf(other) === code.trim().toUpperCase())
      if (!host || host === player || own.by) refuseWith(player, Texts.CodeRefused)
      else {
        own.by = host.id
        host.data("inviteCode").invited++
        sendInfo(host)
      }
      // Also sent after a refusal: a player who was bound before still gets `Bound`.
      player.send("operate.operate_code_invite_bind_s2c", {
        button_state: own.by ? InviteState.Bound : InviteState.CanBind,
      })
    },

    "operate.operate_code_invite_reward_c2s"(player, { reward_id }) {
      const own = player.data("inviteCode")
      const [, goods] = ConfigGlobal.invite_reward.find(([id]) => id === reward_id) ?? []
      // The reward's id doubles as the number of invited players it needs: with `invited` at 2,
      // reward 3 is refused. An unknown id leaves `goods` undefined.
      if (!goods || reward_id > own.invited || own.claimed.includes(reward_id)) {
        refuse(player, Refusal.Invalid)
        return
      }
      own.claimed.push(reward_id)
      reward(player, [goods])
      player.send("operate.operate_code_invite_reward_s2c", { claim_list: own.claimed })
    },
  },

  console: {
    /** "invited 3" sets the number of invited players to 3. */
    invited(player, [count]) {
      player.data("inviteCode").invited = Number(count)
      sendInfo(player)
    },
  },
})

function codeOf(player: Player): string {
  // Id 1000 is "rs" in base 36, which gives "PRRS". The upper case must match the conversion of
  // the entered code.
  return `PR${player.id.toString(36).toUpperCase()}`
}

function sendInfo(player: Player): void {
  const { by, invited: num, claimed: claim_list } = player.data("inviteCode")
  const button_state = by ? InviteState.Bound : InviteState.CanBind
  player.send("operate.operate_code_invite_info_s2c", { button_state, num, claim_list, code: codeOf(player) })
}
