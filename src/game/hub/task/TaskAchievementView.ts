import { Label } from "../../../engine/components/Label"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"

const pages = [
  { view: "TaskInfoView", title: 200661, red: "MainDailyTask" },
  { view: "AchievementView", title: 200672, red: "collect_red" },
] as const

/** Two pages of things to do: the day's tasks, and the collection. */
export class TaskAchievementView extends BaseView {
  declare openArgs: [wanted?: number]
  #page = -1

  override onInit(): void {
    this.addSubView(pages[0].view, this.need("container/TaskInfoView"))
    this.addSubView(pages[1].view)
    for (const [i, { red }] of pages.entries()) {
      const tab = this.need(`tabs/${i}`)
      this.onClick(tab, () => this.RefreshSelectItem(i))
      this.addRedPoint(red, tab, { x: 88, y: 24 }, RedPointType.Dot)
    }
    this.closesOn("btnClose", "imgMask")
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.#page = -1
    const tasks = ISN("TaskDataCache").GetMainDailyTaskRed()
    const [wanted] = this.openArgs
    const prefersCollection = wanted !== 1 && !tasks && ISN("AchievementDataCache").GetHasRed() > 0
    this.RefreshSelectItem(prefersCollection ? 1 : 0)
  }

  RefreshSelectItem(page: number): void {
    if (page === this.#page) return
    this.#page = page
    for (const [i, { view }] of pages.entries()) {
      this.need(`tabs/${i}/normal`).active = i !== page
      this.need(`tabs/${i}/selected`).active = i === page
      this.subViews.get(view)?.setActive(i === page)
    }
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(pages[page]!.title)
  }
}
