/*
 * Shows what awakening changes: both jobs, their active skills, and the passive skills with a mark
 * on those that differ. Opening the view fills `#skills`, from which the tap handlers of `onInit`
 * read. The button and an opening without a next job share `#proceed`, which either asks for the
 * transfer or jumps to the awakening page and closes the view.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LAST_TRANSFER } from "../../../config/contract/character"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { showSkillSlot, skillText } from "../../shared/loadouts/skills"
import { isFemale, type Job, showChoice } from "./public/JobPicture"
import { activeSkillOf, PASSIVES, showPassive } from "./public/JobSkills"
import { confirmTransfer, SkipSwitch } from "./transfer"

/** Compares the hero's job with its awakened job. */
export class JobSelectView_3 extends BaseView {
  #skip!: SkipSwitch
  /** The skills by the names of their nodes. A tap explains them. */
  readonly #skills = new Map<string, readonly [id: number, level: number]>()

  override onInit(): void {
    this.#skip = new SkipSwitch(this)
    this.onClick("foot/btnSure", () => this.#proceed())
    for (const name of ["actives/1", "actives/2", ...PASSIVES.map(place => `passive${place}`)]) {
      const slot = this.need(`skills/${name}`)
      // The skill is looked up at the tap, so a handler registered once finds the skills of the
      // latest opening.
      this.onClick(slot, () => {
        const skill = this.#skills.get(name)
        if (skill) uiMgr.openView("JobSkillTipsView", skillText(...skill), slot)
      })
    }
  }

  override onAfterOpen(): void {
    const { from, to } = this.#jobs
    if (!from || !to) {
      // The job is awakened already: shows the awakening page.
      this.#proceed()
      return
    }
    showChoice(this, this.need("jobs/item1"), from, false, isFemale(from))
    showChoice(this, this.need("jobs/item2"), to, true, isFemale(to))
    // Otherwise a slot that is empty now would still explain a skill from an earlier opening.
    this.#skills.clear()
    for (const [i, job] of [from, to].entries()) {
      const skill = activeSkillOf(job)
      this.#skills.set(`actives/${i + 1}`, skill)
      showSkillSlot(this, this.need(`skills/actives/${i + 1}`), { id: skill[0] })
    }
    for (const place of PASSIVES) {
      const [, now] = from.passive_skill[place - 1] ?? []
      const [, then] = to.passive_skill[place - 1] ?? []
      if (then) this.#skills.set(`passive${place}`, then)
      showPassive(this, this.need(`skills/passive${place}`), then?.[0] ?? 0)
      this.need(`skills/passive${place}/cover`).active = !then
      // Marks a skill that is new or has another id or level. From [7, 1] to [7, 2] the level
      // differs, so the mark is shown. If `now` is missing, the ids differ.
      this.need(`skills/passive${place}/up`).active = !!then && (now?.[0] !== then[0] || now[1] !== then[1])
    }
    this.#skip.show(from.change_times)
  }

  get #jobs(): { from?: Job; to?: Job } {
    const from = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())
    return { from, to: configJobs.getDataByKey(from?.job_change[0] ?? 0) }
  }

  #proceed(): void {
    const role = ISN("RoleDataCache")
    const { from, to } = this.#jobs
    // The level is read after the transfer count has matched. Without a next job, even a ready
    // hero goes to the awakening page.
    const isReady =
      from?.change_times === LAST_TRANSFER &&
      role.GetLevel() >= ConfigGlobal.transfer_job_level[LAST_TRANSFER] &&
      role.awakeAllPos()
    if (isReady && to) {
      confirmTransfer(to, undefined, () => this.close(), this.#skip.isOn)
      return
    }
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Role, PanelTabType.Role_Awake)
    this.close()
  }
}
