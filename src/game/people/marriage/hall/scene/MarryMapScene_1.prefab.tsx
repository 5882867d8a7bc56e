/*
 * Provides the wedding hall without lanterns under its own path.
 */
import { HallMap } from "./hallMap"

export const path = "ui/module/marry/MarryMapScene_1"

export default <HallMap />
