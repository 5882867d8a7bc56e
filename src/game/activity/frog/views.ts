import { enterViews } from "../../../ui/view/enterViews"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { eventPacks } from "../common/eventPacks"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventRank } from "../common/eventRank"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventTrackBuy } from "../common/eventTrackBuy"
import { eventWheel } from "../common/eventWheel"
import { findList } from "../common/find/findList"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { ActivityFlappyFrogGameResultView } from "./ActivityFlappyFrogGameResultView"
import { ActivityFlappyFrogGameView } from "./ActivityFlappyFrogGameView"
import { ActivityFlappyFrogRankView } from "./ActivityFlappyFrogRankView"
import { ActivityFlappyFrogView } from "./ActivityFlappyFrogView"
import { ActivityFrogGameConfirmView } from "./ActivityFrogGameConfirmView"
import { ActivityFrogGameGuideView } from "./ActivityFrogGameGuideView"
import { ActivityFrogGameHammerView } from "./ActivityFrogGameHammerView"
import { ActivityFrogGameMainView } from "./ActivityFrogGameMainView"
import { ActivityFrogGameMaskView } from "./ActivityFrogGameMaskView"
import { ActivityFrogGameResultView } from "./ActivityFrogGameResultView"
import { ActivityFrogGameView } from "./ActivityFrogGameView"
import { ActivityFrogView } from "./ActivityFrogView"
import { FROG_POINTS, FrogGoods, STORE_SEEN } from "./FrogDefine"
import { HammerTask } from "./HammerTask"
import { pass, poster, tasks, wheel } from "./rows"

/** A group of tasks of the hammer game that its list leaves out. */
const COUNTED_ELSEWHERE = 45002

export default enterViews("ui/module/frog", {
  ActivityFrogView,
  ActivityFrogPopView: eventPoster(poster),
  ActivityFrogTaskView: eventTasks(tasks),
  ActivityFrogTurnView: eventWheel(wheel),
  ActivityFrogPassView: eventPass(pass),
  ActivityFrogPassUseView: ItemUseView,
  ActivityFrogPassBuyView: eventTrackBuy(FROG_POINTS),
  ActivityFrogFindView: findList(ActivityType.FrogFind, () =>
    ISN("ActivityDataCache").ShowSysTips(ActivityType.FrogFind),
  ),
  ActivityFrogRankView: eventRank(),
  ActivityFrogGiftView: eventPacks(),
  ActivityFrogStoreView: eventStore({
    type: ActivityType.Frog,
    also: [
      [ActivityType.FrogTurn, ActivityState.Open],
      [ActivityType.FrogEgg, ActivityState.Open, ActivityState.EndShow],
    ],
    coins: [FrogGoods.Coin, FrogGoods.Shell, 2],
    seen: STORE_SEEN,
  }),

  ActivityFrogGameTaskView: eventTasks({ row: HammerTask, except: [COUNTED_ELSEWHERE] }),
  ActivityFrogGameGuideView,
  ActivityFrogGameConfirmView,
  ActivityFrogGameHammerView,
  ActivityFrogGameMainView,
  ActivityFrogGameMaskView,
  ActivityFrogGameResultView,
  ActivityFrogGameView,
  ActivityFlappyFrogView,
  ActivityFlappyFrogGameView,
  ActivityFlappyFrogGameResultView,
  ActivityFlappyFrogRankView,
})
