/*
 * Opening only requests the totals; the list is drawn by the inherited `show` once
 * `OnStrategySpInfoBack` reports them.
 */
import { AttributeList } from "../../shared/attributes/AttributeList"
import { ActivityStrategyEvent } from "./StrategyDefine"

/** All attributes of the event character. */
export class ActivityStrategyRoleAttrDetailView extends AttributeList {
  override registerUpdateHandler(): void {
    this.addEvent(ActivityStrategyEvent.OnStrategySpInfoBack, this.show)
  }

  override onAfterOpen(): void {
    ISN("ActivityStrategyControl").reqActStrategyTotalSpInfo(1)
  }
}
