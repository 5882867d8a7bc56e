/*
 * Passes on the puzzles with their cells already turned away from the solution.
 */
import { levels } from "./levels"

export default levels
