/*
 * Stores the looks that the server reports as owned or worn, and works out which of them the
 * player can unlock or upgrade. Owned looks are merged by type and id, while worn looks are one id
 * per type, except that the job look comes from the hero's record. The handlers change the maps
 * first and emit afterwards, so listeners can read the new state. The affordability check feeds
 * the skin count, which in turn is part of the profile page's sum.
 */
import type { KV, Messages, SkinInfo } from "../../../../build/generated/messages"
import { getOrAdd } from "../../../base/getOrAdd"
import { PlayerAttr, SkinType } from "../../../config/contract/character"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { ownsAll } from "./ownsAll"
import { PROFILE_RED, RoleEventDefine } from "./RoleDefine"
import { RoleRecord } from "./RoleRecord"

/** The looks that the player owns and wears. */
export abstract class RoleLooks extends RoleRecord {
  /** Owned looks by type and id. */
  readonly skinList = new Map<number, Map<number, SkinInfo>>()
  /** Types and the id of the worn look. */
  readonly usedSkinList = new Map<number, number>()

  GetSkinList = () => this.skinList
  GetUsedSkinList = () => this.usedSkinList

  GetTypeUsedSkin(type: SkinType): number | undefined {
    return type === SkinType.Job ? this.GetRoleAttr(PlayerAttr.ROLE_ATTR_STYLE) : this.usedSkinList.get(type)
  }

  UpdateSkin(list: readonly SkinInfo[]): void {
    // An empty list changes nothing and emits no event.
    if (!list.length) return
    for (const skin of list) this.#skinsOf(skin.type).set(skin.cfg_id, skin)
    normalEvent.emit(RoleEventDefine.ROLE_SKIN_LIST)
  }

  UpdateUsedSkin(list: readonly KV[]): void {
    // Emits nothing, unlike `UpdateSkinChange`, so callers can't rely on an event here.
    for (const { k, v } of list) this.usedSkinList.set(k, v)
  }

  UpdateSkinChange({ figure }: Messages["role.role_change_skin_s2c"]): void {
    if (!figure) return
    const { k: type, v: id } = figure
    this.usedSkinList.set(type, id)
    const owned = this.#skinsOf(type)
    // A worn look that isn't listed yet is added at level 1. An existing entry stays, because
    // replacing it would reset its level.
    if (!owned.has(id)) owned.set(id, { type, cfg_id: id, level: 1 })
    normalEvent.emit(RoleEventDefine.ROLE_SKIN_CHANGE)
  }

  UpdateSkinLevel({ skin_id, skin_lv }: Messages["role.role_skin_upgrade_lv_s2c"]): void {
    const dress = this.skinList.get(SkinType.Dress)?.get(skin_id)
    if (dress) dress.level = skin_lv
    normalEvent.emit(RoleEventDefine.ROLE_SKIN_LEVEL_UP)
  }

  /** Returns whether the player can afford a look, or the next level of an owned dress. */
  CanUnLockSkin(id: number): boolean {
    const dress = this.skinList.get(SkinType.Dress)?.get(id)
    if (!dress) return ownsAll(configSkin.getDataByKey(id)?.condition)
    // The price of an upgrade is in the row of the current level: a dress at level 3 needs a row
    // for level 4 to exist, but pays the first `expend` entry of level 3. At the top level there
    // is no next row, so the result is false.
    const next = configFashion_skin.getDataByKeys("skin_id", id, "skin_level", dress.level + 1)
    const price = configFashion_skin.getDataByKeys("skin_id", id, "skin_level", dress.level)?.expend
    return !!next && ownsAll(price?.slice(0, 1))
  }

  GetSkinRed(): number {
    return configSkin.rows.filter(({ id }) => this.CanUnLockSkin(id)).length
  }

  /** Returns false until the look's release date. */
  checkSkinCanShow(id: number): boolean {
    const skin = configSkin.getDataByKey(id)
    // A look without `open_time` can be shown at once, and an unknown id never.
    return !!skin && (!skin.open_time.length || TimeUtil.checkOpenTime(skin.open_time))
  }

  #skinsOf(type: number): Map<number, SkinInfo> {
    return getOrAdd(this.skinList, type, () => new Map())
  }
}

countRed("skin_red", () => ISN("RoleDataCache").GetSkinRed())
// The sum of the red dots on the player's profile page.
countRed(PROFILE_RED, () => {
  const others = [
    ISN("CustomeHeadDataCache").GetIsRed(),
    ISN("TitleDataCache").CanUnLockTitle(),
    ISN("FrameDataCache").CanUnLockFrame(),
    ISN("BubbleDataCache").CanUnLockBubble(),
  ]
  // The default turns an undefined count into 0, which would otherwise make the sum NaN: 2 skins
  // plus 1, undefined, 0 and 1 give 4.
  return others.reduce<number>((sum, red = 0) => sum + red, ISN("RoleDataCache").GetSkinRed())
})
