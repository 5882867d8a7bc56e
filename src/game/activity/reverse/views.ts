import { enterViews } from "../../../ui/view/enterViews"
import { ADS_TYPE } from "../../trade/films/AdDefine"
import { gameResult } from "../common/chapters/gameResult"
import { eventHub } from "../common/eventHub"
import { eventPacks } from "../common/eventPacks"
import { eventSupply } from "../common/eventSupply"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityReverseBossInfoView } from "./ActivityReverseBossInfoView"
import { ActivityReverseDungeonView } from "./ActivityReverseDungeonView"
import { ActivityReverseMonsterInfoView } from "./ActivityReverseMonsterInfoView"
import { ActivityReverseMonsterView } from "./ActivityReverseMonsterView"
import { ActivityReverseQueueView } from "./ActivityReverseQueueView"
import { ActivityReverseRewardView } from "./ActivityReverseRewardView"
import { hub, resultOf, supply } from "./rows"

export default enterViews("ui/module/reverse", {
  ActivityReverseView: eventHub(hub),
  ActivityReverseSupplyView: eventSupply(supply),
  ActivityReverseGiftView: eventPacks(
    {},
    {
      type: ActivityType.Reverse,
      film: ADS_TYPE.AD_REVERSION_WAR_reward,
      daily: {
        red: () => ISN("ActivityReverseDataCache").getShopRed(),
        look: () => ISN("ActivityReverseDataCache").setShopRed(),
      },
    },
  ),
  ActivityReverseMonsterView,
  ActivityReverseMonsterInfoView,
  ActivityReverseDungeonView,
  ActivityReverseBossInfoView,
  ActivityReverseQueueView,
  ActivityReverseRewardView,
  ActivityReverseDungeonResultView: gameResult(() => ISN("ActivityReverseControl").backToChapters(), resultOf),
})
