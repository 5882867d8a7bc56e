/*
 * Registers EggDataCache on ISInclude under its own class name.
 */
import { EggDataCache } from "./EggDataCache"

ISInclude.EggDataCache = EggDataCache
