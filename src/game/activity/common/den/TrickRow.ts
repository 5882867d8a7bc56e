/*
 * Turns a skill's config into plain display data and writes that data into a list row. `trickOf`
 * gathers the values once, so a row needs no config of its own when it renders, and the skill id
 * travels along so that a tap can hand it to the view.
 */
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { BaseView } from "../../../../ui/view/BaseView"
import { skillText } from "../../../shared/loadouts/skills"
import { frameOf } from "../../../shared/widgets/frameOf"
import type { Den } from "./DenDefine"

/** A skill that helps in the den, as it is shown. */
export interface Trick {
  skill: number
  name: string
  text: string
  icon: string
  quality: number
}

export function trickOf(skill: number): Trick {
  // A skill that the config doesn't know still gives a complete trick, with an empty name and icon
  // and quality 1.
  const { name = "", icon = "", quality = 1 } = configSkill.getDataByKey(skill) ?? {}
  return { skill, name, icon, quality, text: skillText(skill, 1) }
}

/** Fills a `TrickSheet`. A tap calls the view's `choose`, if it has one. */
export class TrickRow extends ListItem<Trick, BaseView & { rules: Den; choose?(skill: number): void }> {
  override onRender({ name, text, icon, quality }: Trick): void {
    this.view.loadIcon(this.need("frame", Sprite), ...frameOf(quality))
    this.view.loadIcon(this.need("frame/icon", Sprite), this.view.rules.pictures[0], icon)
    this.need("texts/txtName", Label).text = name
    this.need("texts/txtDesc", Label).text = text
  }

  override onTap(): void {
    this.view.choose?.(this.data.skill)
  }
}
