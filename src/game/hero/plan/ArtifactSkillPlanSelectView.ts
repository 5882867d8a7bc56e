/*
 * Runs the common look chooser on the artifacts, adding no behaviour.
 */
import { artifacts } from "./looks"
import { PlanLookChooser } from "./PlanLookChooser"

export class ArtifactSkillPlanSelectView extends PlanLookChooser {
  override readonly part = artifacts
}
