import { AdModel } from "./AdModel"

declare global {
  interface Singletons {
    AdControl: AdControl
  }
}

/** Speaks with the server about films. Which have been watched comes unasked. */
export class AdControl {
  constructor() {
    const films = IS(AdModel)
    netManager.addEventListener("ad.ad_info_s2c", ({ ad_list }) => films.updateAll(ad_list))
    netManager.addEventListener("ad.ad_reward_s2c", ({ new_ad }) => new_ad && films.update(new_ad))
  }

  reqAdInfo(): void {
    netManager.send("ad.ad_info_c2s", {})
  }

  /** `is_free` 1: the player needn't watch films. */
  reqAdReward(config_id: number, ext?: number, is_free = 0): void {
    netManager.send("ad.ad_reward_c2s", { config_id, ext, is_free })
  }
}
