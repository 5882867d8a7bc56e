import type { ChatExt, GuildQuestionRank, Messages } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { getOrAdd } from "../../src/base/getOrAdd"
import { MINUTE } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Channel, ChatContentType, ChatField, ServerCard } from "../../src/config/contract/chat"
import { QuestionKind } from "../../src/config/contract/guild"
import { ArgumentKind } from "../../src/config/contract/text"
import type { Row } from "../../src/config/Tables"
import { between, pickOne, shuffled } from "../chance"
import { headOf } from "../character"
import { type GoodsPair, reward } from "../economy"
import { publish } from "../features/chat"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import type { Guild } from "./Guild"
import { addExperience, guildOf, guildsIn, membersOf } from "./guilds"

const { quiz_answer_time: TIME, quiz_gap_time: TURN, quiz_question_num: QUESTIONS } = ConfigGlobal
/** Number of answers to a question that give a guild points. */
const MOST = ConfigGlobal.quiz_player_limit
/** Marks a chat message as a right answer. */
const RIGHT: ChatExt[] = [{ field: ChatField.GuildAnswer, num: 1, string: "" }]
/** Text id of an open question's answer, less the question's id. */
const ANSWERS = 880_610
/** Articles before an answer, which don't count. */
const ARTICLE = /^(an?|the|eine?|der|die|das)\s+/
/** Share of online bots that answer a question. */
const EAGER = 0.4
/** Share of bots' answers that are right. */
const CLEVER = 0.6
/** Number of players on the result card. */
const HEADS = 3

interface Score {
  points: number
  /** Total seconds of the right answers. */
  time: number
  players: Map<Player, number>
}

/** A quiz for all guilds at once. Members score by writing the answer in the guild chat. */
export class Quiz {
  readonly #questions: Row<"Quiz">[]
  readonly #scores = new Map<Guild, Score>()
  readonly #startedAt: number
  #isCancelled = false
  #number = 0
  #until = 0
  /** The players who have answered the current question, by guild. */
  #answered = new Map<Guild, Player[]>()

  constructor(
    readonly world: World,
    private readonly onEnd: () => void,
  ) {
    this.#startedAt = world.seconds()
    this.#questions = shuffled(world.tables.Quiz.rows).slice(0, QUESTIONS)
    for (const guild of guildsIn(world))
      this.#post(guild, { type: ChatContentType.Share, links: [card(ServerCard.QuizNotice)] })
    this.#next()
  }

  sendTo(to: Iterable<Player>): void {
    this.world.broadcast("guild.guild_question_s2c", this.state(), to)
  }

  /** Whether the quiz should be over by now. The computer must have slept. */
  get isOverdue(): boolean {
    return this.world.seconds() > this.#startedAt + QUESTIONS * TURN + MINUTE
  }

  /** Ends the quiz without a result. */
  cancel(): void {
    this.#isCancelled = true
  }

  state(): Messages["guild.guild_question_s2c"] {
    const row = this.world.seconds() < this.#until ? this.#question : undefined
    return {
      question: row?.question_id ?? 0,
      number: this.#number,
      is_show: Number(row?.type === QuestionKind.Open),
      countdown: this.#until,
      rank_list: this.#ranks(),
    }
  }

  /** Checks a message of the guild chat. Returns the mark of a right answer, else an empty list. */
  checkAnswer(player: Player, text: string): ChatExt[] {
    const guild = guildOf(player)
    const isRight = this.#question?.answers.includes(text.trim().toLowerCase().replace(ARTICLE, ""))
    if (!guild || !isRight || this.world.seconds() >= this.#until) return []
    const known = this.#answered.get(guild) ?? []
    if (known.includes(player)) return RIGHT
    const isFirst = !this.#answered.size
    this.#answered.set(guild, [...known, player])
    const score = this.#scoreOf(guild)
    if (!score.players.has(player)) reward(player, ConfigGlobal.quiz_answer_reward)
    const full = ConfigGlobal.quiz_answer_score + (isFirst ? ConfigGlobal.quiz_first_answer_score : 0)
    const points = known.length < MOST ? full : 0
    score.players.set(player, (score.players.get(player) ?? 0) + points)
    if (!points) return RIGHT
    score.points += points
    score.time += TIME - (this.#until - this.world.seconds())
    this.world.broadcast("guild.guild_question_rank_s2c", { rank_list: this.#ranks() })
    return RIGHT
  }

  get #question(): Row<"Quiz"> | undefined {
    return this.#questions[this.#number - 1]
  }

  #next(): void {
    if (this.#isCancelled) return
    const { world } = this
    this.#number++
    this.#answered = new Map()
    const row = this.#question
    if (!row) {
      this.#until = 0
      this.sendTo(world.online)
      this.#finish()
      this.onEnd()
      return
    }
    this.#until = world.seconds() + TIME
    this.sendTo(world.online)
    for (const guild of guildsIn(world))
      for (const member of membersOf(world, guild))
        if (member instanceof Bot && member.isOnline && Math.random() < EAGER)
          world.after(between(4, TIME - 3), () => this.#letAnswer(member, row))
    world.after(TIME, () => {
      this.sendTo(world.online)
      for (const guild of guildsIn(world))
        this.#post(guild, {
          type: ChatContentType.Share,
          links: [card(ServerCard.QuizAnswer)],
          lang_args: { id: Texts.QuizAnswerWas, arg_list: [answerOf(row)] },
        })
    })
    world.after(TURN, () => this.#next())
  }

  #letAnswer(member: Bot, row: Row<"Quiz">): void {
    const isClever = Math.random() < CLEVER || !row.options.length
    const guess = isClever ? row.answers[0]! : pickOne(row.options)
    const words = isClever ? { lang_args: { id: 0, arg_list: [answerOf(row)] } } : { content: guess }
    publish(member, Channel.Guild, {
      type: ChatContentType.Conetnt,
      ext_list: this.checkAnswer(member, guess),
      ...words,
    })
  }

  /** Rewards the members who took part by the rank of their guild. */
  #finish(): void {
    for (const { rank, guild_id } of this.#ranks()) {
      const [guild, score] = [...this.#scores].find(([{ id }]) => id === guild_id)!
      const goods = prizeOf(ConfigGlobal.quiz_rank_reward, rank)
      for (const player of score.players.keys()) reward(player, goods)
      addExperience(
        this.world,
        guild,
        ConfigGlobal.quiz_rank_reward_exp[Math.min(rank, ConfigGlobal.quiz_rank_reward_exp.length) - 1]![1],
      )
      const best = [...score.players].sort(([, a], [, b]) => b - a).slice(0, HEADS)
      const result = {
        rank_list: best.map(([who, points]) => ({ name: who.saved.name, score: points, url: headOf(who).url })),
        guild_rank: rank,
        guild_score: score.points,
        guild_time: score.time,
      }
      this.#post(guild, {
        type: ChatContentType.Share,
        links: [{ ...card(ServerCard.QuizResult), string_list: [JSON.stringify(result)] }],
      })
    }
  }

  #scoreOf(guild: Guild): Score {
    return getOrAdd(this.#scores, guild, () => ({ points: 0, time: 0, players: new Map() }))
  }

  /** More points first, then less time. */
  #ranks(): GuildQuestionRank[] {
    return [...this.#scores]
      .sort(([, a], [, b]) => b.points - a.points || a.time - b.time)
      .map(([guild, { points }], i) => ({ rank: i + 1, guild_id: guild.id, guild_name: guild.name, score: points }))
  }

  #post(guild: Guild, words: Parameters<typeof publish>[2]): void {
    const members = membersOf(this.world, guild)
    const speaker = members.find(member => member instanceof Bot) ?? members[0]
    if (speaker) publish(speaker, Channel.Guild, words)
  }
}

function answerOf({ type, question_id, answers }: Row<"Quiz">) {
  return type === QuestionKind.Choice
    ? { k: ArgumentKind.Name, v: 0, name: answers[0]! }
    : { k: ArgumentKind.Text, v: ANSWERS + question_id, name: "" }
}

function card(type: ServerCard) {
  return { pos: 1, type, args_list: [], string_list: [] as string[] }
}

/** Returns the prize of a rank. The last row also holds for all lower ranks. */
export function prizeOf(
  rows: readonly (readonly [number, readonly GoodsPair[]])[],
  place: number,
): readonly GoodsPair[] {
  const [, prize] = rows.find(([rank]) => rank === place) ?? rows.at(-1)!
  return prize
}
