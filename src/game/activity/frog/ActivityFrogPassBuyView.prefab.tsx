/*
 * Uses the shared track window with the `go` look and no further settings.
 */
import { TrackWindow } from "../../shared/ladder/parts"

export default <TrackWindow look="go" />
