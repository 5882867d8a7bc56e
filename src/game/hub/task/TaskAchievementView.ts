/*
 * Switches between two subviews by tab and chooses the page to start with. The position of an
 * entry in `pages` is also its tab index, so view, title and red dot stay together. Taps and
 * opening both go through `RefreshSelectItem`.
 */
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"

const pages = [
  { view: "TaskInfoView", title: Texts.Tasks, red: "MainDailyTask" },
  { view: "AchievementView", title: Texts.Collection, red: "collect_red" },
] as const

/** Window with two pages: daily tasks, and the collection handbook. */
export class TaskAchievementView extends BaseView {
  declare openArgs: [wanted?: number]
  #tabs!: TabRow

  override onInit(): void {
    this.addSubView(pages[0].view, this.need("container/TaskInfoView"))
    this.addSubView(pages[1].view)
    this.#tabs = new TabRow(this, "tabs/", pages.keys(), page => this.RefreshSelectItem(page))
    for (const [i, { red }] of pages.entries())
      this.addRedPoint(red, this.#tabs.node(i), { x: 79, y: 30 }, RedPointType.Dot)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    // Resets the selection first. Otherwise `RefreshSelectItem` would return early if the wanted
    // page was still the current one.
    this.#tabs.choose(-1)
    const tasks = ISN("TaskDataCache").GetMainDailyTaskRed()
    const [wanted] = this.openArgs
    // A `wanted` of 1 forces the tasks page, which has index 0. Without it, the collection opens
    // only if it has a red dot and the daily tasks have none.
    const prefersCollection = wanted !== 1 && !tasks && ISN("AchievementDataCache").GetHasRed() > 0
    this.RefreshSelectItem(prefersCollection ? 1 : 0)
  }

  RefreshSelectItem(page: number): void {
    if (page === this.#tabs.current) return
    this.#tabs.choose(page)
    for (const [i, { view }] of pages.entries()) this.subViews.get(view)?.setActive(i === page)
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(pages[page]!.title)
  }
}
