import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showChoice } from "./public/JobPicture"
import { JobSkills } from "./public/JobSkills"
import { confirmTransfer, heroOf, SkipSwitch } from "./transfer"

/** Shows one of the next jobs beside the current one, with the button for the transfer. */
export class JobSelectView_2 extends BaseView {
  /** `activity` is the type of the event whose hero changes jobs. Undefined: the player's own hero changes. */
  declare openArgs: [offered: number, activity?: number]
  #skills!: JobSkills
  #skip!: SkipSwitch

  override onInit(): void {
    this.#skills = new JobSkills(this, this.need("skills"))
    this.#skip = new SkipSwitch(this)
    this.onClick("foot/btnSure", () => this.#confirm())
    this.need("jobs/line2").active = false
    this.need("jobs/item3").active = false
    this.need("jobs/item2").setPosition(145, 145)
  }

  override onAfterOpen(): void {
    const [offered, activity] = this.openArgs
    const { job, level } = heroOf(activity)
    const from = configJobs.getDataByKey(job)!
    const to = configJobs.getDataByKey(offered)!
    this.need("imgTitle/txtTitle", Label).text = textWith(Texts.JobNumber, from.change_times + 1)
    showChoice(this, this.need("jobs/item1"), from, false)
    showChoice(this, this.need("jobs/item2"), to, true)
    this.#skills.show(to, level)
    this.#skip.show(from.change_times)
  }

  #confirm(): void {
    const [offered, activity] = this.openArgs
    const close = () => {
      uiMgr.close("JobSelectView_4")
      this.close()
    }
    confirmTransfer(configJobs.getDataByKey(offered)!, activity, close, this.#skip.isOn)
  }
}
