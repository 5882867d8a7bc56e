/*
 * Runs the window in which one card, passed in `openArgs`, is given away or asked for. The current
 * tab picks the kind of trade, and that in turn picks the texts, the counter of trades left and
 * the request to send. Tab changes and update events both end in `#show`, which redraws the counts
 * from the caches. Both buttons go through `#refuseIfImpossible` before a view opens or a question
 * appears.
 */
import { Texts } from "../../../../build/generated/texts"
import { CardDeal, CardGift } from "../../../config/contract/moonCards"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { BAD, coloured, GOOD } from "../../shared/colours"
import { goodsName } from "../../shared/goodsName"
import { confirm } from "../../shared/message/confirm"
import { owned } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ActivityAutumnEventDefine } from "./AutumnDefine"

/** The kind of trade on each tab. */
const deals = [CardDeal.Give, CardDeal.Ask]
/**
 * Texts by kind of trade: the buttons for one player and for everybody, the number of trades left, the refusal if there
 * are none, and the question before a trade with everybody.
 */
const texts = {
  [CardDeal.Give]: {
    one: Texts.GiveToOne,
    all: Texts.OfferToAll,
    left: Texts.GiftsLeftToday,
    refusal: Texts.GivenEnoughToday,
    question: Texts.OfferToEverybodyInTheChat,
  },
  [CardDeal.Ask]: {
    one: Texts.AskOne,
    all: Texts.AskAll,
    left: Texts.RequestsLeftToday,
    refusal: Texts.EnoughRequestsForToday,
    question: Texts.AskChatForCard,
  },
}

/** Gives a card of the moon festival away or requests it, from one player or from everybody in the chat. */
export class ActivityAutumnOperateView extends BaseView {
  /**
   * `declare` only narrows the type and creates no field of its own.
   */
  declare openArgs: [card: number]
  #card!: ItemGrid
  #tabs!: TabRow

  override onInit(): void {
    this.#card = new ItemGrid(this, this.need("itemGrid"))
    // The keys 0 and 1 are the tab numbers, so the order of `deals` has to match `tab0` and `tab1`
    // in the prefab.
    this.#tabs = new TabRow(this, "tabs/tab", deals.keys(), tab => this.#selectTab(tab))
    this.onClick("buttons/btnOne", () => {
      if (!this.#refuseIfImpossible()) uiMgr.openView("ActivityAutumnCardSendView", this.openArgs[0], this.#deal)
    })
    this.onClick("buttons/btnAll", () => this.#tradeWithAll())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityAutumnEventDefine.UpdateActCardInfo, this.#show)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#show)
  }

  /**
   * The slot and the name are set once per opening, as the card stays the same. Later events
   * refresh just the counts and button texts.
   */
  override onAfterOpen(): void {
    this.#card.SetItemId(this.openArgs[0])
    this.need("txtName", Label).text = this.#name
    this.#selectTab(0)
  }

  get #name(): string {
    return goodsName(this.openArgs[0])
  }

  get #deal(): CardDeal {
    return deals[this.#tabs.current]!
  }

  get #left(): number {
    const { send_times, ask_times } = ISN("ActivityAutumnDataCache")
    return this.#deal === CardDeal.Give ? send_times : ask_times
  }

  /**
   * The tab is chosen first because `#show` finds the kind of trade through `#tabs.current`.
   */
  #selectTab(tab: number): void {
    this.#tabs.choose(tab)
    this.#show()
  }

  #show(): void {
    const { one, all, left } = texts[this.#deal]
    const held = owned(this.openArgs[0])
    // One copy is kept back, so 3 held gives "3/1" and a note of 2 spares, 1 held gives "1/1"
    // without a note, and 0 held gives "0/1" in the `BAD` colour.
    const spare = held > 1 ? coloured(textWith(Texts.SparesHeld, held - 1), GOOD) : ""
    const count = `${coloured(held, held ? GOOD : BAD)}/1${spare}`
    this.need("txtHeld", RichText).text = `<b>${textWith(Texts.CardsHeld, count)}</b>`
    this.need("txtLeft", Label).text = textWith(left, Math.max(0, this.#left))
    this.need("buttons/btnOne/Label", Label).text = GetLanguage(one)
    this.need("buttons/btnAll/Label", Label).text = GetLanguage(all)
  }

  /** Shows why a trade isn't possible, and returns true. */
  #refuseIfImpossible(): boolean {
    // The counter is checked first, so its refusal wins if both apply. Giving needs at least two
    // copies, while asking has no condition on the copies held. The 0 stands for no refusal.
    const refusal =
      this.#left <= 0
        ? texts[this.#deal].refusal
        : this.#deal === CardDeal.Give && owned(this.openArgs[0]) <= 1
          ? Texts.NoneToSpare
          : 0
    if (refusal) tip(refusal)
    return !!refusal
  }

  #tradeWithAll(): void {
    const [card] = this.openArgs
    // Read before the question appears, so that the question and the request concern the same kind
    // of trade even if the tab changes in between.
    const deal = this.#deal
    if (this.#refuseIfImpossible()) return
    confirm(textWith(texts[deal].question, this.#name), () => {
      if (deal === CardDeal.Give) ISN("ActivityAutumnControl").send_24_60(card, CardGift.All)
      else ISN("ActivityAutumnControl").send_24_59(card)
    })
  }
}
