/*
 * Shows the login rewards of one activity, whose type comes from the subclass. Opening the view
 * and each `OnLoginSignUpdate` call `show`, which draws everything anew from `SignInDataCache`. A
 * tap calls `claim`, which just sends the request; the cell changes when the reply has updated the
 * cache and the event comes back.
 */
import { Texts } from "../../../../build/generated/texts"
import type { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { OnLoginSignUpdate } from "./SignInDataCache"

const DAYS = 10
/** The row whose reward has no item tips. */
const WITHOUT_TIPS = 17

/** Rewards for each day with a login. Its prefab has the nodes `day0` to `day9`. */
export abstract class EventSignInView extends BaseView {
  abstract readonly type: ActivityType
  items: readonly ItemGrid[] = []

  override onInit(): void {
    this.items = Array.from(
      { length: DAYS },
      (_, i) => new ItemGrid(this, this.need(`days/day${i}/itemGrid`), () => this.claim(i)),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(OnLoginSignUpdate, this.show)
  }

  override onAfterOpen(): void {
    runClock(this, () => timeLeftText(this.type), WINDOW_CLOCK)
    this.show()
  }

  show(): void {
    const signs = ISN("SignInDataCache")
    const days = signs.daysOf(this.type)
    for (const [i, item] of this.items.entries()) {
      const day = days[i]
      const path = `days/day${i}`
      // A round can have fewer rows than there are cells. The spare cells are hidden.
      this.need(path).active = !!day
      if (!day) continue
      // The cell has room for one item, so it shows the first reward of the day.
      const [gtid = 0, count = 0] = day.reward[0] ?? []
      item.SetItemId(gtid, count)
      this.need(`${path}/txtDay`, Label).text = textWith(Texts.Day, day.day)
      this.need(`${path}/ready`).active = signs.canClaim(day)
      this.need(`${path}/itemGrid/received`).active = signs.isClaimed(day)
    }
  }

  claim(i: number): void {
    const signs = ISN("SignInDataCache")
    const day = signs.daysOf(this.type)[i]
    const item = this.items[i]
    // `i` is the position in the sorted list, while the request and `WITHOUT_TIPS` go by the row's
    // id. A day that can't be claimed shows the tips of its item instead.
    if (day && signs.canClaim(day)) signs.send_24_23(this.type, day.id)
    else if (item && day?.id !== WITHOUT_TIPS) ISN("BagModel").OpenItemTips(item.itemId, item.node)
  }
}
