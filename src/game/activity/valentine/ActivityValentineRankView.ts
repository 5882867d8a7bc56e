import { eventRank } from "../common/eventRank"
import { isOpen } from "../common/gate"
import { ActivityEventDefine } from "../framework/ActivityDefine"

/** Who gets and who gives most flowers, as long as it counts. */
export class ActivityValentineRankView extends eventRank() {
  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, () => !isOpen(this.openArgs[0]) && this.close())
  }
}
