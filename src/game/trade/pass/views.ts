/*
 * Enters the four views of this folder under their class names, the names by which `openView` and
 * `openAs` call them.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { BattlePassBuyView } from "./BattlePassBuyView"
import { BattlePassMainView } from "./BattlePassMainView"
import { BattlePassView } from "./BattlePassView"
import { BuyBPView } from "./BuyBPView"

export default enterViews("ui/module/battlepass", { BattlePassBuyView, BattlePassMainView, BattlePassView, BuyBPView })
