/*
 * Lists the chapters that the day of the event has reached, and opens a panel with the bosses and
 * tasks of the chosen one. Rows and panel read their state from ActivityReverseDataCache and the
 * config tables, so an update event only has to draw them again. A tap on a row's button leads to
 * showChapter, which stores the chapter id; the boss buttons, the line-up button and the task list
 * all depend on that id. The list and the panel are never active together.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { modelSize } from "../../../ui/model/modelSize"
import { BaseView } from "../../../ui/view/BaseView"
import { showRules } from "../../shared/message/showRules"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ChapterTasks, tasksOf } from "../common/chapters/ChapterTasks"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { ActivityReverseEvent } from "./ReverseDefine"

type Chapter = Row<"Reversion_war_chapter">

/**
 * Id of the item shown in the grid at the top of the page.
 */
const SPOILS = 2108
const LANES = [1, 2, 3]
const STARS = [1, 2, 3]

class ChapterItem extends ListItem<Chapter | null, ActivityReverseDungeonView> {
  override onInit(): void {
    // The last row has no data, so the check keeps its button from opening a chapter.
    this.onClick("chapter/btnGo", () => this.data && this.view.showChapter(this.data.id))
    // The lock takes the taps that would otherwise hit the row.
    this.onClick("chapter/lock", () => {})
  }

  /** `null` is the last row, which announces more chapters. */
  override onRender(chapter: Chapter | null): void {
    // Rows can be rendered again with other data, so both alternatives are set each time, before
    // the early return.
    this.need("des").active = !chapter
    this.need("chapter").active = !!chapter
    if (!chapter) return
    const { chapter_list } = ISN("ActivityReverseDataCache").getInfo()
    const stars = chapter_list.get(chapter.id) ?? 0
    // The chapter before is found by index, not by id or position in the table. The first chapter
    // has none and therefore never locks.
    const before = configReversion_war_chapter.rows.find(({ index }) => index === chapter.index - 1)
    const tasks = tasksOf(ActivityType.Reverse, chapter.task_group)
    this.need("chapter/txtName", Label).text = chapter.desc
    // With 2 stars, star1 and star2 are active and star3 is not.
    for (const star of STARS) this.need(`chapter/star${star}`).active = star <= stars
    // A missing entry and 0 stars, which is a loss, both keep the next chapter locked. One star in
    // the chapter before is enough to open this one.
    this.need("chapter/lock").active = !!before && !chapter_list.get(before.id)
    this.need("chapter/lock/txtLock", Label).text = textWith(Texts.WinFirst, before?.desc ?? "")
    this.need("chapter/btnGo/red").active = tasks.some(({ state }) => state === ActivityTaskState.CanGet)
    this.view.showMonster(modelOf(chapter.bossList[0]), this.need("chapter/model"), 1.35)
  }
}

/** The list of chapters, and a panel with the defenders and tasks of one chapter. */
export class ActivityReverseDungeonView extends BaseView {
  #list!: UIList<ChapterItem>
  #tasks!: ChapterTasks
  /** The chapter in the panel. 0 until one has been chosen. */
  #chapter = 0

  override onInit(): void {
    this.#list = this.addList("scrollList", ChapterItem)
    this.#tasks = new ChapterTasks(this, ActivityType.Reverse, this.need("info"))
    new ItemGrid(this, this.need("itemGrid")).SetItemId(SPOILS)
    this.onClick("btnHelp", () => showRules(Texts.ReverseRules))
    // Until a chapter has been chosen, #chapter is 0 and the taps on bosses do nothing.
    for (const lane of LANES)
      this.onClick(
        `info/boss${lane}`,
        () => this.#chapter && uiMgr.openView("ActivityReverseBossInfoView", this.#chapter, lane),
      )
    this.onClick("info/btnLine", () => this.#chapter && uiMgr.openView("ActivityReverseQueueView", this.#chapter))
  }

  /** Returns from the panel to the list of chapters. Closes the view if the list is already visible. */
  override leave(): void {
    if (this.need("info").active) this.#showInfo(false)
    else this.close()
  }

  override registerUpdateHandler(): void {
    // Builds the list anew instead of only drawing its rows again, because the day of the event
    // decides which chapters belong in it.
    this.addEvent(ActivityEventDefine.OnActivityListUpdate, () => {
      this.#listChapters()
      this.#showTasks()
    })
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#showTasks)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.#showTasks)
    // New stars change locks and stars in the rows but not which chapters are listed, so drawing
    // the rows again is enough.
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    // Opening the view counts as having looked at the chapters, which is what their red dot waits
    // for.
    ISN("ActivityReverseDataCache").setDungeonRed()
    this.#showInfo(false)
    this.#listChapters()
  }

  /**
   * Fills the panel before making it visible. The id has to be stored before #showTasks runs,
   * since that method looks up the task group through it. A lane without a boss gets model 0.
   */
  showChapter(id: number): void {
    const { desc = "", bossList = [] } = configReversion_war_chapter.getDataByKey(id) ?? {}
    this.#chapter = id
    this.need("info/txtName", Label).text = desc
    for (const lane of LANES) {
      const model = modelOf(bossList[lane - 1])
      const size = modelSize(configUnitModel.getDataByKey(model))
      this.showMonster(model, this.need(`info/boss${lane}/model`), 0.8 * size)
    }
    this.#showInfo(true)
    this.#showTasks()
  }

  /**
   * Sorts a copy, because sort works in place and would reorder the shared config rows. The null
   * row is added only while chapters are still to come: with unlock days 1, 2 and 4 on day 2, the
   * list is two chapters and null; from day 4 it is all three.
   */
  #listChapters(): void {
    const today = ISN("ActivityReverseDataCache").getOpenDay()
    const chapters = [...configReversion_war_chapter.rows].sort((a, b) => a.index - b.index)
    const open = chapters.filter(({ unlock_day }) => unlock_day <= today)
    this.#list.datas = open.length < chapters.length ? [...open, null] : open
  }

  #showInfo(on: boolean): void {
    this.need("info").active = on
    this.need("scrollList").active = !on
  }

  /**
   * Also draws the rows again, since their red dots come from the same tasks. Before a chapter has
   * been chosen, the task group is 0.
   */
  #showTasks(): void {
    this.#tasks.show(configReversion_war_chapter.getDataByKey(this.#chapter)?.task_group ?? 0)
    this.#list.updateAll()
  }
}

/** Returns the model of a boss. */
function modelOf(boss = 0): number {
  // Goes from boss to unit to model. A gap at either step gives 0.
  const { unitId = 0 } = configReversion_war_boss.getDataByKey(boss) ?? {}
  return configUnit.getDataByKey(unitId)?.model ?? 0
}
