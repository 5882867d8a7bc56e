/*
 * Walks three groups of screens: people, fight and shared.
 */
import { walkScreens } from "../harness/walkScreens"

walkScreens("people", "fight", "shared")
