/*
 * Compares the hero's present job with the one it awakens to, and starts the change. The getter
 * #jobs looks up both jobs, onAfterOpen draws them with their skills, and #show notes in #skills
 * what a tap on a skill should explain. The button leads to #ask, which either asks to confirm the
 * change or sends the player to the awakening panel.
 */
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { BaseView } from "../../ui/view/BaseView"
import { PanelTabType } from "../../ui/view/PanelTabType"
import { LAST_TRANSFER } from "../role/RoleDefine"
import { isFemale, type Job, showChoice } from "./JobPicture"
import { activeSkillOf, describe, type SkillAtLevel, showSkill } from "./JobSkills"
import { askToBecome, SkipSwitch } from "./transfer"

/**
 * The number of passive places. The prefab needs a node from passive1 to passive5 for them.
 */
const PASSIVES = 5

/** Sets the hero's job beside its awakened one. */
export class JobSelectView_3 extends BaseView {
  #skip!: SkipSwitch
  /** What a tap on a skill explains, by its node. */
  readonly #skills = new Map<string, SkillAtLevel>()

  override onInit(): void {
    this.#skip = new SkipSwitch(this)
    this.closesOn("btnClose", "imgMask")
    this.onClick("foot/btnSure", () => this.#ask())
    // These names are also the keys under which #show stores the skills, so both have to be spelt
    // alike.
    for (const name of ["actives/1", "actives/2", ...slots.map(slot => `passive${slot}`)]) {
      const token = this.need(`skills/${name}`)
      this.onClick(token, () => {
        const skill = this.#skills.get(name)
        if (skill) uiMgr.openView("JobSkillTipsView", describe(skill), token)
      })
    }
  }

  override onAfterOpen(): void {
    const { from, to } = this.#jobs
    // At the end of the job line there is no next job, and the window is left undrawn.
    if (!from || !to) return
    showChoice(this, this.need("jobs/item1"), from, false, isFemale(from))
    showChoice(this, this.need("jobs/item2"), to, true, isFemale(to))
    // #show stores nothing for an empty place, so without this a skill from an earlier opening
    // could still be explained there.
    this.#skills.clear()
    this.#show("actives/1", activeSkillOf(from))
    this.#show("actives/2", activeSkillOf(to))
    for (const slot of slots) {
      // An entry is a pair of the needed level and the skill, itself a pair of id and level.
      // Places count from 1, entries from 0.
      const [, passive] = to.passive_skill[slot - 1] ?? []
      const [, now] = from.passive_skill[slot - 1] ?? []
      const [id = 0, level = 0] = passive ?? []
      this.#show(`passive${slot}`, { id, level }, true)
      // Marks what the change improves: from skill 12 at level 1 to level 2, or to another skill,
      // shows the arrow. The same id and level, or no skill in the new job, hides it.
      this.need(`skills/passive${slot}/up`).active = !!passive && (now?.[0] !== id || now[1] !== level)
    }
    this.#skip.show(from.change_times)
  }

  /**
   * Looked up anew at each use, so it follows a change of the hero's job. Without a present job
   * the key 0 is used for the next one.
   */
  get #jobs(): { from?: Job; to?: Job } {
    const from = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())
    return { from, to: configJobs.getDataByKey(from?.job_change[0] ?? 0) }
  }

  #show(name: string, skill: SkillAtLevel, isPassive = false): void {
    if (skill.id) this.#skills.set(name, skill)
    showSkill(this, this.need(`skills/${name}`), skill.id, isPassive)
  }

  #ask(): void {
    const role = ISN("RoleDataCache")
    const { from, to } = this.#jobs
    // Three things are needed: the present job is at the last transfer, the hero has the level set
    // for it, and awakeAllPos() agrees.
    const isReady =
      from?.change_times === LAST_TRANSFER &&
      role.GetLevel() >= ConfigGlobal.transfer_job_level[LAST_TRANSFER]! &&
      role.awakeAllPos()
    if (isReady && to) {
      askToBecome(to, undefined, () => this.close(), this.#skip.isOn)
      return
    }
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Role, PanelTabType.Role_Awake)
    this.close()
  }
}

/**
 * Gives 1 to 5. It stands below the class but is set before a window can be created, because the
 * methods that read it run later.
 */
const slots = Array.from({ length: PASSIVES }, (_, i) => i + 1)
