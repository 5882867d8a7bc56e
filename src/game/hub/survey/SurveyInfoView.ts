/*
 * Downloads a questionnaire's form file, shows it as a flat list of lines, and submits the
 * answers. The answers live in the `AnsweredQuestion` objects, not in the rows: a tap or typed
 * text changes the entry, and `#showLines` derives the lines from the entries again. `#form` marks
 * whether the download has finished; until then the list stays empty and `commit` does nothing.
 * `#info` is set only while a questionnaire is open.
 */
import type { QuestionnaireInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLogException } from "../../../base/log"
import { goodsPairs } from "../../../config/pairs"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { HttpClient, HttpCode } from "../../../engine/HttpClient"
import { NodeEvent } from "../../../engine/Node"
import { cdnUrl } from "../../../net/requestUrl"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { AnsweredQuestion, visibleQuestions } from "./questions"
import type { Form } from "./SurveyDefine"

/** A line of the form: the title of a question, an option, a text box, or the button that sends the answers. */
type Line =
  | { readonly kind: "title"; readonly entry: AnsweredQuestion }
  | { readonly kind: "option"; readonly entry: AnsweredQuestion; readonly row: number; readonly column: number }
  | { readonly kind: "text"; readonly entry: AnsweredQuestion; readonly row: number }
  | { readonly kind: "commit"; readonly entry?: undefined }

/**
 * Counts the first attempt too, so the view gives up after the third failure.
 */
const MAX_ATTEMPTS = 3
/**
 * The height of each kind of line. They must leave room for the nodes in the row template: the
 * text box is 64 high, so 72 leaves 8 below it.
 */
const HEIGHTS = { title: 84, option: 60, text: 72, commit: 110 }
/** The node of each kind of line. */
const NODES = { title: "title", option: "option", text: "edit", commit: "btnCommit" } as const

class FormLine extends ListItem<Line, SurveyInfoView> {
  override adaptiveSize = true

  override onInit(): void {
    this.onClick("option", () => this.data.kind === "option" && this.view.toggle(this.data))
    this.onClick("btnCommit", () => this.view.commit())
    const box = this.need("edit", EditBox)
    // Stores the text in the entry at each change, under the option's row, so that it survives
    // when the lines are rebuilt or this row shows another line.
    this.view.addComponentCallbackListener(box.node, NodeEvent.EditChanged, () => {
      if (this.data.kind === "text") this.data.entry.typed.set(this.data.row, box.text)
    })
  }

  override onRender(line: Line): void {
    // A row may have shown another kind of line before, so the other nodes are switched off as
    // well.
    for (const node of Object.values(NODES)) this.need(node).active = node === NODES[line.kind]
    this.node.height = HEIGHTS[line.kind]
    // The commit line has no entry, so it must leave before the entry is read.
    if (line.kind === "commit") return
    const { question, options, columns } = line.entry
    if (line.kind === "title") {
      const { number, questionName, maxChoice, minChoice } = question
      const hint =
        line.entry.isCheckbox && maxChoice && maxChoice > 0
          ? ` (${textWith(Texts.ChooseFromTo, minChoice || 0, maxChoice)})`
          : ""
      // With number 3 and 12 questions in the file, the title starts with "3/12. ". A checkbox
      // question with a positive `maxChoice` also gets the range of choices, where a missing
      // minimum counts as 0.
      this.need("title/txtTitle", Label).text = `${number}/${this.view.count}. ${questionName}${hint}`
    } else if (line.kind === "option") {
      const { row, column } = line
      const name = options[row]?.text ?? ""
      this.need("option/txtOption", Label).text = line.entry.isMatrix ? `${name}: ${columns[column]?.text}` : name
      this.need("option/imgChecked").active = line.entry.isChecked(row, column)
    } else this.need("edit", EditBox).text = line.entry.typed.get(line.row) ?? ""
  }
}

/** Shows the questions of a questionnaire, and submits the answers. */
export class SurveyInfoView extends BaseView {
  declare openArgs: [info?: QuestionnaireInfo]
  /** The number of questions in the form, including hidden ones. */
  count = 0
  #rewards!: UIList<GoodsCell>
  #lines!: UIList<FormLine>
  /**
   * The questions of a known type, in file order. They hold the selected options and typed texts.
   */
  #questions: AnsweredQuestion[] = []
  /** The open questionnaire. */
  #info: QuestionnaireInfo | undefined
  /** The form file. Undefined until it is loaded. */
  #form: Form | undefined
  /** Server time at which the form was opened, in seconds. */
  #startTime = 0
  /** The id of the download of the form file. */
  #request = 0

  override onInit(): void {
    this.#rewards = this.addList("head/rewards", GoodsCell, { atOnce: true })
    this.#rewards.lackCenter = true
    this.#lines = this.addList("form", FormLine, { atOnce: true })
  }

  override registerUpdateHandler(): void {
    this.every(1, () => this.#showTime())
  }

  /**
   * Clears the previous form before the first `#showLines`, so that old questions don't appear
   * while the new file loads.
   */
  override onAfterOpen(): void {
    const [info] = this.openArgs
    this.#info = info
    if (!info) {
      this.close()
      return
    }
    this.#startTime = TimeUtil.serverTime
    this.#form = undefined
    this.#questions = []
    this.need("imgTitle/txtTitle", Label).text = info.title
    this.#rewards.datas = goodsPairs(info.resource_list)
    this.#showLines()
    this.#showTime()
    this.#fetch(info.file_name, MAX_ATTEMPTS)
  }

  /**
   * Without `#info`, the timer and `commit` do nothing. Aborting the download keeps a late reply
   * from showing a tip or closing the view again.
   */
  override onBeforeClose(): void {
    this.#info = undefined
    HttpClient.abort(this.#request)
  }

  /**
   * Redraws all lines, since a selection can show or hide linked questions and the text box of an
   * option.
   */
  toggle({ entry, row, column }: Extract<Line, { kind: "option" }>): void {
    const refusal = entry.toggle(row, column)
    if (refusal) tip(Texts.NoMoreThan, refusal.maxChoice)
    this.#showLines()
  }

  /** Submits the answers and closes the view, or scrolls to the first missing answer. */
  commit(): void {
    const info = this.#info
    if (!info || !this.#form) return
    const shown = visibleQuestions(this.#questions)
    // Hidden questions aren't checked, so they can't block sending, and their answers aren't sent
    // either.
    const missing = shown.find(({ answer }) => !answer)
    if (missing) {
      tip(Texts.AnswerMissing)
      // Finds the question's title, because that is the first line with this entry.
      const place = this.#lines.datas?.findIndex(({ entry }) => entry === missing) ?? 0
      this.#lines.scrollTo(place, 0.2)
      return
    }
    // One question can yield several answers, which are flattened into one list.
    const answers = shown.flatMap(({ answer }) => answer ?? [])
    const seconds = Math.floor(TimeUtil.serverTime - this.#startTime)
    ISN("SurveyControl").commitResult(info, seconds, answers, String(this.#form.version ?? ""))
    this.close()
  }

  /** Downloads the form file. Cancels an earlier download, which would otherwise reset the answers. */
  #fetch(file: string, attempts: number): void {
    HttpClient.abort(this.#request)
    this.#request = HttpClient.get(cdnUrl(file, false), (code, text = "") => {
      // Only a failed download is repeated. A file that arrives but can't be parsed closes the
      // view at once, as another attempt would likely bring the same text.
      if (code !== HttpCode.Ok && attempts > 1) this.#fetch(file, attempts - 1)
      else if (code === HttpCode.Ok && this.#parse(text)) this.#showLines()
      else {
        tip(Texts.ConnectionFailed)
        this.close()
      }
    })
  }

  /** Parses a form file. Returns false if it isn't a questionnaire. */
  #parse(text: string): boolean {
    try {
      const form = JSON.parse(text) as Form
      const { questionAndOptions } = form
      // A missing question list throws here and ends in the catch block. Questions of an unknown
      // type are dropped, but `count` still includes them.
      this.#questions = questionAndOptions
        .map(question => new AnsweredQuestion(question))
        .filter(({ isKnown }) => isKnown)
      this.count = questionAndOptions.length
      // Set last, because a defined `#form` lets the lines appear and the answers be sent.
      this.#form = form
      return true
    } catch (error) {
      printLogException(error, "questionnaire")
      return false
    }
  }

  /**
   * Puts each visible question's title first, then its text box if it is an input, then its
   * options. A matrix gets a line for each pair of option and column, so 2 options and 3 columns
   * give 6 lines. Elsewhere, a checked option marked `other` is followed by its own text box.
   */
  #showLines(): void {
    const lines = visibleQuestions(this.#questions).flatMap((entry): Line[] => [
      { kind: "title", entry },
      ...(entry.isInput ? [{ kind: "text" as const, entry, row: 0 }] : []),
      ...entry.options.flatMap(({ other }, row): Line[] => [
        ...(entry.isMatrix ? [...entry.columns.keys()] : [0]).map(column => ({
          kind: "option" as const,
          entry,
          row,
          column,
        })),
        ...(other && !entry.isMatrix && entry.isChecked(row) ? [{ kind: "text" as const, entry, row }] : []),
      ]),
    ])
    this.#lines.datas = this.#form ? [...lines, { kind: "commit" }] : []
  }

  #showTime(): void {
    if (!this.#info) return
    const { ques_type, end_time } = this.#info
    // Stays at 0 once the end time has passed. The view remains open then.
    const left = Math.max(0, end_time - TimeUtil.serverTime)
    this.need("head/txtTime").active = ques_type > 0
    this.need("head/txtTime", Label).text = TimeUtil.formatTimeStringForSecond(left)
  }
}
