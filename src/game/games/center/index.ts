/*
 * Registers the control and the model under the names ISN uses, and each game's view with its
 * folder, such as JumpingView with games/jumping.
 */
import { registerLateView } from "../../../ui/view/lateViews"
import { GameCenterControl } from "./GameCenterControl"
import { GameCenterModel } from "./GameCenterModel"
import { smallGames } from "./smallGames"

ISInclude.GameCenterControl = GameCenterControl
ISInclude.GameCenterModel = GameCenterModel
for (const { folder, opening } of smallGames) registerLateView(opening[0], `games/${folder}`)
