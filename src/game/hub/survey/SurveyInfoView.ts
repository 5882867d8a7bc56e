import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { printLogException } from "../../../base/log"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { HttpClient, HttpCode } from "../../../engine/HttpClient"
import { NodeEvent } from "../../../engine/Node"
import { cdnUrl } from "../../../net/requestUrl"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { Asked, shownOf } from "./questions"
import type { Form, QuestionnaireInfo } from "./SurveyDefine"

/** What the form shows, one below the other. */
type Line =
  | { readonly kind: "title"; readonly asked: Asked }
  | { readonly kind: "option"; readonly asked: Asked; readonly row: number; readonly column: number }
  | { readonly kind: "text"; readonly asked: Asked; readonly row: number }

const TRIES = 3
const HEIGHTS = { title: 84, option: 60, text: 72 }

class FormLine extends ListItem<Line, SurveyInfoView> {
  override adaptiveSize = true

  override onInit(): void {
    this.onClick("option", () => this.data.kind === "option" && this.view.toggle(this.data))
    const box = this.need("edit", EditBox)
    this.view.addComponentCallbackListener(box.node, NodeEvent.EditChanged, () => {
      if (this.data.kind === "text") this.data.asked.typed.set(this.data.row, box.text)
    })
  }

  override onRender(line: Line): void {
    for (const kind of ["title", "option", "edit"] as const)
      this.need(kind).active = kind === (line.kind === "text" ? "edit" : line.kind)
    this.node.height = HEIGHTS[line.kind]
    const { question, options, columns } = line.asked
    if (line.kind === "title") {
      const { number, questionName, maxChoice, minChoice } = question
      const hint =
        line.asked.isCheckbox && maxChoice
          ? ` (${format(GetLanguage(Texts.ChooseFromTo), minChoice || 0, maxChoice)})`
          : ""
      this.need("title/txtTitle", Label).text = `${number}/${this.view.count}. ${questionName}${hint}`
    } else if (line.kind === "option") {
      const { row, column } = line
      const name = options[row]?.text ?? ""
      this.need("option/txtOption", Label).text = line.asked.isMatrix ? `${name}: ${columns[column]?.text}` : name
      this.need("option/imgChecked").active = line.asked.isChecked(row, column)
    } else this.need("edit", EditBox).text = line.asked.typed.get(line.row) ?? ""
  }
}

/** A questionnaire: its questions as somebody has written them, and the way to send the answers. */
export class SurveyInfoView extends BaseView {
  declare openArgs: [info: QuestionnaireInfo]
  /** How many questions the form has, also those that don't show. */
  count = 0
  #rewards!: UIList<GoodsCell>
  #lines!: UIList<FormLine>
  #asked: Asked[] = []
  #form?: Form
  #since = 0
  /** The form is on its way. */
  #request = 0

  override onInit(): void {
    this.#rewards = this.addUIList(this.need("rewards", ScrollView), GoodsCell, true, 0, 0)
    this.#rewards.lackCenter = true
    this.#lines = this.addUIList(this.need("form", ScrollView), FormLine, true, 0, 0)
    this.onClick("btnCommit", () => this.#commit())
  }

  override registerUpdateHandler(): void {
    this.addTimer(1, -1, () => this.#showTime())
  }

  override onAfterOpen(): void {
    const [info] = this.openArgs
    this.#since = TimeUtil.serverTime
    this.#form = undefined
    this.#asked = []
    this.need("imgTitle/txtTitle", Label).text = info.title
    this.#rewards.datas = info.resource_list.map(({ gtid, num }) => [gtid, num])
    this.#showLines()
    this.#showTime()
    this.#fetch(info.file_name, TRIES)
  }

  override onBeforeClose(): void {
    HttpClient.abort(this.#request)
  }

  toggle({ asked, row, column }: Extract<Line, { kind: "option" }>): void {
    const refused = asked.toggle(row, column)
    if (refused) tip(Texts.NoMoreThan, refused.most)
    this.#showLines()
  }

  /** One at a time: a form that came twice would lose what is ticked. */
  #fetch(file: string, tries: number): void {
    HttpClient.abort(this.#request)
    this.#request = HttpClient.get(cdnUrl(file, false), (code, text = "") => {
      if (code !== HttpCode.Ok && tries > 1) this.#fetch(file, tries - 1)
      else if (code === HttpCode.Ok && this.#read(text)) this.#showLines()
      else {
        tip(Texts.ConnectionFailed)
        this.close()
      }
    })
  }

  /** False for what is no questionnaire. */
  #read(text: string): boolean {
    try {
      const form = JSON.parse(text) as Form
      const { questionAndOptions } = form
      this.#asked = questionAndOptions.map(question => new Asked(question)).filter(({ isKnown }) => isKnown)
      this.count = questionAndOptions.length
      this.#form = form
      return true
    } catch (error) {
      printLogException(error, "questionnaire")
      return false
    }
  }

  #showLines(): void {
    this.#lines.datas = shownOf(this.#asked).flatMap((asked): Line[] => [
      { kind: "title", asked },
      ...(asked.isInput ? [{ kind: "text" as const, asked, row: 0 }] : []),
      ...asked.options.flatMap(({ other }, row): Line[] => [
        ...(asked.isMatrix ? [...asked.columns.keys()] : [0]).map(column => ({
          kind: "option" as const,
          asked,
          row,
          column,
        })),
        ...(other && asked.isChecked(row) ? [{ kind: "text" as const, asked, row }] : []),
      ]),
    ])
  }

  #showTime(): void {
    const [{ ques_type, end_time }] = this.openArgs
    const left = Math.max(0, end_time - TimeUtil.serverTime)
    this.need("txtTime", Label).text = ques_type ? TimeUtil.formatTimeStringForSecond(left) : ""
  }

  #commit(): void {
    if (!this.#form) return
    const [info] = this.openArgs
    const shown = shownOf(this.#asked)
    const missing = shown.find(({ answer }) => !answer)
    if (missing) {
      tip(Texts.AnswerMissing)
      const place = this.#lines.datas?.findIndex(({ asked }) => asked === missing) ?? 0
      this.#lines.scrollTo(place, 0.2)
      return
    }
    const answers = shown.flatMap(({ answer }) => answer ?? [])
    const seconds = Math.floor(TimeUtil.serverTime - this.#since)
    ISN("SurveyControl").commitResult(info, seconds, answers, String(this.#form.version ?? ""))
    this.close()
  }
}
