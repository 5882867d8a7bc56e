/*
 * Lets a plan use one of the skill tabs; `skillTabs` supplies the names and content, and the rows
 * keep the default gap.
 */
import { FilledTabChooser } from "./PlanTabChooser"
import { skillTabs } from "./tabs"

export class PlanSkillEditView extends FilledTabChooser {
  protected override readonly part = skillTabs
}
