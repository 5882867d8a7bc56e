import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const MonopolyEventDefine = {
  /** The state of the board has arrived. */
  MONO_INFO_BACK: event("MONO_INFO_BACK"),
  /** The time at which the next die arrives has changed. */
  MONO_DICE_TIME_UPDATE: event("MONO_DICE_TIME_UPDATE"),
  /** Cells of the board have changed. */
  MONO_GRID_UPDATE: event<[push: Messages["act.act_monopoly_dice_grid_s2c"]]>("MONO_GRID_UPDATE"),
  /** The player has thrown the dice. The figure can move. */
  MONO_GRID_DICE_BACK: event<[roll: Messages["act.act_monopoly_dice_s2c"]]>("MONO_GRID_DICE_BACK"),
  /** The offer of the double card has arrived: the coins that it adds at once, and the level of the best house. */
  MONO_DOUBLE_INFO_BACK: event<[offer: Messages["act.act_monopoly_double_s2c"]]>("MONO_DOUBLE_INFO_BACK"),
}

/** Kinds of random events: the first value in `type` of `Monopoly_random`. */
export enum MonopolyEventType {
  GetReward = 1,
  UpGrid = 2,
  AddCircle = 3,
  LoseReward = 4,
  DownGrid = 5,
  /** Prison: rolls don't move the token. */
  Stop = 6,
  Roulette = 7,
  /** Arrest: ends when the player rolls a six, or with a fine after the last roll. */
  Fail = 8,
}
