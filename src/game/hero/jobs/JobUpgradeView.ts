import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { isFemale, showJobPicture } from "./public/JobPicture"
import { JobSkills } from "./public/JobSkills"

/** Shows the new job and its skills after a transfer. */
export class JobUpgradeView extends BaseView {
  declare openArgs: [now: number, before: number]
  #skills!: JobSkills

  override onInit(): void {
    this.#skills = new JobSkills(this, this.need("card/skills"))
  }

  override onAfterOpen(): void {
    const [now, before] = this.openArgs.map(id => configJobs.getDataByKey(id))
    if (!now || !before) return
    const place = { x: 15, y: 250, scale: 1.5 }
    showJobPicture(this, this.need("card/holder/imgJob", Sprite), now, isFemale(now, true), place)
    this.need("card/txtBefore", Label).text = before.name
    this.need("card/txtNow", Label).text = now.name
    this.#skills.show(now)
  }
}
