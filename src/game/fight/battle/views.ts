import { enterViews } from "../../../ui/view/enterViews"
import { BattleCurtain } from "./hub/BattleCurtain"
import { BattleHubView } from "./hub/BattleHubView"
import { panels } from "./hub/panels"

// The sub views use nodes of the prefab of BattleHubView.
export default enterViews("ui/module/battle", { BattleHubView }, { BattleCurtain, ...panels })
