import { Goods } from "../../build/generated/goods"
import { SurveyStep } from "../../src/config/contract/tasks"
import { reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** `isTold`: the questionnaire was sent to the player. */
    questions: { state: State; isTold: boolean }
  }
}

enum State {
  Open,
  Answered,
  Paid,
}

const ID = 1
/** The hero's level from which the questionnaire is offered. */
const LEVEL = 12
const rewards = [
  [Goods.Diamond, 200],
  [Goods.Box, 20],
]

/** Offers a questionnaire to players above a level, and rewards them for answering it. */
export default feature({
  name: "questions",
  fresh: () => ({ state: State.Open, isTold: false }),

  /** Sends the questionnaire when the player reaches the level. Clients only request it at login. */
  afterChanges(player) {
    if (player.saved.level < LEVEL) return
    const record = player.data("questions")
    if (record.isTold) return
    record.isTold = true
    sendQuestionnaire(player)
  },

  requests: {
    "act.questionnaire_info_c2s": sendQuestionnaire,

    "act.questionnaire_take_c2s"(player, { ques_id, opt }) {
      const record = player.data("questions")
      const next = opt === SurveyStep.Submit ? State.Answered : State.Paid
      if (ques_id !== ID || record.state !== next - 1) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.state = next
      if (next === State.Paid) reward(player, rewards)
      player.send("act.questionnaire_take_s2c", {})
      sendQuestionnaire(player)
    },
  },
})

function sendQuestionnaire(player: Player): void {
  const { state } = player.data("questions")
  const { language = "" } = player.saved
  const home = player.session?.address ?? player.world.address
  const isOffered = state !== State.Paid && player.saved.level >= LEVEL
  const questionnaire = {
    ques_id: ID,
    title: language === "de" ? "Wie gefällt dir das Spiel?" : "How do you like the game?",
    ques_type: 0,
    end_time: 0,
    file_name: `${home}/questionnaire/form?language=${language}`,
    is_can_take: state === State.Answered,
    resource_list: rewards.map(([gtid = 0, num = 0]) => ({ gtid, num, type: 0 })),
  }
  player.send("act.questionnaire_info_s2c", { ques_list: isOffered ? [questionnaire] : [] })
}
