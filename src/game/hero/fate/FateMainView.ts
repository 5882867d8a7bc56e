/*
 * Runs the tab where cards are worn. The cache supplies the owned cards and the slot states, and
 * each card update redraws slots, suits and bag through `#show`. A tap on a suit, or on an empty
 * slot, leads to `openBag`, which stores the suit that `#listCards` later reads. When a card needs
 * a slot, an event stores its id as the pending card and shows the mask; the next tap on an
 * occupied slot sends the request, and a tap on the mask cancels it.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { CardMove, FATE_PLACES, PosState } from "../../../config/contract/fate"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { FateEventDefine } from "./FateDefine"
import { bestCardsFirst, FateItem } from "./FateItem"
import { choiceGoods, type Holding, showHolding } from "./holdings"
import { showCard, showPlace } from "./showCard"

type Recipe = Row<"Fate_fusion">
const GUIDE = 3

/** A suit: a recipe's result and its two materials. */
class SuitRow extends ListItem<Recipe, FateMainView> {
  /**
   * `ids` holds the result first and then the materials of the first pair only, so index 0 fills
   * `card1` and the materials fill `card2` and `card3`. The result and the materials use different
   * cache checks for the worn mark.
   */
  override onRender({ get_fate_id, material_fate_id, same_kind }: Recipe): void {
    const cache = ISN("FateDataCache")
    const ids = [get_fate_id, ...(material_fate_id[0] ?? [])]
    this.need("txtName", Label).text = configFate.getDataByKey(get_fate_id)?.name ?? ""
    for (const [i, id] of ids.entries()) {
      const slot = this.need(`card${i + 1}`)
      showCard(this.view, slot, configFate.getDataByKey(id))
      need(slot, "imgUsed").active = i ? cache.CheckSameUseTypeByCfgId(id) !== null : cache.CheckSameUseByCfgId(id)
    }
    // One owned card with a red mark is enough, whichever of the suit's kinds it has.
    this.need("red").active = [...cache.fateList.values()].some(
      ({ cfg_id, is_red }) => is_red && same_kind.includes(cfg_id),
    )
  }

  override onTap(): void {
    this.view.openBag(this.data.id)
  }
}

class BagCell extends ListItem<Holding, FateMainView> {
  override onRender(holding: Holding): void {
    showHolding(this)
    if (!(holding instanceof FateItem)) return
    this.need("imgDot").active = holding.is_red
    this.need("imgUsed").active = ISN("FateDataCache").GetWearPos(holding.id) !== null
  }

  override onTap(): void {
    const { data } = this
    // Goods that let the player choose a card share this list with real cards, and they have no
    // level or slot to show.
    if (!(data instanceof FateItem)) {
      uiMgr.openView("FateChooseView", data)
      return
    }
    uiMgr.openView("FateInfoView", data)
    // The request goes out only for a card that still has its mark.
    if (data.is_red) ISN("FateControl").send_35_15(data.id)
  }
}

/** Tab with the eight card slots, and the player's cards by suit. */
export class FateMainView extends BaseSubView {
  readonly #cache = ISN("FateDataCache")
  #suits!: UIList<SuitRow>
  #bag!: UIList<BagCell>
  /** The card for which the player must choose a slot, or 0. */
  #pendingCard = 0
  /** Id of a suit, or 0. */
  #listedSuit = 0

  override onInit(): void {
    this.#suits = this.addList("suits", SuitRow, { atOnce: true })
    this.#bag = this.addList("bag/cards", BagCell, { atOnce: true })
    for (const place of FATE_PLACES) this.onClick(`ring/place${place}`, () => this.#onSlotClick(place))
    this.onClick("bag/btnBack", () => this.#showBag(false))
    this.onClick("mask", () => this.#setPendingCard(0))
    this.onClick("ring/btnHelp", () => uiMgr.openView("CommonGuideView", GUIDE))
    this.onClick("ring/btnPre", () => uiMgr.openView("FatePreView"))
    this.onClick("ring/btnAttr", () => uiMgr.openView("FateAttrView"))
    this.onClick("ring/btnUse", () => uiMgr.openView("FateUseView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateInfoUpdate, this.#show)
    this.addEvent(FateEventDefine.FateSelectWear, this.#setPendingCard)
  }

  /**
   * The pending card and the bag are reset before `#show` fills the tab, so a reopened tab starts
   * with the list of suits and no mask.
   */
  override onAfterOpen(): void {
    ISN("CommonModel").checkCommonGuideView(GUIDE)
    this.#setPendingCard(0)
    this.#showBag(false)
    this.#show()
    this.#suits.scrollTo(0, 0)
  }

  override onBeforeClose(): void {
    this.#listedSuit = 0
  }

  /**
   * The suit must be stored before `#listCards` runs, because that method takes no argument and
   * reads the field.
   */
  openBag(suit: number): void {
    this.#listedSuit = suit
    this.#showBag(true)
    this.#listCards()
    this.#bag.scrollTo(0, 0)
  }

  #show(): void {
    // Worked out once, since the answer is the same for all slots. The dot then appears on empty
    // slots only.
    const canWear = [...this.#cache.fateList.values()].some(card => this.#cache.canWear(card))
    for (const pos of FATE_PLACES) {
      const slot = this.need(`ring/place${pos}`)
      const place = this.#cache.GetPosInfoByPos(pos)
      showPlace(this, slot, place)
      need(slot, "imgDot").active = canWear && place?.state === PosState.empty
    }
    this.#suits.datas = configFate_fusion.rows
    // The bag may be open when a card changes, so it is refilled along with the suits.
    this.#listCards()
  }

  #showBag(on: boolean): void {
    this.need("bag").active = on
    this.need("suits").active = !on
  }

  #listCards(): void {
    const suit = configFate_fusion.getDataByKey(this.#listedSuit)
    // Without a listed suit the filter drops every card, and only the choice goods remain. The
    // filter also returns a new array, so the sort below doesn't touch the cache.
    const cards = [...this.#cache.fateList.values()].filter(({ cfg_id }) => suit?.same_kind.includes(cfg_id))
    const holdings: Holding[] = [...choiceGoods(), ...cards.sort(bestCardsFirst)]
    this.need("bag/txtName", Label).text = configFate.getDataByKey(suit?.get_fate_id ?? 0)?.name ?? ""
    this.need("bag/nodeEmpty").active = !holdings.length
    this.#bag.datas = holdings
  }

  #onSlotClick(pos: number): void {
    // The order of the cases matters: a locked or empty slot is handled before the pending card is
    // looked at. A slot that the cache doesn't know counts as locked. Positions start at 1 and the
    // config list at 0, so slot 3 reads entry 2.
    const place = this.#cache.GetPosInfoByPos(pos)
    if (!place || place.state === PosState.lock)
      ISN("MessageView").showFlyTip(textWith(Texts.OpensAfterWishes, ConfigGlobal.fate_pos[pos - 1]))
    else if (place.state === PosState.empty) this.#openBestSuit()
    else if (this.#pendingCard) {
      const card = this.#pendingCard
      // A worn card of the same type takes precedence over the tapped slot. If the player taps
      // slot 3 but the cache returns 5 for that type, the request names slot 5.
      ISN("FateControl").send_35_2(CardMove.PutOn, this.#cache.CheckSameUseType(card) ?? pos, card)
      this.#setPendingCard(0)
    } else {
      const card = this.#cache.GetFateItem(place.id)
      if (card) uiMgr.openView("FateInfoView", card)
    }
  }

  /** Opens the suit of the best card that can be worn. */
  #openBestSuit(): void {
    // Level plays no part here, unlike in `bestCardsFirst`; the card id settles ties between
    // copies of one template. `best` is undefined if no card can be worn, and then nothing opens.
    const [best] = [...this.#cache.fateList.values()]
      .filter(card => this.#cache.canWear(card))
      .sort((a, b) => b.cfg.quality - a.cfg.quality || a.cfg_id - b.cfg_id || a.id - b.id)
    const suit = best && configFate_fusion.rows.find(({ same_kind }) => same_kind.includes(best.cfg_id))
    if (suit) this.openBag(suit.id)
  }

  #setPendingCard(card: number): void {
    // The mask shows exactly while a card is pending, so the field should change only through this
    // method.
    this.#pendingCard = card
    this.need("mask").active = card > 0
  }
}
