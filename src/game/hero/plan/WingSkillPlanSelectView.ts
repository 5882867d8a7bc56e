/*
 * Lets a plan use the skill of a wing; `wings` ties the inherited chooser to its plan key, looks
 * and selection event.
 */
import { wings } from "./looks"
import { PlanLookChooser } from "./PlanLookChooser"

export class WingSkillPlanSelectView extends PlanLookChooser {
  override readonly part = wings
}
