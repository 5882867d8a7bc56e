declare global {
  interface Singletons {
    AchievementControl: AchievementControl
  }
}

/** Sends requests about the collection handbook and receives the replies. The server sends all entries after login. */
export class AchievementControl {
  constructor() {
    const cache = ISN("AchievementDataCache")
    netManager.addEventListener("collection.collection_info_s2c", cache.modifyCollectiongList, cache)
    netManager.addEventListener("collection.collection_enhance_s2c", cache.updateCollectiongList, cache)
  }

  /** Collects an entry, or raises its level. */
  reqCollectionEnhance(cfg_id: number): void {
    netManager.send("collection.collection_enhance_c2s", { cfg_id })
  }
}
