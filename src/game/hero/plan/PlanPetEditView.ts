/*
 * Runs the common tab chooser on the pet tabs, adding no behaviour.
 */
import { FilledTabChooser } from "./PlanTabChooser"
import { petTabs } from "./tabs"

export class PlanPetEditView extends FilledTabChooser {
  protected override readonly part = petTabs
}
