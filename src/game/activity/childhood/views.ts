import { enterViews } from "../../../ui/view/enterViews"
import { eventChoice } from "../common/eventChoice"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventWheel } from "../common/eventWheel"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { ActivityChildhoodView } from "./ActivityChildhoodView"
import { CHOICE_SEEN, ChildhoodGoods, GRAND, STORE_SEEN } from "./ChildhoodDefine"
import { pass, poster, tasks, wheel } from "./rows"

export default enterViews("ui/module/childhood", {
  ActivityChildhoodView,
  ActivityChildhoodPopView: eventPoster(poster),
  ActivityChildhoodTaskView: eventTasks(tasks),
  ActivityChildhoodTurnView: eventWheel(wheel),
  ActivityChildhoodTurnTipsView: eventChoice({
    type: ActivityType.ChildhoodTurn,
    of: ({ quality }) => quality === GRAND,
    seenKey: CHOICE_SEEN,
  }),
  ActivityChildhoodPassView: eventPass(pass),
  ActivityChildhoodStoreView: eventStore({
    type: ActivityType.Childhood,
    also: [[ActivityType.ChildhoodTurn, ActivityState.Open]],
    coins: [ChildhoodGoods.Coin, 2],
    seen: STORE_SEEN,
  }),
})
