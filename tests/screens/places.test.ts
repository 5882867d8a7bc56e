/*
 * Walks three groups of screens: places, trade and games.
 */
import { walkScreens } from "../harness/walkScreens"

walkScreens("places", "trade", "games")
