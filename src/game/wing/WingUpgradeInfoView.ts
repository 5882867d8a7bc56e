import { MilestoneView } from "../growth/looks/MilestoneView"
import { wingLooks } from "./wingLooks"

export class WingUpgradeInfoView extends MilestoneView {
  protected override readonly kind = wingLooks
}
