declare global {
  interface Singletons {
    AdControl: AdControl
  }
}

/** Sends the requests about ads and receives the replies. The server sends the counts after the login by itself. */
export class AdControl {
  constructor() {
    const ads = ISN("AdModel")
    netManager.addEventListener("ad.ad_info_s2c", ({ ad_list }) => ads.updateAll(ad_list))
    netManager.addEventListener("ad.ad_reward_s2c", ({ new_ad }) => new_ad && ads.update(new_ad))
  }

  reqAdInfo(): void {
    netManager.send("ad.ad_info_c2s", {})
  }

  /** Claims the reward of an ad. `is_free` 1: the player has the privilege to skip ads. */
  reqAdReward(config_id: number, ext?: number, is_free = 0): void {
    netManager.send("ad.ad_reward_c2s", { config_id, ext, is_free })
  }
}
