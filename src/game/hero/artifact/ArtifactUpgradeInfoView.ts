/*
 * Feeds the shared milestone view from the `artifacts` look definition.
 */
import { artifacts } from "../../shared/looks/looks"
import { MilestoneView } from "../../shared/looks/MilestoneView"

export class ArtifactUpgradeInfoView extends MilestoneView {
  protected override readonly looks = artifacts
}
