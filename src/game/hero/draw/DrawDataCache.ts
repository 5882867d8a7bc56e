/*
 * Keeps the latest state of the pools and announces changes on `normalEvent` after storing them.
 */
import type { PoolInfo } from "../../../../build/generated/messages"
import { DrawEventDefine } from "./DrawDefine"

declare global {
  interface Singletons {
    DrawDataCache: DrawDataCache
  }
}

/** The received state of the pools. */
export class DrawDataCache {
  poolList: PoolInfo[] = []
  hasInit = false

  initDrawInfo(list: PoolInfo[]): void {
    this.poolList = list
    // The first list is stored without an event.
    if (this.hasInit) normalEvent.emit(DrawEventDefine.DRAW_POOL_LIST_UPDATE)
    this.hasInit = true
  }

  updateDrawInfo(pool: PoolInfo): void {
    const index = this.poolList.findIndex(({ pool_id }) => pool_id === pool.pool_id)
    const previous = this.poolList[index]
    // A pool that is not in the list is ignored.
    if (!previous) return
    this.poolList[index] = pool
    // Going from level 0 to 1 doesn't count as a rise, from 1 to 2 does.
    const hasRisen = previous.pool_lv > 0 && previous.pool_lv !== pool.pool_lv
    normalEvent.emit(DrawEventDefine.DRAW_POOL_UPDATE, pool.pool_id, hasRisen)
  }

  getPoolList(): readonly PoolInfo[] {
    return this.poolList
  }
}
