import { Texts } from "../build/generated/texts"
import { format } from "../src/base/format"
import type { Player } from "./Player"

/** Why the world says no, by the row of `ErrorInfo` that tells the player. */
export enum Refusal {
  Invalid = 1,
  NotEnough = 2,
  NotOpen = 3,
  AlreadyTaken = 4,
  DevelopersOnly = 5,
  NameTaken = 6,
}

/** Thrown where a request names what doesn't exist, however deep that shows: whoever has asked is refused. */
export class InvalidRequest extends Error {}

/** Texts that say why, for `refuseWith`. */
export const [SOLD_OUT, TOO_LATE] = [Texts.SoldOut, Texts.TooLate]

/** The only answer to a request that the rules forbid. */
export function refuse(player: Player, reason: Refusal | number, msg = ""): void {
  player.send("error.error_info_s2c", { code: reason, msg })
}

/** Shown as it is written. */
const IN_WORDS = -1

/** Refuses a request with a text that players know from their screens. */
export function refuseWith(player: Player, text: number, ...values: unknown[]): void {
  refuse(player, IN_WORDS, format(textOf(player, text), ...values))
}

/** A text in the player's language. */
export function textOf({ saved, world: { tables } }: Player, text: number): string {
  const texts = saved.language === "de" ? tables.Language_de : tables.Language_en
  return texts.getDataByKey(text)?.text ?? ""
}

/** Clients send any number; only whole ones above 0 say how many. */
export function isCount(value: number): boolean {
  return Number.isSafeInteger(value) && value > 0
}
