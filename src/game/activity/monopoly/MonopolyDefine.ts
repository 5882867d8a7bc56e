import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export { CellKind, Gain } from "../../../config/contract/eventGames"

/** On `normalEvent`. */
export const MonopolyEventDefine = {
  MONO_INFO_BACK: event("MONO_INFO_BACK"),
  MONO_DICE_TIME_UPDATE: event("MONO_DICE_TIME_UPDATE"),
  MONO_GRID_UPDATE: event<[push: Messages["act.act_monopoly_dice_grid_s2c"]]>("MONO_GRID_UPDATE"),
  MONO_GRID_DICE_BACK: event<[roll: Messages["act.act_monopoly_dice_s2c"]]>("MONO_GRID_DICE_BACK"),
  MONO_DOUBLE_INFO_BACK: event<[offer: Messages["act.act_monopoly_double_s2c"]]>("MONO_DOUBLE_INFO_BACK"),
}

/** What a chance event does: the first value of `type` in `Monopoly_random`. */
export enum MonopolyEventType {
  GetReward = 1,
  UpGrid = 2,
  AddCircle = 3,
  LoseReward = 4,
  DownGrid = 5,
  /** In prison: the token stays. */
  Stop = 6,
  Roulette = 7,
  /** Caught by the police: only a six, or a fine, sets the player free. */
  Fail = 8,
}

export const DIE = 1042
export const COIN = 1401
export const DOUBLE_CARD = 19015
export const CELLS = 20
