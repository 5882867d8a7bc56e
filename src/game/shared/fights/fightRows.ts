import { ChapterType } from "../../../battle/enums"
import type { Opening } from "../../../ui/view/enterViews"
import { PanelTabType } from "../../../ui/view/PanelTabType"

/** A duel that the client decides from the server's seed, or a stored one. */
export interface DuelRow {
  readonly chapterId: number
  /** The panel of the bottom tab closes, too, when the fight begins. */
  readonly leavesTab?: boolean
  /** The main tab on which the screens lie that are opened again afterwards. */
  readonly tab?: PanelTabType
  /** The player stands left even as the defender. */
  readonly ownLeft?: boolean
  /** Casts are collected while it is shown, for the log that compares both runs. */
  readonly collectsCasts?: boolean
  /** Says why the server has refused; elsewhere the server sends the words itself. */
  readonly saysWhy?: boolean
  /** What was to open again afterwards also opens when the server refuses. */
  readonly reopensRefused?: boolean
  /** Tells the result. */
  readonly result?: Opening
  /** Tells it after a replay from a list of records, too. */
  readonly resultOfReplay?: boolean
}

const { Arena, RoleSolo, CrossPvp, HalloweenPvp, ParkPvp, Farm, Slave, Gvg } = ChapterType
const tab = PanelTabType.Main_Mystery

const duels: Readonly<Partial<Record<ChapterType, DuelRow>>> = {
  [Arena]: { chapterId: 50001, collectsCasts: true, result: ["PvpResultView", 1] },
  [CrossPvp]: { chapterId: 150001, collectsCasts: true, result: ["PvpResultView", 2] },
  [RoleSolo]: {
    chapterId: 120001,
    leavesTab: true,
    saysWhy: true,
    result: ["FarmPvpResultView", RoleSolo],
    resultOfReplay: true,
  },
  [HalloweenPvp]: { chapterId: 50001, collectsCasts: true },
  [ParkPvp]: {
    chapterId: 100001,
    leavesTab: true,
    tab,
    collectsCasts: true,
    reopensRefused: true,
    result: ["ParkingPvpResultView"],
    resultOfReplay: true,
  },
  [Farm]: { chapterId: 100001, leavesTab: true, ownLeft: true, result: ["FarmPvpResultView", Farm] },
  [Slave]: { chapterId: 250001, leavesTab: true, tab, ownLeft: true, result: ["FarmPvpResultView", Slave] },
  [Gvg]: { chapterId: 140001 },
}

/** The duel of a mode; those that the server alone decides have none. */
export function duelRow(type: ChapterType): DuelRow | undefined {
  return duels[type]
}

/** A fight that is simply announced: by the server, or by a screen that has made it. */
interface DirectFightRow {
  /** Screens are hidden until the fight is over. Elsewhere they close. */
  readonly hidesScreens?: boolean
  /**
   * Begins on the map of the war between realms, where the runner is halted and no main screen has to step aside. Fights come
   * there one after the other, and whoever writes to the guild meanwhile goes on.
   */
  readonly isOnWarMap?: boolean
}

const { ShenQi, CrossWarPvp, CrossWarMonster } = ChapterType
const onWarMap: DirectFightRow = { isOnWarMap: true }

export const directFights: Readonly<Partial<Record<ChapterType, DirectFightRow>>> = {
  [ShenQi]: { hidesScreens: true },
  [CrossWarPvp]: onWarMap,
  [CrossWarMonster]: onWarMap,
}
