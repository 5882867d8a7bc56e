import type { Option, Question, SurveyAnswer } from "./SurveyDefine"

const RADIO = "radio"
const CHECKBOX = "checkbox"
const MATRIX_RADIO = "matrix-radio"
const MATRIX_CHECKBOX = "matrix-checkbox"
const INPUT = "input"
const kinds = [RADIO, CHECKBOX, MATRIX_RADIO, MATRIX_CHECKBOX, INPUT]
const YES = "1"
const COLUMNS = 5

/** An option can't be selected because the maximum number is already selected. */
export interface Refusal {
  readonly maxChoice: number
}

/** A question with its current answers, independent of its display. */
export class AnsweredQuestion {
  readonly options: readonly Option[]
  /** The checked columns of each row. Questions without columns only use column 0. */
  readonly #checked: Set<number>[]
  /** Typed texts by option. Input questions only use index 0. */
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

  /** Whether the question's type is supported. Other questions aren't shown. */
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

  /** Checks or unchecks an option. Returns a `Refusal` if too many options are checked. */
  toggle(row: number, column = 0): Refusal | undefined {
    const { type } = this.question
    const maxChoice = this.question.maxChoice || 0
    const own = this.#checked[row]!
    if (own.delete(column) && type !== RADIO && type !== MATRIX_RADIO) return undefined
    if (type === RADIO) for (const other of this.#checked) other.clear()
    if (type === MATRIX_RADIO) own.clear()
    const chosen = this.#checked.filter(({ size }) => size).length
    if (type === CHECKBOX && maxChoice > 0 && chosen >= maxChoice) return { maxChoice }
    own.add(column)
    return undefined
  }

  /** The keys of the checked options, for conditional questions. "4_3" is option 3 of question 4. */
  get links(): string[] {
    if (this.isMatrix || this.isInput) return []
    return this.options.flatMap((_, i) => (this.isChecked(i) ? `${this.question.number}_${i + 1}` : []))
  }

  /** The answer to send, or null if the question is required and not fully answered. */
  get answer(): SurveyAnswer | null {
    const { questionId, number, type, required } = this.question
    const value = this.#value
    const rows = this.#checked.filter(({ size }) => size).length
    const isAnswered = value !== "" && (!this.isMatrix || rows === this.options.length)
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

/** Shuffles the options that are marked with `isOrder`. All others keep their positions. */
function shuffled(options: readonly Option[], draw: () => number): Option[] {
  const places = options.flatMap(({ isOrder }, i) => (String(isOrder) === YES ? i : []))
  const result = [...options]
  for (let i = places.length - 1; i > 0; i--) {
    const [a, b] = [places[i]!, places[Math.floor(draw() * (i + 1))]!]
    ;[result[a], result[b]] = [result[b]!, result[a]!]
  }
  return result
}

/** Returns the visible questions: those without a condition, and those of which a linked option is checked. */
export function visibleQuestions(questions: readonly AnsweredQuestion[]): AnsweredQuestion[] {
  const links = new Set(questions.flatMap(({ links }) => links))
  return questions.filter(({ question: { link } }) => !link?.length || link.some(key => links.has(key)))
}
