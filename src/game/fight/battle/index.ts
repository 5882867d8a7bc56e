/*
 * Creates the battle runner on import and registers it as `battleMain`, through which the panels
 * reach the running fight.
 */
import { BattleMainCC } from "./BattleMainCC"

_G("battleMain", new BattleMainCC())
