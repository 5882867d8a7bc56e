import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { SKILL_PLACES } from "../../../config/contract/skills"
import { textWith } from "../../../core/util/textWith"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { showPlace } from "./showPlace"

/** The content of a skill slot. Without `level`, no level is shown. */
export type SkillPlace = "locked" | "empty" | Readonly<{ id: number; level?: number }>

/** Fills a `SkillSlot`. Unknown skills are shown as a question mark. */
export function showSkillSlot(view: BaseView, slot: Node, place: SkillPlace, type?: IconAseetType): void {
  const frameOf = (quality: number) => ["icon_skill", `common_ICON_jinengkuang0${quality}`] as const
  if (typeof place === "string") {
    showPlace(view, slot, frameOf(1), place)
    return
  }
  const skill = configSkill.getDataByKey(place.id)
  if (skill)
    showPlace(view, slot, frameOf(skill.quality), { icon: ["icon_skill", skill.icon, type], level: place.level })
  else showPlace(view, slot, ["icon_skill", "common_ICON_jinengwenhao"])
}

/** Fills `slot2` to `slot6` with one of the player's skill loadouts. */
export function showSkillSet(view: BaseView, node: Node, tab: number): void {
  const skills = ISN("SkillModel")
  for (const pos of SKILL_PLACES) showSkillSlot(view, need(node, `slot${pos}`), skills.placeOf(tab, pos))
}

/** Returns the description of a skill at a level. */
export function skillText(id: number, level: number): string {
  const row = configSkill_level.getDataByKeys("id", id, "level", level)
  return row ? format(row.desc, ...row.desc_parm) : ""
}

/** Returns the text for the delay before a skill's first use in a fight. */
export function delayText(milliseconds: number): string {
  return milliseconds ? textWith(Texts.SecondsShort, milliseconds / 1000) : GetLanguage(Texts.AtOnce)
}
