import { Texts } from "../../../../../build/generated/texts"
import { QuestionKind } from "../../../../config/contract/guild"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { GuildEventDefine } from "../GuildDefine"
import { Countdown } from "./Countdown"

const CHOICES = 4
const RANKS = 4
/** Number of visible ranks by height of the chat. */
const SHOWN = { short: 2, tall: 4 }
/** Value of `getContentType` while the chat is tall. */
const TALL = 2
const endings = ["", "st", "nd", "rd"]

/** Shows the current quiz question and the leading guilds above the guild chat, where members write the answers. */
export class GuildQuestionSubView extends BaseSubView {
  readonly #time = new Countdown(this, seconds => {
    const note = ISN("GuildDataCache").GetGuildQuestion()?.is_show === 1 ? GetLanguage(Texts.WriteTheAnswer) : ""
    this.need("time", Label).text = textWith(Texts.SecondsLeftOfQuiz, seconds) + note
  })

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUIDE_UPDATE_QUESTION, this.#show)
    this.addEvent(GuildEventDefine.GUIDE_UPDATE_QUESTION_RANK, this.showRanks)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  override onBeforeClose(): void {
    this.#time.stop()
  }

  /** Shows the leading guilds. Hides them all if the player's guild is among them without a point. */
  showRanks(): void {
    const quiz = ISN("GuildDataCache").GetGuildQuestion()
    if (!quiz) return
    const room = uiMgr.getView("ChatView")?.getContentType() === TALL ? SHOWN.tall : SHOWN.short
    const ranks = [...quiz.rank_list].sort((a, b) => a.rank - b.rank).slice(0, room)
    const own = ISN("RoleDataCache").GetGuildId()
    const isHidden = ranks.some(({ guild_id, score }) => !score && guild_id === own)
    for (let place = 0; place < RANKS; place++) {
      const row = isHidden ? undefined : ranks[place]
      // A guild without points leaves the row unchanged.
      if (row && !row.score) continue
      this.need(`rank/${place + 1}`).active = !!row
      if (!row) continue
      this.#write(`rank/${place + 1}/rank`, `${row.rank}${row.rank ? (endings[row.rank] ?? "th") : ""}`)
      this.#write(`rank/${place + 1}/guildName`, row.guild_name)
      this.#write(`rank/${place + 1}/scroe/num`, row.score)
    }
  }

  #show(): void {
    const quiz = ISN("GuildDataCache").GetGuildQuestion()
    const row = quiz?.question ? configQuiz.getDataByKey(quiz.question) : undefined
    if (!quiz || !row) return
    this.#write("number", quiz.number)
    this.#time.start(quiz.countdown)
    const hasChoices = row.type === QuestionKind.Choice
    this.#write("titleSelect", hasChoices ? row.question_text : "")
    this.#write("titleQues", hasChoices ? "" : row.question_text)
    this.need("select").active = hasChoices
    if (hasChoices) for (let i = 0; i < CHOICES; i++) this.#write(`select/answer${i + 1}`, row.options[i] ?? "")
    this.showRanks()
  }

  #write(path: string, text: string | number): void {
    this.need(path, Label).text = String(text)
  }
}
