import type { RelicInfo, RelicTab } from "../../../../build/generated/messages"
import { LoadoutQueries } from "../../shared/loadouts/LoadoutTabs"

declare global {
  interface Singletons {
    RelicModel: RelicModel
  }
}

/** Read access to the player's relics. */
export class RelicModel extends LoadoutQueries<RelicTab> {
  protected override readonly tabs = ISN("RelicDataCache")

  checkRelicTypeUnlock(place: number): boolean {
    return this.tabs.typeToUnlock.has(place)
  }

  getRelicInfoById(id: number): RelicInfo | undefined {
    return this.tabs.relicIdToInfo.get(id)
  }

  getRelicInfoByCfgId(relicId: number): RelicInfo | undefined {
    return this.#find(({ cfg_id }) => cfg_id === relicId)
  }

  /** Returns the relic at a place of the loadout in use. */
  getRelicInfoByLocation(place: number): RelicInfo | undefined {
    return this.#find(({ location }) => location === place)
  }

  getRelicInfoByTabAndLocation(tab: number, place: number): RelicInfo | undefined {
    const entry = this.getTabInfo(tab)?.pos_info.find(({ k }) => k === place)
    return entry && this.getRelicInfoByCfgId(entry.v)
  }

  getFindCount(): number {
    return this.tabs.findCount
  }

  getMaxRelicCount(): number {
    return this.tabs.maxRelicCount
  }

  /** Returns the ids of a place's relics in the order of the table. */
  getCfgIdsBytype(place: number): readonly number[] | undefined {
    return this.tabs.typeToCfgIds.get(place)
  }

  #find(matches: (relic: RelicInfo) => boolean): RelicInfo | undefined {
    return [...this.tabs.relicIdToInfo.values()].find(matches)
  }
}
