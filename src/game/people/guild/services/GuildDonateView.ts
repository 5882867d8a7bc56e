/*
 * Shows what the next donation costs and sends it when the button is tapped. The number of
 * donations already made, read from `GuildDataCache`, picks the price and decides whether the
 * donation is free. A tap changes nothing on screen by itself: the window is drawn again when one
 * of the two events arrives.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { owned, showFree, showPrice } from "../../../shared/prices"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { GuildEventDefine } from "../GuildDefine"

const { guild_donate_cost: costs, guild_donate_reward: rewards } = ConfigGlobal

/** Donates to the guild. The first donation of a day is free, the price of the next ones rises. */
export class GuildDonateView extends BaseView {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("rewards"))
    this.onClick("btnDonate", () => this.#donate())
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUIDE_UPATE_DONATEBTN, this.#show)
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#rewards.show(rewards)
    this.#show()
  }

  get #count(): number {
    return ISN("GuildDataCache").GetDonateNum()
  }

  get #cost(): readonly [gtid: number, price: number] {
    // The count is the index of the next price: after 2 donations, `costs[2]` applies. Past the
    // end, the last price is kept, so `costs` must not be empty.
    return costs[this.#count] ?? costs.at(-1)!
  }

  #show(): void {
    showFree(this.need("btnDonate"), !this.#count, GetLanguage(Texts.DonateMore))
    this.need("cost/txtLeft", Label).text = textWith(Texts.DonationsLeftToday, costs.length - this.#count)
    this.need("cost/price").active = this.#count > 0
    showPrice(this, this.need("cost/price"), ...this.#cost)
  }

  #donate(): void {
    const [gtid, price] = this.#cost
    // At count 0 the donation is free, so what the player owns isn't checked.
    if (this.#count && owned(gtid) < price) tip(Texts.TooLittle)
    else ISN("GuildControl").send_29_17()
  }
}
