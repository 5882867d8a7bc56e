import { Texts } from "../../../../build/generated/texts"
import { ChapterType } from "../../../battle/enums"
import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { Widget } from "../../../engine/components/Widget"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { modelSize } from "../../../ui/model/modelSize"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { tryBossFight } from "../../shared/bossFight"
import { showRules } from "../../shared/message/showRules"
import { GoodsCell } from "../../shared/widgets/GoodsCell"

type Floor = Row<"Fate_chapter">

/** The list is as high as a whole number of floors, so that no monster is cut off. */
const FLOOR_HEIGHT = 236
/** The smallest distance of the list from the top. */
const LIST_TOP = 96
/** The x of the fight button beside the daily gift. */
const FIGHT_X = -107
/** The x of the daily gift beside the fight button. */
const GIFT_X = 152

class FloorRow extends ListItem<Floor, FateGungeonView> {
  override onRender({ level, bossModel }: Floor): void {
    const { curLevel, isCompleted } = this.view
    const isCleared = level < curLevel || isCompleted
    const plate = isCleared ? "mg_ui_csdi" : level === curLevel ? "mg_ui_csdi02" : "mg_ui_csdi01"
    this.need("txtName", Label).text = textWith(Texts.FloorNumber, level)
    this.view.loadIcon(this.need("plate", Sprite), "fate_dungeon", plate)
    this.need("imgDone").active = isCleared
    const size = modelSize(configUnitModel.getDataByKey(bossModel))
    this.view.showMonster(bossModel, this.need("boss"), 1.04 * size)
  }
}

/** The fate dungeon ("House of cards"): a boss on each floor, a reward for each first victory, and a daily reward. */
export class FateGungeonView extends BaseView {
  override fullScreen = true
  /** The floor that is fought next. */
  curLevel = 1
  /** Whether the player has cleared all floors. */
  isCompleted = false
  #floors!: UIList<FloorRow>
  #rewards!: UIList<GoodsCell>

  override onInit(): void {
    this.#floors = this.addList("floors", FloorRow, { atOnce: true })
    this.#rewards = this.addList("panel/rewards", GoodsCell, { atOnce: true })
    this.#rewards.lackCenter = true
    this.onClick("panel/btnFight", () => this.#fight())
    this.onClick("panel/btnReward", () => this.#claimReward())
    this.onClick("btnRank", () => uiMgr.openView("FateGungeonRankView"))
    this.onClick("btnHelp", () => showRules(Texts.TowerRules, Texts.HowItWorks))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, this.UpdateInfo)
  }

  override onAfterOpen(): void {
    const list = this.need("floors", Widget)
    list.top = LIST_TOP
    list.top += list.node.height % FLOOR_HEIGHT
    this.#showFloor()
    this.#floors.datas = [...configFate_chapter.rows].sort((a, b) => b.index - a.index)
    this.#scroll(0)
  }

  UpdateInfo(): void {
    this.#showFloor()
    this.#floors.updateAll()
    this.#scroll(1)
  }

  UpdateBtnReward(): void {
    const canClaim = ISN("FateDataCache").GetGetTabRed() > 0
    this.need("panel/btnReward").active = canClaim
    this.need("panel/btnReward").x = this.isCompleted ? 0 : GIFT_X
    this.need("panel/btnFight").x = canClaim ? FIGHT_X : 0
  }

  get #nextFloor(): Floor | undefined {
    return configFate_chapter.getDataByKey(this.curLevel)
  }

  /** The floor to scroll to: the next one, or the highest if all are cleared. */
  get #shownFloor(): Floor | undefined {
    return this.#nextFloor ?? configFate_chapter.rows.at(-1)
  }

  #showFloor(): void {
    this.curLevel = chapterDataCache.getDungeonInfoByID(ChapterType.Fate).max_level
    this.isCompleted = !this.#nextFloor
    const { level = this.curLevel, first_reward = [], difficulty_adjust = [] } = this.#shownFloor ?? {}
    const today = TimeUtil.getServerOpenDay()
    this.need("title/txtTitle", Label).text = textWith(Texts.FloorOf, level)
    this.need("panel/imgStorm").active = difficulty_adjust.some(([day]) => day === today)
    this.#rewards.datas = this.isCompleted ? [] : first_reward
    this.need("panel/txtFirst").active = this.need("panel/btnFight").active = !this.isCompleted
    this.need("panel/txtDone").active = this.isCompleted
    this.UpdateBtnReward()
  }

  /** Scrolls the next floor to the middle of the list. */
  #scroll(seconds: number): void {
    const floors = this.#floors.datas?.length ?? 0
    this.#floors.scrollTo(Math.max(0, floors - (this.#shownFloor?.index ?? 1) - 1), seconds)
  }

  #fight(): void {
    const floor = this.#nextFloor
    if (ISN("FateDataCache").IsMax()) tip(Texts.CardsFull)
    else if (floor) tryBossFight(floor, ChapterType.Fate, this.curLevel)
  }

  #claimReward(): void {
    if (ISN("FateDataCache").GetGetTabRed()) ISN("DungeonControl").reqFateDailyRewrad()
    else tip(Texts.NoRewardYetToday)
  }
}
