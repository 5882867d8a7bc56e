/*
 * Lists the dungeons and opens the screen of the one that the player taps. `DungeonMainView`
 * chooses the modes and passes them to the list, whose rows draw themselves from configuration,
 * progress and keys. A tap goes from the row back to `enter` in the view, which checks the
 * conditions. Changes of the bag, progress, world boss, privileges or unlocked functions build the
 * list anew.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { wings } from "../../../battle/chapter/chapterTables"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ROPE } from "../../../config/contract/goods"
import { TrialKey } from "../../../config/contract/trials"
import type { Row } from "../../../config/Tables"
import { StringUtil } from "../../../core/util/StringUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { mapPicture } from "../../shared/mapPicture"
import { owned } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { PrivilegeEventDefine } from "../../trade/privilege/PrivilegeDefine"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { isOpen, keysOf, keysText, levelOf, listedModes, prizesOf, rowsOf, screenOf } from "./dungeonEntries"

type Mode = Row<"Chapter_type">

/**
 * Draws one mode. `onRender` works out the lock once and passes it on, so that all parts of the
 * row agree on it.
 */
class DungeonRow extends ListItem<Mode, DungeonMainView> {
  #key!: ItemGrid

  override onInit(): void {
    this.#key = new ItemGrid(this.view, this.need("card/keys/item"))
    // Reads `data` at the time of the tap, so the handler is registered once and still uses the
    // mode that the row holds then.
    this.onClick(this.node, () => this.view.enter(this.data))
  }

  override onRender(mode: Mode): void {
    const isUnlocked = isOpen(mode)
    this.need("card/txtName", Label).text = mode.name
    // For a locked dungeon, this condition takes the place of the description. Without a
    // configuration row the text is empty.
    const condition = configNewFuncOpen.getDataByKey(mode.open_id)?.openCondition
    // The following lines are the rules for the help button.
    this.need("card/txtDesc", Label).text = (isUnlocked ? mode.desc.split("\n", 1)[0] : condition) ?? ""
    this.need("card/lock").active = !isUnlocked
    this.#showKeys(mode.id, isUnlocked)
    this.#showNext(mode.id, isUnlocked)
    this.#showPicture(mode.id, isUnlocked)
  }

  #showKeys(type: ChapterType, isUnlocked: boolean): void {
    const keys = keysOf(type)
    const isBoss = type === ChapterType.WorldBoss
    // The world boss gets this row even without keys, because its text then counts the attempts.
    // The icon is hidden in that case.
    this.need("card/keys").active = isUnlocked && (!!keys || isBoss)
    this.need("card/tries").active = isUnlocked && isBoss
    this.#key.node.active = !!keys
    if (keys) this.#key.SetItemId(keys.gtid)
    // Until the server has sent the boss's data, 0 attempts are shown.
    const { times = 0 } = chapterDataCache.worldBossInfo ?? {}
    this.need("card/keys/txtKeys", Label).text = keys
      ? keysText(keys)
      : format("%s/%s", times, ConfigGlobal.world_boss_challenge_limit)
  }

  /** Shows the next level and its first reward. */
  #showNext(type: ChapterType, isUnlocked: boolean): void {
    // This is the next level to win, not the last one won. Without a prize for it, the whole line
    // is hidden and the old texts don't matter.
    const level = levelOf(type)
    const [prize] = prizesOf(type, level)
    const next = this.need("card/next")
    next.active = isUnlocked && !!prize
    if (!prize) return
    // The world boss has no levels.
    this.need("card/next/txtLevel").active = type !== ChapterType.WorldBoss
    this.need("card/next/txtLevel", Label).text = textWith(Texts.LevelIs, level)
    this.view.loadGoodsIcon(this.need("card/next/imgPrize", Sprite), prize.gtid)
    this.need("card/next/txtPrize", Label).text = StringUtil.GetNumString(prize.count)
  }

  /** Shows the first level's background and boss. The background is grey if the dungeon is locked. */
  #showPicture(type: ChapterType, isUnlocked: boolean): void {
    // Uses level 1 whatever the progress, so the picture of a dungeon stays the same as the player
    // advances.
    const [level] = rowsOf(type, 1)
    if (!level) return
    const sky = this.need("card/land/sky", Sprite)
    sky.picture = mapPicture(level.map)
    sky.grey = !isUnlocked
    this.view.showMonster(level.bossModel ?? 0, this.need("card/land/model"), 1.15)
  }
}

/** Lists all dungeons with the player's keys, including locked ones. */
export class DungeonMainView extends BaseSubView {
  #list!: UIList<DungeonRow>

  override onInit(): void {
    this.#list = this.addList("scroll", DungeonRow)
  }

  override registerUpdateHandler(): void {
    const { DUNGEON_UPDATE, WORLD_BOSS_UPDATE } = ChapterEventDefine
    const events = [
      BagEventDefine.GOODS_LIST_UPDATE,
      DUNGEON_UPDATE,
      WORLD_BOSS_UPDATE,
      PrivilegeEventDefine.PRIVILEGE_CARD_UPDATE,
    ]
    // `#show` filters the modes again, so an event can add or remove rows as well as refresh them.
    for (const event of [...events, RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE]) this.addEvent(event, this.#show)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    // The reply arrives later: `DungeonControl` stores it and emits `WORLD_BOSS_UPDATE`, which
    // calls `#show` again. Until then the rows use the cached data.
    ISN("DungeonControl").reqWorldBossInfo()
    this.#show()
  }

  /**
   * The lock comes first, so a player who can't enter yet isn't told about a missing rope. Keys
   * aren't checked here, and a dungeon can be looked at without any.
   */
  enter(mode: Mode): void {
    if (!isOpen(mode, true)) return
    if (mode.id === ChapterType.Team3 && !owned(ROPE)) tip(Texts.TooLittle)
    else uiMgr.openAs(screenOf(mode.id))
  }

  #show(): void {
    this.#list.datas = listedModes().filter(({ id }) => isListed(id))
  }
}

/**
 * Locked dungeons are listed too, but a wing dungeon needs an entry `IsShown` with the value 1 in
 * its progress. With the value 0, or without the entry, it is left out.
 */
function isListed(type: ChapterType): boolean {
  const { ext = [] } = chapterDataCache.getDungeonInfoByID(type)
  return !wings.includes(type) || ext.some(({ k, v }) => k === TrialKey.IsShown && v === 1)
}
