import { PetControl } from "./PetControl"
import { PetDataCache } from "./PetDataCache"
import { PetModel } from "./PetModel"

ISInclude.PetControl = PetControl
ISInclude.PetDataCache = PetDataCache
ISInclude.PetModel = PetModel
