import type { Row } from "../../../config/Tables"
import { TrackResultView } from "../../shared/tracks/TrackResultView"
import { HorseDataCache } from "./HorseDataCache"

/** Shows the level that the mounts have just reached. */
export class UpgradeResultView extends TrackResultView {
  protected override readonly track = IS(HorseDataCache)

  override onAfterOpen(): void {
    audioMgr.playSound("common_reward")
    super.onAfterOpen()
  }

  protected override nameOf({ name }: Row<"Mount_level">): string {
    return name
  }
}
