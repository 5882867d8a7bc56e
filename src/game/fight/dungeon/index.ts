/*
 * Registers DungeonControl under the name that views pass to ISN.
 */
import { DungeonControl } from "./DungeonControl"

ISInclude.DungeonControl = DungeonControl
