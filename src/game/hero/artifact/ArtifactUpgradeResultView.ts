/*
 * Binds the shared result view to the artifacts' level track and words the reached level, so that
 * level 7 becomes `Texts.LevelNumber` filled with 7.
 */
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import type { TrackLevel } from "../../shared/tracks/LevelTrack"
import { TrackResultView } from "../../shared/tracks/TrackResultView"

/** Shows the level that the artifacts have just reached. */
export class ArtifactUpgradeResultView extends TrackResultView {
  protected override readonly track = ISN("ArtifactDataCache")

  protected override nameOf({ level }: TrackLevel): string {
    return textWith(Texts.LevelNumber, level)
  }
}
