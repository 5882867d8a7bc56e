import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { platform } from "../../../engine/platform"

const IS_ON = "SIMPLE_FIGHTS"
const REFUSALS = "SIMPLE_FIGHTS_REFUSED"

/**
 * Fights without what they can do without: sounds, speech, and effects that only please. Slow devices change to it by
 * themselves, unless the player doesn't want that.
 */
export class SimpleMode {
  #isOn = StorageUtil.get<number>(IS_ON) === 1
  /** Since when the device has been too slow. */
  #slowSince = 0
  #changedAt = Number.NEGATIVE_INFINITY

  get isOn(): boolean {
    return this.#isOn
  }

  /** Every frame on the road. */
  watch(): void {
    const now = platform.now()
    // Nothing has been measured yet at 0.
    const isSlow = mainGame.fps > 0 && mainGame.fps <= ConfigGlobal.fps_check_limit
    if (this.#isOn || !isSlow) {
      this.#slowSince = now
      return
    }
    const hasRested = now - this.#changedAt >= ConfigGlobal.auto_simp_mode_cd * 1000
    if (now - this.#slowSince < ConfigGlobal.fps_check_time || !hasRested || this.#isUnwanted) return
    this.#changedAt = now
    this.#set(true)
  }

  /** By hand. To undo soon what the device chose by itself is to refuse it. */
  toggle(): void {
    if (this.#isOn && platform.now() - this.#changedAt < ConfigGlobal.auto_simp_mode_disable_time * 1000)
      StorageUtil.set(REFUSALS, Number(StorageUtil.get(REFUSALS)) + 1)
    this.#set(!this.#isOn)
  }

  get #isUnwanted(): boolean {
    return Number(StorageUtil.get(REFUSALS)) >= ConfigGlobal.auto_simp_mode_disable_count
  }

  #set(on: boolean): void {
    this.#isOn = on
    StorageUtil.set(IS_ON, on ? 1 : 0)
  }
}
