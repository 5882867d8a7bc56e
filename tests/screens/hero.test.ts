/*
 * Walks two groups of screens, the hero's and the hub's.
 */
import { walkScreens } from "../harness/walkScreens"

walkScreens("hero", "hub")
