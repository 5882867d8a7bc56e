/*
 * Importing this module enters `EventDens` in `ISInclude` under that same name.
 */
import { EventDens } from "./EventDens"

ISInclude.EventDens = EventDens
