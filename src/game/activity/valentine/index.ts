/*
 * Registers the festival's control and data cache on `ISInclude`, under the names that `ISN` is
 * given elsewhere.
 */
import { ActivityValentineControl } from "./ActivityValentineControl"
import { ActivityValentineDataCache } from "./ActivityValentineDataCache"

ISInclude.ActivityValentineControl = ActivityValentineControl
ISInclude.ActivityValentineDataCache = ActivityValentineDataCache
