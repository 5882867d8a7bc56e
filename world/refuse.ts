import { Texts } from "../build/generated/texts"
import { format } from "../src/base/format"
import type { Tables } from "../src/config/Tables"
import type { Player } from "./Player"

/** Reasons for refusing a request: keys of `ErrorInfo`. */
export enum Refusal {
  Invalid = 1,
  NotEnough = 2,
  NotOpen = 3,
  AlreadyTaken = 4,
  DevelopersOnly = 5,
  NameTaken = 6,
  UnknownCommand = 7,
}

/** Thrown if a request names something that doesn't exist. The session refuses the request with `Refusal.Invalid`. */
export class InvalidRequest extends Error {}

// Texts for `refuseWith`
export const SOLD_OUT = Texts.SoldOut
export const TOO_LATE = Texts.TooLate

/** Refuses a request. No other reply is sent. */
export function refuse(player: Player, reason: Refusal | number, msg = ""): void {
  player.send("error.error_info_s2c", { code: reason, msg })
}

/** Error code with which the client shows `msg`. */
const CUSTOM_TEXT = -1

/** Refuses a request with a text of the client. `values` replace its placeholders. */
export function refuseWith(player: Player, text: Texts, ...values: unknown[]): void {
  refuse(player, CUSTOM_TEXT, format(textOf(player, text), ...values))
}

/** Returns a text in the player's language, or in English if the language lacks it. */
export function textOf({ saved: { language }, world: { tables } }: Player, text: Texts): string {
  const texts: Tables["Language"] | undefined =
    language === "zh" ? tables.Language : tables[`Language_${language}` as "Language_en"]
  return (texts?.getDataByKey(text) ?? tables.Language_en.getDataByKey(text))?.text ?? ""
}

/** Whether a number from a client is a valid amount: a positive integer. */
export function isCount(value: number): boolean {
  return Number.isSafeInteger(value) && value > 0
}
