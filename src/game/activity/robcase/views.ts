import { enterViews } from "../../../ui/view/enterViews"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { denChoice } from "../common/den/denChoice"
import { denTricks } from "../common/den/denTricks"
import { eventDen } from "../common/den/eventDen"
import { eventHub } from "../common/eventHub"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventRank } from "../common/eventRank"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventTrackBuy } from "../common/eventTrackBuy"
import { eventWheel } from "../common/eventWheel"
import { offerChoice } from "../common/together/offerChoice"
import { offerGroups } from "../common/together/offerGroups"
import { offerList } from "../common/together/offerList"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { LOOT_POINTS, RobCaseGoods, STORE_SEEN } from "./RobCaseDefine"
import { den, groupBuy, hub, pass, poster, tasks, wheel } from "./rows"

export default enterViews("ui/module/robcase", {
  RobCaseView: eventHub(hub),
  RobCasePopView: eventPoster(poster),
  RobCaseTaskView: eventTasks(tasks),
  RobcaseTurnView: eventWheel(wheel),
  RobCasePassView: eventPass(pass),
  RobCasePassBuyView: eventTrackBuy(LOOT_POINTS),
  RobCasePassUseView: ItemUseView,
  RobCaseRankView: eventRank(),
  RobCasePvpView: eventDen(den),
  RobCasePvpTipsView: denChoice(den),
  RobCasePvpAttrView: denTricks(den),
  RobCaseBuyView: offerList(groupBuy),
  RobCaseBuyTipsView: offerChoice(groupBuy),
  RobCaseBuyInfoView: offerGroups(groupBuy),
  RobCaseStoreView: eventStore({
    type: ActivityType.RobCase,
    also: [[ActivityType.RobCaseTurn, ActivityState.Open]],
    coins: [RobCaseGoods.Coin, 2],
    seen: STORE_SEEN,
  }),
})
