import type { KV, Messages } from "../../../../build/generated/messages"
import type { ComposeAmount, ComposeKind } from "../../../config/contract/goods"

declare global {
  interface Singletons {
    BagControl: BagControl
  }
}

/** Sends requests about goods and receives the replies. */
export class BagControl {
  /** Whether the next list answers a request and contains the whole bag. Other lists may contain parts of it. */
  #isRequested = false

  constructor() {
    netManager.addEventListener("goods.goods_info_s2c", this.#onInfo, this)
    netManager.addEventListener("goods.goods_change_s2c", ({ goods_list }) =>
      ISN("BagDataCache").updateBagInfo(goods_list),
    )
    netManager.addEventListener("goods.goods_compose_skill_pet_s2c", ({ reward_list }) => {
      if (reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
    })
  }

  reqGoodsInfo(): void {
    this.#isRequested = true
    netManager.send("goods.goods_info_c2s", {})
  }

  /** `goods_id` is a `gtid`. For a choice item, `choose_gtid` is the chosen item. */
  reqUseGoods(goods_id: number, num: number, choose_gtid?: number, choose_use?: number): void {
    netManager.send("goods.goods_use_c2s", { goods_id, num, choose_gtid, choose_use })
  }

  reqItemBuy(goods_id: number, num: number): void {
    netManager.send("goods.goods_buy_c2s", { goods_id, num })
  }

  /** `cost_list`: each `gtid` and how often. */
  reqGoodsComposeSkillPet(once: ComposeAmount, type: ComposeKind, cost_list: KV[]): void {
    netManager.send("goods.goods_compose_skill_pet_c2s", { once, type, cost_list })
  }

  #onInfo({ goods_list }: Messages["goods.goods_info_s2c"]): void {
    if (this.#isRequested) ISN("BagDataCache").replaceBagInfo(goods_list)
    else ISN("BagDataCache").updateBagInfo(goods_list)
    this.#isRequested = false
  }
}
