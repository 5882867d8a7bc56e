/*
 * Provides the gem sets as a table, unchanged.
 */
import { gemSets } from "./gems"

export default gemSets
