/*
 * Gives the inherited milestone view the wings as its looks.
 */
import { wings } from "../../shared/looks/looks"
import { MilestoneView } from "../../shared/looks/MilestoneView"

export class WingUpgradeInfoView extends MilestoneView {
  protected override readonly looks = wings
}
