import { Label } from "../../../engine/components/Label"
import { enterViews } from "../../../ui/view/enterViews"
import { eventPacks } from "../common/eventPacks"
import { eventStore } from "../common/eventStore"
import { eventWheel } from "../common/eventWheel"
import { wheel } from "./rows"
import { SlumberPartyFightView } from "./SlumberPartyFightView"

const TEDDY = 1029

/** Operators name the party as they like. */
class SlumberPartyView extends eventWheel(wheel) {
  override onAfterOpen(): void {
    super.onAfterOpen()
    const { name } = ISN("ActivityDataCache").GetActivityInfo(wheel.type())?.activityCfg ?? {}
    if (name) this.need("imgTitle/txtTitle", Label).text = name
  }
}

export default enterViews("ui/module/slumberparty", {
  SlumberPartyView,
  SlumberPartyGiftView: eventPacks(),
  SlumberPartyStoreView: eventStore({ coins: [TEDDY], isMarked: false }),
  SlumberPartyFightView,
})
