/*
 * Offers a hero's next jobs in a list and keeps the chosen one in `job`. Opening the view fills
 * the list and selects the first job. A tapped row calls `selectJob`, which stores the id and then
 * updates the rows, so that they can compare themselves with `job`. The button hands the chosen
 * job to `confirmTransfer`, with a callback that closes the view.
 */
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import type { Job } from "./public/JobPicture"
import { confirmTransfer, heroOf } from "./transfer"

/** Pictures of the first three jobs. Other jobs use the first entry. */
const pictures: Readonly<Record<number, readonly [frame: string, picture: string]>> = {
  1111: ["zj_ui_wuqidizhanshi", "zj_ui_zhanshi"],
  1121: ["zj_ui_wuqidigongjianshou", "zj_ui_gongjianshou"],
  1131: ["zj_ui_wuqidifashi", "zj_ui_fashi"],
}

/** Lists the jobs to choose from, with a short description of each. */
export class JobSelectView extends BaseView {
  declare openArgs: [activity?: number]
  /** The chosen job; 0 for none. */
  job = 0
  #list!: UIList<JobRow>
  #activity?: number

  override onInit(): void {
    this.#list = this.addList("scroll", JobRow)
    this.onClick("btnSure", () => {
      const job = configJobs.getDataByKey(this.job)
      if (job) confirmTransfer(job, this.#activity, () => this.close())
    })
  }

  override onAfterOpen(): void {
    const [activity] = this.openArgs
    this.#activity = activity
    const offered = configJobs.getDataByKey(heroOf(activity).job)?.job_change ?? []
    // An id without a config row gives an empty array, which `flatMap` drops, so the list gets no
    // gaps.
    const jobs = offered.flatMap(id => configJobs.getDataByKey(id) ?? [])
    this.#list.datas = jobs
    if (jobs[0]) this.selectJob(jobs[0].id, 0)
  }

  override onBeforeClose(): void {
    // Without this, a later opening that offers no jobs would leave the old choice to the button.
    this.job = 0
  }

  selectJob(job: number, index: number): void {
    // Has to be set before `updateAll`, because the rows read it to decide which one is enlarged
    // and marked.
    this.job = job
    this.need("txtDesc", Label).text = configJobs.getDataByKey(job)?.job_desc ?? ""
    this.#list.updateAll()
    // Scrolls the second of three jobs closer to the middle.
    this.#list.scrollTo(index, 0.5, index === 1 ? 0.3 : 0)
  }
}

class JobRow extends ListItem<Job, JobSelectView> {
  override onRender({ id, arms_desc }: Job): void {
    const isChosen = id === this.view.job
    const [frame, picture] = pictures[id] ?? pictures[1111]!
    this.node.setScale(isChosen ? 1 : 0.9)
    this.need("selected").active = isChosen
    this.need("imgArms/txtArms", Label).text = arms_desc
    this.view.loadIcon(this.need("imgArms", Sprite), "job", frame)
    this.view.loadIcon(this.need("imgJob", Sprite), "job", picture)
  }

  override onTap(): void {
    this.view.selectJob(this.data.id, this.index)
  }
}
