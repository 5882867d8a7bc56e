/*
 * Shows two cards of the guild: the result of a quiz and a request for help. The quiz result is
 * JSON text, which is read once per message and then kept in `results` for later fills. The
 * request holds only an id and a kind: the kind picks the picture and texts, while the guild's
 * cache tells whether help is still possible. That state is read when the card is filled and again
 * at the tap.
 */
import { Texts } from "../../../../../build/generated/texts"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Sprite } from "../../../../engine/components/Sprite"
import { mirrorChild } from "../../../../ui/text/gameText"
import { tip } from "../../../../ui/text/tip"
import type { ChatMessage } from "../ChatDefine"
import { readJson } from "../readJson"
import { ChatShareMessageView } from "./ChatShareMessageView"

/** The result of a quiz. */
interface QuizResult {
  rank_list: { name: string; score: number; url: string }[]
  guild_rank: number
  guild_score: number
  /** The time for all questions, in seconds. */
  guild_time: number
}

/** The score for ten correct answers. Then the time is shown instead of the score. */
const MAX_SCORE = 10
/**
 * Keyed by the message object, so a result can be freed together with its message. It is shared by
 * all rows, which may show the same message in turn.
 */
const results = new WeakMap<ChatMessage, Partial<QuizResult>>()

/** The guild's result in the quiz, with its three best players. */
export class guildQuestionRank extends ChatShareMessageView {
  protected override onInit(): void {
    for (const number of ["rank/num", "score/num"]) mirrorChild(this.need(number))
  }

  protected override fill({ string_list }: ChatMessage["links"][number], message: ChatMessage): void {
    const result = results.get(message) ?? readJson<QuizResult>(string_list[0])
    // An unreadable result isn't stored, so the next fill tries again.
    if (!result) return
    results.set(message, result)
    const { rank_list = [], guild_rank = 0, guild_score = 0, guild_time = 0 } = result
    for (const [i, place] of [1, 2, 3].entries()) {
      const player = rank_list[i]
      // The node may come from a message with more players, so places without a player are hidden
      // and the others shown again.
      this.need(`playerInfo${place}`).active = !!player
      if (!player) continue
      this.write(`playerInfo${place}/name`, player.name)
      this.write(`playerInfo${place}/score`, `${GetLanguage_UI(Texts.PointsAre)}${player.score}`)
      this.view.loadRemoteIcon(player.url, this.need(`playerInfo${place}/head/mask/imgIcon`, Sprite))
    }
    // The seconds come first in the result.
    const [seconds, minutes] = TimeUtil.getTimeData(guild_time)
    const { formatTwoDigits: two } = StringUtil
    // At full score guilds differ only by time. A score of 9 is shown as 9, a score of 10 as the
    // minutes and seconds of guild_time.
    const isTimed = guild_score === MAX_SCORE
    this.write("rank/num", guild_rank)
    this.write("score", GetLanguage(isTimed ? Texts.TimeWord : Texts.Points))
    this.write("score/num", isTimed ? textWith(Texts.MinutesSeconds, two(minutes), two(seconds)) : guild_score)
  }
}

/** The picture and the texts by kind of help: 1 box, 2 science, 3 farm. */
const helps: Readonly<Record<number, { picture: string; texts: readonly Texts[] }>> = {
  1: {
    picture: "lt_BG_banner02",
    texts: [Texts.WhoCanHelp, Texts.BoxIsBeingImproved, Texts.HelpersSpeedItUp],
  },
  2: {
    picture: "lt_BG_banner01",
    texts: [Texts.WhoWillStudy, Texts.DiscoveriesTakeTime, Texts.HelpersSpeedItUp],
  },
  3: {
    picture: "lt_BG_banner03",
    texts: [Texts.WhoCanHelp, Texts.BuildingOnMyFarm, Texts.HelpersSpeedItUp],
  },
}

/** A guild member's request for help, which shortens a waiting time. */
export class GuildHelpShare extends ChatShareMessageView {
  protected override readonly noLinkError = "Pvp分享链接为空"

  /**
   * All three nodes get a handler, although `fill` shows just one of them at a time.
   */
  protected override onInit(): void {
    this.onClick("btnHelp", () => this.#help())
    this.onClick("isHelp", () => tip(Texts.AlreadyHelped))
    this.onClick("isOut", () => tip(Texts.NoMoreHelpIsNeeded))
  }

  protected override fill({ args_list: [help, kind] }: ChatMessage["links"][number]): void {
    const { picture = "", texts = [] } = helps[Number(kind)] ?? {}
    // On right-to-left screens, the sign in the picture must not be behind the heading.
    this.view.loadIcon(this.need("img", Sprite), "guild_help", picture, sprite => {
      sprite.mirrored = false
    })
    // The texts go to txt1, txt2 and txt3 in the order of the table.
    for (const [i, text] of texts.entries()) this.write(`txt${i + 1}`, GetLanguage_UI(text))
    // The state has three values: false can still be helped, true was helped by the player, and
    // undefined is no longer open. The comparisons are strict because false and undefined must
    // show different nodes.
    const state = ISN("GuildDataCache").isHelp(Number(help))
    this.need("btnHelp").active = state === false
    this.need("isHelp").active = state === true
    this.need("isOut").active = state === undefined
  }

  #help(): void {
    // Read at the tap, since the handler outlives the message it was registered with.
    const help = Number(this.link?.args_list[0])
    // The sender sees the button as well, so the refusal of one's own request happens here.
    if (this.poolInfo.is_my) tip(Texts.OwnCallForHelp)
    else if (ISN("GuildDataCache").isHelp(help)) tip(Texts.AlreadyHelped)
    else ISN("GuildControl").send_29_30(help)
  }
}
