/*
 * Exports a ready `NewLook` element; only its title concerns wings.
 */
import { NewLook } from "../growth/looks/NewLook"

export default <NewLook title="New wings!" />
