import { enterViews } from "../../../ui/view/enterViews"
import { GvGGuideView } from "./home/GvGGuideView"
import { GvGJoinServerListView } from "./home/GvGJoinServerListView"
import { GvGRuleTips } from "./home/GvGRuleTips"
import { GvGSignUpView } from "./home/GvGSignUpView"
import { GvGStoreView } from "./home/GvGStoreView"
import { GvGMapView } from "./map/GvGMapView"
import { GvGNoticeEditView } from "./notice/GvGNoticeEditView"
import { GvGNoticeView } from "./notice/GvGNoticeView"
import { GvGFightInfoView } from "./reports/GvGFightInfoView"
import { GvGReportView } from "./reports/GvGReportView"
import { GvGResultView } from "./results/GvGResultView"
import { GvGSeasonResultView } from "./results/GvGSeasonResultView"
import { GvGWeekResultView } from "./results/GvGWeekResultView"
import { GvGRoadEnemyView } from "./roads/GvGRoadEnemyView"
import { GvGRoadExchangeView } from "./roads/GvGRoadExchangeView"
import { GvGRoadInfoView } from "./roads/GvGRoadInfoView"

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
})
