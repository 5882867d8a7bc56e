/*
 * Keeps `WingDataCache` in step with the server. Replies are written to the cache first, then the
 * affected red dots are recounted, and then an event tells the views, so listeners read finished
 * state. The `send_` methods change nothing locally. Changes of goods, functions and the role also
 * recount dots, and the latter two can trigger the first request.
 */
import type { Messages } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../config/contract/functions"
import { FEATHER_ITEM, GoodsType, TALENT_ITEM } from "../../../config/contract/goods"
import type { FeatherMeal } from "../../../config/contract/wings"
import { controlMgr } from "../../../core/controlMgr"
import { BagEventDefine } from "../bag/BagDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { WingEvent } from "./WingDefine"

declare global {
  interface Singletons {
    WingControl: WingControl
  }
}

/** Requests and receives the state of the wings. It is requested once per connection. */
export class WingControl {
  readonly #cache = ISN("WingDataCache")

  constructor() {
    const cache = this.#cache
    const emitChange = () => normalEvent.emit(WingEvent.TYPE_WING_CHANGE)
    // Shared by learning and resetting talents. The dots are recounted before the event, so its
    // listeners see the new ones.
    const onTalentChange = () => {
      cache.UpdateTalentRed()
      normalEvent.emit(WingEvent.TYPE_WING_TALENT_CHANGE)
    }
    netManager.addEventListener("wing.wing_info_s2c", this.#onInfo, this)
    // A higher feather level can unlock wings and so complete a collection, which is why the
    // collections are updated too.
    netManager.addEventListener("wing.wing_feather_level_up_s2c", ({ feather }) => {
      if (feather) cache.feather_list.set(feather.cfg_id, feather)
      cache.UpdateFeatureRed()
      cache.UpdateCollectionRed()
      emitChange()
    })
    netManager.addEventListener("wing.wing_use_s2c", ({ use }) => {
      cache.wing_id = use
      emitChange()
    })
    netManager.addEventListener("wing.wing_talent_lev_up_s2c", ({ talent }) => {
      if (talent) cache.talent_list.set(talent.k, talent.v)
      onTalentChange()
    })
    netManager.addEventListener("wing.wing_talent_reset_s2c", ({ type }) => {
      // Deleting the current key while iterating over a Map skips no other key. Talents without a
      // row in the table are kept.
      for (const id of cache.talent_list.keys())
        if (configBack_talent.getDataByKey(id)?.job_type === type) cache.talent_list.delete(id)
      onTalentChange()
    })
    netManager.addEventListener("wing.wing_skill_use_s2c", ({ skill_use }) => {
      cache.skill_use = skill_use
      normalEvent.emit(WingEvent.TYPE_WING_USE_SKILL)
    })
    netManager.addEventListener("wing.wing_skin_level_up_s2c", ({ skin }) => {
      // The map doesn't exist before the first full state, so an earlier reply creates it.
      cache.skin_list ??= new Map()
      if (skin) cache.skin_list.set(skin.k, skin.v)
      cache.checkSkinRP()
      emitChange()
    })
    netManager.addEventListener("wing.wing_collection_active_s2c", ({ cfg_id }) => {
      // The id has to be added first, because `UpdateCollectionRed` sums the bonus over this set.
      // Active collections with levels 2 and 3 add 5 to every feather.
      cache.collection_list.add(cfg_id)
      cache.UpdateCollectionRed()
      emitChange()
    })
    normalEvent.on(BagEventDefine.GOODS_INFO_UPDATE, this.updateItemCheck, this)
    normalEvent.on(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, this.#onRole, this)
    controlMgr.addControl(this)
  }

  /**
   * Without clearing the flag, `sendProto` would return at once and the state of the old
   * connection would stay.
   */
  onLogin(): void {
    this.#cache.isSendProto = false
    this.sendProto()
  }

  onReconnect(): void {
    this.onLogin()
  }

  /**
   * The flag is set when sending, not on the reply, so repeated calls in between send nothing.
   */
  sendProto(): void {
    if (this.#cache.isSendProto) return
    this.#cache.isSendProto = true
    this.send_wing_info_c2s()
  }

  /** Recounts the red dots if the changed goods are feather items, talent points or wings. */
  updateItemCheck(_id?: number, gtid?: number): void {
    // Without `gtid` it is unknown what changed, so the dots are recounted in any case.
    const isWing = gtid && configGoods.getDataByKey(gtid)?.type === GoodsType.Wing
    if (gtid && gtid !== FEATHER_ITEM && gtid !== TALENT_ITEM && !isWing) return
    this.#updateRed()
  }

  /**
   * A call without an id recounts as well, as `#onRole` needs.
   */
  updateFunOpenCheck(id?: OpenFunction): void {
    if (!id || id === OpenFunction.FUNC_BACK) this.#updateRed()
  }

  send_wing_info_c2s(): void {
    netManager.send("wing.wing_info_c2s", {})
  }

  /** `type` 1 feeds one item, 2 as many as the next level needs. */
  send_wing_feather_level_up_c2s(cfg_id: number, type: FeatherMeal): void {
    netManager.send("wing.wing_feather_level_up_c2s", { cfg_id, type })
  }

  /** 0 takes the wings off. */
  send_wing_use_c2s(cfg_id: number): void {
    netManager.send("wing.wing_use_c2s", { cfg_id })
  }

  send_wing_talent_lev_up_c2s(type: number, cfg_id: number): void {
    netManager.send("wing.wing_talent_lev_up_c2s", { type, cfg_id })
  }

  send_wing_talent_reset_c2s(type: number): void {
    netManager.send("wing.wing_talent_reset_c2s", { type })
  }

  send_wing_skill_use_c2s(cfg_id: number): void {
    netManager.send("wing.wing_skill_use_c2s", { cfg_id })
  }

  /** Unlocks wings, or raises their level. */
  send_wing_skin_level_up_c2s(cfg_id: number): void {
    netManager.send("wing.wing_skin_level_up_c2s", { cfg_id })
  }

  send_wing_collection_active_c2s(cfg_id: number): void {
    netManager.send("wing.wing_collection_active_c2s", { cfg_id })
  }

  /**
   * Replaces the whole state, so entries that the server no longer sends disappear.
   */
  #onInfo(info: Messages["wing.wing_info_s2c"]): void {
    const cache = this.#cache
    cache.wing_id = info.use
    cache.skill_use = info.skill_use
    cache.feather_list = new Map(info.feather_list.map(feather => [feather.cfg_id, feather]))
    // Merges the talents of all types into one map by id. Lists with talent 11 at level 2 and
    // talent 21 at level 1 become 11 → 2 and 21 → 1.
    cache.talent_list = new Map(
      info.talent_type_list.flatMap(({ talent_list }) => talent_list.map(({ k, v }) => [k, v])),
    )
    cache.skin_list = new Map(info.skin_list.map(({ k, v }) => [k, v]))
    cache.collection_list = new Set(info.collection_list)
    // The recounts read the fields set above. `UpdateCollectionRed` in particular finds no
    // collections while `skin_list` is undefined.
    cache.UpdateFeatureRed()
    cache.checkSkinRP()
    cache.UpdateTalentRed()
    cache.UpdateCollectionRed()
    normalEvent.emit(WingEvent.TYPE_WING_CHANGE)
  }

  /**
   * Any opened function may trigger the request, but `sendProto` does nothing if it was already
   * sent on this connection.
   */
  #onFunction(id: OpenFunction): void {
    this.updateFunOpenCheck(id)
    this.sendProto()
  }

  /**
   * Recounts with what the cache holds now; the reply recounts again.
   */
  #onRole(): void {
    this.sendProto()
    this.updateFunOpenCheck()
  }

  /**
   * Collections are left out, because their bonus depends on the activated ones and not on goods.
   */
  #updateRed(): void {
    this.#cache.UpdateTalentRed()
    this.#cache.UpdateFeatureRed()
    this.#cache.checkSkinRP()
  }
}
