/*
 * Builds the window for buying a track, with the skin's look alone.
 */
import { TrackWindow } from "../../shared/ladder/parts"
import { crime } from "./skin"

export default <TrackWindow look={crime.look} />
