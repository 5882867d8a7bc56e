/*
 * Provides the wedding hall with the lanterns under its own path.
 */
import { HallMap } from "./hallMap"

export const path = "ui/module/marry/MarryMapScene_2"

export default <HallMap lanterns />
