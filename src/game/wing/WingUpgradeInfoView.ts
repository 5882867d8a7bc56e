/*
 * Points `MilestoneView` at `wings` by overriding `looks`, and changes nothing else.
 */
import { wings } from "../growth/looks/looks"
import { MilestoneView } from "../growth/looks/MilestoneView"

export class WingUpgradeInfoView extends MilestoneView {
  protected override readonly looks = wings
}
