/*
 * Puts the artifacts' own title on the shared result layout.
 */
import { TrackResult } from "../../shared/tracks/TrackResult"

export default <TrackResult title="Artifacts sharper than ever!" />
