/*
 * Runs the common look chooser on the mounts, adding no behaviour.
 */
import { mounts } from "./looks"
import { PlanLookChooser } from "./PlanLookChooser"

export class MountSkillPlanSelectView extends PlanLookChooser {
  override readonly part = mounts
}
