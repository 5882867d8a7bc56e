/*
 * Registers the control and the data cache under the names that the views pass to `ISN`.
 */
import { BattlePassControl } from "./BattlePassControl"
import { BattlePassDataCache } from "./BattlePassDataCache"

ISInclude.BattlePassControl = BattlePassControl
ISInclude.BattlePassDataCache = BattlePassDataCache
