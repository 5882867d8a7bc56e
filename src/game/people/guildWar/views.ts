/*
 * Collects the view classes of the guild war, from sign-up and map to reports, ranks and season
 * screens, and hands them to `enterViews` with the path `ui/module/gvg`. The result is the default
 * export. The module holds no logic of its own. A new view has to be imported and also listed in
 * the object, because an import alone doesn't pass it on.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { GvGGuideView } from "./home/GvGGuideView"
import { GvGJoinServerListView } from "./home/GvGJoinServerListView"
import { GvGRuleTips } from "./home/GvGRuleTips"
import { GvGSignUpView } from "./home/GvGSignUpView"
import { GvGStoreView } from "./home/GvGStoreView"
import { GvGMapView } from "./map/GvGMapView"
import { GvGNoticeEditView } from "./notice/GvGNoticeEditView"
import { GvGNoticeView } from "./notice/GvGNoticeView"
import { GvGRankingRewardView } from "./ranks/GvGRankingRewardView"
import { GvGRankRewardView } from "./ranks/GvGRankRewardView"
import { GvGRankView } from "./ranks/GvGRankView"
import { GvGSeasonRankView } from "./ranks/GvGSeasonRankView"
import { GvGFightInfoView } from "./reports/GvGFightInfoView"
import { GvGReportView } from "./reports/GvGReportView"
import { GvGResultView } from "./results/GvGResultView"
import { GvGSeasonResultView } from "./results/GvGSeasonResultView"
import { GvGWeekResultView } from "./results/GvGWeekResultView"
import { GvGRoadEnemyView } from "./roads/GvGRoadEnemyView"
import { GvGRoadExchangeView } from "./roads/GvGRoadExchangeView"
import { GvGRoadInfoView } from "./roads/GvGRoadInfoView"
import { GvGGroupPoolView } from "./season/GvGGroupPoolView"
import { GvGGroupView } from "./season/GvGGroupView"
import { GvGSeasonDetailView } from "./season/GvGSeasonDetailView"
import { GvGSeasonHallOfFameView } from "./season/GvGSeasonHallOfFameView"
import { GvGSeasonHallView } from "./season/GvGSeasonHallView"
import { GvGSeasonMainView } from "./season/GvGSeasonMainView"

/**
 * The shorthand properties make each class name the key of its entry. Renaming a class therefore
 * renames its key too, and code that refers to the view by a string has to change with it, as with
 * `"MailDetailView"` in the mail module.
 */
export default enterViews("ui/module/gvg", {
  GvGSignUpView,
  GvGJoinServerListView,
  GvGMapView,
  GvGRoadInfoView,
  GvGRoadEnemyView,
  GvGRoadExchangeView,
  GvGFightInfoView,
  GvGReportView,
  GvGResultView,
  GvGWeekResultView,
  GvGSeasonResultView,
  GvGNoticeView,
  GvGNoticeEditView,
  GvGGuideView,
  GvGRuleTips,
  GvGStoreView,
  GvGRankView,
  GvGRankRewardView,
  GvGRankingRewardView,
  GvGSeasonMainView,
  GvGSeasonDetailView,
  GvGSeasonRankView,
  GvGSeasonHallView,
  GvGSeasonHallOfFameView,
  GvGGroupView,
  GvGGroupPoolView,
})
