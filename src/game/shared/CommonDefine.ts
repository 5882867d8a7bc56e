import type { Messages } from "../../../build/generated/messages"
import { event } from "../../base/event"
import type { Point } from "../../base/V2"
import { ItemIdDefine } from "../../config/contract/goods"
import type { ViewName } from "../../ui/view/enterViews"
import type { PanelTabType } from "../../ui/view/PanelTabType"

/** Events between screens, on `normalEvent`. */
export const CommonEventDefine = {
  /** Opens a panel of the main screen, with arguments for the panel. */
  JUMP_TO_MAIN_VIEW_SELECT_TYPE: event<[tab: PanelTabType, subTab: PanelTabType | undefined, args: readonly unknown[]]>(
    "JUMP_TO_MAIN_VIEW_SELECT_TYPE",
  ),
  /** Switches the open panel to a sub tab. */
  JUMP_TO_SUB_VIEW_SUB_TYPE: event<[tab: PanelTabType, subTab: PanelTabType]>("JUMP_TO_SUB_VIEW_SUB_TYPE"),
  /** Shows or hides the button of the developer console. */
  SET_GM_BTN_ACTIVE: event<[on: boolean]>("SET_GM_BTN_ACTIVE"),
  /** Lets diamonds fly from a world position to their counter. */
  FLY_DIAMO: event<[from: Readonly<Point>]>("FLY_DIAMO"),
  /** Lets coins fly from a world position to their counter. */
  FLY_COIN: event<[from: Readonly<Point>]>("FLY_COIN"),
  /** Lets treasure boxes fly from a world position to the box button. */
  FLY_LAMP: event<[from: Readonly<Point>]>("FLY_LAMP"),
  /** A key was pressed. Only emitted in developer builds. */
  KEY_DOWN: event<[key: string]>("KEY_DOWN"),
  /** The developer console hides the main screen's controls, or shows them again. */
  HIDE_MAINVIEW: event("HIDE_MAINVIEW"),
  /** Hides the whole main screen for a map or a game (true), or shows it again. */
  HIDE_MAINVIEWALL: event<[on: boolean]>("HIDE_MAINVIEWALL"),
  /** An event's icon was added to the main screen. `icon` is its id in `Mainicon`. */
  MAIN_ADD_ICON: event<[icon: number]>("MAIN_ADD_ICON"),
  /** An event's icon was removed from the main screen. `icon` is its id in `Mainicon`. */
  MAIN_REMOVE_ICON: event<[icon: number]>("MAIN_REMOVE_ICON"),
  /** Never emitted. */
  MAIN_SET_ICON: event<[icon: number]>("MAIN_SET_ICON"),
  /** The balloon with an ad offer appears or leaves. */
  MAIN_FLOAT_AD: event<[on: boolean]>("MAIN_FLOAT_AD"),
  /** The server has received an appeal against a ban, or has sent whether there was one. */
  UPDATE_APPEAL_RESULT: event<[reply: Messages["role.role_appeal_s2c"]]>("UPDATE_APPEAL_RESULT"),
  /** The server allows the player to report this role. */
  COMPLAINT_CHECK: event<[role: number]>("COMPLAINT_CHECK"),
}

/** The events that let goods fly to their place on the main screen, by goods id. */
export const flyEvents: Readonly<Record<number, typeof CommonEventDefine.FLY_COIN>> = {
  [ItemIdDefine.Gold]: CommonEventDefine.FLY_COIN,
  [ItemIdDefine.Diamond]: CommonEventDefine.FLY_DIAMO,
  [ItemIdDefine.TreasureBox]: CommonEventDefine.FLY_LAMP,
}

/** Small views over a screen. The back key and the tutorial ignore them when they look for the top view. */
export const FLOATING: readonly ViewName[] = ["ActivityFindIcon", "ActivityAutumnFindIcon"]

/** More sources (see `RewardSource`). Their rewards have screens of their own. The local world doesn't send them. */
export const GetGoodsSource: readonly number[] = [
  17002, 10100002, 10400004, 5400013, 5400014, 10400008, 10600003, 10600010,
]
