/*
 * Publishes the event's data cache on `ISInclude` under its class name.
 */
import { ActivityChildhoodDataCache } from "./ActivityChildhoodDataCache"

ISInclude.ActivityChildhoodDataCache = ActivityChildhoodDataCache
