import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { confirm } from "../../shared/message/confirm"
import { showRules } from "../../shared/message/showRules"
import { FateDataCache } from "./FateDataCache"
import { FateEventDefine } from "./FateDefine"
import { FusionMode } from "./FateInfoView"
import { bestCardsFirst, FateItem } from "./FateItem"
import { choiceGoods, type Holding, showHolding } from "./FateMainView"
import { showCard } from "./showCard"

type Recipe = Row<"Fate_fusion">
type Place = 1 | 2

const EFFECT = "prefab/ui-effect/Qx_tx_wuhunronghe"
const SECOND = 1

class RecipeRow extends ListItem<Recipe, FateMergeView> {
  override onRender({ id, get_fate_id }: Recipe, index: number): void {
    const card = configFate.getDataByKey(get_fate_id)
    showCard(this.view, this.need("card"), card)
    this.need("txtName", Label).text = card?.name ?? ""
    this.need("card/imgSelected").active = index === this.view.curIndex
    this.need("card/imgDot").active = IS(FateDataCache).haveFateRed(id)
  }

  override onItemClick(): void {
    if (this.view.isAnim) return
    this.view.SetIndex(this.index)
    IS(FateDataCache).setFateRed(this.data.id)
    this.need("card/imgDot").active = false
  }
}

class MaterialCell extends ListItem<Holding, FateMergeView> {
  override onRender(holding: Holding): void {
    showHolding(this)
    if (!(holding instanceof FateItem)) return
    const mode = this.view.modeOf(holding)
    const isOut = mode === FusionMode.Look && !this.view.fits(holding)
    this.need("imgSelected").active = mode === FusionMode.Cancel
    this.need("imgShade").active = isOut
    this.need("imgUsed").active = !isOut && IS(FateDataCache).GetWearPos(holding.id) !== null
  }

  override onItemClick(): void {
    if (this.data instanceof FateItem) uiMgr.openView("FateInfoView", this.data, this.view.modeOf(this.data))
    else uiMgr.openView("FateChooseView", this.data)
  }
}

/** Two cards are folded into the one that a recipe names. */
export class FateMergeView extends BaseSubView {
  readonly #cache = IS(FateDataCache)
  readonly #selectFate: Record<Place, FateItem | undefined> = { 1: undefined, 2: undefined }
  #recipes!: UIList<RecipeRow>
  #materials!: UIList<MaterialCell>
  curIndex = -1
  /** The cards are being folded; the request follows. */
  isAnim = false

  override onInit(): void {
    this.#recipes = this.addUIList(this.need("recipes", ScrollView), RecipeRow, true, 0, 0)
    this.#materials = this.addUIList(this.need("materials", ScrollView), MaterialCell, true, 0, 0)
    for (const list of [this.#recipes, this.#materials]) {
      list.selectedMode = SelectedType.SINGLE
      list.repeatEventSingle = true
    }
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
    this.addEvent(FateEventDefine.OnFateInfoUpdate, () => this.UpdateInfo())
    this.addEvent(FateEventDefine.FateMergeSet, this.SetItem)
  }

  override onAfterOpen(): void {
    ISN("FateControl").send_35_12()
    this.#recipes.datas = configFate_fusion.getDatas() ?? []
    this.SetIndex(0)
  }

  override onBeforeClose(): void {
    this.curIndex = -1
    this.isAnim = false
    this.#clear()
  }

  SetIndex(index: number): void {
    if (index === this.curIndex) return
    this.curIndex = index
    this.need("txtDesc", Label).text = this.#recipe?.desc ?? ""
    this.#recipes.updateAll()
    this.UpdateInfo()
  }

  UpdateInfo(): void {
    this.#clear()
    this.updateScroll()
    this.#showTop()
  }

  updateScroll(): void {
    const recipe = this.#recipe
    if (!recipe) return
    const kinds = new Set(recipe.material_fate_id.flat())
    const cards = [...this.#cache.fateList.values()].filter(({ cfg_id }) => kinds.has(cfg_id)).sort(bestCardsFirst)
    const holdings: Holding[] = [...cards, ...choiceGoods()]
    this.#materials.datas = holdings
    this.need("nodeEmpty").active = !holdings.length
  }

  SetItem(id: number, operation: number): void {
    const card = this.#cache.GetFateItem(id)
    if (operation === FusionMode.Cancel) {
      const place = ([1, 2] as const).find(place => this.#selectFate[place]?.id === id)
      if (place) this.#put(place, undefined)
      return
    }
    const place = ([1, 2] as const).find(place => !this.#selectFate[place])
    if (!card || !place) return
    const other = this.#selectFate[place === 1 ? 2 : 1]
    if (!other?.skill || !card.skill) {
      this.#put(place, card)
      return
    }
    confirm(GetLanguage(Texts.OtherHasArt), () => this.#put(place, card))
  }

  /** What can be done with a material, now that others may be chosen. */
  modeOf(card: FateItem): FusionMode {
    if (this.#chosen.includes(card)) return FusionMode.Cancel
    return this.fits(card) && this.#cache.GetWearPos(card.id) === null ? FusionMode.Set : FusionMode.Look
  }

  /** Whether a card, worn or not, goes with what is chosen. */
  fits(card: FateItem): boolean {
    const [first, second] = this.#chosen
    if (!first) return true
    const pairs = this.#recipe?.material_fate_id ?? []
    return !second && pairs.some(([a, b]) => isPair(a, b, first.cfg_id, card.cfg_id))
  }

  get #recipe(): Recipe | undefined {
    return configFate_fusion.getDatas()?.[this.curIndex]
  }

  get #chosen(): FateItem[] {
    return Object.values(this.#selectFate).filter(card => !!card)
  }

  #clear(): void {
    this.#selectFate[1] = this.#selectFate[2] = undefined
  }

  #put(place: Place, card: FateItem | undefined): void {
    this.#selectFate[place] = card
    this.#showTop()
    this.#materials.updateAll()
  }

  #showTop(): void {
    showCard(this, this.need("top/result"), configFate.getDataByKey(this.#recipe?.get_fate_id ?? 0), 1)
    for (const place of [1, 2] as const) {
      const slot = this.need(`top/card${place}`)
      const card = this.#selectFate[place]
      showCard(this, slot, card?.cfg, card?.lv)
      slot.find("imgEmpty")!.active = !card
    }
  }

  #confirm(): void {
    const cards = this.#chosen
    if (cards.length < 2) tip(Texts.PutTwoCards)
    else if (this.isAnim) return
    else if (cards.every(({ skill }) => skill)) confirm(GetLanguage(Texts.OneArtLost), () => this.#merge())
    else this.#merge()
  }

  #merge(): void {
    const recipe = this.#recipe
    // Any change of the cards empties the places meanwhile.
    const ids = this.#chosen.map(({ id }) => id)
    if (!recipe || ids.length < 2 || this.isAnim) return
    this.isAnim = true
    this.addUIEffect(EFFECT, this.need("top"), SECOND, { x: 0, y: 0 })
    this.addTimer(SECOND, 1, () => {
      this.isAnim = false
      if (ids.every(id => this.#cache.GetFateItem(id))) ISN("FateControl").send_35_11(recipe.id, ids)
    })
  }
}

function isPair(a: number, b: number, first: number, second: number): boolean {
  return (a === first && b === second) || (a === second && b === first)
}
