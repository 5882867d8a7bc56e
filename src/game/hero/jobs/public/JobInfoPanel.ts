/*
 * Fills the job block with a picture, texts, skills and either the player's experience or a fixed
 * level. `init` stores the node and the view and creates the skills part, so it has to run once
 * before `show`, which can then be called for one job after another. Clicks on the skills are
 * handled by `JobSkills`.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { StringUtil } from "../../../../core/util/StringUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { type Job, showJobPicture } from "./JobPicture"
import { JobSkills } from "./JobSkills"

/** Shows a job with its description and skills, and the hero's experience. */
export class JobInfoPanel {
  #node!: Node
  #view!: BaseView
  #skills!: JobSkills

  init(node: Node, view: BaseView): void {
    this.#node = node
    this.#view = view
    this.#skills = new JobSkills(view, need(node, "skills"))
  }

  /** `level` is set for the hero of an event, who has no experience. */
  show(job: Job, female: boolean, level?: number): void {
    const node = this.#node
    showJobPicture(this.#view, need(node, "picture/holder/imgJob", Sprite), job, female, { y: -67 })
    need(node, "about/txtName", Label).text = job.name
    need(node, "about/txtArms", Label).text = job.arms_name
    need(node, "about/txtPos", Label).text = job.job_pos
    need(node, "about/txtDesc", Label).text = textWith(Texts.InQuotes, job.desc)
    // An undefined `level` makes `JobSkills` fall back to the player's own level.
    this.#skills.show(job, level)
    need(node, "about/exp").active = level === undefined
    if (level === undefined) this.#showExperience()
    else need(node, "about/txtLevel", Label).text = format("Lv.%s", level)
  }

  #showExperience(): void {
    const role = ISN("RoleDataCache")
    const level = role.GetLevel()
    // `expend` is the total experience at which a level starts, so it is subtracted from the
    // hero's total.
    const startOf = (wanted: number) => configLevel.getDataByKey(wanted)?.expend
    const start = startOf(level) ?? 0
    const next = startOf(level + 1)
    const gained = role.GetExp() - start
    // The last level has no end, so the full bar shows the numbers of the level before it.
    const span = next === undefined ? start - (startOf(level - 1) ?? 0) : next - start
    need(this.#node, "about/txtLevel", Label).text = format("Lv.%s", level)
    // If level 5 starts at 100 and level 6 at 250, a hero with 175 has gained 75 of 150, and the
    // bar stands at 0.5.
    need(this.#node, "about/exp", ProgressBar).progress = next === undefined ? 1 : gained / span
    need(this.#node, "about/exp/txtExp", Label).text = format(
      "%s/%s",
      StringUtil.GetNumString(gained),
      StringUtil.GetNumString(span),
    )
  }
}
