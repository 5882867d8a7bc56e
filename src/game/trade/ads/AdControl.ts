import { AdModel } from "./AdModel"

declare global {
  interface Singletons {
    AdControl: AdControl
  }
}

/** Speaks with the server about ads. Which have been watched comes unasked. */
export class AdControl {
  constructor() {
    const ads = IS(AdModel)
    netManager.addEventListener("ad.ad_info_s2c", ({ ad_list }) => ads.updateAll(ad_list))
    netManager.addEventListener("ad.ad_reward_s2c", ({ new_ad }) => new_ad && ads.update(new_ad))
  }

  reqAdInfo(): void {
    netManager.send("ad.ad_info_c2s", {})
  }

  /** `is_free` 1: the player needn't watch ads. */
  reqAdReward(config_id: number, ext?: number, is_free = 0): void {
    netManager.send("ad.ad_reward_c2s", { config_id, ext, is_free })
  }
}
