/*
 * Stores the best score of a flying game for each edition and offers it to the ranking and to
 * tasks. Requests, ranking and counts all go through recordOf, so they see the same record, and a
 * result changes it only while the activity is open.
 */
import { TaskKind } from "../../content/tasks/kinds"
import { ActivityType } from "../../src/config/contract/activities"
import { lastRound } from "../activities"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    flappy: Editions<{ best: number }>
  }
}

/** The row of `Ranktype`. */
const RANK = 3118
/** Score of the best bots. */
const MASTER = 40

/** The flying game of the frog festival. The client runs the game, and the server stores the best score. */
export default feature({
  name: "flappy",
  fresh: () => ({}),
  editions: { types: [ActivityType.FrogFlappy], fresh: () => ({ best: 0 }) },

  // Squaring the draw makes high scores rare: a draw of 0.5 gives 10, and 0.9 gives 32.
  botData: ({ world }, draw) => ({
    [ActivityType.FrogFlappy]: {
      round: lastRound(world, ActivityType.FrogFlappy),
      best: Math.round(draw() ** 2 * MASTER),
    },
  }),

  scores: { [RANK]: player => recordOf(player).best },

  counts: { [TaskKind.FrogGates]: player => recordOf(player).best },

  requests: {
    "act.act_frog_bird_info_c2s"(player) {
      player.send("act.act_frog_bird_info_s2c", { history_score: recordOf(player).best })
    },

    "act.act_frog_bird_start_c2s"(player) {
      refuseIfShut(player, ActivityType.FrogFlappy)
    },

    "act.act_frog_bird_result_c2s"(player, { score }) {
      const record = recordOf(player)
      // Equalling the best isn't a new record. With a best of 12, a score of 12 changes nothing
      // and 15 is stored, before the answer reads it.
      const isNew = !refuseIfShut(player, ActivityType.FrogFlappy) && score > record.best
      if (isNew) record.best = score
      player.send("act.act_frog_bird_result_s2c", { score, history_score: record.best, is_new_high: Number(isNew) })
    },
  },
})

function recordOf(player: Player) {
  return player.edition("flappy", ActivityType.FrogFlappy)
}
