import { event } from "../../../base/event"

/** On `normalEvent`. */
export const SurveyDefine = {
  /** The list of questionnaires has changed. */
  SURVEY_INFO_UPDATE: event("SURVEY_INFO_UPDATE"),
}

export interface Option {
  readonly key: string
  readonly text: string
  /** Whether the option has a box for free text. */
  readonly other?: boolean
  /** "1" if the option may be shuffled. */
  readonly isOrder?: string | number
}

/** A question of a form file. Unused fields can be missing, null or empty. */
export interface Question {
  readonly questionId: string | number
  readonly number: string | number
  readonly type: string
  readonly questionName: string
  readonly options?: readonly Option[] | Readonly<Record<string, Option>> | null
  /** "1" if the options marked with `isOrder` are shuffled. */
  readonly outOrder?: string | number
  /** "1" if the question must be answered. */
  readonly required?: string | number
  /** Option keys such as "4_3" (option 3 of question 4). The question is shown while one of them is selected. */
  readonly link?: readonly string[] | null
  readonly maxChoice?: number | null
  readonly minChoice?: number | null
  /** The columns of a matrix question. */
  readonly header?: readonly { readonly text?: string; readonly key: string }[] | null
}

export interface Form {
  readonly questionAndOptions: readonly Question[]
  readonly version?: string | number
}

export interface SurveyAnswer {
  readonly questionId: string | number
  readonly number: string | number
  readonly type: string
  readonly value: string
  readonly text?: string
}
