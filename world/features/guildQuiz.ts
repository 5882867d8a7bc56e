import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Channel } from "../../src/config/contract/chat"
import { GuildSchedule } from "../../src/config/contract/guild"
import { between } from "../chance"
import { give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { guildOf } from "../guilds/guilds"
import { prizeOf, Quiz } from "../guilds/Quiz"
import { setRunning } from "../guilds/schedule"
import { hourOf } from "../Hours"
import type { Player } from "../Player"
import { refuseWith, TOO_LATE } from "../refuse"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    guildQuiz: object
  }
}

/** A round of dice: its end in server seconds, and the players who have thrown. */
interface Dice {
  until: number
  thrown: Set<Player>
}

const NO_QUESTION = { question: 0, number: 0, is_show: 0, countdown: 0, rank_list: [] }
const DICE = 3
const [, SIDES] = ConfigGlobal.quiz_dice_range
const quizzes = new WeakMap<World, Quiz>()
const rounds = new WeakMap<World, Dice>()

/** The quiz in the guild chats in the evening, and the dice round after it. */
export default feature({
  name: "guildQuiz",
  fresh: () => ({}),

  hours: { [hourOf(ConfigGlobal.quiz_start_time[0])]: startDailyQuiz },

  onChatMessage(player, channel, text) {
    return channel === Channel.Guild ? (quizzes.get(player.world)?.checkAnswer(player, text) ?? []) : []
  },

  requests: {
    "guild.guild_question_c2s"(player) {
      const quiz = guildOf(player) && quizzes.get(player.world)
      player.send("guild.guild_question_s2c", quiz?.state() ?? NO_QUESTION)
    },

    "guild.guild_dice_start_c2s": sendRound,

    "guild.guild_dice_point_c2s"(player) {
      const round = openRound(player)
      if (!round) {
        refuseWith(player, TOO_LATE)
        return
      }
      round.thrown.add(player)
      const point = Array.from({ length: DICE }, () => between(1, SIDES))
      const goods = prizeOf(
        ConfigGlobal.quiz_dice_reward,
        point.reduce((sum, spots) => sum + spots, 0),
      )
      give(player, goods)
      player.send("guild.guild_dice_point_s2c", { point, reward_list: rewardsOf(goods) })
    },
  },

  console: {
    /** "quiz": starts the quiz. */
    quiz: ({ world }) => startQuiz(world),
    /** "dice": starts a dice round. */
    dice: ({ world }) => startDice(world),
  },
})

/** Starts the quiz, unless a missed one has begun shortly before. */
function startDailyQuiz(world: World): void {
  const running = quizzes.get(world)
  if (!running || running.isOverdue) startQuiz(world)
}

function startQuiz(world: World): void {
  // If the computer has slept during a quiz, that one still exists.
  quizzes.get(world)?.cancel()
  setRunning(world, GuildSchedule.Quiz, true)
  const quiz = new Quiz(world, () => {
    quizzes.delete(world)
    setRunning(world, GuildSchedule.Quiz, false)
    startDice(world)
  })
  quizzes.set(world, quiz)
}

function startDice(world: World): void {
  rounds.set(world, { until: world.seconds() + ConfigGlobal.quiz_dice_time, thrown: new Set() })
  for (const player of world.online) sendRound(player)
}

/** Returns the round if the player can still throw in it. */
function openRound(player: Player): Dice | undefined {
  const round = rounds.get(player.world)
  const isOpen = round && guildOf(player) && player.world.seconds() <= round.until && !round.thrown.has(player)
  return isOpen ? round : undefined
}

function sendRound(player: Player): void {
  const round = openRound(player)
  if (round) player.send("guild.guild_dice_start_s2c", { countdown: round.until })
}
