/*
 * Registers the windows of the arena in one call, those of the ladder together with those of the
 * tournament, and exports what `enterViews` returns for them.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PvpBuyView } from "./ladder/PvpBuyView"
import { PvpChalleneView } from "./ladder/PvpChalleneView"
import { PvpRecordView } from "./ladder/PvpRecordView"
import { PvpResultView } from "./ladder/PvpResultView"
import { PvpRewardView } from "./ladder/PvpRewardView"
import { PvpMainView } from "./PvpMainView"
import { PvPCompetitionStoreView } from "./tournament/PvPCompetitionStoreView"
import { PvpCometitionRankView } from "./tournament/PvpCometitionRankView"
import { PvpCompetitionRecordView } from "./tournament/PvpCompetitionRecordView"
import { PvpCompetitionRewardView } from "./tournament/PvpCompetitionRewardView"

/**
 * Shorthand keys register each view under its class name exactly as spelled here, so renaming a
 * class changes its key too.
 */
export default enterViews("ui/module/pvp", {
  PvpMainView,
  PvpChalleneView,
  PvpRecordView,
  PvpResultView,
  PvpRewardView,
  PvpBuyView,
  PvpCometitionRankView,
  PvpCompetitionRecordView,
  PvpCompetitionRewardView,
  PvPCompetitionStoreView,
})
