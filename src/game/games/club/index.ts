/*
 * Registers the club's control and model under the names by which ISN finds them.
 */
import { GameClubControl } from "./GameClubControl"
import { GameClubModel } from "./GameClubModel"

ISInclude.GameClubControl = GameClubControl
ISInclude.GameClubModel = GameClubModel
