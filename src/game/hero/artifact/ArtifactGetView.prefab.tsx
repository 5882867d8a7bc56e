/*
 * Reuses the shared `NewLook` layout; the view sets the title again on opening.
 */
import { NewLook } from "../../shared/looks/NewLook"

export default <NewLook title="A new artifact!" />
