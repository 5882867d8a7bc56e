import type { Messages, StatueAttr } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { StatueEventDefine } from "./StatueDefine"

declare global {
  interface Singletons {
    StatueControl: StatueControl
    /** `StatueControl`, under the name by which the start-up list creates it. */
    StatueCotrol: StatueControl
  }
}

export type StatueInfo = Messages["home.home_farm_statue_info_s2c"]

/** Requests and receives the state of the statue. Screens that show it request it. */
export class StatueControl {
  /** The tab of the last lock request by slot. The reply doesn't contain it. */
  readonly #requestedTabs = new Map<number, number>()

  constructor() {
    netManager.addEventListener("home.home_farm_statue_info_s2c", info => {
      ISN("StatueDataCache").statueInfo = info
      normalEvent.emit(StatueEventDefine.HOME_FARM_STATUE_INFO_BACK, info)
    })
    netManager.addEventListener("home.home_farm_statue_attr_lock_s2c", ({ attr }) => attr && this.#onLock(attr))
    netManager.addEventListener("home.home_farm_statue_tab_change_name_s2c", message => {
      tip(Texts.NameSaved)
      uiMgr.close("StatueRenameView")
      ISN("StatueDataCache").setTabName(message)
      normalEvent.emit(StatueEventDefine.HOME_FARM_STATUE_UPDATE_TAB_NAME, message)
    })
    netManager.addEventListener("home.home_farm_statue_tab_use_s2c", message =>
      normalEvent.emit(StatueEventDefine.HOME_FARM_STATUE_UPDATE_TAB_IDX, message),
    )
  }

  reqStatueInfo(): void {
    netManager.send("home.home_farm_statue_info_c2s", {})
  }

  /** Draws new attributes for all slots of a tab that aren't locked. */
  reqStatueDraw(tab: number): void {
    netManager.send("home.home_farm_statue_refresh_c2s", { tab })
  }

  reqStatueUnlockBuff(pos: number, tab: number): void {
    this.reqStatueSetBuffLockState(pos, tab)
  }

  /** Locks or releases an attribute, or unlocks its slot. */
  reqStatueSetBuffLockState(pos: number, tab: number): void {
    this.#requestedTabs.set(pos, tab)
    netManager.send("home.home_farm_statue_attr_lock_c2s", { tab, pos })
  }

  sendTabchangeName(tab: number, name: string): void {
    netManager.send("home.home_farm_statue_tab_change_name_c2s", { tab, name })
  }

  sendTabchange(tab: number): void {
    netManager.send("home.home_farm_statue_tab_use_c2s", { tab })
  }

  #onLock(line: StatueAttr): void {
    const tab = this.#requestedTabs.get(line.pos)
    if (!tab) return
    ISN("StatueDataCache").setLine(tab, line)
    normalEvent.emit(StatueEventDefine.HOME_FARM_STATUE_UPDATE_BUFF_LOCK, line)
  }
}
