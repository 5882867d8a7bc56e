/*
 * Turns calls from the mount views into messages, and the server's replies into changes of the
 * shared cache followed by events on `normalEvent`. The requests change nothing locally: a view
 * sees the new state only after a reply. Handlers write to the cache before they emit, because the
 * listeners read their values from there.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLog } from "../../../base/log"
import type { Meal } from "../../../config/contract/tracks"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { tip } from "../../../ui/text/tip"
import { HorseEvent } from "./HorseDefine"

declare global {
  interface Singletons {
    HorseControl: HorseControl
  }
}

/** Sends requests about mounts, and stores the replies in `HorseDataCache`. */
export class HorseControl implements Control {
  /**
   * Field initialisers run before the constructor's body, so the cache is at hand before the first
   * listener is added.
   */
  readonly #cache = ISN("HorseDataCache")

  constructor() {
    // The methods are passed unbound, so `this` goes along as the third argument; the handlers
    // need it to reach `#cache`.
    netManager.addEventListener("mount.mount_info_s2c", this.onHorseInfo, this)
    netManager.addEventListener("mount.mount_levup_s2c", this.onHorseLevelUp, this)
    netManager.addEventListener("mount.mount_use_s2c", this.onHorseUse, this)
    netManager.addEventListener("mount.mount_up_skin_s2c", this.onSkinLevelUp, this)
    netManager.addEventListener("mount.mount_use_skill_s2c", this.onUseSkill, this)
    netManager.addEventListener("mount.mount_talent_up_s2c", this.onEnable, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqHorseInfo()
  }

  reqHorseInfo(): void {
    netManager.send("mount.mount_info_c2s", {})
  }

  reqLevelUp(type: Meal): void {
    netManager.send("mount.mount_levup_c2s", { type })
  }

  /** Rides a mount. 0: none. */
  reqUseHorse(use: number): void {
    netManager.send("mount.mount_use_c2s", { use })
  }

  reqSkinLevelUp(mount_id: number): void {
    netManager.send("mount.mount_up_skin_c2s", { mount_id })
  }

  reqUseSkill(skill_use: number): void {
    netManager.send("mount.mount_use_skill_c2s", { skill_use })
  }

  /** Tries to raise a talent. With a `type` of 1, the server repeats failed attempts. */
  reqEnable(type: number): void {
    netManager.send("mount.mount_talent_up_c2s", { type })
  }

  onHorseInfo(info: Messages["mount.mount_info_s2c"]): void {
    const cache = this.#cache
    // One message can open both windows below, as `hasRisen` and `found` are tested independently.
    const { hasRisen, found } = cache.takeInfo(info)
    cache.horse_id = info.use
    cache.talent_list = info.talent_list
    if (hasRisen) uiMgr.openView("UpgradeResultView")
    // The server makes the player ride a new mount.
    if (found) uiMgr.openView("HorseGetView", info.use || found)
    // Sent even if the ridden mount is the same as before: the views also use this event to redraw
    // levels and talents.
    normalEvent.emit(HorseEvent.TYPE_HORSE_CHANGE, info.use)
  }

  onHorseLevelUp({ exp }: Messages["mount.mount_levup_s2c"]): void {
    this.#cache.curexp = exp
    normalEvent.emit(HorseEvent.TYPE_HORSE_ADD_EXP)
  }

  /**
   * A `use` of 0 is stored as it is, and means that the player has dismounted.
   */
  onHorseUse({ use }: Messages["mount.mount_use_s2c"]): void {
    this.#cache.horse_id = use
    normalEvent.emit(HorseEvent.TYPE_HORSE_CHANGE, use)
  }

  /** The new level arrives with the next `mount.mount_info_s2c`. */
  onSkinLevelUp(reply: Messages["mount.mount_up_skin_s2c"]): void {
    printLog("mount.mount_up_skin_s2c", reply)
  }

  onUseSkill({ skill_use }: Messages["mount.mount_use_skill_s2c"]): void {
    this.#cache.skill_use = skill_use
    normalEvent.emit(HorseEvent.TYPE_HORSE_USE_SKILL)
  }

  onEnable(result: Messages["mount.mount_talent_up_s2c"]): void {
    // 0: success.
    const { is_succ, talent_id, talent_lev } = result
    // A failed attempt leaves the talents as they are. The event below still follows, so that the
    // talent page is redrawn after either result.
    if (is_succ) tip(Texts.TalentAttemptFailed)
    else {
      // A talent at level 0 may have no entry yet, so one is added on its first rise. This comes
      // before the window and the event, since the next price depends on the sum of these levels.
      const known = this.#cache.talent_list.find(({ k }) => k === talent_id)
      if (known) known.v = talent_lev
      else this.#cache.talent_list.push({ k: talent_id, v: talent_lev })
      uiMgr.openView("EnableResultView", result)
    }
    normalEvent.emit(HorseEvent.TYPE_HORSE_ENABLE_INFO)
  }
}
