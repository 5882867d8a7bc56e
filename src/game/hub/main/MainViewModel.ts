import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { tip } from "../../../ui/text/tip"
import { PanelTabData } from "../../../ui/view/PanelTabData"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { redCountOf } from "../../shared/widgets/Entries"
import { timeTo } from "./EventIcons"
import type { MainIconInfo } from "./MainDefine"
import { leftEntries, type MainEntry, rightEntries } from "./mainEntries"
import { menuEntries, PROFILE_RED } from "./menuEntries"

declare global {
  interface Singletons {
    MainViewModel: MainViewModel
  }
}

const forMoney: readonly PanelTabType[] = [PanelTabType.Shop_Gem, PanelTabType.Shop_Gift, PanelTabType.Shop_Limit]

/** The way to the main screen for everybody else: its panels, and the icons of events. */
export class MainViewModel {
  /** Running and announced events, by icon. */
  readonly icons = new Map<number, MainIconInfo & { readonly endsAt: number }>()

  /** Shows a panel of the main screen, or with 0 none. False when it is closed; the player then knows why. */
  TryJumpToMainViewPanel(tab: PanelTabType | 0, subTab?: PanelTabType, args: readonly unknown[] = []): boolean {
    if (tab && !this.checkTabOpen(tab)) return false
    // Nothing tells of a shop that may not be shown.
    if (subTab && forMoney.includes(subTab) && !IS(SdkDataCache).showrechage) return false
    if (subTab && !this.checkTabOpen(subTab)) return false
    normalEvent.emit(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, tab, subTab, args)
    return true
  }

  /** Whether a tab can be shown; a closed one can say what it waits for. */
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

  /** A tap on an event's icon: its screen, or when it begins. */
  openEvent(iconId: number): void {
    const info = this.icons.get(iconId)
    if (info?.isPre && info.endsAt) tip(Texts.BeginsIn, timeTo(info.endsAt))
    else if (info?.isPre) tip(Texts.NotBegun)
    else this.openViewByIconId(iconId)
  }

  /** Most event screens have no other way in. */
  openViewByIconId(iconId: number): void {
    const [view, argument] = configMainicon.getDataByKey(iconId)?.viewName ?? []
    if (!uiMgr.openNamed(String(view), argument ?? this.icons.get(iconId)?.viewData)) tip(Texts.NotOpenYet)
  }

  /** Shows the advertisement that floats by, or takes it away. */
  floatAD(show: boolean): void {
    normalEvent.emit(CommonEventDefine.MAIN_FLOAT_AD, show)
  }

  /** How many ways of the side menu lead to something to do, but for those that the main screen shows itself. */
  GetMenuRed(): number {
    const hidden = menuEntries.filter(entry => !shownOutside(entry.red) && redCountOf(entry) > 0)
    return hidden.length + Number(ISN("RedPointMgr").getTotal(PROFILE_RED) > 0)
  }
}

/** The main screen has the same button at its sides. */
function shownOutside(red: MainEntry["red"]): boolean {
  return !!red && [...leftEntries, ...rightEntries].some(entry => entry.red === red)
}
