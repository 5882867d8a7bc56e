/*
 * Puts these three classes on `ISInclude`, each under its own name.
 */
import { SlaveControl } from "./SlaveControl"
import { SlaveDataCache } from "./SlaveDataCache"
import { SlaveModel } from "./SlaveModel"

ISInclude.SlaveControl = SlaveControl
ISInclude.SlaveDataCache = SlaveDataCache
ISInclude.SlaveModel = SlaveModel
