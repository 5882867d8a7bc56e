/*
 * Lists the dungeons and opens the screen of the one that is tapped. `#show` takes the chapter
 * types with a positive `order`, drops those that `isListed` refuses and hands the rest to the
 * list in order; it runs again when the bag, the dungeons, the privilege card or the open
 * functions change. A row draws its own mode and passes a tap on to `enter`, which has the last
 * word on whether the screen opens.
 */
import { format } from "../../base/format"
import { ChapterType } from "../../battle/enums"
import type { Row } from "../../config/Tables"
import { Label } from "../../engine/Label"
import { ScrollView } from "../../engine/ScrollView"
import { Sprite } from "../../engine/Sprite"
import { ListItem } from "../../ui/list/ListItem"
import type { UIList } from "../../ui/list/UIList"
import { UIUnitModelObj } from "../../ui/model/UIUnitModelObj"
import { BaseSubView } from "../../ui/view/BaseSubView"
import { BagEventDefine } from "../bag/BagDefine"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { guardOf, isOpen, keysOf, keysText, sceneryOf, screenOf } from "./dungeonEntries"

type Mode = Row<"Chapter_type">

const TEAM_ROPE = 1009
/** In a wing trial's record: the player may see it. */
const IS_SHOWN = 12
const wings: readonly ChapterType[] = [ChapterType.Wing, ChapterType.Wing2, ChapterType.Wing3]

class DungeonRow extends ListItem<Mode, DungeonMainView> {
  #guard: UIUnitModelObj | null = null

  override onRender(mode: Mode): void {
    const keys = keysOf(mode.id)
    const isHere = isOpen(mode)
    this.need("card/txtName", Label).text = mode.name
    this.need("card/txtDesc", Label).text = isHere
      ? mode.desc
      : (configNewFuncOpen.getDataByKey(mode.open_id)?.openCondition ?? "")
    this.need("card/lock").active = !isHere
    this.need("card/keys").active = isHere && !!keys
    if (keys) {
      const goods = configGoods.getDataByKey(keys.gtid)
      if (goods) this.view.loadIcon(this.need("card/keys/imgIcon", Sprite), goods.icon_group, goods.icon)
      this.need("card/keys/txtKeys", Label).text = keysText(keys)
    }
    const { cur_level: next } = chapterDataCache.getDungeonInfoByID(mode.id)
    // Needs an open dungeon with keys and a level other than 0; else the text is emptied, as a
    // reused row could still hold that of another dungeon.
    this.need("card/txtLevel", Label).text = isHere && keys && next ? format(GetLanguage(300138), next) : ""
    this.#showGuard(mode, isHere)
  }

  override onItemClick(): void {
    this.view.enter(this.data)
  }

  /**
   * A row that is put back for reuse must not hold on to its model. `#takeGuard` also clears the
   * field, so a reset followed by a destroy frees the model only once.
   */
  override cacheReset(): void {
    this.#takeGuard()
    super.cacheReset()
  }

  override cacheDestroy(): void {
    this.#takeGuard()
    super.cacheDestroy()
  }

  /** Whoever has not come so far sees only a shape. */
  #showGuard({ id }: Mode, isHere: boolean): void {
    this.#takeGuard()
    const level = guardOf(id)
    // Without a model the row goes without a guard; the old one is already gone by then.
    if (!level?.bossModel) return
    this.#guard = UIUnitModelObj.allocModel(level.bossModel, this.need("card/land/model"))
    this.#guard.scale = 1.15
    this.#guard.direction = -1
    const sky = this.need("card/land/sky", Sprite)
    sky.picture = sceneryOf(level.map)
    sky.grey = !isHere
  }

  #takeGuard(): void {
    this.#guard?.free()
    this.#guard = null
  }
}

/** The dungeons, those that are open and those that will be, with the keys the player has for them. */
export class DungeonMainView extends BaseSubView {
  #list!: UIList<DungeonRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), DungeonRow)
  }

  override registerUpdateHandler(): void {
    const events = [BagEventDefine.GOODS_LIST_UPDATE, ChapterEventDefine.DUNGEON_UPDATE, "PRIVILEGE_CARD_UPDATE"]
    for (const event of [...events, RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE]) this.addEvent(event, this.#show)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.#show()
  }

  enter(mode: Mode): void {
    if (!isOpen(mode, true)) return
    const [view, ...args] = screenOf(mode.id)
    // Only this type is turned away for want of an item; the others open their screen even when no
    // key is left.
    if (mode.id === ChapterType.Team3 && !ISN("BagModel").getGoodsCountByGoodsGtid(TEAM_ROPE))
      ISN("MessageView").showFlyTip(GetLanguage(200069))
    else uiMgr.openView(view, ...args)
  }

  #show(): void {
    const modes = (configChapter_type.getDatas() ?? []).filter(({ order }) => order > 0)
    // `filter` returns a new array, so the sort in place leaves the order of the config's own rows
    // alone.
    this.#list.datas = modes.filter(({ id }) => isListed(id)).sort((a, b) => a.order - b.order)
  }
}

/**
 * The type's screen has to be in `ModuleInclude`. A wing trial also needs an entry with key 12 and
 * value 1 in its record; a record without `ext` counts as empty, so that trial stays off the list.
 */
function isListed(type: ChapterType): boolean {
  const [view] = screenOf(type)
  if (!(view in ModuleInclude)) return false
  const { ext = [] } = chapterDataCache.getDungeonInfoByID(type)
  return !wings.includes(type) || ext.some(({ k, v }) => k === IS_SHOWN && v === 1)
}
