import type { EquipInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { SkinType } from "../../../config/contract/character"
import { type FigurePart, HIDDEN_LOOK, hiddenPiece, OWN_LOOK } from "../../../config/contract/equipment"
import { OpenFunction } from "../../../config/contract/functions"
import { textWith } from "../../../core/util/textWith"
import { nameOfTab } from "../../shared/loadouts/LoadoutTabs"
import { type EquipQuality, locationToCanFigure, qualityColours } from "./EquipDefine"

/** Read access to the equipment. `tab` is a preset, by default the one in use. 0 means all presets. */
export abstract class EquipQueries {
  protected readonly cache = ISN("EquipDataCache")

  getEquipList(tab = 0): readonly EquipInfo[] {
    return tab ? this.cache.equipList.filter(piece => piece.tab === tab) : this.cache.equipList
  }

  getWearEquipList(tab = this.#tab): EquipInfo[] {
    return this.getEquipList(tab).filter(({ location }) => location)
  }

  /** Returns the ids of the pieces that are neither worn nor sold. */
  getEmptyEquipIdList(sorted: boolean, tab = this.#tab): number[] {
    const unworn = this.getEquipList(tab).filter(({ location }) => !location)
    const ids = unworn.map(({ equip_id }) => equip_id)
    return sorted ? this.sortBestFirst(ids) : ids
  }

  /** Whether any preset has a piece that is neither worn nor sold. */
  hasWaiting(): boolean {
    return this.cache.equipList.some(({ location }) => !location)
  }

  /** Sorts by quality, then by level, then by age. */
  sortBestFirst(ids: readonly number[]): number[] {
    const keys = new Map(
      ids.map(id => {
        const piece = this.getEquipInfoByEquipId(id)
        const quality = piece ? configEquipment.getDataByKey(piece.config_id)!.quality : 0
        return [id, [quality, piece?.equip_lv ?? 0] as const]
      }),
    )
    return [...ids].sort((a, b) => {
      const [qualityA, levelA] = keys.get(a)!
      const [qualityB, levelB] = keys.get(b)!
      return qualityB - qualityA || levelB - levelA || a - b
    })
  }

  getEquipByLocation(location: number, tab = this.#tab): EquipInfo | undefined {
    return this.getEquipList(tab).find(piece => piece.location === location)
  }

  getEquipInfoByEquipId(id: number): EquipInfo | undefined {
    return this.cache.equipList.find(({ equip_id }) => equip_id === id)
  }

  getBoxInfo() {
    return this.cache.boxInfo
  }

  getEquipQualityNameAndColor(quality: EquipQuality, light = false): { nameStr: string; nameColor: number } {
    const [onDark, onLight] = qualityColours[quality] ?? [0, 0]
    return { nameStr: configColor.getDataByKey(quality)?.name ?? "", nameColor: light ? onDark : onLight }
  }

  getEquipNameShowByEquipConfigId(configId: number, alt = false): { name: string; color: number } {
    const { quality, name } = configEquipment.getDataByKey(configId)!
    const { nameStr, nameColor } = this.getEquipQualityNameAndColor(quality)
    return {
      name: textWith(alt ? Texts.PieceAndQuality : Texts.PieceAndLevel, nameStr, name),
      color: nameColor,
    }
  }

  /** Returns the number of worn pieces of an equipment set. */
  getEquipWearCountBySuitId(suitId: number, tab = this.#tab): number {
    return this.getWearEquipList(tab).filter(
      ({ config_id }) => configEquipment.getDataByKey(config_id)!.suitId === suitId,
    ).length
  }

  /** Whether the player can use a piece's look: because the player has owned it, or by the hero's level. */
  checkEquipGot(configId: number): boolean {
    if (this.cache.equipCidToGot.has(configId)) return true
    const level = configEquipment.getDataByKey(configId)?.unlock_level
    return !!level && ISN("RoleDataCache").GetLevel() >= level
  }

  getEquipFigureByLocation(location: number): number {
    return this.cache.locationToFigure.get(location) ?? OWN_LOOK
  }

  /** Returns the id in `Appearance` that is visible at a location with its current look or another one. 0: none. */
  getShowEquipCfgIdByLocation(location: FigurePart, look = this.getEquipFigureByLocation(location)): number {
    if (look === HIDDEN_LOOK) return hiddenPiece(location, ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Hair))
    return look || this.getWearEquipCfgIdByLocation(location)
  }

  getWearEquipCfgIdByLocation(location: number): number {
    return this.getEquipByLocation(location)?.config_id ?? 0
  }

  checkEquipSkinFunctionOpen(): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_EQUIP_SKIN)
  }

  /** Whether the player can choose the look of a location. */
  checkFigureTipShow(location: number): boolean {
    return locationToCanFigure.has(location) && this.checkEquipSkinFunctionOpen()
  }

  getEquipTabName(tab: number): string {
    return nameOfTab(tab, this.cache.tabInfo.unlock_list.find(({ k }) => k === tab)?.s)
  }

  get #tab(): number {
    return this.cache.tabInfo.tab
  }
}
