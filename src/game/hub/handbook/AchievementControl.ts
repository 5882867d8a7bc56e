import { AchievementDataCache } from "./AchievementDataCache"

declare global {
  interface Singletons {
    AchievementControl: AchievementControl
  }
}

/** Speaks with the server about the collection's book. The server tells of it by itself after each login. */
export class AchievementControl {
  constructor() {
    const cache = IS(AchievementDataCache)
    netManager.addEventListener("collection.collection_info_s2c", cache.modifyCollectiongList, cache)
    netManager.addEventListener("collection.collection_enhance_s2c", cache.updateCollectiongList, cache)
  }

  /** Collects an entry, or raises it. */
  reqCollectionEnhance(cfg_id: number): void {
    netManager.send("collection.collection_enhance_c2s", { cfg_id })
  }
}
