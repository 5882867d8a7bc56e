import type { RewardIdStatus } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { RewardStatus } from "../../src/config/contract/gameClub"
import { type GoodsPair, give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** Ids of the small games whose reward was claimed. */
    gameCentre: { taken: number[] }
  }
}

/** Rewards for the first win of each small game, by the game's id. */
const rewards: Readonly<Record<number, readonly GoodsPair[]>> = {
  1: ConfigGlobal.gamecentre_mario_reward,
  2: ConfigGlobal.gamecentre_compose_reward,
  3: ConfigGlobal.gamecentre_breakthrough_reward,
  4: ConfigGlobal.gamecentre_snake_reward,
  5: ConfigGlobal.gamecentre_towerdefence_reward,
  6: ConfigGlobal.gamecentre_hide_reward,
  7: ConfigGlobal.gamecentre_swallow_reward,
}

/** Pays a reward for the first win of each small game. The client decides who wins. */
export default feature({
  name: "gameCentre",
  fresh: () => ({ taken: [] }),

  requests: {
    "game_centre.game_centre_reward_info_c2s"(player) {
      const { taken } = player.data("gameCentre")
      const status_list = Object.keys(rewards).map(id => statusOf(Number(id), taken))
      player.send("game_centre.game_centre_reward_info_s2c", { status_list })
    },

    "game_centre.game_centre_take_reward_c2s"(player, { game_id }) {
      const { taken } = player.data("gameCentre")
      const goods = rewards[game_id]
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      // A repeated request gets the same reply, but no second reward.
      if (!taken.includes(game_id)) {
        taken.push(game_id)
        give(player, goods)
      }
      player.send("game_centre.game_centre_take_reward_s2c", { reward_status: statusOf(game_id, taken) })
    },
  },
})

function statusOf(id: number, taken: readonly number[]): RewardIdStatus {
  const isTaken = taken.includes(id)
  return {
    id,
    status: isTaken ? RewardStatus.Taken : RewardStatus.Open,
    reward_list: isTaken ? rewardsOf(rewards[id]!) : [],
  }
}
