import type { RelicInfo, RelicTab } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { LoadoutTabs } from "../../shared/loadouts/LoadoutTabs"
import { firstOf, owned } from "../../shared/prices"
import { PlayerAttr, RoleEventDefine } from "../role/RoleDefine"
import { RELIC_PLACES, RelicEventDefine } from "./RelicDefine"

declare global {
  interface Singletons {
    RelicDataCache: RelicDataCache
  }
}

/** The player's relics as the server told them last, and where there is something to do about them. */
export class RelicDataCache extends LoadoutTabs<RelicTab> {
  /** By their own ids. */
  readonly relicIdToInfo = new Map<number, RelicInfo>()
  /** A place opens with the first relic for it. */
  readonly typeToUnlock = new Set<number>()
  findCount = 0
  /** The relics of each place, by the ids of their rows. */
  readonly typeToCfgIds = new Map<number, number[]>()
  readonly maxRelicCount: number

  protected override readonly loadoutEvents = {
    changed: RelicEventDefine.RELIC_TAB_INFO_UPDATE,
    chosen: RelicEventDefine.RELIC_CUR_TAB_CHANGE,
  }

  constructor() {
    super()
    const rows = configRelic.getDatas() ?? []
    this.maxRelicCount = new Set(rows.map(({ id }) => id)).size
    for (const { id, type } of rows.filter(({ level }) => level === 1)) {
      const ids = this.typeToCfgIds.get(type)
      if (ids) ids.push(id)
      else this.typeToCfgIds.set(type, [id])
    }
    normalEvent.on(RoleEventDefine.ROLE_RES_UPDATE, this.#onCurrency, this)
    normalEvent.on(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction, this)
  }

  clear(): void {
    normalEvent.off(RoleEventDefine.ROLE_RES_UPDATE, this.#onCurrency, this)
    normalEvent.off(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction, this)
  }

  protected override freshTab(tab: number): RelicTab {
    return { tab, name: "", pos_info: [] }
  }

  // What the server tells

  initRelicInfo(list: readonly RelicInfo[]): void {
    if (!list.length) return
    for (const relic of list) this.#store(relic)
    this.updateRelicFindRed()
    normalEvent.emit(RelicEventDefine.RELIC_LIST_UPDATE)
  }

  updateRelicInfo(list: readonly RelicInfo[]): void {
    if (!list.length) return
    for (const relic of list) {
      this.relicIdToInfo.set(relic.id, relic)
      normalEvent.emit(RelicEventDefine.RELIC_INFO_UPDATE, relic.id)
    }
    normalEvent.emit(RelicEventDefine.RELIC_LIST_UPDATE)
    this.updateRelicEquipRed()
  }

  addRelic(relic: RelicInfo): void {
    this.#store(relic)
    normalEvent.emit(RelicEventDefine.RELIC_INFO_ADD, rowOf(relic)?.type)
    this.updateRelicFindRed()
    uiMgr.openView("RelicGetView", relic.id)
  }

  #store(relic: RelicInfo): void {
    this.relicIdToInfo.set(relic.id, relic)
    this.findCount = this.relicIdToInfo.size
    const row = rowOf(relic)
    if (row) this.typeToUnlock.add(row.type)
  }

  // Where there is something to do

  getRelicFindRedCount(): number {
    if (!isOpen() || this.findCount >= this.maxRelicCount) return 0
    const [gtid, count] = firstOf(configRelic_get.getDataByKey(this.findCount + 1)?.cost)
    return Number(owned(gtid) >= count)
  }

  /** 1 when an open place is empty. */
  getRelicEquipRedCount(): number {
    if (!isOpen()) return 0
    const worn = new Set([...this.relicIdToInfo.values()].map(({ location }) => location))
    return Number([...this.typeToUnlock].some(place => !worn.has(place)))
  }

  /** 1 when a worn relic can be raised; its place shows a dot as well. */
  getRelicUpgradeCount(): number {
    return Number(isOpen() && this.checkUpgradeCount())
  }

  getRelicRedCount(): number {
    return this.getRelicFindRedCount() + this.getRelicEquipRedCount() + this.getRelicUpgradeCount()
  }

  updateRelicFindRed(): void {
    ISN("RedPointMgr").changeValue("relic_find", this.getRelicFindRedCount())
    this.updateRelicEquipRed()
  }

  updateRelicEquipRed(): void {
    ISN("RedPointMgr").changeValue("relic_main", this.getRelicRedCount())
  }

  /** Sets the dots of all places and tells whether one is lit. */
  checkUpgradeCount(): boolean {
    const ready = new Set(
      [...this.relicIdToInfo.values()]
        .filter(relic => relic.location && canRaise(relic))
        .map(({ location }) => location),
    )
    for (const place of RELIC_PLACES) ISN("RedPointMgr").changeValue(`relicequip-${place}`, ready.has(place))
    return ready.size > 0
  }

  checkCanUpgradeById(relicId: number): boolean {
    const relic = [...this.relicIdToInfo.values()].find(({ cfg_id }) => cfg_id === relicId)
    return !!relic && canRaise(relic)
  }

  #onCurrency(id: number): void {
    if (id === PlayerAttr.ROLE_RELIC_FRAG) this.updateRelicFindRed()
  }

  #onFunction(id: OpenFunction): void {
    if (id === OpenFunction.FUNC_LEGACY) this.updateRelicFindRed()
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
