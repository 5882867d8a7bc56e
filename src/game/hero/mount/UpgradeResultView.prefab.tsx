/*
 * Puts a title for mounts on the shared result layout.
 */
import { TrackResult } from "../../shared/tracks/TrackResult"

export default <TrackResult title="Your mount is well fed!" />
