import { Texts } from "../../../../build/generated/texts"
import type { MallType } from "../../../config/contract/malls"
import { tip } from "../../../ui/text/tip"

declare global {
  interface Singletons {
    MallControl: MallControl
  }
}

/** Sends purchases and requests of all stores that sell for game currencies. */
export class MallControl {
  constructor() {
    netManager.addEventListener("shop.shop_info_s2c", message => ISN("MallDataCache").UpdateInfo(message))
    // The server then sends the new counts as shop_info_s2c.
    netManager.addEventListener("shop.shop_buy_s2c", () => tip(Texts.Bought))
    netManager.addEventListener("shop.shop_limit_time_s2c", message => ISN("MallDataCache").UpdateLimitInfo(message))
  }

  /** Requests how often each row of a store was bought. */
  send_27_1(shop_type: MallType): void {
    netManager.send("shop.shop_info_c2s", { shop_type })
  }

  /** Buys a row `num` times. */
  send_27_2(shop_type: number, shop_id: number, num: number): void {
    netManager.send("shop.shop_buy_c2s", { shop_type, shop_id, num })
  }

  /** Requests the sale periods of a store's limited rows. */
  send_27_3(shop_type: MallType): void {
    netManager.send("shop.shop_limit_time_c2s", { shop_type })
  }
}
