import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { payOrBuy } from "../../shared/payOrBuy"
import { showPrice } from "../../shared/prices"
import { ResItems } from "../../shared/widgets/ResItems"
import { FateDataCache } from "./FateDataCache"
import { FateEventDefine } from "./FateDefine"
import { cardOfGoods, showCard } from "./showCard"

const [RIBBON] = ConfigGlobal.fate_draw_expend[0]![1]
/** From the rarest group on: how many of its cards hang on the tree. */
const shown = [2, 2, 2, 4]

/** Ribbons are tied to a tree, and fate deals cards for them. */
export class FateWishView extends BaseView {
  override fullScreen = true
  readonly #cache = IS(FateDataCache)
  #purse!: ResItems

  override onInit(): void {
    this.#purse = new ResItems(this)
    const explain = () => ISN("BagModel").OpenItemTips(RIBBON, this.#purse.txtNums[0]!.node)
    this.#purse.init([
      { id: RIBBON, jump: explain },
      { id: ItemIdDefine.Diamond, showAdd: true, jump: () => this.#goShopping() },
    ])
    this.#hangCards()
    for (const [i, [count]] of ConfigGlobal.fate_draw_expend.entries()) {
      this.need(`btnWish${i + 1}/Label`, Label).text = `${GetLanguage(Texts.Wish)} ${count}`
      this.onClick(`btnWish${i + 1}`, () => this.#wish(i))
    }
    this.onClick("btnHelp", () => this.#explain(true))
    this.onClick("help", () => this.#explain(false))
    this.onClick("btnPre", () => uiMgr.openView("FateWishpreView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateLotteryUpdate, () => this.#show())
  }

  override onAfterOpen(): void {
    ISN("FateControl").send_35_6()
    this.#explain(false)
    this.#show()
  }

  #show(): void {
    this.#purse.update()
    const points = this.#cache.GetLotteryPoint() ?? 0
    const most = ConfigGlobal.fate_draw_guaranteed
    this.need("blessing/txtBlessing", Label).text = `${points}/${most}`
    this.need("blessing", ProgressBar).progress = points / most
    for (const [i, [, [gtid, count]]] of ConfigGlobal.fate_draw_expend.entries())
      showPrice(this, this.need(`price${i + 1}`), gtid, count)
  }

  #hangCards(): void {
    const cards = [...ConfigGlobal.fate_draw_weight].reverse().flatMap(([, , weight], i) => {
      const rows = configFate_draw.getDataByList("weights", weight) ?? []
      return rows.slice(0, shown[i]).map(({ reward }) => cardOfGoods(reward[0] ?? 0).card)
    })
    for (const [i, card] of cards.entries()) {
      const slot = this.need(`tree/card${i + 1}`)
      showCard(this, slot, card)
      this.onClick(slot, () => card && uiMgr.openView("FateInfoView", card.fate_id, 1))
    }
  }

  #wish(option: number): void {
    const [count, [gtid, price]] = ConfigGlobal.fate_draw_expend[option]!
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

  #explain(on: boolean): void {
    this.need("help").active = on
    this.need("help/txtHelp", Label).text = GetLanguage(Texts.BlessingRules)
  }

  #goShopping(): void {
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Shop, PanelTabType.Shop_Gem, [0])
    this.close()
    uiMgr.close("FateTabView")
  }
}
