/*
 * Draws one entry of the skill list from a skill id. Each render reads level, worn slot and price
 * again from SkillModel, so the cell keeps no skill state of its own. Buttons hand the change to
 * the view, and a tap on the cell opens the details. The bar of pieces has its own function, which
 * works from a node, an id and a level alone.
 */
import { format } from "../../../base/format"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import { need } from "../../../ui/view/need"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { firstOf, owned } from "../../shared/prices"
import type { SkillMainView } from "./SkillMainView"
import { SkillModel } from "./SkillModel"

/** One of all skills, with how far the player has come with it. */
export class SkillCell extends ListItem<number, SkillMainView> {
  readonly #model = IS(SkillModel)

  override onInit(): void {
    this.onClick("btnWear", () => this.view.wear(this.data))
    // The slot is looked up at the tap and not at the render, so it is the one that holds the
    // skill now. Skill 0 empties it.
    this.onClick("btnRemove", () => this.view.wearAt(this.#model.getSkillWearPos(this.data), 0))
    // The whole cell answers taps.
    this.need("skill").get(Button)!.enabled = false
    // The lock leaves the picture to be seen.
    const lock = this.need("skill/imgLock", Sprite)
    lock.picture = "kit/token-42/disabled/padlock"
    lock.node.setPosition(34, -26)
  }

  override onRender(skillId: number): void {
    // Undefined for a skill that isn't owned. The checks below treat that like level 0: the
    // picture is dimmed and the lock is shown.
    const level = this.#model.getSystemSkillInfoBySkillId(skillId)?.skill_lv
    const isTop = !this.#model.priceOfNext(skillId)
    const isWorn = this.#model.getSkillWearPos(skillId) > 0
    const slot = this.need("skill")
    showSkillSlot(this.view, slot, { id: skillId, level: isTop ? undefined : level })
    for (const part of ["imgFrame", "imgIcon"]) need(slot, part).opacity = level ? 1 : 0.5
    need(slot, "imgLock").active = !level
    this.need("imgMax").active = isTop
    this.need("imgRecommended").active = this.view.isRecommended(skillId)
    this.need("imgUpgrade").active = this.#model.checkSkillCanUpgrade(skillId)
    // An unowned skill gets neither button, an owned one exactly one of the two.
    this.need("btnWear").active = !!level && !isWorn
    this.need("btnRemove").active = !!level && isWorn
    this.need("txtLocked").active = !level
    showPieces(this.need("pieces"), skillId, level ?? 0, true)
  }

  override onItemClick(): void {
    uiMgr.openView("SkillInfoView", this.data)
  }
}

/** How many of a skill's pieces there are, and how many the next level takes; a finished skill may compose its own. */
export function showPieces(bar: Node, skillId: number, level: number, composes: boolean): void {
  const rowAt = (at: number) => configSkill_level.getDataByKeys("id", skillId, "level", at)
  const next = rowAt(level + 1)
  // The last level has no next row, so its own row tells which piece belongs to the skill.
  const [piece, price] = firstOf((next ?? rowAt(level))?.expend)
  const needed = next || !composes ? price : (configMix.getDataByKey(piece)?.cost ?? 0)
  const count = owned(piece)
  // With 4 pieces owned and 10 needed the bar is at 0.4. More than needed stays at 1, though the
  // text shows the full count. If nothing is needed the bar is full, which also avoids a division
  // by zero.
  need(bar, "", ProgressBar).progress = needed ? Math.min(count / needed, 1) : 1
  need(bar, "txtNum", Label).text = format("%s/%s", count, needed)
}
