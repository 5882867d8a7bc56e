import { HorseCarnivalControl } from "./HorseCarnivalControl"
import { HorseCarnivalDataCache } from "./HorseCarnivalDataCache"

ISInclude.HorseCarnivalControl = HorseCarnivalControl
ISInclude.HorseCarnivalDataCache = HorseCarnivalDataCache
