import type { Feather } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../config/contract/functions"
import { FEATHER_ITEM, TALENT_ITEM } from "../../../config/contract/goods"
import { MAX_FINAL_TALENTS } from "../../../config/contract/wings"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { isKnown, LookState } from "../../shared/looks/looks"
import { firstOf, owned } from "../../shared/prices"
import { FAMILIES, WingEvent } from "./WingDefine"

declare global {
  interface Singletons {
    WingDataCache: WingDataCache
  }
}

type Talent = Row<"Back_talent">

const COLOURS = [1, 2, 3]

/** The received state of the player's wings, the rules for unlocking them, and their red dots. */
export class WingDataCache {
  isSendProto = false
  /** Id of the worn wings; 0: none. */
  wing_id = 0
  /** Feathers by id. */
  feather_list = new Map<number, Feather>()
  /** Levels by talent. */
  talent_list = new Map<number, number>()
  /** Levels by wings. Undefined until the first reply. */
  skin_list: Map<number, number> | undefined
  /** Id of the wings whose skill is in use; 0: none. */
  skill_use = 0
  collection_list = new Set<number>()
  /** Levels that the activated collections add to every feather. */
  bookAddlev = 0

  readonly #featherDots = new Set<number>()
  readonly #talentDots = new Set<number>()
  readonly #familyDots = new Set<number>()
  #skinDot = 0
  #roots: Map<number, number[]> | undefined
  #finalTalents: Map<string, number> | undefined

  // Feathers, and the wings that they unlock

  GetFeatureInfo(id: number): Feather {
    return this.feather_list.get(id) ?? { cfg_id: id, level: 0, exp: 0 }
  }

  GetBookAddLev(): number {
    return this.bookAddlev
  }

  /**
   * Returns whether wings are unlocked, and if not, the level that the first insufficient feather needs. `bonus` is added
   * to the level of every feather.
   */
  GetWingIsOpen(id: number, bonus = this.bookAddlev): [isUnlocked: boolean, neededLevel: number] {
    const needs = ConfigGlobal.back_decoration_unlock.find(([wing]) => wing === id)?.[1] ?? []
    const missing = needs.find(([feather, level]) => {
      const info = this.feather_list.get(feather)
      return !info || info.level + bonus < level
    })
    return missing ? [false, missing[1]] : [true, 0]
  }

  // Wings that are unlocked with goods

  getSkinLevelByID(id: number): number {
    return this.skin_list?.get(id) ?? 0
  }

  checkWingCanShow(id: number): boolean {
    return isKnown(configBack_decoration.getDataByKey(id))
  }

  getWingState(id: number, bonus = this.bookAddlev): LookState {
    if (id === this.wing_id) return LookState.InUse
    if (!configBack_skin.getDataByKey(id))
      return this.GetWingIsOpen(id, bonus)[0] ? LookState.Owned : LookState.NotOwned
    const row = this.#levelOf(id)
    if (!row) return LookState.NotOwned
    if (!row.expend.length) return LookState.Top
    if (this.GetWingCanUp(id)) return LookState.Affordable
    return row.attr.length ? LookState.Owned : LookState.NotOwned
  }

  /** Like `getWingState`, but owned wings are never `Affordable`. */
  getAllWingState(id: number): LookState {
    const state = this.getWingState(id)
    return state === LookState.Affordable && this.getSkinLevelByID(id) ? LookState.Owned : state
  }

  GetWingCanUp(id: number): boolean {
    const price = this.#levelOf(id)?.expend ?? []
    const [gtid, count] = firstOf(price)
    return price.length > 0 && owned(gtid) >= count
  }

  #levelOf(id: number) {
    const level = this.getSkinLevelByID(id)
    const row = configBack_skin.getDataByKeys("back_id", id, "skin_level", level)
    if (!row) printLogErr("no row in Back_skin", id, level)
    return row
  }

  // Talents

  GetTalentInfo(id: number): number {
    return this.talent_list.get(id) ?? 0
  }

  /** Returns the talents without conditions of a family. Each is the root of a branch. */
  GetCurTypeAllFirstTalent(family: number): readonly number[] {
    if (!this.#roots) {
      this.#roots = new Map(FAMILIES.map(type => [type, []]))
      for (const { id, level, job_type, condition_1 } of configBack_talent.rows)
        if (level === 1 && !condition_1.length) this.#roots.get(job_type)?.push(id)
    }
    return this.#roots.get(family) ?? []
  }

  /** Returns the final talent of a branch. */
  GetCurTypeMaxTalent(family: number, colour: number): number {
    if (!this.#finalTalents) {
      this.#finalTalents = new Map()
      for (const row of configBack_talent.rows)
        this.#finalTalents.set(branchOf(row), Math.max(row.id, this.#finalTalents.get(branchOf(row)) ?? 0))
    }
    return this.#finalTalents.get(`${family}/${colour}`) ?? 0
  }

  /** Returns false for a final talent if the player has learned three others. */
  GetTalentlevIsFull(id: number): boolean {
    if (this.#finalTalentAfter(id) !== id) return true
    const all = FAMILIES.flatMap(family => COLOURS.map(colour => this.GetCurTypeMaxTalent(family, colour)))
    return all.filter(talent => this.GetTalentInfo(talent)).length < MAX_FINAL_TALENTS
  }

  /** Whether a talent is learned or can be learned. */
  GetTalentIsActive(id: number): boolean {
    if (this.GetTalentInfo(id)) return true
    const row = configBack_talent.getDataByKey(id)
    if (!row) return false
    if (!row.condition_1.length) {
      const started = this.GetCurTypeAllFirstTalent(row.job_type).filter(root => this.GetTalentInfo(root))
      return started.every(root => this.GetTalentInfo(this.#finalTalentAfter(root)))
    }
    const isMet = (list: Talent["condition_1"]) =>
      list.length > 0 && list.every(([before, level]) => this.GetTalentInfo(before) >= level)
    return (isMet(row.condition_1) || isMet(row.condition_2)) && this.GetTalentlevIsFull(id)
  }

  #finalTalentAfter(id: number): number {
    const row = configBack_talent.getDataByKey(id)
    return row ? this.GetCurTypeMaxTalent(row.job_type, row.color_type) : 0
  }

  GetCollectionIsActive(id: number): boolean {
    return this.collection_list.has(id)
  }

  // Red dots

  GetWingRedById(feather: number): number {
    return Number(this.#featherDots.has(feather))
  }

  GetTalenTypeRed(family: number): boolean {
    return this.#familyDots.has(family)
  }

  GetTalenRedById(talent: number): boolean {
    return this.#talentDots.has(talent)
  }

  GetCollectionRedById(book: number): boolean {
    return this.#completeBooks().includes(book)
  }

  GetWingUpgradRed = () => Number(this.#featherDots.size > 0)
  GetWingTalentRed = () => Number(this.#familyDots.size > 0)
  GetSkinRed = () => this.#skinDot
  GetCollectionRed = () => Number(this.#completeBooks().length > 0)

  GetWingRed(): number {
    return this.GetWingUpgradRed() + this.GetWingTalentRed() + this.GetSkinRed() + this.GetCollectionRed()
  }

  /** Recounts the feathers whose next level the player can pay. */
  UpdateFeatureRed(): void {
    if (!isOpen()) return
    const stock = owned(FEATHER_ITEM)
    this.#featherDots.clear()
    for (const id of stock ? featherIds() : []) {
      const { level, exp } = this.GetFeatureInfo(id)
      const next = configBack_level.getDataByKeys("id", id, "level", level + 1)
      if (next && next.era_level !== 1 && stock >= next.expend_exp - exp) this.#featherDots.add(id)
    }
    normalEvent.emit(WingEvent.TYPE_WING_FEATURE_RED_CHANGE)
  }

  /** Recounts the talents that the player can pay, in the families with a learned talent. Without any, all count. */
  UpdateTalentRed(): void {
    if (!isOpen()) return
    const stock = owned(TALENT_ITEM)
    const started = FAMILIES.filter(family => this.GetCurTypeAllFirstTalent(family).some(id => this.GetTalentInfo(id)))
    const families = started.length ? started : FAMILIES
    this.#talentDots.clear()
    this.#familyDots.clear()
    for (const { id, job_type, level, cost } of configBack_talent.rows) {
      if (level !== this.GetTalentInfo(id) + 1 || !families.includes(job_type) || !this.GetTalentIsActive(id)) continue
      if (!cost.some(([, count]) => stock >= count)) continue
      this.#talentDots.add(id)
      this.#familyDots.add(job_type)
    }
    normalEvent.emit(WingEvent.TYPE_WING_TALENT_RED_CHANGE)
  }

  checkSkinRP(): void {
    const isReady = configBack_skin.rows.some(
      ({ back_id, skin_level }) => !skin_level && this.checkWingCanShow(back_id) && this.GetWingCanUp(back_id),
    )
    this.#skinDot = Number(isReady)
    normalEvent.emit(WingEvent.TYPE_WING_SKIN_RED_CHANGE)
  }

  /** Sums the bonus of the activated collections. */
  UpdateCollectionRed(): void {
    const before = this.bookAddlev
    const active = this.#books.filter(({ id }) => this.GetCollectionIsActive(id))
    this.bookAddlev = active.reduce((sum, { level }) => sum + level, 0)
    if (this.bookAddlev !== before) normalEvent.emit(WingEvent.TYPE_WING_CHANGE)
    normalEvent.emit(WingEvent.TYPE_WING_BOOK_RED_CHANGE)
  }

  /** The collections, or none until the first reply. */
  get #books(): readonly Row<"Back_book">[] {
    return this.skin_list ? configBack_book.rows : []
  }

  /** Returns the collections that can be activated. The bonus of a collection only counts for those after it. */
  #completeBooks(): number[] {
    let bonus = 0
    const complete: number[] = []
    for (const { id, condition, level } of this.#books)
      if (this.GetCollectionIsActive(id)) bonus += level
      else if (condition.every(wing => this.getWingState(wing, bonus) > LookState.NotOwned)) complete.push(id)
    return complete
  }
}

/** Returns the ids of all feathers in ascending order. */
export function featherIds(): number[] {
  return [...new Set(configBack_level.rows.map(({ id }) => id))].sort((a, b) => a - b)
}

function isOpen(): boolean {
  return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_BACK)
}

function branchOf({ job_type, color_type }: Talent): string {
  return `${job_type}/${color_type}`
}

const cache = () => ISN("WingDataCache")
countRed("wing_red", () => cache().GetWingRed(), OpenFunction.FUNC_BACK)
countRed(`WingView/tab-${PanelTabType.Wing_Upgrade}`, () => cache().GetWingUpgradRed())
countRed(`WingView/tab-${PanelTabType.Wing_Talent}`, () => cache().GetWingTalentRed())
countRed(`WingView/tab-${PanelTabType.Wing_Skin}`, () => cache().GetSkinRed())
countRed("WingUpgradeView/btnBook", () => cache().GetCollectionRed())
