/*
 * Gives the shared `MilestoneView` the looks of mounts to work on.
 */
import { mounts } from "../../shared/looks/looks"
import { MilestoneView } from "../../shared/looks/MilestoneView"

export class HorseUpgradeInfoView extends MilestoneView {
  protected override readonly looks = mounts
}
