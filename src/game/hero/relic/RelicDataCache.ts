import type { RelicInfo, RelicTab } from "../../../../build/generated/messages"
import { getOrAdd } from "../../../base/getOrAdd"
import { PlayerAttr } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { countRed, countReds } from "../../../ui/red/countRed"
import { LoadoutTabs } from "../../shared/loadouts/LoadoutTabs"
import { firstOf, owned } from "../../shared/prices"
import { RELIC_PLACES, RelicEventDefine } from "./RelicDefine"

declare global {
  interface Singletons {
    RelicDataCache: RelicDataCache
  }
}

/** The received state of the player's relics, and their red dots. */
export class RelicDataCache extends LoadoutTabs<RelicTab> {
  /** Relics by their own ids, not those of their rows. */
  readonly relicIdToInfo = new Map<number, RelicInfo>()
  /** Unlocked places. The first relic of a place unlocks it. */
  readonly typeToUnlock = new Set<number>()
  findCount = 0
  /** Ids of the rows in `Relic` by place. */
  readonly typeToCfgIds = new Map<number, number[]>()
  readonly maxRelicCount: number

  protected override readonly loadoutEvents = {
    changed: RelicEventDefine.RELIC_TAB_INFO_UPDATE,
    chosen: RelicEventDefine.RELIC_CUR_TAB_CHANGE,
  }

  constructor() {
    super()
    const rows = configRelic.rows
    this.maxRelicCount = new Set(rows.map(({ id }) => id)).size
    for (const { id, type } of rows.filter(({ level }) => level === 1)) {
      getOrAdd(this.typeToCfgIds, type, () => []).push(id)
    }
  }

  protected override freshTab(tab: number): RelicTab {
    return { tab, name: "", pos_info: [] }
  }

  // Received messages

  initRelicInfo(list: readonly RelicInfo[]): void {
    if (!list.length) return
    for (const relic of list) this.#store(relic)
    normalEvent.emit(RelicEventDefine.RELIC_LIST_UPDATE)
  }

  updateRelicInfo(list: readonly RelicInfo[]): void {
    if (!list.length) return
    for (const relic of list) {
      this.relicIdToInfo.set(relic.id, relic)
      normalEvent.emit(RelicEventDefine.RELIC_INFO_UPDATE, relic.id)
    }
    normalEvent.emit(RelicEventDefine.RELIC_LIST_UPDATE)
  }

  addRelic(relic: RelicInfo): void {
    this.#store(relic)
    normalEvent.emit(RelicEventDefine.RELIC_INFO_ADD, rowOf(relic)?.type)
    uiMgr.openView("RelicGetView", relic.id)
  }

  #store(relic: RelicInfo): void {
    this.relicIdToInfo.set(relic.id, relic)
    this.findCount = this.relicIdToInfo.size
    const row = rowOf(relic)
    if (row) this.typeToUnlock.add(row.type)
  }

  // Red dots

  getRelicFindRedCount(): number {
    if (!isOpen() || this.findCount >= this.maxRelicCount) return 0
    const [gtid, count] = firstOf(configRelic_get.getDataByKey(this.findCount + 1)?.cost)
    return Number(owned(gtid) >= count)
  }

  /** Returns 1 if an unlocked place is empty. */
  getRelicEquipRedCount(): number {
    if (!isOpen()) return 0
    const equipped = new Set([...this.relicIdToInfo.values()].map(({ location }) => location))
    return Number([...this.typeToUnlock].some(place => !equipped.has(place)))
  }

  /** Returns 1 if the player can pay the next level of an equipped relic. */
  getRelicUpgradeCount(): number {
    return Number(isOpen() && RELIC_PLACES.some(place => this.canRaiseAt(place)))
  }

  getRelicRedCount(): number {
    return this.getRelicFindRedCount() + this.getRelicEquipRedCount() + this.getRelicUpgradeCount()
  }

  /** Whether the player can pay the next level of the relic at a place. */
  canRaiseAt(place: number): boolean {
    return [...this.relicIdToInfo.values()].some(relic => relic.location === place && canRaise(relic))
  }

  /** `relicId` is the id of a row. */
  checkCanUpgradeById(relicId: number): boolean {
    const relic = [...this.relicIdToInfo.values()].find(({ cfg_id }) => cfg_id === relicId)
    return !!relic && canRaise(relic)
  }
}

function isOpen(): boolean {
  return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_LEGACY)
}

export function rowOf({ cfg_id, lv }: Pick<RelicInfo, "cfg_id" | "lv">) {
  return configRelic.getDataByKeys("id", cfg_id, "level", lv)
}

function canRaise(relic: RelicInfo): boolean {
  const price = rowOf(relic)?.cost ?? []
  return price.length > 0 && owned(PlayerAttr.ROLE_RELIC_FRAG) >= firstOf(price)[1]
}

const cache = () => ISN("RelicDataCache")
countRed("relic_find", () => cache().getRelicFindRedCount())
countRed("relic_main", () => cache().getRelicRedCount())
countReds(
  () => RELIC_PLACES,
  place => `relicequip-${place}`,
  place => isOpen() && cache().canRaiseAt(place),
)
