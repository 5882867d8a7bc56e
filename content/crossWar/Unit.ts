/*
 * Exports the battle units of the war monsters.
 */
import { units } from "./monsters"

export default units
