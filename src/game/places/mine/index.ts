/*
 * Makes the mine's control available as `ISN("MysteryControl")`.
 */
import { MysteryControl } from "./MysteryControl"

ISInclude.MysteryControl = MysteryControl
