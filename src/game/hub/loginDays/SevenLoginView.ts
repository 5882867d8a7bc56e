/*
 * Shows one page of seven login days and claims a day's reward on a tap. Opening and both update
 * events lead to `#show`, which gets the page from the cache, has `#showPage` fill the cards if
 * the page changed, and then sets the state of each day. A tap only sends the request: the day
 * turns to claimed once the answer has reached the cache and its event calls `#show`.
 */
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { goodsName } from "../../shared/goodsName"
import { firstOf } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { DAYS } from "./SevenLoginDataCache"
import { SevenLoginDefine } from "./SevenLoginDefine"

/** Rewards for login days, seven per page. */
export class SevenLoginView extends BaseView {
  override poolTime = 3000
  readonly #cache = ISN("SevenLoginDataCache")
  #slots: ItemGrid[] = []
  /**
   * The page on display, counted from 0. -1 stands for none and makes the next `#show` fill the
   * cards.
   */
  #page = -1

  override onInit(): void {
    this.#slots = Array.from({ length: DAYS }, (_, i) => {
      const path = `days/day${i + 1}`
      this.onClick(`${path}/btnClaim`, () => {
        // `#page` is read at the time of the tap, as the cards serve all pages. The third card of
        // the second page claims 7 * 1 + 2 + 1 = 10.
        ISN("SevenLoginControl").reqSevenLoginReward(DAYS * this.#page + i + 1)
        // Prevents a second request for the same day. The next `#show` makes the button usable
        // again.
        this.need(`${path}/btnClaim`, Button).interactable = false
      })
      return new ItemGrid(this, this.need(`${path}/itemGrid`))
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(SevenLoginDefine.SEVEN_LOGIN_INFO_UPDATE, this.#show)
    this.addEvent(SevenLoginDefine.SEVEN_LOGIN_REWARDLIST_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#page = -1
    this.#show()
  }

  #show(): void {
    // The cache returns -1 if no page has an unclaimed reward; the first page is shown then.
    const page = Math.max(0, this.#cache.getCurShowGroup())
    if (page !== this.#page) this.#showPage(page)
    for (let i = 1; i <= DAYS; i++) {
      const day = DAYS * page + i
      const isClaimed = this.#cache.getDayMax.includes(day)
      const isClaimable = day <= this.#cache.day && !isClaimed
      this.need(`days/day${i}/btnClaim`).active = isClaimable
      this.need(`days/day${i}/btnClaim`, Button).interactable = true
      this.need(`days/day${i}/imgDue`).active = isClaimable
      this.need(`days/day${i}/imgPaid`).active = isClaimed
    }
  }

  #showPage(page: number): void {
    this.#page = page
    for (const [i, slot] of this.#slots.entries()) {
      const day = DAYS * page + i + 1
      // A day without a row in the table leaves both values undefined instead of failing here.
      const { goods, big_pic } = configSevenlogin.getDataByKey(day) ?? {}
      const [gtid, count] = firstOf(goods)
      slot.SetItemId(gtid, count)
      if (big_pic) this.loadIcon(need(slot.node, "imgIcon", Sprite), "qd", big_pic)
      this.need(`days/day${i + 1}/txtDay`, Label).text = textWith(Texts.DayNumber, day)
      this.need(`days/day${i + 1}/txtName`, Label).text = goodsName(gtid)
    }
  }
}
