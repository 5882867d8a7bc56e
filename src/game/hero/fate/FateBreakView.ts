/*
 * Lets the player select unworn fate cards, shows the goods that they yield and asks the server
 * control to dismantle them. `#updateList` decides which cards are listed and empties the
 * selection, while `#showSelection` redraws the cards and the yield from `selectList`. Each change
 * of the selection must therefore end with `#showSelection`. The filter comes back from
 * `FateBreakTipsView` as an event, and the list is rebuilt whenever the fate data changes.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { confirm } from "../../shared/message/confirm"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { filterName, LOWEST_KEPT_QUALITY } from "./breakFilter"
import { FateEventDefine } from "./FateDefine"
import { bestCardsFirst, type FateItem } from "./FateItem"
import { showCard } from "./showCard"

class BreakCell extends ListItem<FateItem, FateBreakView> {
  override onRender({ id, cfg, lv }: FateItem): void {
    showCard(this.view, this.node, cfg, lv)
    // Rows keep no selection of their own; they read the view's set, so they are right only after
    // a redraw.
    this.need("imgSelected").active = this.need("imgUsed").active = this.view.selectList.has(id)
  }

  override onTap(): void {
    this.view.toggle(this.data)
  }
}

/** Tab for dismantling unworn fate cards into goods. */
export class FateBreakView extends BaseSubView {
  /** Ids of the selected cards. */
  readonly selectList = new Set<number>()
  readonly #cache = ISN("FateDataCache")
  #cards!: UIList<BreakCell>
  #yield!: UIList<GoodsCell>
  /** 0: all cards that can be dismantled. */
  #highestQuality = 0
  #isAllSelected = false
  /**
   * The cards that pass the filter, in display order. "Choose all" takes its ids from here.
   */
  #listedCards: FateItem[] = []

  override onInit(): void {
    this.#cards = this.addList("cards", BreakCell, { atOnce: true })
    this.#yield = this.addList("loot", GoodsCell, { atOnce: true })
    this.#yield.lackCenter = true
    this.onClick("choices/btnAll", () => this.#toggleAll())
    // The button serves as the anchor, and the filter tells the list which row to highlight.
    this.onClick("choices/btnType", () =>
      uiMgr.openView("FateBreakTipsView", this.need("choices/btnType"), this.#highestQuality),
    )
    this.onClick("btnBreak", () => this.#confirm())
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateInfoUpdate, this.#updateList)
    this.addEvent(FateEventDefine.FateSelectBreak, this.#setFilter)
  }

  override onAfterOpen(): void {
    this.#setFilter(0)
  }

  override onBeforeClose(): void {
    this.#highestQuality = 0
  }

  toggle({ id }: FateItem): void {
    // `delete` returns true if the card was selected, so one call both tests and removes. Removing
    // a card clears the tick of "Choose all"; adding the last missing card doesn't set it.
    if (this.selectList.delete(id)) this.#setAllSelected(false)
    else this.selectList.add(id)
    this.#showSelection()
  }

  #setFilter(quality: number): void {
    this.#highestQuality = quality
    this.need("choices/btnType/txtName", Label).text = filterName(quality)
    this.#updateList()
  }

  #updateList(): void {
    // A rebuilt list starts with nothing selected, so ids of cards that were dismantled, put on or
    // filtered out can't remain in the set.
    this.#setAllSelected(false)
    this.selectList.clear()
    this.#listedCards = [...this.#cache.fateList.values()]
      .filter(({ id, cfg }) => {
        // A chosen quality includes all lower ones: filter 3 lists 1 to 3. Filter 0 lists
        // everything below `LOWEST_KEPT_QUALITY`, without that quality itself.
        const isListed = this.#highestQuality ? cfg.quality <= this.#highestQuality : cfg.quality < LOWEST_KEPT_QUALITY
        // Only null means unworn, so a card at any position, even 0, is left out.
        return isListed && this.#cache.GetWearPos(id) === null
      })
      .sort(bestCardsFirst)
    this.#cards.datas = this.#listedCards
    this.need("nodeEmpty").active = !this.#listedCards.length
    this.#showSelection()
  }

  #setAllSelected(on: boolean): void {
    this.#isAllSelected = on
    this.need("choices/btnAll/imgOn").active = on
  }

  #toggleAll(): void {
    // The flag is flipped first, and the set is then built from it: all listed cards, or none.
    this.#setAllSelected(!this.#isAllSelected)
    this.selectList.clear()
    if (this.#isAllSelected) for (const { id } of this.#listedCards) this.selectList.add(id)
    this.#showSelection()
  }

  #showSelection(): void {
    this.#cards.updateAll()
    const goods = new Map<number, number>()
    // Goods of the same id are added up, so two cards that yield 10 and 5 of one id show a single
    // entry of 15. A card that is no longer in the cache adds nothing.
    for (const id of this.selectList)
      for (const [gtid, count] of this.#cache.GetFateItem(id)?.lv_cfg?.breakdown_reward ?? [])
        goods.set(gtid, (goods.get(gtid) ?? 0) + count)
    // Sorted by goods id, so the entries don't change places with the order of selection.
    this.#yield.datas = [...goods].sort(([a], [b]) => a - b)
  }

  #confirm(): void {
    // A copy, so the request sends the cards that were selected at the press, even if the
    // selection changes while the question is open.
    const cards = [...this.selectList]
    // One card of at least the rare quality is enough to ask first. An unknown card counts as
    // quality 0.
    const hasRare = cards.some(id => (this.#cache.GetFateItem(id)?.cfg.quality ?? 0) >= ConfigGlobal.rare_fate)
    const dismantle = () => ISN("FateControl").send_35_8(cards)
    // An empty selection ends here with a tip, and no request is sent.
    if (!cards.length) tip(Texts.ChooseCards)
    else if (!hasRare) dismantle()
    // The buttons are swapped, so that nobody dismantles a rare card out of habit.
    else
      confirm(GetLanguage(Texts.TearRareCards), dismantle, {
        exchange: true,
        ensure: GetLanguage(Texts.Cancel),
        cancel: GetLanguage(Texts.Yes),
      })
  }
}
