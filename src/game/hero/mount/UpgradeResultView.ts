import type { Row } from "../../../config/Tables"
import { TrackResultView } from "../../shared/tracks/TrackResultView"

/** Shows the level that the mounts have just reached. */
export class UpgradeResultView extends TrackResultView {
  protected override readonly track = ISN("HorseDataCache")

  override onAfterOpen(): void {
    audioMgr.playSound("common_reward")
    super.onAfterOpen()
  }

  protected override nameOf({ name }: Row<"Mount_level">): string {
    return name
  }
}
