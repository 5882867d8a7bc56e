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

/** What the server's log calls films that began, and those that nobody saw to the end. */
const FILMS = 1
const [BEGUN, BROKEN_OFF] = [1, 2]

interface Film {
  film: number
  ext?: number
}

/** The one road to a rewarded film: who may watch, what it gives, and the claim once it has ended. */
export class AdModel {
  readonly #films = new Map<number, AdInfo>()
  #isKnown = false
  /** The film that plays, and what its caller wants the server to know. */
  #playing?: Film
  /** A film that was seen to its end, until the server has told of it; `seen`: how often it had been before. */
  #claim?: Film & { seen: number }
  /** The line broke since it was claimed: nobody knows whether the server has heard of it. */
  #isInDoubt = false

  constructor() {
    normalEvent.on(SdkEventDefine.AD_WATCH_FINISH, this.#onEnd, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onReconnect, this)
  }

  /** Whether there are films. Otherwise a tap brings at once what a film would have. */
  get hasFilms(): boolean {
    return ConfigGlobal.ads_icon_is_show === 1
  }

  /** Whether rewards come without a film: there are none, or a card spares them. */
  get needsNoFilms(): boolean {
    return !this.hasFilms || ISN("PrivilegeDataCache").checkPrivilegeUnlock(Privilege.NO_ADS)
  }

  updateAll(list: readonly AdInfo[]): void {
    for (const film of list) {
      this.#films.set(film.config_id, film)
      if (this.#isKnown) normalEvent.emit(AdEventDefine.AD_INFO_UPDATE, film.config_id)
    }
    if (this.#isKnown) normalEvent.emit(AdEventDefine.AD_LIST_UPDATE)
    this.#isKnown = true
    if (this.#isInDoubt) this.#settle()
  }

  update(film: AdInfo): void {
    this.#films.set(film.config_id, film)
    if (film.config_id === this.#claim?.film) this.#claim = undefined
    normalEvent.emit(AdEventDefine.AD_INFO_UPDATE, film.config_id)
  }

  getAdWatchCount(film: number): number {
    return this.#films.get(film)?.count ?? 0
  }

  getAdNextWatchTime(film: number): number {
    return this.#films.get(film)?.next_time ?? 0
  }

  /** How often it was ever watched. */
  getAdTotalWatchCount(film: number): number {
    return this.#films.get(film)?.history_count ?? 0
  }

  /** How often it can be watched, with what cards add. */
  getAdLimit(film: number): number {
    const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.ADTIMES, film)
    return (configAds.getDataByKey(film)?.times ?? 0) + more
  }

  /** How much the next one gives: it grows with all that were watched. */
  getAdRewardValue(film: number): number {
    const [, , [step = 0, base = 0, most = 0] = []] = configAds.getDataByKey(film)?.reward ?? []
    const watched = this.getAdTotalWatchCount(film)
    return watched > 0 ? Math.min(most, Math.ceil(base + watched * step)) : base
  }

  /** Watches a film, or takes its reward where that isn't needed. `ext` goes to the server as it is. */
  tryWatchAd(film: number, ext?: number): void {
    const row = configAds.getDataByKey(film)
    const { hasFilms } = this
    if (!GlobalDefine.ADVERTISE_OPEN || !row) tip(Texts.NotOpenYet)
    else if (this.getAdWatchCount(film) >= this.getAdLimit(film))
      tip(hasFilms ? Texts.NoMoreVideosToday : Texts.NoMoreToday)
    else if (TimeUtil.serverTime < this.getAdNextWatchTime(film))
      tip(hasFilms ? Texts.NextVideoNotReady : Texts.WaitALittle)
    else if (!hasFilms) ISN("AdControl").reqAdReward(film, ext)
    else if (ISN("PrivilegeDataCache").checkPrivilegeUnlock(Privilege.NO_ADS))
      ISN("AdControl").reqAdReward(film, ext, 1)
    else if (row.ad_banner) uiMgr.openView("AdvertiseView", film, () => this.#play(film, ext))
    else this.#play(film, ext)
  }

  #play(film: number, ext?: number): void {
    log(BEGUN, film)
    this.#playing = { film, ext }
    sdkControl.openewardedVideoAd(unitOf(film))
  }

  #onEnd(result: number): void {
    if (!this.#playing) return
    const { film, ext } = this.#playing
    this.#playing = undefined
    if (result === 1) {
      this.#claim = { film, ext, seen: this.getAdTotalWatchCount(film) }
      ISN("AdControl").reqAdReward(film, ext)
    } else log(BROKEN_OFF, film)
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
    const { film, ext, seen } = this.#claim
    if (this.getAdTotalWatchCount(film) > seen) this.#claim = undefined
    else ISN("AdControl").reqAdReward(film, ext)
  }
}

function log(what: number, film: number): void {
  ISN("RoleControl").send_3_30(FILMS, what, [{ k: 1, v: film, name: "" }])
}

/** What the film network of this package calls it. */
function unitOf(film: number): string {
  const { ad_id, ios_ad_id, hw_ad_id, sa_ad_id } = configAds.getDataByKey(film)!
  if (platform.os === "ios") return ios_ad_id
  const byPackage: Readonly<Record<number, string>> = platform.os === "android" ? { 2: hw_ad_id, 4: sa_ad_id } : {}
  return byPackage[NativeToJs.GetBagTag()] ?? ad_id
}
