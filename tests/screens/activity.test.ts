/*
 * Walks the activity screens, in a test file of their own.
 */
import { walkScreens } from "../harness/walkScreens"

walkScreens("activity")
