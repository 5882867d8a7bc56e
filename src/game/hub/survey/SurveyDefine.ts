import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const SurveyDefine = {
  SURVEY_INFO_UPDATE: event("SURVEY_INFO_UPDATE"),
}

export type QuestionnaireInfo = Messages["act.questionnaire_info_s2c"]["ques_list"][number]

export interface Option {
  readonly key: string
  readonly text: string
  /** The option has a line for free text. */
  readonly other?: boolean
  /** "1": it may change places with others. */
  readonly isOrder?: string | number
}

/** A question as forms have it. What it doesn't use may be missing, null or empty. */
export interface Question {
  readonly questionId: string | number
  readonly number: string | number
  readonly type: string
  readonly questionName: string
  readonly options?: readonly Option[] | Readonly<Record<string, Option>> | null
  readonly outOrder?: string | number
  readonly required?: string | number
  /** Options of other questions that let this one show. */
  readonly link?: readonly string[] | null
  readonly maxChoice?: number | null
  readonly minChoice?: number | null
  /** Columns of a matrix. */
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
