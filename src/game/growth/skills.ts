/*
 * Shows skills from the config tables: one function fills a slot's pictures and level, and the
 * other builds the description for a level.
 */
import { format } from "../../base/format"
import { StringUtil } from "../../core/util/StringUtil"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { Sprite } from "../../engine/Sprite"
import type { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"

/** What a place for skills shows. A level that nobody knows is left out. */
export type SkillPlace = "locked" | "empty" | { id: number; level?: number }

/** Fills a `SkillSlot`. */
export function showSkillSlot(view: BaseView, slot: Node, place: SkillPlace): void {
  // An id that isn't in the table gives undefined, and the slot then gets the frame of quality 1
  // and no icon.
  const skill = typeof place === "string" ? undefined : configSkill.getDataByKey(place.id)
  const frame = need(slot, "imgFrame", Sprite)
  view.loadIcon(frame, "icon_skill", format("common_ICON_jinengkuang0%s", skill?.quality ?? 1))
  frame.grey = place === "locked"
  const icon = need(slot, "imgIcon", Sprite)
  // Every part is set on each call, also when it is hidden or blank, so a slot can be filled again
  // without traces of the previous skill.
  icon.node.active = !!skill
  if (skill) view.loadIcon(icon, "icon_skill", skill.icon)
  need(slot, "imgLock").active = place === "locked"
  need(slot, "imgEmpty").active = place === "empty"
  const level = typeof place === "string" ? undefined : place.level
  // Level 0 leaves the label blank, just like an unknown level.
  need(slot, "txtLevel", Label).text = level ? format("Lv.%s", level) : ""
}

/** What a skill does at a level. */
export function skillText(id: number, level: number): string {
  const row = configSkill_level.getDataByKeys("id", id, "level", level)
  // The row's parameters are put into its text. A skill or level without a row gives an empty
  // text.
  return row ? StringUtil.formatStr(row.desc, ...row.desc_parm) : ""
}
