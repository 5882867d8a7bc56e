/*
 * Exports a `LookPage` element with `from` set to 150.
 */
import { LookPage } from "../growth/looks/LookPage"

export default <LookPage from={150} />
