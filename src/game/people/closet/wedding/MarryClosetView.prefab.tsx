/*
 * Builds the shared closet window with one tab for each wedding compartment.
 */
import { ClosetWindow } from "../parts"

export default <ClosetWindow compartments={3} />
