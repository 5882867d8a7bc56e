/*
 * Runs the fusion tab. Selecting a recipe sets `curIndex`, from which the recipe, its description
 * and the list of materials follow. Materials enter and leave the two slots through the
 * `FateMergeSet` event, and each change redraws the marks in the list, since `modeOf` depends on
 * the slots. The button leads through `#confirm` to `#fuse`, which plays the effect and then sends
 * the request. Any card update clears the slots and rebuilds the list, so a selection never
 * outlives the data it was made from.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { confirm } from "../../shared/message/confirm"
import { showRules } from "../../shared/message/showRules"
import { FateEventDefine } from "./FateDefine"
import { FusionMode } from "./FateInfoView"
import { bestCardsFirst, FateItem } from "./FateItem"
import { choiceGoods, type Holding, showHolding } from "./holdings"
import { showCard } from "./showCard"

type Recipe = Row<"Fate_fusion">
type Slot = 1 | 2

const EFFECT = "prefab/ui-effect/Qx_tx_wuhunronghe"
/**
 * Serves both as the length of the effect and as the delay before the request, which keeps the two
 * in step.
 */
const EFFECT_SECONDS = 1

class RecipeRow extends ListItem<Recipe, FateMergeView> {
  override onRender({ id, get_fate_id }: Recipe, index: number): void {
    const card = configFate.getDataByKey(get_fate_id)
    showCard(this.view, this.need("card"), card)
    this.need("txtName", Label).text = card?.name ?? ""
    this.need("card/imgSelected").active = index === this.view.curIndex
    this.need("card/imgDot").active = ISN("FateDataCache").haveFateRed(id)
  }

  override onTap(): void {
    // `#fuse` has already taken its recipe, so a switch during the effect would show a different
    // recipe from the one being fused.
    if (this.view.isAnim) return
    this.view.SetIndex(this.index)
    ISN("FateDataCache").setFateRed(this.data.id)
    // `SetIndex` does nothing if this recipe is already selected, and otherwise asks for the
    // redraw before the mark is cleared. The dot is therefore turned off here.
    this.need("card/imgDot").active = false
  }
}

class MaterialCell extends ListItem<Holding, FateMergeView> {
  override onRender(holding: Holding): void {
    showHolding(this)
    if (!(holding instanceof FateItem)) return
    const mode = this.view.modeOf(holding)
    // `Look` has two causes, which this separates. A card that doesn't fit the selection is
    // shaded; one that fits but is worn gets the used mark. A card with both problems is only
    // shaded.
    const isUnsuitable = mode === FusionMode.Look && !this.view.fits(holding)
    this.need("imgSelected").active = mode === FusionMode.Cancel
    this.need("imgShade").active = isUnsuitable
    this.need("imgUsed").active = mode === FusionMode.Look && !isUnsuitable
  }

  override onTap(): void {
    if (this.data instanceof FateItem) uiMgr.openView("FateInfoView", this.data, this.view.modeOf(this.data))
    else uiMgr.openView("FateChooseView", this.data)
  }
}

/** Tab for fusing two cards into the card that a recipe names. */
export class FateMergeView extends BaseSubView {
  readonly #cache = ISN("FateDataCache")
  /**
   * The numeric keys keep slot 1 ahead of slot 2 when `#selected` reads the values.
   */
  readonly #selectFate: Record<Slot, FateItem | undefined> = { 1: undefined, 2: undefined }
  #recipes!: UIList<RecipeRow>
  #materials!: UIList<MaterialCell>
  /** Index of the selected recipe, or -1 while the tab is closed. */
  curIndex = -1
  /** Whether the fusion effect is playing. The request is sent when it ends. */
  isAnim = false

  override onInit(): void {
    this.#recipes = this.addList("recipes", RecipeRow, { atOnce: true })
    this.#materials = this.addList("materials", MaterialCell, { atOnce: true })
    this.onClick("top/result", () => this.#recipe && uiMgr.openView("FateInfoView", this.#recipe.get_fate_id, 1))
    for (const place of [1, 2] as const)
      this.onClick(`top/card${place}`, () => {
        const card = this.#selectFate[place]
        if (card) uiMgr.openView("FateInfoView", card, FusionMode.Cancel)
      })
    this.onClick("btnMerge", () => this.#confirm())
    this.onClick("top/btnHelp", () => showRules(Texts.FoldingRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateInfoUpdate, this.UpdateInfo)
    this.addEvent(FateEventDefine.FateMergeSet, this.SetItem)
  }

  override onAfterOpen(): void {
    ISN("FateControl").send_35_12()
    this.#recipes.datas = configFate_fusion.rows
    // `curIndex` is -1 at this point, so the call isn't taken for a repeated selection and fills
    // the whole tab.
    this.SetIndex(0)
  }

  override onBeforeClose(): void {
    // Index -1 has no recipe, and it lets the next opening select recipe 0 again.
    this.curIndex = -1
    this.isAnim = false
    this.#clearSlots()
  }

  SetIndex(index: number): void {
    if (index === this.curIndex) return
    this.curIndex = index
    this.need("txtDesc", Label).text = this.#recipe?.desc ?? ""
    this.#recipes.updateAll()
    this.UpdateInfo()
  }

  UpdateInfo(): void {
    // The slots are emptied before the list is filled, because the cells ask `modeOf` for their
    // marks and would otherwise show the old selection.
    this.#clearSlots()
    this.updateScroll()
    this.#showSlots()
  }

  updateScroll(): void {
    const recipe = this.#recipe
    if (!recipe) return
    // Merges all pairs of the recipe. For example, [[11, 12], [11, 13]] gives the kinds 11, 12 and
    // 13, with 11 listed once.
    const kinds = new Set(recipe.material_fate_id.flat())
    const cards = [...this.#cache.fateList.values()].filter(({ cfg_id }) => kinds.has(cfg_id)).sort(bestCardsFirst)
    const holdings: Holding[] = [...cards, ...choiceGoods()]
    this.#materials.datas = holdings
    this.need("nodeEmpty").active = !holdings.length
  }

  SetItem(id: number, operation: number): void {
    const card = this.#cache.GetFateItem(id)
    // `Cancel` frees the slot that holds the card; any other operation puts the card into the
    // first free slot. Nothing happens if both slots are full or the card is no longer owned.
    if (operation === FusionMode.Cancel) {
      const place = ([1, 2] as const).find(place => this.#selectFate[place]?.id === id)
      if (place) this.#fillSlot(place, undefined)
      return
    }
    const place = ([1, 2] as const).find(place => !this.#selectFate[place])
    if (!card || !place) return
    const other = this.#selectFate[place === 1 ? 2 : 1]
    // The question is needed only if both cards have a skill, since one of the two is lost in the
    // fusion.
    if (!other?.skill || !card.skill) {
      this.#fillSlot(place, card)
      return
    }
    confirm(GetLanguage(Texts.OtherHasArt), () => this.#fillSlot(place, card))
  }

  /** Returns what the player can do with a material, depending on the materials already selected. */
  modeOf(card: FateItem): FusionMode {
    // Compares objects, not ids. This works because the slots hold the cache's own cards and a
    // level-up keeps the object.
    if (this.#selected.includes(card)) return FusionMode.Cancel
    return this.fits(card) && this.#cache.GetWearPos(card.id) === null ? FusionMode.Set : FusionMode.Look
  }

  /** Whether a card can be combined with the selected materials. Ignores whether the card is worn. */
  fits(card: FateItem): boolean {
    // `first` is the only selected card, whichever slot it is in. With the pairs [11, 12] and [11,
    // 13] and card 12 selected, 11 fits but 13 doesn't. Once both slots are full, nothing fits.
    const [first, second] = this.#selected
    if (!first) return true
    const pairs = this.#recipe?.material_fate_id ?? []
    return !second && pairs.some(([a, b]) => isPair(a, b, first.cfg_id, card.cfg_id))
  }

  get #recipe(): Recipe | undefined {
    return configFate_fusion.rows[this.curIndex]
  }

  get #selected(): FateItem[] {
    return Object.values(this.#selectFate).filter(card => !!card)
  }

  #clearSlots(): void {
    this.#selectFate[1] = this.#selectFate[2] = undefined
  }

  #fillSlot(place: Slot, card: FateItem | undefined): void {
    this.#selectFate[place] = card
    this.#showSlots()
    // One change can alter the mark of every material, so all cells are redrawn.
    this.#materials.updateAll()
  }

  #showSlots(): void {
    showCard(this, this.need("top/result"), configFate.getDataByKey(this.#recipe?.get_fate_id ?? 0), 1)
    for (const place of [1, 2] as const) {
      const slot = this.need(`top/card${place}`)
      const card = this.#selectFate[place]
      showCard(this, slot, card?.cfg, card?.lv)
      need(slot, "imgEmpty").active = !card
    }
  }

  #confirm(): void {
    // Checked in this order so that a missing card gives a tip, a running effect swallows the tap,
    // and the question about the lost skill comes only for a fusion that can start.
    const cards = this.#selected
    if (cards.length < 2) tip(Texts.PutTwoCards)
    else if (this.isAnim) return
    else if (cards.every(({ skill }) => skill)) confirm(GetLanguage(Texts.OneArtLost), () => this.#fuse())
    else this.#fuse()
  }

  #fuse(): void {
    const recipe = this.#recipe
    // Every card update empties the material slots, so their ids are stored here.
    const ids = this.#selected.map(({ id }) => id)
    // Checked again because the confirmation may be answered after an update has emptied the
    // slots.
    if (!recipe || ids.length < 2 || this.isAnim) return
    this.isAnim = true
    this.addUIEffect(EFFECT, this.need("top"), EFFECT_SECONDS, { x: 0, y: -315 })
    this.after(EFFECT_SECONDS, () => {
      // Reset before the check below, so that recipes can be tapped again even if no request is
      // sent.
      this.isAnim = false
      // A material may have gone while the effect played.
      if (!ids.every(id => this.#cache.GetFateItem(id))) return
      // The server refuses a fusion while the choice of an earlier one is pending. That choice opens again.
      ISN("FateControl").send_35_12()
      ISN("FateControl").send_35_11(recipe.id, ids)
    })
  }
}

/**
 * The order in which the cards were selected doesn't matter: the pair 11 and 12 matches 12 then
 * 11. A pair of equal kinds needs two cards of that kind.
 */
function isPair(a: number, b: number, first: number, second: number): boolean {
  return (a === first && b === second) || (a === second && b === first)
}
