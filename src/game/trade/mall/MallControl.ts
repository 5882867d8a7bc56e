import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { MallDataCache } from "./MallDataCache"

declare global {
  interface Singletons {
    MallControl: MallControl
  }
}

/** Buys in every store that sells for currencies of the game. A store asks when it opens. */
export class MallControl {
  constructor() {
    netManager.addEventListener("shop.shop_info_s2c", message => IS(MallDataCache).UpdateInfo(message))
    // What has been bought by now comes with the next counts.
    netManager.addEventListener("shop.shop_buy_s2c", () => tip(Texts.Bought))
    netManager.addEventListener("shop.shop_limit_time_s2c", message => IS(MallDataCache).UpdateLimitInfo(message))
  }

  /** Asks how often each row of a store was bought. */
  send_27_1(shop_type: number): void {
    netManager.send("shop.shop_info_c2s", { shop_type })
  }

  /** Buys a row so many times. */
  send_27_2(shop_type: number, shop_id: number, num: number): void {
    netManager.send("shop.shop_buy_c2s", { shop_type, shop_id, num })
  }

  /** Asks when the limited rows of a store are on sale. */
  send_27_3(shop_type: number): void {
    netManager.send("shop.shop_limit_time_c2s", { shop_type })
  }
}
