/*
 * Holds the player's fate cards and slots as the server reports them, and answers what the views
 * and red dots ask about them. Replies change the stored state, and events on `normalEvent` then
 * tell open views to read it again. Most answers are derived from the two maps at the time of the
 * call, so nothing else has to be kept in step. The red dots of the fusion recipes are different:
 * they are computed once a day and then stored on the device. The counters registered at the end
 * connect the red dot queries with the interface.
 */
import type { FateCardInfo, FatePosInfo, Messages } from "../../../../build/generated/messages"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { CardUpdate, CHOICE_PENDING, PosState } from "../../../config/contract/fate"
import { OpenFunction } from "../../../config/contract/functions"
import { FATE_REWARD } from "../../../config/contract/trials"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { heroKey } from "../../shared/heroKey"
import { FateEventDefine } from "./FateDefine"
import { FateItem } from "./FateItem"

declare global {
  interface Singletons {
    FateDataCache: FateDataCache
  }
}

const { Fate_Main, Fate_Get, Fate_Merge } = PanelTabType

/** The player's fate cards, and the eight slots in which they are worn. */
export class FateDataCache {
  /**
   * Keyed by `pos_id`. A full update replaces the whole map, so a reference from GetPosInfo
   * shouldn't be kept across updates.
   */
  posInfo = new Map<number, FatePosInfo>()
  /**
   * Keyed by the card's own id, not by its template `cfg_id`, so two copies of the same card are
   * two entries.
   */
  readonly fateList = new Map<number, FateItem>()
  /** Blessing points towards the next guaranteed draw. Undefined until the first reply. */
  lotteryPoint: number | undefined
  /** The slot whose card is displayed on the hero, or 0 if the player has chosen none. */
  showPos = 0
  /** Recipes with a red dot: they were possible at the day's first login, and the player hasn't viewed them yet. */
  mergeRedInfo: number[] = []

  /**
   * The cache listens for these events itself, so the dungeon view opens after a fight without any
   * other fate view being open.
   */
  constructor() {
    normalEvent.on(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, this.onChapterBattleResult, this)
    normalEvent.on(ChapterEventDefine.BATTLE_STATE, this.onChapterBattleSatate, this)
  }

  GetPosInfo(): ReadonlyMap<number, FatePosInfo> {
    return this.posInfo
  }

  GetPosInfoByPos(pos: number): FatePosInfo | undefined {
    return this.posInfo.get(pos)
  }

  GetShowPos(): number {
    return this.showPos
  }

  /** Returns the card displayed on the hero: the chosen one, or that of the first filled slot. */
  GetShowFate(): FateItem | null | undefined {
    // A slot that isn't known and a slot whose id is 0 both lead to the fallback below.
    const chosen = this.posInfo.get(this.showPos)?.id
    if (chosen) return this.fateList.get(chosen)
    // The places are sorted by number. If slots 5 and 2 are filled and none is chosen, the card of
    // slot 2 is displayed.
    const [first] = this.#wornPlaces
    return first ? this.fateList.get(first.id) : null
  }

  GetFateList(): ReadonlyMap<number, FateItem> {
    return this.fateList
  }

  GetFateItem(id: number): FateItem | undefined {
    return this.fateList.get(id)
  }

  GetLotteryPoint(): number | undefined {
    return this.lotteryPoint
  }

  GetEmptyPos(): number | null {
    // Finds the lowest number among the slots in the empty state. Slots in any other state are
    // passed over, and null means that none is free.
    return this.#places.find(({ state }) => state === PosState.empty)?.pos_id ?? null
  }

  GetWearPos(card: number): number | null {
    return this.#places.find(({ id }) => id === card)?.pos_id ?? null
  }

  /** Returns the slot of a worn card that can't be worn together with this one, or null. */
  CheckSameUseType(card: number): number | null {
    // An unknown card gives null, the same answer as a card without a rival.
    const item = this.fateList.get(card)
    return item ? this.CheckSameUseTypeByCfgId(item.cfg_id) : null
  }

  CheckSameUseTypeByCfgId(template: number): number | null {
    // Asks the lists of the worn cards, not that of the given template. An exclusion therefore
    // works in both directions only if the tables name it in both rows.
    const rival = this.#wornPlaces.find(({ id }) => this.fateList.get(id)?.cfg.mutually_exclusive.includes(template))
    return rival?.pos_id ?? null
  }

  CheckSameUseByCfgId(template: number): boolean {
    // Compares templates, so a second copy of a worn card counts as in use too.
    return this.#wornPlaces.some(({ id }) => this.fateList.get(id)?.cfg_id === template)
  }

  /** Whether a card isn't worn, and no worn card excludes it. */
  canWear({ id }: FateItem): boolean {
    return this.GetWearPos(id) === null && this.CheckSameUseType(id) === null
  }

  IsMax(): boolean {
    // Worn cards count as well, because they stay in `fateList`.
    return this.fateList.size >= ConfigGlobal.fate_bag_limit
  }

  haveFateRed(recipe: number): boolean {
    return this.mergeRedInfo.includes(recipe)
  }

  /** Whether the player has two cards of these templates that can be fused. Worn cards can't. */
  haveTwoFate(a: number, b: number): boolean {
    const cards = [...this.fateList.values()].filter(({ id }) => this.GetWearPos(id) === null)
    const count = (template: number) => cards.filter(({ cfg_id }) => cfg_id === template).length
    // A recipe may need two copies of one template. For (5, 5) a single card 5 is not enough,
    // while (5, 6) needs one of each.
    return a === b ? count(a) >= 2 : count(a) > 0 && count(b) > 0
  }

  // Red dots

  GetFateRed(): number {
    // Returns 0 before adding up the tabs, because their own counts don't all check whether the
    // function is open.
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FATE)) return 0
    return this.GetMainTabRed() + this.GetGetTabRed() + this.GetMergeRed()
  }

  GetMainTabRed(): number {
    const cards = [...this.fateList.values()]
    // A free slot alone gives no red dot: there must also be an unworn card that no worn card
    // excludes.
    const canFill = this.GetEmptyPos() !== null && cards.some(card => this.canWear(card))
    // Each of the two reasons adds at most 1. A fillable slot and five new cards give 2, not 6.
    return Number(canFill) + Number(cards.some(({ is_red }) => is_red))
  }

  GetGetTabRed(): number {
    const { ext = [] } = chapterDataCache.getDungeonInfoByID(ChapterType.Fate)
    // The daily reward waits as long as its entry is there with a value other than 0.
    return Number(ext.some(({ k, v }) => k === FATE_REWARD && v !== 0))
  }

  GetMergeRed(): number {
    const isOpen = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FATE_FUSION)
    return Number(isOpen && this.mergeRedInfo.length > 0)
  }

  /** Removes the red dot of a recipe. */
  setFateRed(recipe: number): void {
    // Without a dot there is nothing to change, and the write to the device is saved.
    if (!this.haveFateRed(recipe)) return
    this.mergeRedInfo = this.mergeRedInfo.filter(id => id !== recipe)
    this.#saveMergeRed()
  }

  // Replies and updates

  UpdateInfo({ show_pos_id, fate_pos_list, fate_list }: Messages["fate.fate_info_s2c"]): void {
    this.showPos = show_pos_id
    // The slots must be set before UpdateItemList, which emits the event at its end. Listeners
    // then look up slots and cards together.
    this.#setPlaces(fate_pos_list)
    const ids = new Set(fate_list.map(({ id }) => id))
    // Drops the cards that the server no longer lists. The others stay in the map, so that
    // UpdateItemList can update their objects instead of replacing them. A Map allows keys to be
    // deleted while they are iterated.
    for (const id of this.fateList.keys()) if (!ids.has(id)) this.fateList.delete(id)
    this.UpdateItemList(fate_list)
    // Must follow the updates of slots and cards, because haveTwoFate counts the cards and leaves
    // out the worn ones.
    this.#refreshFateMergeRed()
    // The reply to a skill choice may have been lost with the connection. A pending choice opens again.
    if (!uiMgr.getOpenView("FateMergeChooseView")) return
    uiMgr.close("FateMergeChooseView")
    ISN("FateControl").send_35_12()
  }

  /** Skips cards without a row in the tables. */
  UpdateItemList(list: readonly FateCardInfo[]): void {
    for (const info of list) {
      if (!configFate.getDataByKey(info.cfg_id)) continue
      // A known card keeps its object. FateInfoView holds such an object in its arguments and
      // would show old values if it were replaced here.
      const known = this.fateList.get(info.id)
      if (known) known.update(info)
      else this.fateList.set(info.id, new FateItem(info))
    }
    // Emitted once for the whole list, even if it is empty. UpdateMerge relies on this: it removes
    // cards first and emits nothing itself.
    normalEvent.emit(FateEventDefine.OnFateInfoUpdate)
  }

  UpdateInfoAdd({ type, fate_list }: Messages["fate.fate_update_s2c"]): void {
    if (type === CardUpdate.Removed) this.#remove(fate_list.map(({ id }) => id))
    else this.UpdateItemList(fate_list)
  }

  UpdatePosAdd({ fate_pos_list }: Messages["fate.fate_pos_update_s2c"]): void {
    this.#setPlaces(fate_pos_list)
    normalEvent.emit(FateEventDefine.OnFateInfoUpdate)
  }

  UpdateInlay({ fate_pos }: Messages["fate.fate_inlay_s2c"]): void {
    this.posInfo.set(fate_pos.pos_id, fate_pos)
    normalEvent.emit(FateEventDefine.OnFateInfoUpdate)
  }

  /**
   * Shared by the replies to raising, resetting and reading a card, since each of them carries one
   * card in `fate`.
   */
  UpdateCard({ fate }: { readonly fate: FateCardInfo }): void {
    this.UpdateItemList([fate])
  }

  UpdateLottery({ pray_point }: Messages["fate.fate_pray_info_s2c"]): void {
    this.lotteryPoint = pray_point
    normalEvent.emit(FateEventDefine.OnFateLotteryUpdate)
  }

  UpdateBreak({ id_list }: Messages["fate.fate_dismantle_s2c"]): void {
    this.#remove(id_list)
    normalEvent.emit(FateEventDefine.OnFateInfoUpdate)
  }

  UpdateMerge({ new_fate, id_list, reward_list }: Messages["fate.fate_fusion_s2c"]): void {
    // The materials go before the new card is added, so the one event shows the finished exchange.
    // The view opens last, when the new id can already be found in the cache.
    this.#remove(id_list)
    this.UpdateItemList([new_fate])
    uiMgr.openView("FateMergeGetView", new_fate.id, reward_list)
  }

  UpdateMergeSkill(info: Messages["fate.fate_fusion_info_s2c"]): void {
    this.#remove(info.id_list)
    // Without a pending choice the reply ends here, with neither an event nor a view.
    if (info.type !== CHOICE_PENDING) return
    normalEvent.emit(FateEventDefine.OnFateInfoUpdate)
    uiMgr.openView("FateMergeChooseView", info)
  }

  UpdateMergeChoose({ new_fate, reward_list }: Messages["fate.fate_fusion_choose_s2c"]): void {
    uiMgr.close("FateMergeChooseView")
    this.UpdateItemList([new_fate])
    uiMgr.openView("FateMergeGetView", new_fate.id, reward_list)
  }

  UpdateShowPos({ show_pos_id }: Messages["fate.fate_show_choose_s2c"]): void {
    this.showPos = show_pos_id
    normalEvent.emit(FateEventDefine.OnFateInfoUpdate)
  }

  // Return from the fate dungeon

  onChapterBattleResult(_chapter: number, type: ChapterType): void {
    if (type === ChapterType.Fate) uiMgr.openView("FateGungeonView")
  }

  onChapterBattleSatate(type: ChapterType, isRunning: boolean): void {
    if (type === ChapterType.Fate && !isRunning) uiMgr.openView("FateGungeonView")
  }

  get #places(): FatePosInfo[] {
    // A Map keeps the order of insertion, so a copy is sorted by number. This makes each search
    // for the first match end at the lowest slot.
    return [...this.posInfo.values()].sort((a, b) => a.pos_id - b.pos_id)
  }

  get #wornPlaces(): FatePosInfo[] {
    return this.#places.filter(({ state }) => state === PosState.Equipped)
  }

  #setPlaces(list: readonly FatePosInfo[]): void {
    // Slots absent from the list are forgotten, so it must contain all of them. If a number occurs
    // twice, the last entry counts.
    this.posInfo = new Map(list.map(place => [place.pos_id, place]))
  }

  #remove(ids: readonly number[]): void {
    for (const id of ids) this.fateList.delete(id)
  }

  /** Computes the recipes with a red dot once a day, and stores them on the device. */
  #refreshFateMergeRed(): void {
    const date = TimeUtil.ServerDate(TimeUtil.serverTime * 1000)
    // The day comes from the server's clock, so changing the clock of the device doesn't start a
    // new one.
    const today = `#${date.year}#${date.month}#${date.day}`
    const [dateKey, listKey] = this.#mergeRedKeys
    // Later logins on the same day take the stored list. Recipes already viewed are missing from
    // it, so their dots don't come back.
    if (StorageUtil.get(dateKey, false) === today) {
      this.mergeRedInfo = StorageUtil.get<number[]>(listKey) || []
      return
    }
    StorageUtil.set(dateKey, today)
    // Each recipe lists alternative pairs of templates, and one possible pair is enough. With one
    // unworn 5 and one unworn 6, the pairs (5, 5) and (5, 6) make the recipe possible through the
    // second.
    this.mergeRedInfo = configFate_fusion.rows
      .filter(({ material_fate_id }) => material_fate_id.some(([a, b]) => this.haveTwoFate(a, b)))
      .map(({ id }) => id)
    this.#saveMergeRed()
  }

  #saveMergeRed(): void {
    // Written after the daily computation and after each removed dot, so the stored list matches
    // the one in memory.
    StorageUtil.set(this.#mergeRedKeys[1], JSON.stringify(this.mergeRedInfo))
  }

  get #mergeRedKeys(): readonly [date: string, list: string] {
    return [heroKey("fateMergeRedDate"), heroKey("fateMergeRedInfo")]
  }
}

function tabRed(tab: PanelTabType): string {
  return `FateTabView/tab-${tab}`
}

/**
 * Looks up the cache at each count instead of when the module loads.
 */
const cache = () => ISN("FateDataCache")
countRed("fate_main", () => cache().GetFateRed())
countRed(tabRed(Fate_Main), () => cache().GetMainTabRed())
countRed(tabRed(Fate_Get), () => cache().GetGetTabRed())
// Uses the same count as the tab that contains the button, so both dots appear and vanish
// together.
countRed("FateGetView/btnFight", () => cache().GetGetTabRed())
countRed(tabRed(Fate_Merge), () => cache().GetMergeRed())
