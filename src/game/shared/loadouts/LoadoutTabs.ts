import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { format } from "../../../base/format"

/** One way to wear things: what lies at which place. */
export interface Loadout {
  tab: number
  /** "" until the player gives one. */
  name: string
  /** Places and what is worn there; 0 is nothing. */
  pos_info: KV[]
}

interface LoadoutEvents {
  /** With the tab whose name or layout has changed. */
  changed: Event<[tab: number]>
  chosen: Event<[]>
}

/** Several ways to wear things, of which one is in use, as the server told them last. Each feature has its own store. */
export abstract class LoadoutTabs<Tab extends Loadout = Loadout> {
  /** The tab in use. */
  curTab = 1
  readonly tabToInfo = new Map<number, Tab>()

  protected abstract readonly loadoutEvents: LoadoutEvents
  /** A tab of which nothing is known yet. */
  protected abstract freshTab(tab: number): Tab

  setTabs(tab: number, list: readonly Tab[]): void {
    if (!tab) return
    this.curTab = tab
    for (const entry of list) this.tabToInfo.set(entry.tab, entry)
    for (const entry of list) normalEvent.emit(this.loadoutEvents.changed, entry.tab)
    normalEvent.emit(this.loadoutEvents.chosen)
  }

  setLayout(tab: number, layout: KV[]): void {
    if (!tab) return
    this.tabOf(tab).pos_info = layout
    normalEvent.emit(this.loadoutEvents.changed, tab)
  }

  chooseTab(tab: number): void {
    if (!tab) return
    this.curTab = tab
    normalEvent.emit(this.loadoutEvents.chosen)
  }

  renameTab(tab: number, name: string): void {
    if (!tab) return
    this.tabOf(tab).name = name
    uiMgr.close("TabRenameView")
    normalEvent.emit(this.loadoutEvents.changed, tab)
  }

  /** A tab to write into. */
  tabOf(tab: number): Tab {
    let known = this.tabToInfo.get(tab)
    if (!known) {
      known = this.freshTab(tab)
      this.tabToInfo.set(tab, known)
    }
    return known
  }
}

/** What everybody asks about a feature's tabs. */
export abstract class LoadoutQueries<Tab extends Loadout = Loadout> {
  protected abstract readonly tabs: LoadoutTabs<Tab>

  getCurTab(): number {
    return this.tabs.curTab
  }

  getCurTabInfo(): Tab | undefined {
    return this.getTabInfo(this.tabs.curTab)
  }

  getTabInfo(tab: number): Tab | undefined {
    return this.tabs.tabToInfo.get(tab)
  }

  getTabName(tab: number): string {
    return nameOfTab(tab, this.getTabInfo(tab)?.name)
  }
}

/** The name that the player gave, or the usual one. */
export function nameOfTab(tab: number, name?: string): string {
  return name || format(GetLanguage(Texts.SetNumber), GetLanguage(Texts.FirstNumber - 1 + tab))
}
