import { TrackResult } from "../../shared/tracks/TrackResult"

export default <TrackResult title="Sharper than ever!" />
