/*
 * Builds the table of view classes for this event's UI module, which is the default export. Most
 * of the classes are imported; the poster, the supply and the packs are defined here, as they only
 * hand a set of rules to a shared base view. The functions in those rules read the data cache or
 * send through the control when they are called. The supply takes its goods from supplyNow, which
 * combines the configuration with the chapter id in the data cache.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { ADS_TYPE } from "../../../config/contract/ads"
import type { Pairs } from "../../../config/pairs"
import { enterViews } from "../../../ui/view/enterViews"
import { type EventPacks, EventPacksView } from "../common/EventPacksView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { type EventSupply, EventSupplyView } from "../common/EventSupplyView"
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
import { ActivityStrategyEvent } from "./StrategyDefine"

/** The basic supply plus the extra goods for won chapters. */
function supplyNow(): Pairs {
  const { hour_reward_id } = ISN("ActivityStrategyDataCache")
  // Without a matching row, or without extra goods in it, the result is just the basic supply.
  const extra = configStrategy_activity_chapter.getDataByKey(hour_reward_id)?.extra_supply ?? []
  const basic = ConfigGlobal.strategy_activity_basic_supply
  // Adds up every matching entry, so [[2, 50], [2, 10]] gives 60 for goods 2. Goods that aren't
  // listed give 0.
  const extraOf = (gtid: number) => extra.reduce((sum, [goods, count]) => sum + (goods === gtid ? count : 0), 0)
  // Basic [[2, 100]] with extra [[2, 50], [7, 3]] gives [[2, 150], [7, 3]]. The filter drops goods
  // that the first part has already counted; without it, goods 2 would appear a second time with
  // 50.
  return [
    ...basic.map(([gtid, count]) => [gtid, count + extraOf(gtid)]),
    ...extra.filter(([gtid]) => !basic.some(([goods]) => goods === gtid)),
  ]
}

class ActivityStrategyPopView extends EventPosterView {
  override readonly rules: EventPoster = {
    type: ActivityType.Strategy,
    hub: ["ActivityStrategyView"],
    zone: "server",
  }
}

class ActivityStrategyTimeRewardView extends EventSupplyView {
  /**
   * The contents are passed as a function and not as a list, so each call follows the current
   * hour_reward_id.
   */
  override readonly rules: EventSupply = {
    contents: supplyNow,
    readyAt: () => ISN("ActivityStrategyDataCache").hour_reward_next_time,
    claim: () => ISN("ActivityStrategyControl").send_act_strategy_hour_reward_claim_c2s(),
    red: "ActivityStrategy/timeReward",
    updates: [ActivityStrategyEvent.OnStrategyInfoUpdate, ActivityStrategyEvent.OnStrategyHoureRewardUpdate],
    request: () => ISN("ActivityStrategyControl").send_act_strategy_dungeon_info_c2s(),
    help: Texts.ParcelRules,
  }
}

class ActivityStrategyPayView extends EventPacksView {
  override readonly rules: EventPacks = {
    type: ActivityType.Strategy,
    ad: ADS_TYPE.AD_STRATEGY_ACTIVITY_PAY,
    note: undefined,
    daily: {
      // This and the function below use the same data cache, so the red dot and what clears or
      // sets it share one state.
      red: () => ISN("ActivityStrategyDataCache").GetShopRed(),
      look: () => ISN("ActivityStrategyDataCache").setShopRed(),
    },
  }
}

/**
 * The shorthand keys make each class name the name of its view. Other code opens views by these
 * names as strings, such as "ActivityStrategyPayView" from the hub, so renaming a class here also
 * means changing those strings.
 */
export default enterViews("ui/module/ActivityStrategy", {
  ActivityStrategyView,
  ActivityStrategyPopView,
  ActivityStrategyTimeRewardView,
  ActivityStrategyPayView,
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
