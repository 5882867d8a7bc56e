/*
 * Fills the window of one privilege card, where the player can buy it or claim its daily reward.
 * Title, price and pictures are set once per opening in `onAfterOpen`, while ownership, remaining
 * days and buttons are left to `#showState`, which also runs on card events. A claim only sends a
 * request: the reply passes through `PrivilegeControl` into `PrivilegeDataCache`, whose event then
 * refreshes the window.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { OpenFunction } from "../../../config/contract/functions"
import { CardType } from "../../../config/contract/privileges"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { PrivilegeEventDefine } from "./PrivilegeDefine"

/** The line about the wing trials on the permanent card. It is hidden until they are unlocked. */
const TRIALS_LINE = "effects/card2/effect5"

/** Shows a privilege card: its effects, its price or remaining days, and its daily reward. */
export class PrivilegeCardView extends BaseView {
  declare openArgs: [card?: number]

  override onInit(): void {
    this.onClick("buttons/btnBuy", () => {
      const { gift_id = 0 } = configPrivilege_cardtype.getDataByKey(this.#card) ?? {}
      // Ownership is looked up at the moment of the tap, so no payment starts for a card that is
      // already held.
      if (!ISN("PrivilegeDataCache").getPrivilegeCardInfo(this.#card)) ISN("PayDataCache").Pay(gift_id)
    })
    this.onClick("buttons/btnFetch", () => ISN("PrivilegeControl").reqPrivilegeCardReward(this.#card))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PrivilegeEventDefine.PRIVILEGE_CARD_UPDATE, this.#showState)
    // When all rewards are claimed together, this event comes once for each card, so those for
    // other cards are ignored.
    this.addEvent(PrivilegeEventDefine.PRIVILEGE_CARD_FETCH, card => card === this.#card && this.#showState())
  }

  override onAfterOpen(): void {
    // The table must have a row for the card: the next line would throw on undefined.
    const row = configPrivilege_cardtype.getDataByKey(this.#card)!
    const { gift_id, card_poster, card_bg, name_language_id, desc_language_id, rebate } = row
    const { cost_level = 0 } = configPay_mall.getDataByKey(gift_id) ?? {}
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(name_language_id)
    this.need("txtAbout", Label).text = GetLanguage(desc_language_id)
    this.need("buttons/btnBuy/Label", Label).text = ISN("PayDataCache").GetPriceString(cost_level)
    this.need("show/slip").active = !!rebate
    // The rebate may carry its own percent sign: "20%" is handed to `percent` as "20".
    this.need("show/slip/txtSlip", Label).text = percent(String(rebate).replace("%", ""))
    // For card 3 this switches on `card3` and switches off the other columns in the same pass.
    for (const lines of this.need("effects").children) lines.active = lines.name === `card${this.#card}`
    this.#showPicture("show/imgSign", card_poster)
    this.need("imgBack").active = !!card_bg
    this.#showPicture("imgBack", card_bg)
    this.#showState()
  }

  get #card(): CardType {
    return this.openArgs[0] ?? CardType.Month
  }

  #showPicture(path: string, picture: string): void {
    this.loadIcon(this.need(path, Sprite), "icon_privilege_card", picture, undefined, IconAseetType.ICON_SPRITE)
  }

  #showState(): void {
    const cache = ISN("PrivilegeDataCache")
    const card = cache.getPrivilegeCardInfo(this.#card)
    const canFetch = cache.checkPrivilegeCardCanFetch(this.#card)
    this.need("show/txtState", Label).text = GetLanguage(card ? Texts.AlreadyBought : Texts.NotOwned)
    // An `end_time` of 0 leaves the line empty, as does a card that is not held.
    this.need("show/txtTime", Label).text = card?.end_time ? daysText(card.end_time) : ""
    this.need(TRIALS_LINE).active = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_BACK)
    this.need("buttons/btnBuy").active = !card
    this.need("buttons/btnFetch").active = canFetch
    this.need("buttons/btnFetch/red").active = canFetch
    // `checkPrivilegeCardCanFetch` is false for the wing card at all times. Without the last test,
    // that card would be marked as taken from the moment it is held.
    this.need("buttons/imgUsed").active = !!card && !canFetch && this.#card !== CardType.Wing
  }
}

/** Returns the number of days left as a text. A card that ends tonight has one day left. */
function daysText(end: number): string {
  // Both times go from seconds to milliseconds. The extra second turns an end at 23:59:59 into
  // midnight of the next day, which is why the last day still counts as one.
  return textWith(Texts.DaysLeft, TimeUtil.getDeltaDays(TimeUtil.serverTime * 1000, (end + 1) * 1000))
}
