import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ChapterType } from "../../../battle/enums"
import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { modelSize } from "../../../ui/model/modelSize"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { tryBossFight } from "../../shared/bossFight"
import { showRules } from "../../shared/message/showRules"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { FateDataCache } from "./FateDataCache"

type Floor = Row<"Fate_chapter">

class FloorRow extends ListItem<Floor, FateGungeonView> {
  override onRender({ level, bossModel }: Floor): void {
    const { curLevel, isDone } = this.view
    const isBehind = level < curLevel || isDone
    const look = isBehind ? "go" : level === curLevel ? "gold" : "quiet"
    this.need("txtName", Label).text = format(GetLanguage(Texts.FloorNumber), level)
    this.need("plate", Sprite).picture = `kit/sheet-24/${look}`
    this.need("imgDone").active = isBehind
    const size = modelSize(configUnitModel.getDataByKey(bossModel))
    this.view.showMonster(bossModel, this.need("boss"), 1.2 * size)
  }
}

/** The house of cards: a boss on each floor, a reward for each, and one a day. */
export class FateGungeonView extends BaseView {
  override fullScreen = true
  /** The floor that is fought next. */
  curLevel = 1
  /** Even the highest floor is behind the player. */
  isDone = false
  #floors!: UIList<FloorRow>
  #rewards!: UIList<GoodsCell>

  override onInit(): void {
    this.#floors = this.addUIList(this.need("floors", ScrollView), FloorRow, true, 0, 0)
    this.#rewards = this.addUIList(this.need("panel/rewards", ScrollView), GoodsCell, true, 0, 0)
    this.#rewards.lackCenter = true
    this.onClick("panel/btnFight", () => this.#fight())
    this.onClick("panel/btnReward", () => this.#takeReward())
    this.onClick("btnRank", () => uiMgr.openView("FateGungeonRankView"))
    this.onClick("btnHelp", () => showRules(Texts.TowerRules, Texts.HowItWorks))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, () => this.UpdateInfo())
  }

  override onAfterOpen(): void {
    const floors = configFate_chapter.getDatas() ?? []
    this.#showFloor()
    this.#floors.datas = [...floors].sort((a, b) => b.index - a.index)
    this.#scroll(0)
  }

  UpdateInfo(): void {
    this.#showFloor()
    this.#floors.updateAll()
    this.#scroll(1)
  }

  UpdateBtnReward(): void {
    this.need("panel/btnReward").active = IS(FateDataCache).GetGetTabRed() > 0
  }

  get #next(): Floor | null | undefined {
    return configFate_chapter.getDataByKey(this.curLevel)
  }

  /** The floor that stands in the middle: the next one, or the highest when all are behind the player. */
  get #floor(): Floor | undefined {
    return this.#next ?? configFate_chapter.getDatas()?.at(-1)
  }

  #showFloor(): void {
    this.curLevel = chapterDataCache.getDungeonInfoByID(ChapterType.Fate).max_level
    this.isDone = !this.#next
    const { level = this.curLevel, first_reward = [], difficulty_adjust = [] } = this.#floor ?? {}
    const today = TimeUtil.getServerOpenDay()
    this.need("txtTitle", Label).text = format(GetLanguage(Texts.FloorOf), level)
    this.need("panel/imgStorm").active = difficulty_adjust.some(([day]) => day === today)
    this.#rewards.datas = this.isDone ? [] : first_reward
    this.need("panel/txtFirst").active = this.need("panel/btnFight").active = !this.isDone
    this.need("panel/txtDone").active = this.isDone
    this.UpdateBtnReward()
  }

  /** Scrolls until the next floor stands in the middle. */
  #scroll(seconds: number): void {
    const floors = this.#floors.datas?.length ?? 0
    this.#floors.scrollTo(Math.max(0, floors - (this.#floor?.index ?? 1) - 1), seconds)
  }

  #fight(): void {
    const floor = this.#next
    if (IS(FateDataCache).IsMax()) tip(Texts.CardsFull)
    else if (floor) tryBossFight(floor, ChapterType.Fate, this.curLevel)
  }

  #takeReward(): void {
    if (IS(FateDataCache).GetGetTabRed()) ISN("DungeonControl").reqFateDailyRewrad()
    else tip(Texts.NoRewardYetToday)
  }
}
