/*
 * Arranges the next jobs according to how many there are. The number of branches picks both the
 * dotted way and the positions of the items. A tap on an item opens `JobSelectView_2` with that
 * job and the same activity.
 */
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { branchPlaces } from "./branchPlaces"
import { isFemale, showJobPicture } from "./public/JobPicture"
import { heroOf } from "./transfer"

/** Shows the hero's job and the next jobs to choose from. */
export class JobSelectView_4 extends BaseView {
  declare openArgs: [activity?: number]
  override fullScreen = true

  override onAfterOpen(): void {
    const [activity] = this.openArgs
    const here = configJobs.getDataByKey(heroOf(activity).job)
    if (here) {
      this.need("items/here/plate/txtName", Label).text = here.name
      showJobPicture(this, this.need("items/here/holder/imgJob", Sprite), here, isFemale(here, true))
    }
    const branches = here?.job_change.slice(0, branchPlaces.length) ?? []
    // The ways are numbered by their count of branches: two branches activate `way2`, and no
    // branches leave them all hidden.
    for (const count of branchPlaces.keys()) this.need(`items/way${count + 1}`).active = count + 1 === branches.length
    for (const i of branchPlaces.keys()) {
      const node = this.need(`items/item${i + 1}`)
      const job = configJobs.getDataByKey(branches[i] ?? 0)
      node.active = !!job
      if (!job) continue
      // The first index is the number of branches less one, the second is the item. The `slice`
      // above keeps the first within `branchPlaces`.
      const [x, y] = branchPlaces[branches.length - 1]![i]!
      node.setPosition(x, y)
      need(node, "plate/txtName", Label).text = job.name
      showJobPicture(this, need(node, "holder/imgJob", Sprite), job, isFemale(job, true), { x: 4, y: -10 })
      this.onClick(node, () => uiMgr.openView("JobSelectView_2", job.id, activity))
    }
  }
}
