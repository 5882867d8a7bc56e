/*
 * Passes on the guards and bosses built beside the trials.
 */
import { guards } from "./trials"

export default guards
