/*
 * Finds, describes and draws the skills of a job. The functions serve any window with a suitable
 * node, and JobSelectView_3 uses them directly; the class JobSkills adds the block with one active
 * and five passive skills. Its constructor sets up the taps once, and show may then be called
 * again for another job. What a tap explains comes from #passives, which show rebuilds.
 */
import { format } from "../../base/format"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { StringUtil } from "../../core/util/StringUtil"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { RichText } from "../../engine/RichText"
import { Sprite } from "../../engine/Sprite"
import type { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { IconAseetType } from "../../ui/widgets/ItemIcon"
import type { Job } from "./JobPicture"

const PASSIVES = 5

/**
 * An id of 0 stands for no skill.
 */
export interface SkillAtLevel {
  id: number
  level: number
}

/** A job's active skill. It is as strong as the hero. */
export function activeSkillOf(job: Job): SkillAtLevel {
  // Takes the id from the second part of the job's first skill entry: [1, [205]] gives 205. A
  // missing part gives 0.
  return { id: job.skill[0]?.[1]?.[0] ?? 0, level: ISN("RoleDataCache").GetLevel() }
}

/**
 * Skill texts are stored by id and level, with the values for their gaps beside them. An unknown
 * pair gives an empty text.
 */
export function describe({ id, level }: SkillAtLevel): string {
  const row = configSkill_level.getDataByKeys("id", id, "level", level)
  return row ? StringUtil.formatStr(row.desc, ...row.desc_parm) : ""
}

/** A skill on the round paper of its quality; without one the paper of an empty place. */
export function showSkill(view: BaseView, token: Node, skillId: number, isPassive = false): void {
  const skill = configSkill.getDataByKey(skillId)
  // The quality picks the frame's picture: quality 4 gives common_ICON_jinengkuang04.
  const frame = skill ? format("common_ICON_jinengkuang0%s", skill.quality) : "common_ICON_jinengwenhao"
  view.loadIcon(need(token, "frame", Sprite), "icon_skill", frame)
  const type = isPassive ? IconAseetType.ICON_SPRITE : IconAseetType.UI_ATLAS
  const icon = need(token, "icon", Sprite)
  // Tokens are used again for other jobs, so an empty place has to hide the icon of the skill
  // shown before.
  icon.node.active = !!skill
  if (skill) view.loadIcon(icon, "icon_skill", skill.icon, undefined, type)
}

/** The part of many job screens that tells what a job can do. */
export class JobSkills {
  /**
   * Indexed by place from 1, so index 0 stays empty. Before the first call of show it holds
   * nothing.
   */
  #passives: (SkillAtLevel | undefined)[] = []

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    // The taps are tied to places, not to skills, so they stay valid when show changes the job.
    for (let slot = 1; slot <= PASSIVES; slot++) {
      const token = need(node, `passive${slot}`)
      view.onClick(token, () => this.#explain(slot, token))
    }
  }

  show(job: Job): void {
    const { view, node } = this
    const active = activeSkillOf(job)
    showSkill(view, need(node, "active"), active.id)
    need(node, "about/txtSkill", Label).text = configSkill.getDataByKey(active.id)?.name ?? ""
    need(node, "about/txtSkillDesc", RichText).text = format("<b><color=#304231>%s</color></b>", describe(active))

    const heroLevel = ISN("RoleDataCache").GetLevel()
    this.#passives = []
    for (let slot = 1; slot <= PASSIVES; slot++) {
      const token = need(node, `passive${slot}`)
      // An entry of [60, [301, 2]] means skill 301 at level 2, from hero level 60 on. A missing
      // entry becomes zeros.
      const [needed = 0, [id = 0, level = 0] = []] = job.passive_skill[slot - 1] ?? []
      // An empty place counts as locked too. With the entry above a hero of level 45 sees the
      // lock, and one of level 60 does not.
      const isLocked = !id || heroLevel < needed
      // Stored even while the skill is locked, so that the player can read about it beforehand.
      this.#passives[slot] = id ? { id, level } : undefined
      showSkill(view, token, id, true)
      need(token, "lock").active = isLocked
      const caption = need(token, "txtLevel", Label)
      // The needed level is shown for a locked skill but not for an empty place, where it would be
      // a meaningless 0.
      caption.node.active = !!id && isLocked
      caption.text = format("Lv.%s", needed)
    }
  }

  /**
   * A place with a skill opens its description next to the token. An empty one shows a short
   * message with the value configured for that place.
   */
  #explain(slot: number, token: Node): void {
    const skill = this.#passives[slot]
    if (skill) uiMgr.openView("JobSkillTipsView", describe(skill), token)
    else ISN("MessageView").showFlyTip(format(GetLanguage(200110), ConfigGlobal.job_passive_skill[slot - 1]))
  }
}
