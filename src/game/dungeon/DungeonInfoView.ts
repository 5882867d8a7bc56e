/*
 * Shows one level of a dungeon and lets the player leaf through the levels, fight or sweep. The
 * dungeon's type is the opening argument and the level is kept in `#level`: `#goToNext` sets it to
 * the one to be won next, `#turn` moves it, and both draw it with `#show`. A change in the bag
 * redraws the level in view, while a dungeon update jumps to the next one. Fight and sweep both
 * have to pass `#hasKey`.
 */
import { format } from "../../base/format"
import { ChapterType } from "../../battle/enums"
import { StringUtil } from "../../core/StringUtil"
import { Button } from "../../engine/Button"
import { Label } from "../../engine/Label"
import { ScrollView } from "../../engine/ScrollView"
import { Sprite } from "../../engine/Sprite"
import { ListItem } from "../../ui/list/ListItem"
import type { UIList } from "../../ui/list/UIList"
import { UIUnitModelObj } from "../../ui/model/UIUnitModelObj"
import { BaseView } from "../../ui/view/BaseView"
import { ItemGrid } from "../../ui/widgets/ItemGrid"
import { BagEventDefine } from "../bag/BagDefine"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { isOpen, keysOf, keysText, sceneryOf } from "./dungeonEntries"

interface Prize {
  readonly gtid: number
  readonly count: number
  /** Whole per cent, where only some come out. */
  readonly chance?: number
}

const stays = ["MainView", "MessageView", "GuideView", "BattleHubView"]

class PrizeCell extends ListItem<Prize, DungeonInfoView> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.need("itemGrid"))
  }

  override onRender({ gtid, count, chance }: Prize): void {
    this.#slot.SetItemId(gtid, count)
    this.need("txtChance", Label).text = chance === undefined ? "" : `${chance}%`
  }
}

/** One dungeon, level by level: who waits there, what it holds, and the way in. */
export class DungeonInfoView extends BaseView {
  override fullScreen = true
  #list!: UIList<PrizeCell>
  #guard: UIUnitModelObj | null = null
  #level = 1

  override onInit(): void {
    this.#list = this.addUIList(this.need("panel/prizes/scroll", ScrollView), PrizeCell)
    this.onClick("btnClose", () => this.close())
    this.onClick("stage/btnLeft", () => this.#turn(-1))
    this.onClick("stage/btnRight", () => this.#turn(1))
    this.onClick("panel/buttons/btnFight", () => this.#fight())
    this.onClick("panel/buttons/btnSweep", () => this.#sweep())
  }

  override registerUpdateHandler(): void {
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#show)
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, () => this.#goToNext())
  }

  override onAfterOpen(): void {
    this.need("title/txtTitle", Label).text = configChapter_type.getDataByKey(this.#type)?.name ?? ""
    this.#goToNext()
  }

  /**
   * The last model has to be given back here, since no later redraw will do it; null keeps it from
   * being freed twice.
   */
  override onBeforeClose(): void {
    this.#guard?.free()
    this.#guard = null
  }

  get #type(): ChapterType {
    return (this.openArgs as [ChapterType])[0]
  }

  /** The highest level that has been won. */
  get #best(): number {
    // `cur_level` is the level to be won next: 5 there gives 4 here. A 0 gives -1, which
    // `#goToNext` raises to level 1.
    return chapterDataCache.getDungeonInfoByID(this.#type).cur_level - 1
  }

  #rowsOf(level: number) {
    return chapterDataCache.getConfig(this.#type)?.getDataByList("index", level)
  }

  #goToNext(): void {
    const next = Math.max(this.#best + 1, 1)
    // After the last level there are no rows for the next, so the last stays in view: with all of
    // 30 won, 31 is missing and 30 is shown.
    this.#level = this.#rowsOf(next) ? next : next - 1
    this.#show()
  }

  #turn(by: number): void {
    // The level must exist and lie at most one beyond the best: after 4 wins, 5 can be seen but
    // not 6.
    if (this.#rowsOf(this.#level + by) && this.#level + by <= this.#best + 1) this.#level += by
    this.#show()
  }

  #show(): void {
    const rows = this.#rowsOf(this.#level)
    const first = rows?.[0]
    // Without rows the window keeps what it showed before.
    if (!first) return
    const isWon = this.#level <= this.#best
    this.need("imgBg", Sprite).picture = sceneryOf(first.map)
    this.need("panel/txtLevel", Label).text = format(GetLanguage(300138), this.#level)
    this.need("panel/power/txtPower", Label).text = StringUtil.GetNumString(first.power ?? 0)
    this.need("stage/done").active = isWon
    this.need("stage/btnLeft").active = this.#level > 1
    this.need("stage/btnRight").active = isWon && !!this.#rowsOf(this.#level + 1)
    this.need("panel/buttons/btnSweep").active = isWon
    // Every redraw allocates a model, even after a mere change in the bag, so the old one has to
    // go first.
    this.#guard?.free()
    this.#guard = UIUnitModelObj.allocModel(first.bossModel ?? 0, this.need("stage/model"))
    this.#guard.scale = 3
    this.#guard.direction = -1
    // A level may have several rows: scenery, power and model come from the first, the prizes from
    // the last.
    this.#list.datas = prizesOf(this.#type, rows.at(-1)!.reward ?? [])
    this.#showKeys()
  }

  #showKeys(): void {
    const keys = keysOf(this.#type)
    this.need("panel/keys").active = !!keys
    // A dungeon without keys hides the row and leaves the buttons' grey state as it is.
    if (!keys) return
    const goods = configGoods.getDataByKey(keys.gtid)
    if (goods) this.loadIcon(this.need("panel/keys/imgIcon", Sprite), goods.icon_group, goods.icon)
    this.need("panel/keys/txtKeys", Label).text = keysText(keys)
    for (const name of ["btnFight", "btnSweep"]) this.need(`panel/buttons/${name}`, Button).grey = !keys.held
  }

  /** Whether the door opens; else a film may bring a key. */
  #hasKey(): boolean {
    const keys = keysOf(this.#type)
    if (!keys || keys.held > 0) return true
    const film = configChapter_type.getDataByKey(this.#type)?.ad
    if (film && ISN("AdModel")) ISN("AdModel")!.tryWatchAd(film)
    else ISN("MessageView").showFlyTip(GetLanguage(200384))
    return false
  }

  #fight(): void {
    const mode = configChapter_type.getDataByKey(this.#type)
    if (!mode || !isOpen(mode, true) || !this.#hasKey() || chapterDataCache.currentLoadType) return
    const bossModel = this.#rowsOf(this.#level)?.[0]?.bossModel
    // Kept before the views are closed, as `#type` reads the opening arguments and this view isn't
    // among those in `stays`.
    const type = this.#type
    uiMgr.closeAllView(stays)
    normalEvent.emit(ChapterEventDefine.DUNGEON_ENTER)
    ISN("DungeonControl").reqDungeonBattleStart(type, this.#level)
    battleMain.enterChapter(bossModel)
  }

  #sweep(): void {
    if (this.#hasKey()) ISN("DungeonControl").reqSweep(this.#type, this.#level, 1)
  }
}

/** Gems come out of a group: then each shows its chance. */
function prizesOf(type: ChapterType, reward: readonly (readonly number[])[]): Prize[] {
  if (type !== ChapterType.ArtifactGem) return reward.map(([gtid = 0, count = 0]) => ({ gtid, count }))
  return reward.flatMap(([group = 0]) => {
    const goods = configOutput.getDataByList("groupid", group) ?? []
    const total = goods.reduce((sum, { prob }) => sum + prob, 0)
    // The weights are turned into shares and rounded down, so they may add up to less than 100:
    // three goods of equal weight show 33% each.
    return goods.map(({ item: [gtid = 0, count = 0], prob }) => ({
      ...{ gtid, count, chance: Math.floor((100 * prob) / total) },
    }))
  })
}
