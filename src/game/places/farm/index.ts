/*
 * Puts the farm's control, data cache and model on `ISInclude`, each under its class name.
 */
import { PlantControl } from "./PlantControl"
import { PlantDataCache } from "./PlantDataCache"
import { PlantModel } from "./PlantModel"

ISInclude.PlantControl = PlantControl
ISInclude.PlantDataCache = PlantDataCache
ISInclude.PlantModel = PlantModel
