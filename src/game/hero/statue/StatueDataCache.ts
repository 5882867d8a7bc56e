import type { StatueAttr, StatueTab } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../config/contract/functions"
import { StatueRowState } from "../../../config/contract/statue"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { platform } from "../../../engine/platform"
import { countRed } from "../../../ui/red/countRed"
import { heroKey } from "../../shared/heroKey"
import { nameOfTab } from "../../shared/loadouts/LoadoutTabs"
import { owned } from "../../shared/prices"
import type { StatueInfo } from "./StatueControl"
import { NO_DRAW } from "./StatueDefine"

declare global {
  interface Singletons {
    StatueDataCache: StatueDataCache
  }
}

/** Returns the storage key of the day on which the hero last opened the statue. */
const dayKey = () => heroKey("RedPoint:FarmStatue")

/** The received state of the statue, and its red dot, which is shown until the statue is opened on that day. */
export class StatueDataCache {
  statueInfo: StatueInfo | undefined

  /** Hides the red dot for today. */
  offRedPoint(): void {
    StorageUtil.set(dayKey(), today())
  }

  setTabName({ tab, name }: { tab: number; name: string }): void {
    const entry = this.getTabInfo(tab)
    if (entry) entry.name = name
  }

  /** Replaces an attribute of a tab. */
  setLine(tab: number, line: StatueAttr): void {
    const lines = this.getTabInfo(tab)?.attr_list
    const index = lines?.findIndex(({ pos }) => pos === line.pos) ?? -1
    if (lines && index >= 0) lines[index] = line
  }

  getMaxQualityByLev(level: number): number {
    return Math.max(0, ...(configStatue_level.getDataByKey(level)?.pro_quality ?? []).map(([quality]) => quality))
  }

  getTabInfo(tab: number): StatueTab | undefined {
    return this.statueInfo?.tab_list.find(entry => entry.tab === tab)
  }

  getTabName(tab: number): string {
    return nameOfTab(tab, this.getTabInfo(tab)?.name)
  }

  /** Whether the player can pay a draw and hasn't opened the statue today. */
  hasRed(): boolean {
    if (!this.statueInfo || StorageUtil.get(dayKey()) === today()) return false
    const lines = this.statueInfo?.tab_list.flatMap(({ attr_list }) => attr_list) ?? []
    const locked = lines.filter(({ is_lock }) => is_lock === StatueRowState.BuffLock).length
    const [gtid, price = NO_DRAW] = configStatue_spend.getDataByKey(locked)?.spend ?? []
    return price !== NO_DRAW && owned(gtid!) >= price
  }
}

function today(): string {
  return new Date(platform.date()).toDateString()
}

countRed("MainView/tab-4/farmstatue", () => ISN("StatueDataCache").hasRed(), OpenFunction.FUNC_STATUE)
