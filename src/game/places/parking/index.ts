/*
 * Registers both classes under the names that views pass to `ISN`.
 */
import { ParkingControl } from "./ParkingControl"
import { ParkingDataCache } from "./ParkingDataCache"

ISInclude.ParkingControl = ParkingControl
ISInclude.ParkingDataCache = ParkingDataCache
