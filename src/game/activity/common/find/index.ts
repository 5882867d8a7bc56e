/*
 * Importing this module is enough to put `EventFinds` on `ISInclude`.
 */
import { EventFinds } from "./EventFinds"

ISInclude.EventFinds = EventFinds
