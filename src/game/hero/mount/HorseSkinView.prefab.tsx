/*
 * Uses the shared page for looks with the button texts for mounts.
 */
import { LookPage } from "../../shared/looks/LookPage"

export default <LookPage from={150} use={["Ride", "Dismount"]} low={110} />
