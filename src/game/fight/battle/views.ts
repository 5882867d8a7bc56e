import { enterViews } from "../../../ui/view/enterViews"
import { BattleCurtain } from "./hub/BattleCurtain"
import { BattleHubView } from "./hub/BattleHubView"
import { panels } from "./hub/panels"

// They stand on nodes of its prefab.
export default enterViews("ui/module/battle", { BattleHubView }, { BattleCurtain, ...panels })
