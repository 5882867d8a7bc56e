import type { Messages } from "../../../build/generated/messages"
import { event } from "../../base/event"
import type { Point } from "../../base/V2"
import type { ViewName } from "../../ui/view/enterViews"
import type { PanelTabType } from "../../ui/view/PanelTabType"
/** What screens tell each other on `normalEvent`. */
export const CommonEventDefine = {
  /** Main tab, sub tab and more: the main screen is to show that panel. */
  JUMP_TO_MAIN_VIEW_SELECT_TYPE: event<[tab: PanelTabType, subTab: PanelTabType | undefined, args: readonly unknown[]]>(
    "JUMP_TO_MAIN_VIEW_SELECT_TYPE",
  ),
  /** Main tab and sub tab: the open panel is to turn to that page. */
  JUMP_TO_SUB_VIEW_SUB_TYPE: event<[tab: PanelTabType, subTab: PanelTabType]>("JUMP_TO_SUB_VIEW_SUB_TYPE"),
  SET_GM_BTN_ACTIVE: event<[on: boolean]>("SET_GM_BTN_ACTIVE"),
  /** From a place in the scene to their button. */
  FLY_DIAMO: event<[from: Readonly<Point>]>("FLY_DIAMO"),
  FLY_COIN: event<[from: Readonly<Point>]>("FLY_COIN"),
  FLY_LAMP: event<[from: Readonly<Point>]>("FLY_LAMP"),
  /** With the key's name; only in builds for developers. */
  KEY_DOWN: event<[key: string]>("KEY_DOWN"),
  HIDE_MAINVIEW: event("HIDE_MAINVIEW"),
  HIDE_MAINVIEWALL: event<[on: boolean]>("HIDE_MAINVIEWALL"),
  MAIN_ADD_ICON: event<[icon: number]>("MAIN_ADD_ICON"),
  MAIN_REMOVE_ICON: event<[icon: number]>("MAIN_REMOVE_ICON"),
  MAIN_SET_ICON: event<[icon: number]>("MAIN_SET_ICON"),
  MAIN_FLOAT_AD: event<[on: boolean]>("MAIN_FLOAT_AD"),
  UPDATE_APPEAL_RESULT: event<[reply: Messages["role.role_appeal_s2c"]]>("UPDATE_APPEAL_RESULT"),
  /** With the role that may be reported. */
  COMPLAINT_CHECK: event<[role: number]>("COMPLAINT_CHECK"),
}

/** Small things that hide on a screen: for the back key and the tutorial that screen is still on top. */
export const FLOATING: readonly ViewName[] = ["ActivityFindIcon", "ActivityAutumnFindIcon"]

/** Sources of rewards that their own screens show. */
export const GetGoodsSource: readonly number[] = [
  17002, 10100002, 10400004, 5400013, 5400014, 10400008, 10600003, 10600010,
]
/** What opening treasure boxes added. */
export const EquipOpenAddGoodsSource = 1001007
/** What a raid on another player's farm brought. */
export const StealFarmGetSoruce = 10400005
