/*
 * Puts the three research classes on `ISInclude`, each under its own name.
 */
import { ScienceControl } from "./ScienceControl"
import { ScienceDataCache } from "./ScienceDataCache"
import { ScienceModel } from "./ScienceModel"

ISInclude.ScienceControl = ScienceControl
ISInclude.ScienceDataCache = ScienceDataCache
ISInclude.ScienceModel = ScienceModel
