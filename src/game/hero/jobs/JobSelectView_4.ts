import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { isFemale, showJobPicture } from "../../shared/jobs/JobPicture"
import { climberOf } from "./transfer"

/** Where one, two or three branches stand: from the middle, and above the lower edge. */
const places = [
  [[0, 360]],
  [
    [-200, 360],
    [200, 360],
  ],
  [
    [0, 150],
    [-200, 500],
    [200, 500],
  ],
] as const

/** Shows what the character can become next. */
export class JobSelectView_4 extends BaseView {
  declare openArgs: [activity?: number] | undefined
  override fullScreen = true

  override onInit(): void {
    this.closesOn("btnClose")
  }

  override onAfterOpen(): void {
    const [activity] = this.openArgs ?? []
    const branches = configJobs.getDataByKey(climberOf(activity).job)?.job_change.slice(0, places.length) ?? []
    for (const i of places.keys()) {
      const node = this.need(`items/item${i + 1}`)
      const job = configJobs.getDataByKey(branches[i] ?? 0)
      node.active = !!job
      if (!job) continue
      const [x, y] = places[branches.length - 1]![i]!
      node.setPosition(x, y)
      need(node, "plate/txtName", Label).text = job.name
      showJobPicture(this, need(node, "holder/imgJob", Sprite), job, isFemale(job, true), { x: 4, y: -10 })
      this.onClick(node, () => uiMgr.openView("JobSelectView_2", job.id, activity))
    }
  }
}
