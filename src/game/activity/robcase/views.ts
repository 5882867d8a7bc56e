import { enterViews } from "../../../ui/view/enterViews"
import { eventHub } from "../common/eventHub"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventRank } from "../common/eventRank"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventTrackBuy } from "../common/eventTrackBuy"
import { eventWheel } from "../common/eventWheel"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { RobCaseBuyInfoView } from "./RobCaseBuyInfoView"
import { RobCaseBuyTipsView } from "./RobCaseBuyTipsView"
import { RobCaseBuyView } from "./RobCaseBuyView"
import { LOOT_POINTS, RobCaseGoods, STORE_SEEN } from "./RobCaseDefine"
import { RobCasePvpAttrView } from "./RobCasePvpAttrView"
import { RobCasePvpTipsView } from "./RobCasePvpTipsView"
import { RobCasePvpView } from "./RobCasePvpView"
import { hub, pass, poster, tasks, wheel } from "./rows"

export default enterViews("ui/module/robcase", {
  RobCaseView: eventHub(hub),
  RobCasePopView: eventPoster(poster),
  RobCaseTaskView: eventTasks(tasks),
  RobcaseTurnView: eventWheel(wheel),
  RobCasePassView: eventPass(pass),
  RobCasePassBuyView: eventTrackBuy(LOOT_POINTS),
  RobCaseRankView: eventRank(),
  RobCasePvpView,
  RobCasePvpTipsView,
  RobCasePvpAttrView,
  RobCaseBuyView,
  RobCaseBuyTipsView,
  RobCaseBuyInfoView,
  RobCaseStoreView: eventStore({
    type: ActivityType.RobCase,
    also: [[ActivityType.RobCaseTurn, ActivityState.Open]],
    coins: [RobCaseGoods.Coin, 2],
    seen: STORE_SEEN,
  }),
})
