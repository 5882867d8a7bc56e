/*
 * Lets a plan use one of the relic tabs, with the rows built and filled by the base classes and
 * set 17 apart instead of 20.
 */
import { FilledTabChooser } from "./PlanTabChooser"
import { relicTabs } from "./tabs"

export class PlanRelicEditView extends FilledTabChooser {
  protected override readonly part = relicTabs
  protected override readonly gap = 17
}
