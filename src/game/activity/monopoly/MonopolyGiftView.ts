/*
 * Lists the event's diamond offers and money bundles in one window and links to the double card.
 * Opening it sends requests to the payment and mall controls, and the events registered here run
 * `show`, which rebuilds the list from the current data.
 */
import { ActivityType } from "../../../config/contract/activities"
import { ItemIdDefine } from "../../../config/contract/goods"
import { MallType } from "../../../config/contract/malls"
import { MallEventDefine } from "../../trade/mall/MallDefine"
import { offerOf, rowsOf } from "../../trade/mall/public/MallStore"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { bundlesWithChoices, choiceRules } from "../../trade/payment/public/customBundle"
import { type EventPacks, EventPacksView } from "../common/EventPacksView"
import { sellerOf } from "../common/eventStore"
import { MonopolyEventDefine } from "./MonopolyDefine"

const MONOPOLY = ActivityType.Monopoly
/**
 * A function instead of a value, so that the rules can read the factor anew after the card has
 * been bought.
 */
const multiplier = () => ISN("MonopolyDataCache").multiplier

/** The gift shop on the board. Sells goods for diamonds and bundles for money, and has a free pack. */
export class MonopolyGiftView extends EventPacksView {
  override readonly rules: EventPacks = { ...choiceRules("PayOptionalDetailView", multiplier), type: MONOPOLY }

  override onInit(): void {
    super.onInit()
    this.onClick("btnDouble", () => uiMgr.openView("MonopolyDoubleCardView"))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    // The state of the board is included because it carries `double_card_open`: after a purchase,
    // its arrival hides the button.
    for (const event of [
      PayEventDefine.PAY_CUSTOM_INFO_UPDATE,
      PayEventDefine.PAY_CUSTOM_INFO_SET,
      MallEventDefine.MAll_INFO_UPDATE,
      MonopolyEventDefine.MONO_INFO_BACK,
    ])
      this.addEvent(event, this.show)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    ISN("PayControl").send_19_8()
    ISN("MallControl").send_27_1(MallType.Activity)
  }

  override show(): void {
    // The button is offered only while the factor is still 1.
    this.need("btnDouble").active = multiplier() === 1
    // Keeps a row only if its price is in diamonds and its seller belongs to this event. A row
    // without a seller drops out.
    const offers = rowsOf(MallType.Activity)
      .filter(row => row.price[0] === ItemIdDefine.Diamond && sellerOf(row)?.type === MONOPOLY)
      .map(row => offerOf(row, { marked: ItemIdDefine.Diamond }))
    // The diamond offers come before these bundles in a single group.
    const bundles = bundlesWithChoices(MONOPOLY)
    // Without bundles the list stays as it is.
    if (bundles.length) this.packs.show([{ packs: [...offers, ...bundles] }])
  }
}
