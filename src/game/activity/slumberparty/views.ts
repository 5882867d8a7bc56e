import { enterViews } from "../../../ui/view/enterViews"
import { eventPacks } from "../common/eventPacks"
import { eventStore } from "../common/eventStore"
import { eventWheel } from "../common/eventWheel"
import { wheel } from "./rows"
import { SlumberPartyFightView } from "./SlumberPartyFightView"

const TEDDY = 1029

export default enterViews("ui/module/slumberparty", {
  SlumberPartyView: eventWheel(wheel),
  SlumberPartyGiftView: eventPacks(),
  SlumberPartyStoreView: eventStore({ coins: [TEDDY], isMarked: false }),
  SlumberPartyFightView,
})
