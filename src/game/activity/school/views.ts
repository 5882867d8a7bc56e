import { enterViews } from "../../../ui/view/enterViews"
import { eventHub } from "../common/eventHub"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventWheel } from "../common/eventWheel"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { hub, pass, poster, tasks, wheel } from "./rows"
import { SchoolGoods, STORE_SEEN } from "./SchoolDefine"

export default enterViews("ui/module/school", {
  ActivitySchoolView: eventHub(hub),
  ActivitySchoolPopView: eventPoster(poster),
  ActivitySchoolTaskView: eventTasks(tasks),
  ActivitySchoolTurnView: eventWheel(wheel),
  ActivitySchoolPassView: eventPass(pass),
  ActivitySchoolStoreView: eventStore({
    type: ActivityType.School,
    also: [[ActivityType.SchoolTurn, ActivityState.Open]],
    coins: [SchoolGoods.Coin, 2],
    seen: STORE_SEEN,
  }),
})
