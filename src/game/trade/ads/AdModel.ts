import type { AdInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { ADS_TYPE } from "../../../config/contract/ads"
import { ClientLog } from "../../../config/contract/clientData"
import { Privilege, PrivilegeCardEffect } from "../../../config/contract/privileges"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { platform } from "../../../engine/platform"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { tip } from "../../../ui/text/tip"
import { AdEventDefine } from "./AdDefine"

declare global {
  interface Singletons {
    AdModel: AdModel
  }
}

/** Values in the server's log: an ad that has started or was cancelled. */
enum LoggedStep {
  Started = 1,
  Cancelled = 2,
}

interface Ad {
  ad: number
  ext?: number
}

/** Plays rewarded ads: checks limits and waiting times, and claims the reward after the ad. All features use it. */
export class AdModel {
  readonly #ads = new Map<number, AdInfo>()
  /** Whether the first list was received. It emits no events. */
  #isInitialized = false
  /** The ad that is playing. */
  #playing?: Ad
  /** A watched ad whose claim the server has not confirmed. `seen` is the total count before the claim. */
  #claim?: Ad & { seen: number }
  /** The connection was lost after the claim, so the server may not have received it. */
  #isClaimUncertain = false

  constructor() {
    normalEvent.on(SdkEventDefine.AD_WATCH_FINISH, this.#onEnd, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onReconnect, this)
  }

  /** Whether the game shows ads. If not, a tap gives the reward at once. */
  get hasAds(): boolean {
    return ConfigGlobal.ads_icon_is_show === 1
  }

  /** Whether the player gets the rewards without watching: the game shows no ads, or the player has the privilege. */
  get isAdFree(): boolean {
    return !this.hasAds || ISN("PrivilegeDataCache").checkPrivilegeUnlock(Privilege.NO_ADS)
  }

  updateAll(list: readonly AdInfo[]): void {
    for (const ad of list) {
      this.#ads.set(ad.config_id, ad)
      if (this.#isInitialized) normalEvent.emit(AdEventDefine.AD_INFO_UPDATE, ad.config_id)
    }
    if (this.#isInitialized) normalEvent.emit(AdEventDefine.AD_LIST_UPDATE)
    this.#isInitialized = true
    if (this.#isClaimUncertain) this.#repeatClaim()
  }

  update(ad: AdInfo): void {
    this.#ads.set(ad.config_id, ad)
    if (ad.config_id === this.#claim?.ad) this.#claim = undefined
    normalEvent.emit(AdEventDefine.AD_INFO_UPDATE, ad.config_id)
  }

  /** Returns how often an ad was watched today. */
  getAdWatchCount(ad: ADS_TYPE): number {
    return this.#ads.get(ad)?.count ?? 0
  }

  /** Returns the server time in seconds from which an ad can be watched again. */
  getAdNextWatchTime(ad: ADS_TYPE): number {
    return this.#ads.get(ad)?.next_time ?? 0
  }

  /** Returns how often an ad was watched in total. */
  getAdTotalWatchCount(ad: ADS_TYPE): number {
    return this.#ads.get(ad)?.history_count ?? 0
  }

  /** Returns the daily limit of an ad, including the player's privilege cards. */
  getAdLimit(ad: ADS_TYPE): number {
    const bonus = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.ADTIMES, ad)
    return (configAds.getDataByKey(ad)?.times ?? 0) + bonus
  }

  /** Returns the reward of the next ad. It grows with the total count. */
  getAdRewardValue(ad: ADS_TYPE): number {
    const [, , [step = 0, base = 0, most = 0] = []] = configAds.getDataByKey(ad)?.reward ?? []
    const watched = this.getAdTotalWatchCount(ad)
    return watched > 0 ? Math.min(most, Math.ceil(base + watched * step)) : base
  }

  /** Plays an ad, or claims its reward at once for players who needn't watch. `ext` is sent with the claim. */
  tryWatchAd(ad: ADS_TYPE, ext?: number): void {
    const row = configAds.getDataByKey(ad)
    const { hasAds } = this
    if (!GlobalDefine.ADVERTISE_OPEN || !row) tip(Texts.NotOpenYet)
    else if (this.getAdWatchCount(ad) >= this.getAdLimit(ad)) tip(hasAds ? Texts.NoMoreVideosToday : Texts.NoMoreToday)
    else if (TimeUtil.serverTime < this.getAdNextWatchTime(ad))
      tip(hasAds ? Texts.NextVideoNotReady : Texts.WaitALittle)
    else if (!hasAds) ISN("AdControl").reqAdReward(ad, ext)
    else if (ISN("PrivilegeDataCache").checkPrivilegeUnlock(Privilege.NO_ADS)) ISN("AdControl").reqAdReward(ad, ext, 1)
    else if (row.ad_banner) uiMgr.openView("AdvertiseView", ad, () => this.#play(ad, ext))
    else this.#play(ad, ext)
  }

  #play(ad: ADS_TYPE, ext?: number): void {
    log(LoggedStep.Started, ad)
    this.#playing = { ad, ext }
    sdkControl.openewardedVideoAd(unitOf(ad))
  }

  #onEnd(result: number): void {
    if (!this.#playing) return
    const { ad, ext } = this.#playing
    this.#playing = undefined
    if (result === 1) {
      this.#claim = { ad, ext, seen: this.getAdTotalWatchCount(ad) }
      ISN("AdControl").reqAdReward(ad, ext)
    } else log(LoggedStep.Cancelled, ad)
  }

  #onReconnect(): void {
    if (!this.#claim) return
    this.#isClaimUncertain = true
    ISN("AdControl").reqAdInfo()
  }

  /** Repeats the claim if the server hasn't counted the ad. */
  #repeatClaim(): void {
    this.#isClaimUncertain = false
    if (!this.#claim) return
    const { ad, ext, seen } = this.#claim
    if (this.getAdTotalWatchCount(ad) > seen) this.#claim = undefined
    else ISN("AdControl").reqAdReward(ad, ext)
  }
}

function log(event: LoggedStep, ad: number): void {
  ISN("RoleControl").send_3_30(ClientLog.Ad, event, [{ k: 1, v: ad, name: "" }])
}

/** Returns the id of an ad in the ad network of this platform and package. */
function unitOf(ad: ADS_TYPE): string {
  const { ad_id, ios_ad_id, hw_ad_id, sa_ad_id } = configAds.getDataByKey(ad)!
  if (platform.os === "ios") return ios_ad_id
  const byPackage: Readonly<Record<number, string>> = platform.os === "android" ? { 2: hw_ad_id, 4: sa_ad_id } : {}
  return byPackage[NativeToJs.GetBagTag()] ?? ad_id
}
