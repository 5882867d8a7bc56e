import { enterViews } from "../../../ui/view/enterViews"
import { eventPacks } from "../common/eventPacks"
import { eventRates } from "../common/eventRates"

const [CHOICE, GRAND, FINE, OTHERS] = [201378, 201180, 201181, 300160]

export default enterViews("ui/module/horsecarnival", {
  HorseCarnivalGiftView: eventPacks(),
  SlumberPartyTipsView: eventRates([
    { name: CHOICE, qualities: [5] },
    { name: GRAND, qualities: [1, 4, 6] },
    { name: FINE, qualities: [2] },
    { name: OTHERS },
  ]),
})
