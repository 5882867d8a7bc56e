/*
 * Gathers the parking view classes into one record and passes it to enterViews with the path
 * ui/module/parking. The classes come from the neighbouring folders, and their keys in the record
 * serve as their names. Parking code then opens or closes a view by such a name through uiMgr and
 * needs no import of its class. ParkingMainView, for instance, opens ParkingGainView for one of
 * the player's mounts this way.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { HorseRebuildView } from "./cars/HorseRebuildView"
import { ParkingGainView } from "./cars/ParkingGainView"
import { ParkingHorseExpAddView } from "./cars/ParkingHorseExpAddView"
import { ParkingHorseManageView } from "./cars/ParkingHorseManageView"
import { ParkingHorseParkManageView } from "./cars/ParkingHorseParkManageView"
import { ParkingCrossRankView } from "./cross/ParkingCrossRankView"
import { ParkingCrossRewardView } from "./cross/ParkingCrossRewardView"
import { ParkingCrossSpaceView } from "./cross/ParkingCrossSpaceView"
import { ParkingDecorateDetailView } from "./decorate/ParkingDecorateDetailView"
import { ParkingDecorateView } from "./decorate/ParkingDecorateView"
import { ParkingFriendSpaceView } from "./find/ParkingFriendSpaceView"
import { ParkingPublicSpaceView } from "./find/ParkingPublicSpaceView"
import { ParkingSearchSpaceView } from "./find/ParkingSearchSpaceView"
import { ParkingSpaceView } from "./find/ParkingSpaceView"
import { ParkingBattleLogView } from "./logs/ParkingBattleLogView"
import { ParkingDetailLogView } from "./logs/ParkingDetailLogView"
import { ParkingLogView } from "./logs/ParkingLogView"
import { ParkingRewardInfoView } from "./logs/ParkingRewardInfoView"
import { ParkingPayTaxView } from "./owner/ParkingPayTaxView"
import { ParkingRenameView } from "./owner/ParkingRenameView"
import { ParkingRuleTips } from "./owner/ParkingRuleTips"
import { ParkingTaxSettingView } from "./owner/ParkingTaxSettingView"
import { ParkingShopView } from "./panels/ParkingShopView"
import { ParkingPvpResultView } from "./rob/ParkingPvpResultView"
import { ParkingRobView } from "./rob/ParkingRobView"
import { ParkingMainView } from "./yard/ParkingMainView"

/**
 * Shorthand properties make each key equal to the imported identifier, so renaming an import
 * changes the key too. Strings elsewhere must then change with it, such as ParkingLogView in the
 * panels of ParkingMainView. A new view needs both an import and an entry here.
 */
export default enterViews("ui/module/parking", {
  ParkingMainView,
  ParkingGainView,
  ParkingHorseParkManageView,
  HorseRebuildView,
  ParkingHorseManageView,
  ParkingHorseExpAddView,
  ParkingTaxSettingView,
  ParkingPayTaxView,
  ParkingRenameView,
  ParkingRuleTips,
  ParkingRobView,
  ParkingPvpResultView,
  ParkingShopView,
  ParkingDecorateView,
  ParkingDecorateDetailView,
  ParkingSpaceView,
  ParkingFriendSpaceView,
  ParkingSearchSpaceView,
  ParkingPublicSpaceView,
  ParkingLogView,
  ParkingDetailLogView,
  ParkingBattleLogView,
  ParkingRewardInfoView,
  ParkingCrossSpaceView,
  ParkingCrossRankView,
  ParkingCrossRewardView,
})
