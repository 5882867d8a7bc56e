import type { Feather } from "../../../../build/generated/messages"
import type { Event } from "../../../base/event"
import { printLogErr } from "../../../base/log"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { isKnown, LookState } from "../../shared/looks/looks"
import { firstOf, owned } from "../../shared/prices"
import { FEATHER_ITEM, TALENT_ITEM, WingEvent } from "./WingDefine"

declare global {
  interface Singletons {
    WingDataCache: WingDataCache
  }
}

type Talent = Row<"Back_talent">

const FAMILIES = [1, 2, 3]
const COLOURS = [1, 2, 3]
const MOST_MASTERPIECES = 3

/** The player's wings as the server told them last, which of them are open, and where there is something to do. */
export class WingDataCache {
  isSendProto = false
  /** The pair that is worn; 0: none. */
  wing_id = 0
  feather_list = new Map<number, Feather>()
  talent_list = new Map<number, number>()
  /** Not known before the first answer. */
  skin_list: Map<number, number> | undefined
  skill_use = 0
  collection_list = new Set<number>()
  /** What collections add to every feather's level. */
  bookAddlev = 0

  readonly #featherDots = new Set<number>()
  readonly #talentDots = new Set<number>()
  readonly #familyDots = new Set<number>()
  readonly #bookDots = new Set<number>()
  #skinDot = 0
  #roots: Map<number, number[]> | undefined
  #masterpieces: Map<string, number> | undefined

  // Feathers, and the wings that grow out of them

  GetFeatureInfo(id: number): Feather {
    return this.feather_list.get(id) ?? { cfg_id: id, level: 0, exp: 0 }
  }

  GetBookAddLev(): number {
    return this.bookAddlev
  }

  /** Whether wings are open, and if not, the level that the first feather misses. */
  GetWingIsOpen(id: number): [isOpen: boolean, needed: number] {
    const needs = (ConfigGlobal.back_decoration_unlock.find(([wing]) => wing === id)?.[1] ?? []) as number[][]
    const missing = needs.find(([feather = 0, level = 0]) => {
      const info = this.feather_list.get(feather)
      return !info || info.level + this.bookAddlev < level
    })
    return missing ? [false, missing[1]!] : [true, 0]
  }

  // Wings that are found

  getSkinLevelByID(id: number): number {
    return this.skin_list?.get(id) ?? 0
  }

  checkWingCanShow(id: number): boolean {
    return isKnown(configBack_decoration.getDataByKey(id))
  }

  getWingState(id: number): LookState {
    if (id === this.wing_id) return LookState.InUse
    if (!configBack_skin.getDataByKey(id)) return this.GetWingIsOpen(id)[0] ? LookState.Owned : LookState.NotOwned
    const row = this.#levelOf(id)
    if (!row) return LookState.NotOwned
    if (!row.expend.length) return LookState.Top
    if (this.GetWingCanUp(id)) return LookState.Affordable
    return row.attr.length ? LookState.Owned : LookState.NotOwned
  }

  /** How a wing look stands, for those who only want to know what is owned. */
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
    if (!row) printLogErr("there are no wings", id, level)
    return row
  }

  // Talents

  GetTalentInfo(id: number): number {
    return this.talent_list.get(id) ?? 0
  }

  /** The talents with which a family's threads begin. */
  GetCurTypeAllFirstTalent(family: number): readonly number[] {
    if (!this.#roots) {
      this.#roots = new Map(FAMILIES.map(type => [type, []]))
      for (const { id, level, job_type, condition_1 } of configBack_talent.getDatas() ?? [])
        if (level === 1 && !condition_1.length) this.#roots.get(job_type)?.push(id)
    }
    return this.#roots.get(family) ?? []
  }

  /** The masterpiece at the end of a thread. */
  GetCurTypeMaxTalent(family: number, colour: number): number {
    if (!this.#masterpieces) {
      this.#masterpieces = new Map()
      for (const row of configBack_talent.getDatas() ?? [])
        this.#masterpieces.set(threadOf(row), Math.max(row.id, this.#masterpieces.get(threadOf(row)) ?? 0))
    }
    return this.#masterpieces.get(`${family}/${colour}`) ?? 0
  }

  /** Whether a talent may still be learned: there are no more than three masterpieces. */
  GetTalentlevIsFull(id: number): boolean {
    if (this.#masterpieceAfter(id) !== id) return true
    const all = FAMILIES.flatMap(family => COLOURS.map(colour => this.GetCurTypeMaxTalent(family, colour)))
    return all.filter(masterpiece => this.GetTalentInfo(masterpiece)).length < MOST_MASTERPIECES
  }

  /** Whether a talent is learned, or could be. */
  GetTalentIsActive(id: number): boolean {
    if (this.GetTalentInfo(id)) return true
    const row = configBack_talent.getDataByKey(id)
    if (!row) return false
    if (!row.condition_1.length) {
      const begun = this.GetCurTypeAllFirstTalent(row.job_type).filter(root => this.GetTalentInfo(root))
      return begun.every(root => this.GetTalentInfo(this.#masterpieceAfter(root)))
    }
    const isMet = (list: Talent["condition_1"]) =>
      list.length > 0 && list.every(([before, level]) => this.GetTalentInfo(before!) >= level!)
    return (isMet(row.condition_1) || isMet(row.condition_2)) && this.GetTalentlevIsFull(id)
  }

  #masterpieceAfter(id: number): number {
    const row = configBack_talent.getDataByKey(id)
    return row ? this.GetCurTypeMaxTalent(row.job_type, row.color_type) : 0
  }

  GetCollectionIsActive(id: number): boolean {
    return this.collection_list.has(id)
  }

  // Where there is something to do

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
    return this.#bookDots.has(book)
  }

  GetWingUpgradRed = () => Number(this.#featherDots.size > 0)
  GetWingTalentRed = () => Number(this.#familyDots.size > 0)
  GetSkinRed = () => this.#skinDot
  GetCollectionRed = () => Number(this.#bookDots.size > 0)

  GetWingRed(): number {
    return this.GetWingUpgradRed() + this.GetWingTalentRed() + this.GetSkinRed() + this.GetCollectionRed()
  }

  /** Feathers for whose next level there is enough to eat. */
  UpdateFeatureRed(): void {
    if (!isOpen()) return
    const stock = owned(FEATHER_ITEM)
    this.#featherDots.clear()
    for (const id of stock ? feathers() : []) {
      const { level, exp } = this.GetFeatureInfo(id)
      const next = configBack_level.getDataByKeys("id", id, "level", level + 1)
      if (next && next.era_level !== 1 && stock >= next.expend_exp - exp) this.#featherDots.add(id)
    }
    this.#tell(WingEvent.TYPE_WING_FEATURE_RED_CHANGE)
  }

  /** Talents that can be paid, in the families that the player has begun; at first in all of them. */
  UpdateTalentRed(): void {
    if (!isOpen()) return
    const stock = owned(TALENT_ITEM)
    const begun = FAMILIES.filter(family => this.GetCurTypeAllFirstTalent(family).some(id => this.GetTalentInfo(id)))
    const families = begun.length ? begun : FAMILIES
    this.#talentDots.clear()
    this.#familyDots.clear()
    for (const { id, job_type, level, cost } of configBack_talent.getDatas() ?? []) {
      if (level !== this.GetTalentInfo(id) + 1 || !families.includes(job_type) || !this.GetTalentIsActive(id)) continue
      if (!cost.some(([, count]) => stock >= count!)) continue
      this.#talentDots.add(id)
      this.#familyDots.add(job_type)
    }
    this.#tell(WingEvent.TYPE_WING_TALENT_RED_CHANGE)
  }

  checkSkinRP(): void {
    const isReady = (configBack_skin.getDatas() ?? []).some(
      ({ back_id, skin_level }) => !skin_level && this.checkWingCanShow(back_id) && this.GetWingCanUp(back_id),
    )
    this.#skinDot = Number(isReady)
    this.#tell(WingEvent.TYPE_WING_SKIN_RED_CHANGE)
  }

  /** Sums what collections bring, then looks which others are complete: with the bonus more wings are open. */
  UpdateCollectionRed(): void {
    const before = this.bookAddlev
    const books = this.skin_list ? (configBack_book.getDatas() ?? []) : []
    const active = books.filter(({ id }) => this.GetCollectionIsActive(id))
    this.bookAddlev = active.reduce((sum, { level }) => sum + level, 0)
    this.#bookDots.clear()
    for (const { id, condition } of books)
      if (!this.GetCollectionIsActive(id) && condition.every(wing => this.getWingState(wing) > LookState.NotOwned))
        this.#bookDots.add(id)
    if (this.bookAddlev !== before) normalEvent.emit(WingEvent.TYPE_WING_CHANGE)
    normalEvent.emit(WingEvent.TYPE_WING_BOOK_RED_CHANGE)
  }

  #tell(event: Event<[]>): void {
    normalEvent.emit(event)
  }
}

/** The ids of all feathers. */
export function feathers(): number[] {
  return [...new Set((configBack_level.getDatas() ?? []).map(({ id }) => id))].sort((a, b) => a - b)
}

function isOpen(): boolean {
  return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_BACK)
}

function threadOf({ job_type, color_type }: Talent): string {
  return `${job_type}/${color_type}`
}

const cache = () => ISN("WingDataCache")
countRed("wing_red", () => cache().GetWingRed(), OpenFunction.FUNC_BACK)
countRed(`WingView/tab-${PanelTabType.Wing_Upgrade}`, () => cache().GetWingUpgradRed())
countRed(`WingView/tab-${PanelTabType.Wing_Talent}`, () => cache().GetWingTalentRed())
countRed(`WingView/tab-${PanelTabType.Wing_Skin}`, () => cache().GetSkinRed())
countRed("WingUpgradeView/btnBook", () => cache().GetCollectionRed())
