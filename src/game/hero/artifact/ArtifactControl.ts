/*
 * Connects the server's artifact and gem messages with the data cache. The `req` methods only
 * send; the cache changes when the reply reaches its handler, which stores the data first and then
 * emits an `ArtifactEvent`, so listeners read the new state. Apart from that, `previewBattle`
 * builds a local fight in which the hero carries a chosen artifact and its skill.
 */
import type { GemInfo, KV, Messages } from "../../../../build/generated/messages"
import type { Event } from "../../../base/event"
import { printLog } from "../../../base/log"
import { ChapterType } from "../../../battle/enums"
import { addSkill } from "../../../battle/unit/skillRecords"
import { ErrorId } from "../../../config/contract/errors"
import { GoodsType } from "../../../config/contract/goods"
import type { Meal } from "../../../config/contract/tracks"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { showError } from "../../../ui/text/showError"
import { firstOf } from "../../shared/prices"
import { ArtifactEvent } from "./ArtifactDefine"

/**
 * Types only: this adds the class under its key and registers nothing at run time.
 */
declare global {
  interface Singletons {
    ArtifactControl: ArtifactControl
  }
}

/** Id of the stage on which artifacts are tried out. */
const PREVIEW = 50001

/** Sends requests about artifacts and gems, stores the replies, and starts fights in which artifacts are tried out. */
export class ArtifactControl implements Control {
  readonly #cache = ISN("ArtifactDataCache")

  constructor() {
    // The handlers are passed unbound, with `this` as the last argument. They need it, because
    // reading the private `#cache` on any other object throws.
    netManager.addEventListener("artifact.artifact_info_s2c", this.onArtifactInfo, this)
    netManager.addEventListener("artifact.artifact_levup_s2c", this.onArtifactLevelUp, this)
    netManager.addEventListener("artifact.artifact_use_s2c", this.onArtifactUse, this)
    netManager.addEventListener("artifact.artifact_up_skin_s2c", this.onSkinLevelUp, this)
    netManager.addEventListener("artifact.artifact_use_skill_s2c", this.onUseSkill, this)
    netManager.addEventListener("artifact_gem.artifact_gem_info_s2c", this.on_artifact_gem_info_s2c, this)
    netManager.addEventListener("artifact_gem.artifact_gem_wear_s2c", this.on_artifact_gem_wear_s2c, this)
    netManager.addEventListener("artifact_gem.artifact_gem_up_s2c", this.on_artifact_gem_up_s2c, this)
    netManager.addEventListener("artifact_gem.artifact_gem_add_s2c", this.on_artifact_gem_add_s2c, this)
    netManager.addEventListener("artifact_gem.artifact_gem_red_read_s2c", this.on_artifact_gem_red_read_s2c, this)
    netManager.addEventListener("artifact_gem.artifact_gem_lock_s2c", this.on_artifact_gem_lock_s2c, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqArtifactInfo()
    this.reqGemInfo()
  }

  /**
   * Asks for the full state again, so the cache is refilled from the server after a break in the
   * connection.
   */
  onReconnect(): void {
    this.onLogin()
  }

  reqArtifactInfo(): void {
    netManager.send("artifact.artifact_info_c2s", {})
  }

  /**
   * The reply carries only the experience; see `onArtifactLevelUp`.
   */
  reqLevelUp(type: Meal): void {
    netManager.send("artifact.artifact_levup_c2s", { type })
  }

  /** Equips an artifact. 0: none. */
  reqUseArtifact(use: number): void {
    netManager.send("artifact.artifact_use_c2s", { use })
  }

  reqSkinLevelUp(artifact_id: number): void {
    netManager.send("artifact.artifact_up_skin_c2s", { artifact_id })
  }

  reqUseSkill(skill_use: number): void {
    netManager.send("artifact.artifact_use_skill_c2s", { skill_use })
  }

  reqGemInfo(): void {
    netManager.send("artifact_gem.artifact_gem_info_c2s", {})
  }

  /** Puts a gem into a slot. A `gem_id` of 0 empties the slot. */
  reqGemWearInfo(pos_id: number, gem_id: number): void {
    netManager.send("artifact_gem.artifact_gem_wear_c2s", { pos_id, gem_id })
  }

  /** Upgrades a gem. This uses up the gems of `use_list` and the goods of `item_list`. */
  reqGemUpInfo(gem_id: number, use_list: number[], item_list: KV[]): void {
    netManager.send("artifact_gem.artifact_gem_up_c2s", { gem_id, use_list, item_list })
  }

  /** Marks a gem as seen. */
  reqRedRead(gem_id: number): void {
    netManager.send("artifact_gem.artifact_gem_red_read_c2s", { gem_id })
  }

  /** Locks a gem, or unlocks it. */
  reqGemLock(gem_id: number): void {
    netManager.send("artifact_gem.artifact_gem_lock_c2s", { gem_id })
  }

  /** Starts a fight in which the player can try out an artifact, owned or not. */
  previewBattle(id: number): void {
    // While the battle is halted by a feature with its own map, the hidden screens would never reopen.
    if (battleMain.isHalted) {
      showError(ErrorId.NotNow)
      return
    }
    this.#cache.prviewId = id
    const data = chapterDataCache.createBattleData(ChapterType.ShenQi, PREVIEW, 0, true)
    // Relies on the created data having a player 1 with at least one unit; otherwise this throws.
    const hero = data.playerList.get(1)!.units[0]!
    // Replaces the skin with a copy, so any other holder of the old skin object keeps its weapon.
    hero.skin = { ...hero.skin!, weapon: id }
    // The skill comes from the row of skin level 1, whatever level the player has reached. Without
    // a skill, the fight starts with the hero's own ones.
    const [skill] = firstOf(configArtifact_skin.getDataByKeys("artifact_id", id, "skin_level", 1)?.skin_skill)
    if (skill) {
      addSkill(hero, skill, 1)
      // The skill of the artifact gets the first slot.
      const others = (hero.ativeSkills ?? []).map(slot => ({ ...slot, pos_id: slot.pos_id + 1 }))
      // The others have moved up by one: slots 1 and 2 are now 2 and 3. They are copies, so the
      // original slot records keep their numbers.
      hero.ativeSkills = [{ pos_id: 1, skill_id: skill, skill_lv: 1 }, ...others]
    }
    ISN("FightControl").show(data, configArtifact_preview_chapter.getDataByKey(PREVIEW)?.bossModel)
  }

  onArtifactInfo(info: Messages["artifact.artifact_info_s2c"]): void {
    const { hasRisen, found } = this.#cache.takeInfo(info)
    // Set before the views open and the event goes out, so that they find the newly equipped
    // artifact.
    this.#cache.artifact_id = info.use
    if (hasRisen) uiMgr.openView("ArtifactUpgradeResultView")
    // Both views can open for one message, the upgrade result first. `found` is the id of the
    // artifact to present; a falsy one opens nothing.
    if (found) uiMgr.openView("ArtifactGetView", found)
    normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_CHANGE, info.use)
  }

  onArtifactLevelUp({ exp }: Messages["artifact.artifact_levup_s2c"]): void {
    // Only the experience is stored here, not a level.
    this.#cache.curexp = exp
    normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_ADD_EXP)
  }

  onArtifactUse({ use }: Messages["artifact.artifact_use_s2c"]): void {
    this.#cache.artifact_id = use
    normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_CHANGE, use)
  }

  /** The new level arrives with the next `artifact.artifact_info_s2c`. */
  onSkinLevelUp(reply: Messages["artifact.artifact_up_skin_s2c"]): void {
    printLog("artifact.artifact_up_skin_s2c", reply)
  }

  onUseSkill({ skill_use }: Messages["artifact.artifact_use_skill_s2c"]): void {
    this.#cache.skill_use = skill_use
    normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_USE_SKILL)
  }

  on_artifact_gem_info_s2c({ pos_list, gem_list }: Messages["artifact_gem.artifact_gem_info_s2c"]): void {
    // The slots are stored before `#store` emits the event, so listeners see slots and gems that
    // belong together.
    this.#cache.initPosList(pos_list)
    // The reply replaces the whole list: a gem that it doesn't contain is gone from the cache.
    this.#cache.gem_list.clear()
    this.#store(gem_list, ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE)
  }

  on_artifact_gem_wear_s2c({ pos_id, gem_id }: Messages["artifact_gem.artifact_gem_wear_s2c"]): void {
    // A `gem_id` of 0 is stored as it is. After slot 2 gets 0, `gemIn(2)` looks up gem 0, finds
    // none, and the slot counts as empty.
    this.#cache.pos_list.set(pos_id, gem_id)
    normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE)
  }

  on_artifact_gem_up_s2c({ gem_info, cost_list }: Messages["artifact_gem.artifact_gem_up_s2c"]): void {
    // Must be read before `#store` puts the upgraded gem under the same id, or the old values for
    // the comparison would be lost.
    const before = this.#cache.getStoneInfoByID(gem_info.id)
    // Skipped if the gem wasn't in the cache, as there is nothing to compare with. The general
    // update below is emitted either way.
    if (before) normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE_UP, { ori: before, new: gem_info })
    for (const id of cost_list) this.#cache.gem_list.delete(id)
    // Stored after the removal, so the upgraded gem stays even if its id is among the costs.
    this.#store([gem_info], ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE)
  }

  on_artifact_gem_add_s2c({ gem_list }: Messages["artifact_gem.artifact_gem_add_s2c"]): void {
    // Adds to the list without clearing it, unlike the full info. The gems are stored before the
    // view opens, so they can be found there by id: `gtid` carries the id of the single gem here.
    for (const gem of gem_list) this.#cache.gem_list.set(gem.id, gem)
    // A count of 0 isn't shown.
    const gems = gem_list.map(({ id }) => ({ gtid: id, num: 0, type: GoodsType.Artifact }))
    uiMgr.openView("GoodsGetView", gems)
    normalEvent.emit(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE)
  }

  on_artifact_gem_red_read_s2c({ gem }: Messages["artifact_gem.artifact_gem_red_read_s2c"]): void {
    // A reply without a gem changes nothing and emits nothing. Seen gems have an event of their
    // own, apart from the general update.
    if (gem) this.#store([gem], ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE_RED)
  }

  on_artifact_gem_lock_s2c({ gem }: Messages["artifact_gem.artifact_gem_lock_s2c"]): void {
    if (gem) this.#store([gem], ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE)
  }

  /**
   * Stores all gems before emitting once, so no listener sees half a list. A gem with a known id
   * replaces the old record.
   */
  #store(gems: readonly GemInfo[], event: Event<[]>): void {
    for (const gem of gems) this.#cache.gem_list.set(gem.id, gem)
    normalEvent.emit(event)
  }
}
