/*
 * Passes on the possible cells, whose ids fill the puzzle templates.
 */
import { grid } from "./levels"

export default grid
