/*
 * Runs a riddle game whose riddles open day by day during an event. `riddlesOf` picks the rows of
 * the current round, and `riddleOf` derives a riddle's state from the stored answer and the time,
 * so no state is saved. Both the list and the check of a chosen answer use that derived state.
 */
import type { Riddle } from "../../build/generated/messages"
import { DAY } from "../../src/base/seconds"
import { ActivityType } from "../../src/config/contract/activities"
import { RiddleState } from "../../src/config/contract/eventGames"
import type { Row } from "../../src/config/Tables"
import { openEdition, termOf } from "../activities"
import { reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    /** The chosen answers, by the id of the riddle. */
    autumnRiddles: Editions<{ answers: Record<number, number> }>
  }
}

/** The riddles of the moon festival. */
export default feature({
  name: "autumnRiddles",
  fresh: () => ({}),
  editions: { types: [ActivityType.AutumnRiddles], fresh: () => ({ answers: {} }) },

  onEnter: sendRiddles,
  // A riddle can open with the new day, so online players get the list again.
  onNewDay: player => player.session && sendRiddles(player),

  requests: {
    "act.act_autumn_guess_info_c2s": sendRiddles,

    "act.act_autumn_guess_choose_c2s"(player, { guess_id, choose }) {
      if (refuseIfShut(player, ActivityType.AutumnRiddles)) return
      const row = riddlesOf(player.world).find(({ id }) => id === guess_id)
      const isAnswer = row?.answer.some(([id]) => id === choose)
      if (!row || !isAnswer || riddleOf(player, row).state !== RiddleState.Open) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Stored before the reply is built, so that `riddleOf` reports the riddle as answered. From
      // then on a second choice is refused, and the reward below is paid once.
      player.edition("autumnRiddles", ActivityType.AutumnRiddles).answers[guess_id] = choose
      player.send("act.act_autumn_guess_choose_s2c", { guess_info: riddleOf(player, row) })
      reward(player, choose === row.right_answer ? [...row.right_reward, ...row.join_reward] : row.join_reward)
    },
  },
})

function sendRiddles(player: Player): void {
  if (!openEdition(player.world, ActivityType.AutumnRiddles)) return
  const riddles = riddlesOf(player.world).map(row => riddleOf(player, row))
  player.send("act.act_autumn_guess_info_s2c", { guess_info: riddles })
}

/** Returns the riddles of the current round. */
function riddlesOf(world: World): Row<"Moonfestival_riddle">[] {
  const group = termOf(world, ActivityType.AutumnRiddles)?.group_id
  const rows = world.tables.Moonfestival_riddle.rows
  return rows.filter(row => row.type === ActivityType.AutumnRiddles && row.group_id === group)
}

function riddleOf(player: Player, { id, open_time }: Row<"Moonfestival_riddle">): Riddle {
  const { world } = player
  // 0 stands for no answer, so this relies on answer ids that aren't 0.
  const answer = player.edition("autumnRiddles", ActivityType.AutumnRiddles).answers[id] ?? 0
  const edition = openEdition(world, ActivityType.AutumnRiddles)
  // `open_time` counts days from 1: a row with 1 opens together with the event, one with 3 opens 2
  // * DAY seconds later.
  const isOpen = !!edition && world.seconds() >= edition.open + (open_time - 1) * DAY
  return { id, answer, state: answer ? RiddleState.Answered : isOpen ? RiddleState.Open : RiddleState.Locked }
}
