import { enterViews } from "../../../ui/view/enterViews"
import { ADS_TYPE } from "../../trade/films/AdDefine"
import { eventPacks } from "../common/eventPacks"
import { eventPoster } from "../common/eventPoster"
import { eventSupply } from "../common/eventSupply"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityStrategyConfirmView } from "./ActivityStrategyConfirmView"
import { ActivityStrategyDungeonView } from "./ActivityStrategyDungeonView"
import { ActivityStrategyEquipAttrView } from "./ActivityStrategyEquipAttrView"
import { ActivityStrategyEquipDetailView } from "./ActivityStrategyEquipDetailView"
import { ActivityStrategyEquipTipsView } from "./ActivityStrategyEquipTipsView"
import { ActivityStrategyMilestoneView } from "./ActivityStrategyMilestoneView"
import { ActivityStrategyPetInfoView } from "./ActivityStrategyPetInfoView"
import { ActivityStrategyPetMainView } from "./ActivityStrategyPetMainView"
import { ActivityStrategyRewardView } from "./ActivityStrategyRewardView"
import { ActivityStrategyRoleAttrDetailView } from "./ActivityStrategyRoleAttrDetailView"
import { ActivityStrategyRoleInfoView } from "./ActivityStrategyRoleInfoView"
import { ActivityStrategyRoleJobView } from "./ActivityStrategyRoleJobView"
import { ActivityStrategySkillInfoView } from "./ActivityStrategySkillInfoView"
import { ActivityStrategySkillMainView } from "./ActivityStrategySkillMainView"
import { ActivityStrategyView } from "./ActivityStrategyView"
import { poster, supply } from "./rows"

export default enterViews("ui/module/ActivityStrategy", {
  ActivityStrategyView,
  ActivityStrategyPopView: eventPoster(poster),
  ActivityStrategyTimeRewardView: eventSupply(supply),
  ActivityStrategyPayView: eventPacks(
    {},
    {
      type: ActivityType.Strategy,
      film: ADS_TYPE.AD_STRATEGY_ACTIVITY_PAY,
      daily: {
        red: () => ISN("ActivityStrategyDataCache").GetShopRed(),
        look: () => ISN("ActivityStrategyDataCache").setShopRed(),
      },
    },
  ),
  ActivityStrategyDungeonView,
  ActivityStrategyRewardView,
  ActivityStrategyMilestoneView,
  ActivityStrategyConfirmView,
  ActivityStrategyRoleInfoView,
  ActivityStrategyRoleAttrDetailView,
  ActivityStrategyRoleJobView,
  ActivityStrategyEquipDetailView,
  ActivityStrategyEquipAttrView,
  ActivityStrategyEquipTipsView,
  ActivityStrategySkillMainView,
  ActivityStrategySkillInfoView,
  ActivityStrategyPetMainView,
  ActivityStrategyPetInfoView,
})
