import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import type { TrackLevel } from "../../shared/tracks/LevelTrack"
import { TrackResultView } from "../../shared/tracks/TrackResultView"
import { ArtifactDataCache } from "./ArtifactDataCache"

/** Shows the level that the artifacts have just reached. */
export class ArtifactUpgradeResultView extends TrackResultView {
  protected override readonly track = IS(ArtifactDataCache)

  protected override nameOf({ level }: TrackLevel): string {
    return format(GetLanguage(Texts.LevelNumber), level)
  }
}
