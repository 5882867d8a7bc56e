import type { AdInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { platform } from "../../../engine/platform"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { tip } from "../../../ui/text/tip"
import { Privilege, PrivilegeCardEffect } from "../privilege/PrivilegeDefine"
import { AdEventDefine } from "./AdDefine"

declare global {
  interface Singletons {
    AdModel: AdModel
  }
}

/** What the server's log calls ads that began, and those that nobody saw to the end. */
const FILMS = 1
const [BEGUN, BROKEN_OFF] = [1, 2]

interface Ad {
  ad: number
  ext?: number
}

/** The one road to a rewarded ad: who may watch, what it gives, and the claim once it has ended. */
export class AdModel {
  readonly #ads = new Map<number, AdInfo>()
  #isKnown = false
  /** The ad that plays, and what its caller wants the server to know. */
  #playing?: Ad
  /** An ad that was seen to its end, until the server has told of it; `seen`: how often it had been before. */
  #claim?: Ad & { seen: number }
  /** The line broke since it was claimed: nobody knows whether the server has heard of it. */
  #isInDoubt = false

  constructor() {
    normalEvent.on(SdkEventDefine.AD_WATCH_FINISH, this.#onEnd, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onReconnect, this)
  }

  /** Whether there are ads. Otherwise a tap brings at once what an ad would have. */
  get hasAds(): boolean {
    return ConfigGlobal.ads_icon_is_show === 1
  }

  /** Whether rewards come without an ad: there are none, or a card spares them. */
  get needsNoAds(): boolean {
    return !this.hasAds || ISN("PrivilegeDataCache").checkPrivilegeUnlock(Privilege.NO_ADS)
  }

  updateAll(list: readonly AdInfo[]): void {
    for (const ad of list) {
      this.#ads.set(ad.config_id, ad)
      if (this.#isKnown) normalEvent.emit(AdEventDefine.AD_INFO_UPDATE, ad.config_id)
    }
    if (this.#isKnown) normalEvent.emit(AdEventDefine.AD_LIST_UPDATE)
    this.#isKnown = true
    if (this.#isInDoubt) this.#settle()
  }

  update(ad: AdInfo): void {
    this.#ads.set(ad.config_id, ad)
    if (ad.config_id === this.#claim?.ad) this.#claim = undefined
    normalEvent.emit(AdEventDefine.AD_INFO_UPDATE, ad.config_id)
  }

  getAdWatchCount(ad: number): number {
    return this.#ads.get(ad)?.count ?? 0
  }

  getAdNextWatchTime(ad: number): number {
    return this.#ads.get(ad)?.next_time ?? 0
  }

  /** How often it was ever watched. */
  getAdTotalWatchCount(ad: number): number {
    return this.#ads.get(ad)?.history_count ?? 0
  }

  /** How often it can be watched, with what cards add. */
  getAdLimit(ad: number): number {
    const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.ADTIMES, ad)
    return (configAds.getDataByKey(ad)?.times ?? 0) + more
  }

  /** How much the next one gives: it grows with all that were watched. */
  getAdRewardValue(ad: number): number {
    const [, , [step = 0, base = 0, most = 0] = []] = configAds.getDataByKey(ad)?.reward ?? []
    const watched = this.getAdTotalWatchCount(ad)
    return watched > 0 ? Math.min(most, Math.ceil(base + watched * step)) : base
  }

  /** Watches an ad, or takes its reward where that isn't needed. `ext` goes to the server as it is. */
  tryWatchAd(ad: number, ext?: number): void {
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

  #play(ad: number, ext?: number): void {
    log(BEGUN, ad)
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
    } else log(BROKEN_OFF, ad)
  }

  #onReconnect(): void {
    if (!this.#claim) return
    this.#isInDoubt = true
    ISN("AdControl").reqAdInfo()
  }

  /** Claims anew what the server hasn't heard of. */
  #settle(): void {
    this.#isInDoubt = false
    if (!this.#claim) return
    const { ad, ext, seen } = this.#claim
    if (this.getAdTotalWatchCount(ad) > seen) this.#claim = undefined
    else ISN("AdControl").reqAdReward(ad, ext)
  }
}

function log(what: number, ad: number): void {
  ISN("RoleControl").send_3_30(FILMS, what, [{ k: 1, v: ad, name: "" }])
}

/** What the ad network of this package calls it. */
function unitOf(ad: number): string {
  const { ad_id, ios_ad_id, hw_ad_id, sa_ad_id } = configAds.getDataByKey(ad)!
  if (platform.os === "ios") return ios_ad_id
  const byPackage: Readonly<Record<number, string>> = platform.os === "android" ? { 2: hw_ad_id, 4: sa_ad_id } : {}
  return byPackage[NativeToJs.GetBagTag()] ?? ad_id
}
