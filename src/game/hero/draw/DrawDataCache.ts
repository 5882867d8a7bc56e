import type { PoolInfo } from "../../../../build/generated/messages"
import { DrawEventDefine } from "./DrawDefine"

declare global {
  interface Singletons {
    DrawDataCache: DrawDataCache
  }
}

/** The pools as the server told them last. */
export class DrawDataCache {
  poolList: PoolInfo[] = []
  hasInit = false

  initDrawInfo(list: PoolInfo[]): void {
    this.poolList = list
    if (this.hasInit) normalEvent.emit(DrawEventDefine.DRAW_POOL_LIST_UPDATE)
    this.hasInit = true
  }

  updateDrawInfo(pool: PoolInfo): void {
    const index = this.poolList.findIndex(({ pool_id }) => pool_id === pool.pool_id)
    const before = this.poolList[index]
    if (!before) return
    this.poolList[index] = pool
    const hasRisen = before.pool_lv > 0 && before.pool_lv !== pool.pool_lv
    normalEvent.emit(DrawEventDefine.DRAW_POOL_UPDATE, pool.pool_id, hasRisen)
  }

  getPoolList(): readonly PoolInfo[] {
    return this.poolList
  }
}
