/*
 * Passes on the guide steps built in `guides.ts` as a table.
 */
import { guides } from "./guides"

export default guides
