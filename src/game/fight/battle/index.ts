import { enterViews } from "../../../ui/view/enterViews"
import { BattleMainCC } from "./BattleMainCC"
import { BattleCurtain } from "./hub/BattleCurtain"
import { BattleHubView } from "./hub/BattleHubView"
import { panels } from "./hub/panels"

_G("battleMain", new BattleMainCC())

enterViews("ui/module/battle", { BattleHubView })
// They stand on nodes of its prefab.
Object.assign(ModuleInclude, { BattleCurtain, ...panels })
