import type { BundleChoice } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { tip } from "../../../ui/text/tip"
import { PayEventDefine } from "./PayDefine"
import { PopUpOffers } from "./PopUpOffers"

declare global {
  interface Singletons {
    PayControl: PayControl
  }
}

/** Sends requests about bundles and receives their state, which the server also sends without a request. */
export class PayControl implements Control {
  /** The last received total of the player's payments. */
  #total = Number.POSITIVE_INFINITY
  /** Whether the connection is new, and the server hasn't sent the total yet. */
  #isNewConnection = false

  constructor() {
    controlMgr.addControl(this)
    const cache = ISN("PayDataCache")
    const offers = IS(PopUpOffers)
    netManager.addEventListener("pay_mall.pay_mall_info_s2c", message => {
      // Known bundles of this type that the list lacks are removed, which is a change, too.
      const known = [...cache.payGiftInfo.values()].flatMap(({ id, type }) => (type === message.type ? id : []))
      offers.take(cache.updateList(message))
      cache.emitChanged([...known, ...message.pay_mall_list.map(({ bundle_id }) => bundle_id)])
    })
    netManager.addEventListener("pay_mall.pay_mall_update_s2c", ({ pay_mall }) => {
      if (!pay_mall) return
      cache.update(pay_mall)
      cache.emitChanged([pay_mall.bundle_id])
    })
    netManager.addEventListener("pay_mall.pay_mall_reward_s2c", ({ bundle_id }) => {
      tip(Texts.ItsYours)
      cache.setClaimed(bundle_id)
    })
    netManager.addEventListener("pay_mall.pay_mall_recharge_s2c", ({ order_id, money }) => {
      announcePurchase()
      if (money > 0 && order_id) NativeToJs.noticePayFinish({ money: String(money), orderId: order_id })
    })
    netManager.addEventListener("pay_mall.role_pay_info_s2c", message => {
      // The confirmation of a purchase was lost with the connection.
      const isMissed = this.#isNewConnection && message.total_money > this.#total
      this.#isNewConnection = false
      this.#total = message.total_money
      cache.setSpent(message)
      if (isMissed) announcePurchase()
    })
    netManager.addEventListener("pay_mall.pay_mall_custom_mall_info_s2c", ({ list }) => cache.setChoices(list))
    netManager.addEventListener("pay_mall.pay_mall_custom_mall_set_s2c", ({ update_info }) => {
      if (update_info) cache.setChoice(update_info)
    })
    netManager.addEventListener("pay_mall.pay_official_reward_s2c", ({ is_red }) => cache.setOfficialReward(is_red))
  }

  onLogin(): void {
    this.#isNewConnection = true
  }

  onReconnect(): void {
    this.onLogin()
  }

  /** Claims a free bundle, or the reward of a purchase. */
  send_19_2(bundle_id: number): void {
    netManager.send("pay_mall.pay_mall_reward_c2s", { bundle_id })
  }

  /** Buys a bundle with vouchers. */
  send_19_5(bundle_id: number): void {
    netManager.send("pay_mall.fake_recharge_c2s", { bundle_id })
  }

  /** Requests the goods that the player has chosen for bundles. */
  send_19_8(): void {
    netManager.send("pay_mall.pay_mall_custom_mall_info_c2s", {})
  }

  /** Saves the goods that the player has chosen for a bundle. */
  send_19_9(set_info: BundleChoice): void {
    netManager.send("pay_mall.pay_mall_custom_mall_set_c2s", { set_info })
  }

  /** Claims the reward of the publisher's own shop. */
  send_19_12(): void {
    netManager.send("pay_mall.pay_official_reward_c2s", {})
  }
}

function announcePurchase(): void {
  tip(Texts.PurchaseArrived)
  normalEvent.emit(PayEventDefine.PAY_RECHARGE_SUCCESS)
}
