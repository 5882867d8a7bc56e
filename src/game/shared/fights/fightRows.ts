import type { DuelType } from "../../../battle/duelChapters"
import { ChapterType } from "../../../battle/enums"
import type { Opening } from "../../../ui/view/enterViews"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import type { DuelResult } from "./FightControl"

/** Returns the view that shows a duel's result, with its arguments. */
export type ResultView = (result: DuelResult) => Opening

/** Settings for a type of duel that the client calculates from the server's seed, and for its replays. */
export interface DuelRow {
  /** Closes the main screen's open panel, too, when the fight starts. */
  readonly leavesTab?: boolean
  /** The main screen's tab that opens before views are reopened after the fight. */
  readonly tab?: PanelTabType
  /** Shows the player on the left, also as the defender. */
  readonly ownLeft?: boolean
  /** Collects casts while the duel is shown, for the log that compares it with the calculated run. */
  readonly collectsCasts?: boolean
  /** Shows the error code of a refused request. For other types the server sends a message itself. */
  readonly showsError?: boolean
  /** Reopens the views, too, when the server refuses the duel. */
  readonly reopensRefused?: boolean
  readonly result?: ResultView
  /** Opens `result` after replays, too, except those from the chat. */
  readonly resultOfReplay?: boolean
}

const { Arena, RoleSolo, CrossPvp, HalloweenPvp, ParkPvp, Farm, Slave, Gvg } = ChapterType
const tab = PanelTabType.Main_Mystery

const duels: Readonly<Partial<Record<ChapterType, DuelRow>>> = {
  [Arena]: { collectsCasts: true, result: result => ["PvpResultView", 1, result] },
  [CrossPvp]: { collectsCasts: true, result: result => ["PvpResultView", 2, result] },
  [RoleSolo]: {
    leavesTab: true,
    showsError: true,
    result: result => ["FarmPvpResultView", RoleSolo, result],
    resultOfReplay: true,
  },
  [HalloweenPvp]: { collectsCasts: true },
  [ParkPvp]: {
    leavesTab: true,
    tab,
    collectsCasts: true,
    reopensRefused: true,
    result: result => ["ParkingPvpResultView", result],
    resultOfReplay: true,
  },
  [Farm]: { leavesTab: true, ownLeft: true, result: result => ["FarmPvpResultView", Farm, result] },
  [Slave]: {
    leavesTab: true,
    tab,
    ownLeft: true,
    result: result => ["FarmPvpResultView", Slave, result],
  },
  [Gvg]: {},
} satisfies Record<DuelType, DuelRow>

/** Returns the settings for a type of duel. Undefined for fights that the server decides. */
export function duelRow(type: ChapterType): DuelRow | undefined {
  return duels[type]
}

/** Settings for a type of fight that starts without a request, with data from the server or from a screen. */
interface DirectFightRow {
  /** Hides the open views until the fight is over, instead of closing them. */
  readonly hidesScreens?: boolean
  /**
   * The fight starts on the map of the war between realms. Views stay open there, because fights follow one another
   * while the player may be writing in the chat.
   */
  readonly isOnWarMap?: boolean
}

const { ShenQi, Team3, CrossWarPvp, CrossWarMonster } = ChapterType
const onWarMap: DirectFightRow = { isOnWarMap: true }

export const directFights: Readonly<Partial<Record<ChapterType, DirectFightRow>>> = {
  [ShenQi]: { hidesScreens: true },
  [Team3]: { hidesScreens: true },
  [CrossWarPvp]: onWarMap,
  [CrossWarMonster]: onWarMap,
}
