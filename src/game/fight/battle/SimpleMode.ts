import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { platform } from "../../../engine/platform"

const IS_ON = "SIMPLE_FIGHTS"
const REFUSALS = "SIMPLE_FIGHTS_REFUSED"

/**
 * A mode without sounds, speech and decorative effects. It is turned on automatically on slow devices, unless the
 * player has turned it off again several times.
 */
export class SimpleMode {
  #isOn = StorageUtil.get<number>(IS_ON) === 1
  /** Start of the current period with a low frame rate, in milliseconds. */
  #slowSince = 0
  #changedAt = Number.NEGATIVE_INFINITY

  get isOn(): boolean {
    return this.#isOn
  }

  /** Checks the frame rate. Call this in every frame of the main chapter. */
  watch(): void {
    const now = platform.now()
    // 0: not measured yet.
    const isSlow = mainGame.fps > 0 && mainGame.fps <= ConfigGlobal.fps_check_limit
    if (this.#isOn || !isSlow) {
      this.#slowSince = now
      return
    }
    const isCooledDown = now - this.#changedAt >= ConfigGlobal.auto_simp_mode_cd * 1000
    if (now - this.#slowSince < ConfigGlobal.fps_check_time || !isCooledDown || this.#isUnwanted) return
    this.#changedAt = now
    this.#set(true)
  }

  /** Turns the mode on or off for the player. Turning it off soon after the automatic change counts as a refusal. */
  toggle(): void {
    if (this.#isOn && platform.now() - this.#changedAt < ConfigGlobal.auto_simp_mode_disable_time * 1000)
      StorageUtil.set(REFUSALS, StorageUtil.number(REFUSALS) + 1)
    this.#set(!this.#isOn)
  }

  get #isUnwanted(): boolean {
    return StorageUtil.number(REFUSALS) >= ConfigGlobal.auto_simp_mode_disable_count
  }

  #set(on: boolean): void {
    this.#isOn = on
    StorageUtil.set(IS_ON, on ? 1 : 0)
  }
}
