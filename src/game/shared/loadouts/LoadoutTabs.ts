import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { getOrAdd } from "../../../base/getOrAdd"
import { textWith } from "../../../core/util/textWith"

/** A saved set of skills, pets or relics. */
export interface Loadout {
  tab: number
  /** "": the default name. */
  name: string
  /** Slots and the ids that they hold. 0: empty. */
  pos_info: KV[]
}

interface LoadoutEvents {
  /** The name or content of a loadout has changed. */
  changed: Event<[tab: number]>
  chosen: Event<[]>
}

/** A feature's received loadouts, of which one is in use. */
export abstract class LoadoutTabs<Tab extends Loadout = Loadout> {
  /** The tab in use. */
  curTab = 1
  readonly tabToInfo = new Map<number, Tab>()

  protected abstract readonly loadoutEvents: LoadoutEvents
  /** Creates an empty loadout. */
  protected abstract freshTab(tab: number): Tab

  setTabs(tab: number, list: readonly Tab[]): void {
    if (!tab) return
    const isReconnect = this.tabToInfo.size > 0
    this.curTab = tab
    for (const entry of list) this.tabToInfo.set(entry.tab, entry)
    if (!isReconnect) return
    // Updates may have been lost with the connection.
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

  /** Returns a tab's loadout. Creates it if it hasn't been received yet. */
  tabOf(tab: number): Tab {
    return getOrAdd(this.tabToInfo, tab, () => this.freshTab(tab))
  }
}

/** Read access to a feature's loadouts. */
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

/** Returns the name that the player chose, or the default name. */
export function nameOfTab(tab: number, name?: string): string {
  return name || textWith(Texts.SetNumber, GetLanguage(Texts.FirstNumber - 1 + tab))
}
