import { Texts } from "../build/generated/texts"
import { format } from "../src/base/format"
import type { ErrorId } from "../src/config/contract/errors"
import type { Tables } from "../src/config/Tables"
import type { Player } from "./Player"

/** Reasons for refusing a request: keys of `ErrorInfo`. `ErrorId` has those that the client also uses. */
export enum Refusal {
  /** The client shows the message's own text. */
  CustomText = -1,
  Invalid = 1,
  NotEnough = 2,
  NotOpen = 3,
  AlreadyTaken = 4,
  DevelopersOnly = 5,
  NameTaken = 6,
  UnknownCommand = 7,
  FriendsFull = 150,
  TheirFriendsFull = 151,
  GuildFull = 152,
  /** The duel isn't kept any more. */
  DuelGone = 221,
  ThiefGone = 223,
  TeamGone = 301,
  TeamFull = 302,
  AffectionTooLow = 590,
  PartyFull = 591,
  NoParty = 592,
  /** One of the two was divorced too recently. */
  RecentlyDivorced = 593,
  TimeBooked = 594,
  /** A couple can't part during its own party. */
  PartyIsOn = 595,
  /** A couple can't book a party while its divorce is pending. */
  DivorcePending = 596,
  /** Partners stay friends: only friends can send each other flowers. */
  Couple = 597,
  MountProtected = 781,
  MountGone = 782,
  SpaceTaken = 783,
  AllMountsParked = 784,
  HeroProtected = 791,
  TowerFull = 792,
  NotCaptive = 793,
  AlreadyYours = 794,
}

/** Thrown if a request names something that doesn't exist. The session refuses the request with `Refusal.Invalid`. */
export class InvalidRequest extends Error {}

// Texts for `refuseWith`
export const SOLD_OUT = Texts.SoldOut
export const TOO_LATE = Texts.TooLate

/**
 * Refuses a request. If the client also needs the request's own reply, send it afterwards: the client takes a refusal
 * for the answer to its oldest open request.
 */
export function refuse(player: Player, reason: Refusal | ErrorId, msg = ""): void {
  player.send("error.error_info_s2c", { code: reason, msg })
}

/** Refuses a request with a text of the client. `values` replace its placeholders. */
export function refuseWith(player: Player, text: Texts, ...values: unknown[]): void {
  refuse(player, Refusal.CustomText, format(textOf(player, text), ...values))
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

/** Whether a value from outside is a name or an id that is short enough to be saved. */
export function isName(value: unknown): value is string {
  return typeof value === "string" && value.length <= 100
}
