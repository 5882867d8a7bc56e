import type { GoodsStack } from "../../../../build/generated/messages"
import { BagEventDefine } from "./BagDefine"

declare global {
  interface Singletons {
    BagDataCache: BagDataCache
  }
}

/** The received stacks of items in the player's bag. */
export class BagDataCache {
  readonly goodsIdToInfo = new Map<number, GoodsStack>()
  /** Each `gtid` and the ids of its stacks. */
  readonly goodsGtidToIds = new Map<number, number[]>()

  /** Applies a list of changed stacks. Stacks with 0 items are removed. */
  updateBagInfo(list: readonly GoodsStack[] = []): void {
    if (!list.length) return
    for (const stack of list) {
      const held = this.goodsIdToInfo.get(stack.goods_id)
      if (stack.num > 0) this.#put(stack)
      else if (held) this.#remove(held)
      else continue
      // Some servers send removed stacks without their `gtid`.
      const gtid = stack.goods_gtid || held?.goods_gtid || 0
      normalEvent.emit(BagEventDefine.GOODS_INFO_UPDATE, stack.goods_id, gtid)
    }
    normalEvent.emit(BagEventDefine.GOODS_LIST_UPDATE)
  }

  /** Applies a list of the whole bag. Stacks that are not in the list are removed. */
  replaceBagInfo(list: readonly GoodsStack[]): void {
    if (!list.length) return
    const listed = new Set(list.map(stack => stack.goods_id))
    const gone = [...this.goodsIdToInfo.values()].filter(stack => !listed.has(stack.goods_id))
    this.updateBagInfo([...list, ...gone.map(stack => ({ ...stack, num: 0 }))])
  }

  #put(stack: GoodsStack): void {
    const held = this.goodsIdToInfo.get(stack.goods_id)
    if (held && held.goods_gtid !== stack.goods_gtid) this.#remove(held)
    this.goodsIdToInfo.set(stack.goods_id, stack)
    const ids = this.goodsGtidToIds.get(stack.goods_gtid)
    if (!ids) this.goodsGtidToIds.set(stack.goods_gtid, [stack.goods_id])
    else if (!ids.includes(stack.goods_id)) ids.push(stack.goods_id)
  }

  #remove({ goods_id, goods_gtid }: GoodsStack): void {
    this.goodsIdToInfo.delete(goods_id)
    const ids = this.goodsGtidToIds.get(goods_gtid)!
    ids.splice(ids.indexOf(goods_id), 1)
  }
}
