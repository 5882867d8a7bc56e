import type { KV, Messages } from "../../../../build/generated/messages"
import { BagDataCache } from "./BagDataCache"

declare global {
  interface Singletons {
    BagControl: BagControl
  }
}

/** Speaks with the server about goods. */
export class BagControl {
  /** The next whole bag answers a question; any other may be a part. */
  #asked = false

  constructor() {
    netManager.addEventListener("goods.goods_info_s2c", this.#onInfo, this)
    netManager.addEventListener("goods.goods_change_s2c", ({ goods_list }) =>
      IS(BagDataCache).updateBagInfo(goods_list),
    )
    netManager.addEventListener("goods.goods_compose_skill_pet_s2c", ({ reward_list }) => {
      if (reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
    })
  }

  reqGoodsInfo(): void {
    this.#asked = true
    netManager.send("goods.goods_info_c2s", {})
  }

  /** `goods_id` is the template. A choice item also names what was chosen. */
  reqUseGoods(goods_id: number, num: number, choose_gtid?: number, choose_use?: number): void {
    netManager.send("goods.goods_use_c2s", { goods_id, num, choose_gtid, choose_use })
  }

  reqItemBuy(goods_id: number, num: number): void {
    netManager.send("goods.goods_buy_c2s", { goods_id, num })
  }

  /** `type` 0 for skills, 1 for pets; `once` 1 for all that is possible. The costs are templates and how often. */
  reqGoodsComposeSkillPet(once: number, type: number, cost_list: KV[]): void {
    netManager.send("goods.goods_compose_skill_pet_c2s", { once, type, cost_list })
  }

  #onInfo({ goods_list }: Messages["goods.goods_info_s2c"]): void {
    if (this.#asked) IS(BagDataCache).replaceBagInfo(goods_list)
    else IS(BagDataCache).updateBagInfo(goods_list)
    this.#asked = false
  }
}
