/*
 * Fills the page with the new job's portrait and skills and with the names of both jobs. The
 * skills are shown for the level of the hero that `heroOf` finds for the activity.
 */
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { isFemale, showJobPicture } from "./public/JobPicture"
import { JobSkills } from "./public/JobSkills"
import { heroOf } from "./transfer"

/** Shows the new job and its skills after a transfer. */
export class JobUpgradeView extends BaseView {
  /**
   * The new job comes before the old one.
   */
  declare openArgs: [now: number, before: number, activity?: number]
  #skills!: JobSkills

  override onInit(): void {
    this.#skills = new JobSkills(this, this.need("card/skills"))
  }

  override onAfterOpen(): void {
    const [nowId, beforeId, activity] = this.openArgs
    const now = configJobs.getDataByKey(nowId)
    const before = configJobs.getDataByKey(beforeId)
    // Nothing is filled in unless both jobs have a config row, so the labels never mix a new name
    // with an old one.
    if (!now || !before) return
    const place = { x: 15, y: 250, scale: 1.5 }
    showJobPicture(this, this.need("card/holder/imgJob", Sprite), now, isFemale(now, true), place)
    this.need("card/names/txtBefore", Label).text = before.name
    this.need("card/names/txtNow", Label).text = now.name
    this.#skills.show(now, heroOf(activity).level)
  }
}
