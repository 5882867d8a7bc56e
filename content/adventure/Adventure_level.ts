/*
 * Provides the ranks of the adventure title as a table.
 */
import { levels } from "./ranks"

export default levels
