import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { tip } from "../../../ui/text/tip"
import { PanelTabData } from "../../../ui/view/PanelTabData"
import { type PanelTabType, paidTabs } from "../../../ui/view/PanelTabType"
import { PROFILE_RED } from "../../hero/role/RoleDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { redCountOf } from "../../shared/widgets/Entries"
import { timeUntil } from "./EventIcons"
import type { MainIconInfo } from "./MainDefine"
import { leftEntries, type MainEntry, rightEntries } from "./mainEntries"
import { menuEntries } from "./menuEntries"

declare global {
  interface Singletons {
    MainViewModel: MainViewModel
  }
}

/** The main screen's interface for other features: opens its panels, and adds and removes event icons. */
export class MainViewModel {
  /** Running and announced events by icon id. `endsAt` is in server seconds, 0 for no time. */
  readonly icons = new Map<number, MainIconInfo & { readonly endsAt: number }>()

  /** Opens a panel of the main screen; 0 closes the open one. If it is locked, shows the reason and returns false. */
  TryJumpToMainViewPanel(tab: PanelTabType | 0, subTab?: PanelTabType, args: readonly unknown[] = []): boolean {
    if (tab && !this.checkTabOpen(tab)) return false
    // Without payments there must be no hint that these shops exist.
    if (subTab && paidTabs.includes(subTab) && !IS(SdkDataCache).showrechage) return false
    if (subTab && !this.checkTabOpen(subTab)) return false
    normalEvent.emit(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, tab, subTab, args)
    return true
  }

  /** Whether a tab is unlocked. `showTip` shows the player the reason if it isn't. */
  checkTabOpen(tab: PanelTabType, showTip = true): boolean {
    const { openFuncId, v = "" } = PanelTabData[tab] ?? {}
    if (openFuncId && !ISN("RoleDataCache").CheckFuncOpen(openFuncId, showTip)) return false
    if (v in ModuleInclude) return true
    if (showTip) tip(Texts.NotOpenYet)
    return false
  }

  addIcon(iconId: number, info: MainIconInfo): void {
    this.icons.set(iconId, { ...info, endsAt: info.leftTime ? TimeUtil.serverTime + info.leftTime : 0 })
    normalEvent.emit(CommonEventDefine.MAIN_ADD_ICON, iconId)
  }

  removeIcon(iconId: number): void {
    this.icons.delete(iconId)
    normalEvent.emit(CommonEventDefine.MAIN_REMOVE_ICON, iconId)
  }

  /** Opens an event's view. If the event is only announced, shows when it begins. */
  openEvent(iconId: number): void {
    const info = this.icons.get(iconId)
    if (info?.isPre && info.endsAt) tip(Texts.BeginsIn, timeUntil(info.endsAt))
    else if (info?.isPre) tip(Texts.NotBegun)
    else this.openViewByIconId(iconId)
  }

  /** Opens the view that the icon's row in Mainicon names. */
  openViewByIconId(iconId: number): void {
    const [view, argument] = configMainicon.getDataByKey(iconId)?.viewName ?? []
    if (!uiMgr.openNamed(String(view), argument ?? this.icons.get(iconId)?.viewData)) tip(Texts.NotOpenYet)
  }

  /** Shows or hides the floating ad button. */
  floatAD(show: boolean): void {
    normalEvent.emit(CommonEventDefine.MAIN_FLOAT_AD, show)
  }

  /** The sum of the side menu's red dots, without those that also have a button on the main screen. */
  GetMenuRed(): number {
    const hidden = menuEntries.filter(entry => !shownOutside(entry.red))
    return hidden.reduce((sum, entry) => sum + redCountOf(entry), ISN("RedPointMgr").getTotal(PROFILE_RED))
  }
}

/** Whether a button beside the fight has the same red dot. */
function shownOutside(red: MainEntry["red"]): boolean {
  return !!red && [...leftEntries, ...rightEntries].some(entry => entry.red === red)
}
