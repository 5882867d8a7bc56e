/*
 * Fills the skill block of a job and explains passive skills on a tap. The constructor registers
 * the clicks once, while `show` can run again for another job: it replaces `#passives`, from which
 * the handlers read at the time of the tap. The hero's level decides the active skill's level and
 * which passive slots are covered.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { coloured } from "../../../shared/colours"
import { showSkillSlot, skillText } from "../../../shared/loadouts/skills"
import type { Job } from "./JobPicture"

/** The slots of a job's passive skills. */
export const PASSIVES = [1, 2, 3, 4, 5]

/** Shows the active skill and the passive skills of a job. */
export class JobSkills {
  /**
   * The passive skills of the job shown last; empty until the first `show`, so a tap before it
   * gives only the tip.
   */
  #passives: Job["passive_skill"] = []

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    for (const place of PASSIVES) {
      const slot = need(node, `passive${place}`)
      view.onClick(slot, () => this.#explain(place, slot))
    }
  }

  /** `heroLevel` is set for heroes of events. */
  show(job: Job, heroLevel = ISN("RoleDataCache").GetLevel()): void {
    const { view, node } = this
    const [id, level] = activeSkillOf(job, heroLevel)
    showSkillSlot(view, need(node, "active"), { id })
    need(node, "about/txtSkill", Label).text = configSkill.getDataByKey(id)?.name ?? ""
    need(node, "about/txtSkillDesc", RichText).text = `<b>${coloured(skillText(id, level), 0x304231)}</b>`

    this.#passives = job.passive_skill
    for (const place of PASSIVES) {
      const slot = need(node, `passive${place}`)
      // An entry holds the needed hero level and a pair of skill id and skill level. The defaults
      // turn a missing entry into zeros.
      const [needed = 0, [passive = 0] = []] = job.passive_skill[place - 1] ?? []
      const isLocked = !passive || heroLevel < needed
      showPassive(view, slot, passive)
      need(slot, "cover").active = isLocked
      // An empty slot is covered too, but has no level to announce.
      need(slot, "txtLevel", Label).text = passive && isLocked ? format("Lv.%s", needed) : ""
    }
  }

  #explain(place: number, slot: Node): void {
    const [, skill] = this.#passives[place - 1] ?? []
    // A locked skill is explained as well; the tip is for places where the job has no skill.
    if (skill) uiMgr.openView("JobSkillTipsView", skillText(...skill), slot)
    else tip(Texts.OpensWithJobNumber, ConfigGlobal.job_passive_skill[place - 1])
  }
}

/** Returns a job's active skill. Its level is the hero's, up to the skill's highest level. */
export function activeSkillOf(
  job: Job,
  heroLevel = ISN("RoleDataCache").GetLevel(),
): readonly [id: number, level: number] {
  const id = job.skill[0]?.[1]?.[0] ?? 0
  const levels = configSkill_level.getDataByList("id", id) ?? []
  // With skill levels 1, 10 and 20, a hero at level 15 gets 10. The leading 0 is the result when
  // no level fits or the skill has no rows.
  return [id, Math.max(0, ...levels.map(({ level }) => level).filter(level => level <= heroLevel))]
}

/** Shows a passive skill. Their icons are single pictures instead of atlas frames. */
export function showPassive(view: BaseView, slot: Node, id: number): void {
  showSkillSlot(view, slot, { id }, IconAseetType.ICON_SPRITE)
}
