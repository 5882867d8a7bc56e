import type { StatueAttr, StatueTab } from "../../../../build/generated/messages"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { platform } from "../../../engine/platform"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { nameOfTab } from "../../shared/loadouts/LoadoutTabs"
import { owned } from "../../shared/prices"
import type { StatueInfo } from "./StatueControl"
import { NO_ROLL, StatueRowState } from "./StatueDefine"

declare global {
  interface Singletons {
    StatueDataCache: StatueDataCache
  }
}

/** The day on which the player last went to the statue. */
const DAY_KEY = "RedPoint:FarmStatue"

/** The statue as the server told it last, and its red dot at home: once a day, as long as another roll can be paid. */
export class StatueDataCache {
  statueInfo: StatueInfo | undefined

  /** The player has been here today. */
  offRedPoint(): void {
    StorageUtil.set(DAY_KEY, today())
  }

  setTabName({ tab, name }: { tab: number; name: string }): void {
    const entry = this.getTabInfo(tab)
    if (entry) entry.name = name
  }

  /** Takes over one line of a tab, and gives the state that it had. */
  setLine(tab: number, line: StatueAttr): StatueRowState | undefined {
    const lines = this.getTabInfo(tab)?.attr_list
    const index = lines?.findIndex(({ pos }) => pos === line.pos) ?? -1
    if (!lines || index < 0) return undefined
    const before = lines[index]!.is_lock
    lines[index] = line
    return before
  }

  getMaxQualityByLev(level: number): number {
    return Math.max(0, ...(configStatue_level.getDataByKey(level)?.pro_quality ?? []).map(([quality = 0]) => quality))
  }

  getTabInfo(tab: number): StatueTab | undefined {
    return this.statueInfo?.tab_list.find(entry => entry.tab === tab)
  }

  getTabName(tab: number): string {
    return nameOfTab(tab, this.getTabInfo(tab)?.name)
  }

  /** Whether another roll can be paid and the player hasn't been here today. */
  canRoll(): boolean {
    if (!this.statueInfo || StorageUtil.get(DAY_KEY) === today()) return false
    const lines = this.statueInfo?.tab_list.flatMap(({ attr_list }) => attr_list) ?? []
    const locked = lines.filter(({ is_lock }) => is_lock === StatueRowState.BuffLock).length
    const [gtid, price = NO_ROLL] = configStatue_spend.getDataByKey(locked)?.spend ?? []
    return price !== NO_ROLL && owned(gtid!) >= price
  }
}

function today(): string {
  return new Date(platform.date()).toDateString()
}

countRed("MainView/tab-4/farmstatue", () => ISN("StatueDataCache").canRoll(), OpenFunction.FUNC_STATUE)
