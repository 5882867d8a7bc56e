import type { Option, Question, SurveyAnswer } from "./SurveyDefine"

const [RADIO, CHECKBOX, MATRIX_RADIO, MATRIX_CHECKBOX, INPUT] = [
  "radio",
  "checkbox",
  "matrix-radio",
  "matrix-checkbox",
  "input",
]
const kinds = [RADIO, CHECKBOX, MATRIX_RADIO, MATRIX_CHECKBOX, INPUT]
const YES = "1"
const COLUMNS = 5

/** Why a choice was not taken. */
export type Refused = { readonly most: number }

/** A question and what the player has said so far, without any of its looks. */
export class Asked {
  readonly options: readonly Option[]
  /** Checked columns by row; questions without columns have one. */
  readonly #checked: Set<number>[]
  /** What was typed, by option; input questions have one. */
  readonly typed = new Map<number, string>()

  constructor(
    readonly question: Question,
    draw: () => number = Math.random,
  ) {
    const { options, outOrder } = question
    const list = Object.values(options || []) as Option[]
    this.options = String(outOrder) === YES ? shuffled(list, draw) : list
    this.#checked = list.map(() => new Set())
  }

  /** Questions of kinds that nobody can answer here are left out. */
  get isKnown(): boolean {
    return kinds.includes(this.question.type)
  }

  get isMatrix(): boolean {
    return [MATRIX_RADIO, MATRIX_CHECKBOX].includes(this.question.type)
  }

  get isCheckbox(): boolean {
    return this.question.type === CHECKBOX
  }

  get isInput(): boolean {
    return this.question.type === INPUT
  }

  get columns(): { text: string; key: string }[] {
    return (this.question.header || []).slice(0, COLUMNS).flatMap(({ text, key }) => (text ? { text, key } : []))
  }

  isChecked(row: number, column = 0): boolean {
    return !!this.#checked[row]?.has(column)
  }

  /** Checks or unchecks; answers why not. */
  toggle(row: number, column = 0): Refused | undefined {
    const { type } = this.question
    const maxChoice = this.question.maxChoice || 0
    const own = this.#checked[row]!
    if (own.delete(column) && type !== RADIO && type !== MATRIX_RADIO) return undefined
    if (type === RADIO) for (const other of this.#checked) other.clear()
    if (type === MATRIX_RADIO) own.clear()
    const chosen = this.#checked.filter(({ size }) => size).length
    if (type === CHECKBOX && maxChoice > 0 && chosen >= maxChoice) return { most: maxChoice }
    own.add(column)
    return undefined
  }

  /** Keys of its checked options, which may show other questions: "4_3" is the third of question 4. */
  get links(): string[] {
    if (this.isMatrix || this.isInput) return []
    return this.options.flatMap((_, i) => (this.isChecked(i) ? `${this.question.number}_${i + 1}` : []))
  }

  /** Nothing while a required question has no answer. */
  get answer(): SurveyAnswer | null {
    const { questionId, number, type, required } = this.question
    const value = this.#value
    const rows = this.#checked.filter(({ size }) => size).length
    const isAnswered = this.isMatrix ? rows === this.options.length : value !== ""
    if (String(required) === YES && !isAnswered) return null
    if (this.isInput) return { questionId, number, type, value }
    const other = this.options.findLastIndex(({ other }, i) => other && this.isChecked(i))
    return { questionId, number, type, value, text: this.typed.get(other) ?? "" }
  }

  get #value(): string {
    if (this.isInput) return this.typed.get(0) ?? ""
    if (!this.isMatrix) return this.options.map(({ key }, i) => (this.isChecked(i) ? key : "")).join("")
    const { columns } = this
    return this.#checked
      .map(row => columns.map(({ key }, i) => (row.has(i) ? key : "")).join(""))
      .map(keys => (keys ? `${keys};` : ""))
      .join("")
  }
}

/** Only marked options change places, and only with each other. */
function shuffled(options: readonly Option[], draw: () => number): Option[] {
  const places = options.flatMap(({ isOrder }, i) => (String(isOrder) === YES ? i : []))
  const result = [...options]
  for (let i = places.length - 1; i > 0; i--) {
    const [a, b] = [places[i]!, places[Math.floor(draw() * (i + 1))]!]
    ;[result[a], result[b]] = [result[b]!, result[a]!]
  }
  return result
}

/** The questions that show now: those without a condition, and those whose condition somebody has chosen. */
export function shownOf(asked: readonly Asked[]): Asked[] {
  const links = new Set(asked.flatMap(({ links }) => links))
  return asked.filter(({ question: { link } }) => !link?.length || link.some(key => links.has(key)))
}
