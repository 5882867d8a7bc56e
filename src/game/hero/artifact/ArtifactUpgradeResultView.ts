import type { TrackLevel } from "../../shared/tracks/LevelTrack"
import { TrackResultView } from "../../shared/tracks/TrackResultView"
import { ArtifactDataCache } from "./ArtifactDataCache"

/** The artifact has reached another level. */
export class ArtifactUpgradeResultView extends TrackResultView {
  protected override readonly track = IS(ArtifactDataCache)

  protected override nameOf({ level }: TrackLevel): string {
    return `Lv.${level}`
  }
}
