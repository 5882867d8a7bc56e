/*
 * Runs the wishing page, where each entry of fate_draw_expend holds a number of draws and the
 * goods id and amount they cost. Entry 0 drives btnWish1 and price1, entry 1 the second pair.
 * Setup fills the button labels and the preview once from config; #update repaints resources,
 * blessing and prices on opening and after a lottery event. A wish is first checked for room, and
 * its request is sent from the callback given to payOrBuy.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { quickTaps } from "../../../engine/quickTaps"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { NEUTRAL } from "../../shared/colours"
import { payOrBuy } from "../../shared/payOrBuy"
import { owned, showPrice } from "../../shared/prices"
import { ResItems } from "../../shared/widgets/ResItems"
import { FateEventDefine } from "./FateDefine"
import { cardOfGoods, showCard } from "./showCard"

/**
 * The goods id that the first draw option costs; it heads the resource strip.
 */
const [WISH_ITEM] = ConfigGlobal.fate_draw_expend[0][1]
/** How many cards of each draw group the preview shows, starting with the rarest group. */
const previewCounts = [2, 2, 2, 4]

/** Draws fate cards in exchange for wish items (ribbons), once or ten times. */
export class FateWishView extends BaseView {
  override fullScreen = true
  readonly #cache = ISN("FateDataCache")
  #resources!: ResItems

  override onInit(): void {
    this.#resources = new ResItems(this)
    // txtNums is read at the tap, so this function can be written before init runs.
    const showItemTips = () => ISN("BagModel").OpenItemTips(WISH_ITEM, this.#resources.txtNums[0]!.node)
    this.#resources.init([
      { id: WISH_ITEM, jump: showItemTips },
      { id: ItemIdDefine.Diamond, showAdd: true, jump: () => this.#openGemShop() },
    ])
    this.#showPreview()
    for (const [i, [count]] of ConfigGlobal.fate_draw_expend.entries()) {
      this.need(`btnWish${i + 1}/Label`, Label).text = `${GetLanguage(Texts.Wish)} ${count}`
      this.onClick(`btnWish${i + 1}`, () => this.#wish(i))
    }
    this.onClick("btnHelp", () => this.#showHelp(true))
    this.onClick("help", () => this.#showHelp(false))
    this.onClick("btnPre", () => uiMgr.openView("FateWishpreView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateLotteryUpdate, () => {
      this.#update()
      // A quick second tap must not draw again before the reward window opens.
      for (const button of ["btnWish1", "btnWish2"]) quickTaps.markChanged(this.need(button))
    })
  }

  override onAfterOpen(): void {
    ISN("FateControl").send_35_6()
    this.#showHelp(false)
    // Paints the cached values at once; a later lottery event repaints them.
    this.#update()
  }

  #update(): void {
    this.#resources.update()
    const points = this.#cache.GetLotteryPoint() ?? 0
    const full = ConfigGlobal.fate_draw_guaranteed
    this.need("blessing/txtBlessing", Label).text = `${points}/${full}`
    // With 50 points of 200, the label reads 50/200 and the bar stands at 0.25.
    this.need("blessing", ProgressBar).progress = points / full
    for (const [i, [, [gtid, count]]] of ConfigGlobal.fate_draw_expend.entries()) {
      showPrice(this, this.need(`price${i + 1}`), gtid, count)
      // Must follow showPrice, so that the neutral colour of an affordable price is set last.
      if (owned(gtid) >= count) this.need(`price${i + 1}/txtPrice`, Label).color = NEUTRAL
    }
  }

  #showPreview(): void {
    // The copy matters: reverse works in place, and FateWishpreView reads the same table in its
    // own order. After reversing, group i takes previewCounts[i]; a group without a count would
    // put all its rows in the preview.
    const cards = [...ConfigGlobal.fate_draw_weight].reverse().flatMap(([, , weight], i) => {
      const rows = configFate_draw.getDataByList("weights", weight) ?? []
      return rows.slice(0, previewCounts[i]).map(({ reward }) => cardOfGoods(reward[0] ?? 0).card)
    })
    for (const [i, card] of cards.entries()) {
      const slot = this.need(`tree/card${i + 1}`)
      showCard(this, slot, card)
      this.onClick(slot, () => card && uiMgr.openView("FateInfoView", card.fate_id, 1))
    }
  }

  #wish(option: number): void {
    const [count, [gtid, price]] = ConfigGlobal.fate_draw_expend[option]!
    // With no room left, the player gets a tip, and neither payment nor request starts.
    if (this.#cache.IsMax()) {
      tip(Texts.CardsFull)
      return
    }
    payOrBuy(
      gtid,
      price,
      { question: Texts.SpendOnTheMissing, tooFew: Texts.TooFewDiamonds, todayTog: `Fatepray_${gtid}` },
      () => ISN("FateControl").send_35_7(count),
    )
  }

  #showHelp(on: boolean): void {
    this.need("help").active = on
    this.need("help/txtHelp", Label).text = GetLanguage(Texts.BlessingRules)
  }

  #openGemShop(): void {
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Shop, PanelTabType.Shop_Gem, [0])
    this.close()
    uiMgr.close("FateTabView")
  }
}
